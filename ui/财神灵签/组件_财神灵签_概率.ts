/*
 * Builds the event's odds window from the shared festival template.
 */
import { chanceWindow } from '../样板/festivals/chances';

export default chanceWindow(4);
