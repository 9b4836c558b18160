/*
 * Exports an example of the SuperGiftTips screen without any preparation.
 */
import { screenExample } from '#design/example';
import { SuperGiftTips } from '#features/activity/cheap-gifts/purchase-tips';

export default screenExample(SuperGiftTips, { typical: undefined });
