/*
 * Calls the same builder as the large card, with smaller measures and another skin.
 */
import { heroCard } from './hero';

export default heroCard({ width: 102, height: 160, skin: 'cardSmall', band: 32, sealSize: 26, starSize: 17 });
