export { server } from '@shared/testServer'
