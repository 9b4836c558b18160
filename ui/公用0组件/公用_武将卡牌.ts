/*
 * Gives `heroCard` the measures of the large card, including band, seal and stars.
 */
import { heroCard } from './hero';

export default heroCard({ width: 164, height: 238, skin: 'card', band: 38, sealSize: 32, starSize: 26 });
