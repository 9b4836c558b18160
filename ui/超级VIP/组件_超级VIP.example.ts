/*
 * Exports an example of the SVip screen, prepared by prepareVip.
 */
import { SVip } from '#app/game/vip/svip';
import { screenExample } from '#design/example';
import { prepareVip } from '../VIP/example-vip';

export default screenExample(SVip, { prepare: prepareVip, typical: undefined });
