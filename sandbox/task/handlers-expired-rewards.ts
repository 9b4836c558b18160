export { sendExpiredRewards as afterRequest } from './expired-rewards';
