import { chanceWindow } from '../节庆/chances';

export default chanceWindow(4);
