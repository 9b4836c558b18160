/*
 * Fixes the shared attribute row at 588 wide for the details list.
 */
import { aptitudeRow } from './aptitude-row';

export default aptitudeRow(588);
