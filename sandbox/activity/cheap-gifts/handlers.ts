/*
 * Sells cheap packs one after another in each tab. Buying a pack adds its id to the day's list,
 * and since the offer, the counter and the badge are all derived from that list, the tab then
 * moves on to its next pack. Free packs take turns by the hour instead.
 */
import { CmdRedPointType } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { hour } from '#sandbox/core/durations';
import { dailyState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { rows } from '#sandbox/core/tables';
import { setBadge } from '#sandbox/red-dot/badges';

type Pack = RefRow<'giftCheapRef'>;

/** Ids of the packs that the player has bought today. */
const bought = dailyState('cheapGifts', () => [] as number[]);

export default handlers({
  CmdGiftCheapListReqMsg(player, { tab }) {
    return {
      item: itemOf(player, onOffer(player, tab)),
      number: packsOf(tab).filter(pack => isBought(player, pack)).length,
      freeRefId: freePack(player).refId,
    };
  },

  CmdGiftCheapBuyReqMsg(player, { type, refId }) {
    const pack = onOffer(player, type);
    // The offer is worked out again here, so a client can't skip ahead to a later pack. The second
    // check matters once a tab is sold out, because `onOffer` then returns a pack that is already
    // bought.
    if (pack.refId !== refId || isBought(player, pack)) refuse('该礼包未在出售');
    // Payment comes first: if it throws, nothing is given and the pack stays unbought.
    player.pay(pack.consume);
    player.gain(pack.reward);
    bought(player).push(refId);
    return { item: itemOf(player, pack) };
  },
});

export function afterRequest(player: Player): void {
  setBadge(player, CmdRedPointType.gift_cheap, Number(!isBought(player, freePack(player))));
}

const packsOf = (type: number): readonly Pack[] =>
  rows('giftCheapRef').where('type', type)?.rows ?? refuse('配置不存在');
const isFree = ({ consume }: Pack): boolean => !consume.length;
const isBought = (player: Player, { refId }: Pack): boolean => bought(player).includes(refId);
const itemOf = (player: Player, pack: Pack) => ({
  refId: pack.refId,
  number: Number(isBought(player, pack)),
});

/** Returns the current free pack, which changes during the day. */
function freePack({ world: { now } }: Player): Pack {
  const hours = (now - TimeUtil.getNowDayZero(now)) / hour;
  // Relies on rows in ascending order of `hour`, and on a free pack with hour 0 for the time after
  // midnight. With free packs at 0, 12 and 18, 13:30 gives 13.5 and thus the one at 12.
  return rows('giftCheapRef').rows.findLast(pack => isFree(pack) && pack.hour <= hours)!;
}

/** Returns the pack that a tab currently offers: the next one that isn't bought or, when all are sold, the last one. */
function onOffer(player: Player, type: number): Pack {
  const packs = packsOf(type);
  const free = freePack(player);
  // Compares row objects, not ids, so both lookups must return the same objects.
  const isThere = (pack: Pack) => !isBought(player, pack) && (!isFree(pack) || pack === free);
  return packs.find(isThere) ?? packs.findLast(pack => !isFree(pack))!;
}
