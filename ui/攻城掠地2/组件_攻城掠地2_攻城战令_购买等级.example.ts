/*
 * Shows the dialog for buying pass levels, with the city war of example-front as its state and no
 * typical data.
 */
import { screenExample } from '#design/example';
import { CaptureCityBattlePassBuyLv } from '#features/captureCity/pass/capture-city-battle-pass-buy-lv';
import { prepareFront } from './example-front';

export default screenExample(CaptureCityBattlePassBuyLv, { prepare: prepareFront, typical: undefined });
