/*
 * Adds one customer service button, built by `serviceButton`, to `functionActOpenRef`.
 */
import type { Tables } from '#app/ref/ref-rows';
import { serviceButton } from './shared/event-button';

export default {
  functionActOpenRef: [serviceButton('CustomerService', '客服', 904)],
} satisfies Tables;
