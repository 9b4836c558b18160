/*
 * Builds the variant of the message row for own messages.
 */
import { messageRow } from './message-row';

export default messageRow('right');
