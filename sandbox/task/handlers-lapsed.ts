export { sendExpiredRewards as afterRequest } from './lapsed';
