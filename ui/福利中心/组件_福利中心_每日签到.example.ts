/*
 * Shows the daily sign-in page with the prepared player.
 */
import { WelfareCenterDaily } from '#features/welfareCenter/welfare-center-daily';
import { pageExample } from './example-welfare';

export default pageExample(WelfareCenterDaily);
