/*
 * Answers requests about offerings at the two altars and keeps their badge current. A donation is
 * checked, paid, counted for the player and added to the incense of the season, which is shared by
 * the world, before its reward is granted. Both handlers build their answer with the same
 * function, so a donation's answer already contains the new totals.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdRedPointType } from '#app/generated/enums';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { setBadge } from '#sandbox/red-dot/badges';
import { type Altar, blessingLevel, moon, sun } from './altars';
import { roadSetting } from './road';
import { silk } from './season';
import { tradeOf } from './traders';

const offeringsLeft = (player: Player, altar: Altar): number =>
  roadSetting('worshipTimes') - tradeOf(player).offerings[altar];

export function afterRequest(player: Player): void {
  if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.silkroad)) return;
  // One badge covers both altars: with 2 offerings left at one and 1 at the other, it gets 3.
  setBadge(player, CmdRedPointType.silk_worship, offeringsLeft(player, sun) + offeringsLeft(player, moon));
}

export default handlers({
  CmdSilkWorshipInfoReqMsg: (player, { type }) => altarInfo(player, altarOf(type)),

  CmdSilkWorshipDonateReqMsg(player, { type, refId }) {
    const altar = altarOf(type);
    if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.silkroad)) refuse('功能未开启');
    if (offeringsLeft(player, altar) <= 0) refuse('今日供奉次数已用完');
    const offerings = roadSetting('worshipOfferings');
    // An unknown offering is refused here, before anything is paid or counted.
    const offering = offerings.find(each => each.refId === refId) ?? refuse('配置不存在');
    // Payment comes before both counters, so if it throws, neither has changed.
    player.pay(offering.cost);
    tradeOf(player).offerings[altar]++;
    silk.at(player.world).season.incense[altar] += offering.incense;
    return { ...altarInfo(player, altar), reward: player.gain(offering.reward) };
  },
});

/** Converts the type in requests, which counts from 1. */
const altarOf = (type: number): Altar =>
  [sun, moon].find(altar => altar === type - 1) ?? refuse('配置不存在');

/**
 * Turns the altar back into the client's numbering, the reverse of `altarOf`: type 2 becomes index
 * 1 there and leaves here as 2 again.
 */
function altarInfo(player: Player, altar: Altar) {
  const { season } = silk.at(player.world);
  return {
    cmdSilkWorship: { type: altar + 1, level: blessingLevel(season, altar), exp: season.incense[altar] },
    times: offeringsLeft(player, altar),
    totalTimes: roadSetting('worshipTimes'),
  };
}
