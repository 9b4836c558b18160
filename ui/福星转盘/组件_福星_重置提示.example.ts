/*
 * Shows the reset question for the prepared player, with a callback that does nothing.
 */
import { screenExample } from '#design/example';
import { LuckStarTips } from '#features/activity/lucky-star/reset-question';
import { prepareStars } from './example-stars';

export default screenExample(LuckStarTips, { prepare: prepareStars, typical: { callFucn: () => {} } });
