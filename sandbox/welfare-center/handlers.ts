/*
 * Ties the welfare center together: which exchange shop is open, which sign-in calendar applies
 * and which kind of tasks is running. All of it is derived from the clock through the periods and
 * `drawSignIn`, so nothing is stored here and nothing has to be switched when a period ends.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdRedPointType } from '#app/generated/enums';
import { exchangeIndex } from '#features/welfareCenter/exchange-periods';
import { day } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import { getRow, settingOf } from '#sandbox/core/tables';
import { priceOf, type ShopTimes, shopItemsOf, shopVisit } from '#sandbox/economy/shops';
import type { Displays } from '#sandbox/events/activities';
import { setBadge } from '#sandbox/red-dot/badges';
import { actionsOn } from '#sandbox/task/actions';
import { drawSignIn } from './handlers-sign-in';
import { currentPeriod } from './periods';

/** The exchange shops in their order. They rotate together with the tasks that give their currencies. */
const shops = settingOf('shopConfigRef', 'exchageShopOrder');

/**
 * Period numbers start at 0, hence the 1 added for the index.
 */
const openShop = (player: Player): number => shops[exchangeIndex(currentPeriod(player).number + 1, 1)];

/**
 * Each shop gets its own check under its label's key. As they all compare with the one open shop,
 * two different shops are never open together.
 */
export const shopTimes: ShopTimes = Object.fromEntries(
  shops.map(id => [getRow('shopLabelRef', id, 'id').key, (player: Player) => openShop(player) === id]),
);

export const displays: Displays = {
  YUEQIANDAO: () => ({}),
  QIAN_DAO_SONG_QIAN_CHONG(player) {
    const event = drawSignIn(player);
    // Outside of the event this is `undefined`, so there is no end time to show.
    return event && { endTime: event.end / 1000 };
  },
};

export default handlers({
  CmdWelfareInfoReqMsg: player => ({
    tlRefId: drawSignIn(player) ? [eCARD_FUNCTION_TYPE.QIAN_DAO_SONG_QIAN_CHONG] : [],
    proudGiftTaskType: currentPeriod(player).kind,
    exchangeShopType: openShop(player),
  }),
});

/** Lights the badge on a shop's last day if the player can still buy something and hasn't opened the shop today. */
export function afterRequest(player: Player): void {
  const { now, today } = player.world;
  const label = getRow('shopLabelRef', openShop(player), 'id');
  const isEnding = currentPeriod(player).end - now <= day;
  // The time is checked first, so that items and prices are looked up only on the last day. One
  // affordable item that isn't sold out is enough.
  const calls =
    isEnding &&
    !actionsOn(player, shopVisit(label.key), today) &&
    shopItemsOf(player, label).some(({ shopRefId, sellOut }) => {
      const { refId, number } = priceOf(player, label, shopRefId);
      return !sellOut && player.count(refId) >= number;
    });
  setBadge(player, CmdRedPointType.exchange_welfare, Number(calls));
}
