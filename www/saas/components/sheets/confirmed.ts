export { confirmed } from '@shared/confirmed'
