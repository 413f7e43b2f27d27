import { recorded } from './record'

window.analyticsClient = {
  init: recorded('analytics', 'init'),
  quick: recorded('analytics', 'quick'),
  registerPage: recorded('analytics', 'registerPage'),
  login: recorded('analytics', 'login'),
  track: recorded('analytics', 'track'),
}
