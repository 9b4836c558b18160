export { sendLapsed as afterRequest } from './lapsed';
