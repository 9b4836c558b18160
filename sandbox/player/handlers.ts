/*
 * Registers new players and loads the data of returning ones. Registration stores the role and
 * then hands out the first heroes and goods. A data request lets the `enter` rules prepare the
 * player's records before they are all sent.
 */
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { openingTime } from '#sandbox/core/servers';
import type { GoodsList } from '#sandbox/economy/goods';
import { isGuidePassed } from '#sandbox/guide/handlers';
import { checkNickname } from './nicknames';

const { liaoHua, yueJin, zhugeLiang, huangYueying, ganNing, daQiao } = HeroId;
const { commonVoucher, rareVoucher, ascensionPill, goldChest, campaignChest, choiceChest } = Item;

/** Heroes and goods of a new player. */
const firstGoods: GoodsList = [
  ...[liaoHua, yueJin, zhugeLiang, huangYueying, ganNing, daQiao].map(refId => ({ refId, number: 1 })),
  { refId: Currency.gold, number: 100_000 },
  { refId: Currency.diamonds, number: 2000 },
  { refId: Currency.heroExperience, number: 50_000 },
  { refId: commonVoucher, number: 10 },
  { refId: rareVoucher, number: 10 },
  { refId: ascensionPill, number: 200 },
  { refId: goldChest, number: 3 },
  { refId: campaignChest, number: 3 },
  { refId: 200009, number: 5 },
  { refId: choiceChest, number: 1 },
  { refId: 900105, number: 45 },
];

const maxNameLength = 7;

export default handlers({
  CmdPlayerRegReqMsg(player, { nickname, gender, avatarRefId }) {
    // Also keeps the first goods from being given twice.
    if (player.hasRole) refuse('已经创建过角色');
    checkNickname(player, nickname, maxNameLength);
    const { world, records } = player;
    const role = records.CmdPlayerVO.put({
      playerId: player.id,
      nickname,
      gender,
      avatarId: avatarRefId,
      level: 1,
      maxMonsterCount: 100,
      registerTime: world.now,
      openServerTime: openingTime(world, player.serverId),
    });
    // Needs the role stored above, because resources such as gold are added to fields of
    // `player.role`.
    player.gain(firstGoods);
    return { player: role, serverTime: world.now };
  },

  CmdPlayerDataReqMsg(player) {
    // Has to finish before the push: these rules create missing records and end what has expired,
    // and the client should receive the result.
    for (const enter of player.world.rules.enter) enter(player);
    player.pushAllRecords();
    return { guidePass: isGuidePassed(player) };
  },

  CmdHeartBeatReqMsg: player => ({ systemTime: player.world.seconds }),

  CmdPlayerLoginOutReqMsg() {},

  CmdPlayerClientParamSaveReqMsg(player, { key, value }) {
    player.records.CmdPlayerClientParamVO.put({ key, value });
  },
});
