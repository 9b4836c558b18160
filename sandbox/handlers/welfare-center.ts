/*
 * Tells clients what the welfare center shows at present. The draw sign-in appears in the displays
 * and in the info reply only while `drawSignIn` yields an event, and the current turn decides the
 * gift tasks and the exchange shop.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { exchangeIndex } from '#features/welfareCenter/exchange-turns';
import type { Displays } from '../activities';
import { handlers } from '../rules';
import { getRow } from '../tables';
import { currentTurn } from '../welfare-turns';
import { drawSignIn } from './welfare-center-sign-in';

export const displays: Displays = {
  YUEQIANDAO: () => ({}),
  QIAN_DAO_SONG_QIAN_CHONG(player) {
    const event = drawSignIn(player);
    // Without an event its empty value is passed on; `end` is converted from milliseconds to
    // seconds.
    return event && { endTime: event.end / 1000 };
  },
};

export default handlers({
  CmdWelfareInfoReqMsg(player) {
    const { kind, number } = currentTurn(player);
    const shops: number[] = getRow('shopConfigRef', 'exchageShopOrder', 'key').value;
    return {
      tlRefId: drawSignIn(player) ? [eCARD_FUNCTION_TYPE.QIAN_DAO_SONG_QIAN_CHONG] : [],
      proudGiftTaskType: kind,
      exchangeShopType: shops[exchangeIndex(number + 1, 1)],
    };
  },
});
