/*
 * Shows the VIP screen for the player of example-vip, with 2 as its data.
 */
import { VipMain } from '#app/game/vip/vip-main';
import { screenExample } from '#design/example';
import { prepareVip } from './example-vip';

export default screenExample(VipMain, { prepare: prepareVip, typical: 2 });
