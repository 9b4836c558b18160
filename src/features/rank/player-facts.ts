/*
 * Loads a player's profile from whichever message can supply it and turns the answer into one
 * common shape. A caller picks a card from `cardViews` by view type. The card's `ask` sends the
 * request and passes the answer to one of the converters below, so that screens needn't know the
 * messages. A missing answer becomes `undefined`, except for a tournament bot, whose name and
 * level come from a table.
 */
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { CardView } from '#app/enum/card-view';
import type {
  CmdMonsterVO,
  CmdPlatformBattleInfoRspMsg,
  CmdPlatformMonsterVO,
  CmdPlayerCommonInfoRspMsg,
  CmdPlayerInfoRspMsg,
  CmdPlayerSimpleInfo,
  CmdSkyBookPloyVO,
} from '#app/generated/messages';
import { totalPower } from '#app/utils/attributes/total-power';
import type { Int64 } from '#framework/proto/int64';

/** Data of a player's profile, independent of the message that it came with. */
export interface PlayerFacts
  extends Pick<CmdPlayerSimpleInfo, 'name' | 'level' | 'avatarRefId' | 'avatarFrameRefId' | 'vipLevel'> {
  /**
   * Sent by the server for profiles of the own server and the arena, otherwise computed from
   * `heroes`.
   */
  power: number;
  heroes: readonly (CmdMonsterVO | CmdPlatformMonsterVO)[];
  /** `undefined` if the source doesn't say, empty for a player without a guild. */
  guildName?: string;
  serverId?: number;
  /** Whether this is a bot of a tournament. Bots have no server and no further details of heroes. */
  isComputer?: boolean;
  skyBook?: { level: number; ploys: readonly CmdSkyBookPloyVO[] };
  /** Needed to open the player's page. */
  answer?: CmdPlayerInfoRspMsg;
}

interface Card {
  /** Page of the controller 类型. */
  page: string;
  /**
   * Resolves to `undefined` if there is no usable answer.
   */
  ask(playerId: Int64): Promise<PlayerFacts | undefined>;
  /** Battle type in requests to other servers. */
  fightType: enumBattleType;
}

/**
 * These battle types become keys of `cardViews` beside the `CardView` values. The numbers used
 * there must differ, or the later entry would replace the earlier one.
 */
const { stage, platform, ladder, silkDef, jiuzhou, jiuzhoucs, threevthree, peakDuelNormal, peakDuelPeak } =
  enumBattleType;
const { mine_Def, bossServer_1, bossServer_2, bossServer_3 } = enumBattleType;

/**
 * The battle type is part of the request, so the entries built here differ in what they ask for
 * even where they share a page.
 */
const onSilkRoad = (fightType: enumBattleType, page = '天梯查看'): Card => ({
  page,
  fightType,
  ask: async id => commonFacts(await DI.ModelMgr.ModelSilk.requestCmdPlayerCommonInfo(id, fightType)),
});

/**
 * Both ladder views send the same request and differ only in the page, which is for viewing or for
 * challenging.
 */
const onLadder = (page: string): Card => ({
  page,
  fightType: ladder,
  ask: async id => commonFacts(await DI.ModelMgr.ModelSky.requestCmdPlayerCommonInfo(id, ladder)),
});

const inTournament = (fightType: enumBattleType): Card => ({
  page: '九州查看',
  fightType,
  ask: id => tournamentFacts(id, fightType),
});

/**
 * The request is told the race type, 1 or 2, and not the battle type.
 */
const inPeakDuel = (fightType: enumBattleType, raceType: number): Card => ({
  page: '巅峰对决',
  fightType,
  async ask(id) {
    const answer = await DI.ModelMgr.ModelSky.requestCmdPeakDuelPlayerInfo(id, raceType);
    // The basic data sits one level deeper than in other answers, so it is rewrapped for
    // `commonFacts`. No sky book is passed on, which leaves `skyBook` undefined.
    return answer && commonFacts({ info: answer.info.basicInfo, monsters: answer.monsters });
  },
});

/** Sources and pages of profiles, by `CardView` or battle type. */
export const cardViews: Readonly<Record<number, Card>> = {
  [silkDef]: onSilkRoad(silkDef),
  [mine_Def]: onSilkRoad(mine_Def),
  [bossServer_1]: onSilkRoad(bossServer_1),
  [bossServer_2]: onSilkRoad(bossServer_2),
  [bossServer_3]: onSilkRoad(bossServer_3),
  [jiuzhou]: inTournament(jiuzhou),
  [jiuzhoucs]: inTournament(jiuzhoucs),
  [threevthree]: inTournament(threevthree),
  [peakDuelNormal]: inPeakDuel(peakDuelNormal, 1),
  [peakDuelPeak]: inPeakDuel(peakDuelPeak, 2),
  [CardView.ownServer]: {
    page: '普通',
    fightType: stage,
    ask: async id => ownServerFacts(await DI.ModelMgr.ModelRank.requestCmdPlayerInfo(id)),
  },
  [CardView.arena]: {
    page: '擂台',
    fightType: platform,
    ask: async id => arenaFacts(await DI.ModelMgr.ModelPvp.requestCmdPlayerInfo(id)),
  },
  [CardView.ladder]: onLadder('天梯查看'),
  [CardView.ladderRival]: onLadder('天梯挑战'),
  [CardView.otherServer]: onSilkRoad(stage, '跨服查看'),
};

function ownServerFacts(answer: CmdPlayerInfoRspMsg | undefined): PlayerFacts | undefined {
  if (!answer?.info) return undefined;
  const { info, onBattleInfo, skyBook, skyBookPloy } = answer;
  // `vipLevel` comes from the outer `info`. It has to follow the spread, so that it wins over a
  // field of that name in the inner one.
  return {
    ...info.info,
    vipLevel: info.vipLevel,
    power: info.power,
    heroes: onBattleInfo?.monsters ?? [],
    guildName: info.guildName,
    serverId: info.serverId,
    skyBook: skyBook ? { level: skyBook.level, ploys: skyBookPloy } : undefined,
    answer,
  };
}

function arenaFacts(answer: CmdPlatformBattleInfoRspMsg | undefined): PlayerFacts | undefined {
  if (!answer) return undefined;
  const { playerInfo, monsters } = answer;
  // The arena has its own names for the name and the power. They are set after the spread for the
  // same reason as above.
  return { ...playerInfo, name: playerInfo.nickname, power: playerInfo.guardPower, heroes: monsters };
}

/**
 * Only `info` and `monsters` are required, so that an object built from another answer fits too.
 */
type CommonInfo = Pick<CmdPlayerCommonInfoRspMsg, 'info' | 'monsters'> & Partial<CmdPlayerCommonInfoRspMsg>;

function commonFacts(answer: CommonInfo | undefined): PlayerFacts | undefined {
  if (!answer?.info) return undefined;
  const { info, monsters, skyBook, skyBookPloy = [] } = answer;
  return {
    ...info.info,
    power: totalPower(monsters),
    heroes: monsters,
    guildName: info.guildName,
    serverId: info.serverId,
    skyBook: skyBook ? { level: skyBook.level, ploys: skyBookPloy } : undefined,
  };
}

/** Bots of tournaments are rows of a table. Only their heroes are loaded. */
async function tournamentFacts(id: Int64, fightType: enumBattleType): Promise<PlayerFacts | undefined> {
  const { ModelArenaJiuZhou, ModelRank, ModelSilk } = DI.ModelMgr;
  // The three-against-three tournament has its own table of bots, and the other tournaments share
  // one.
  const table = fightType === threevthree ? DI.Ref.RefMgrthreeVThreeAiRef : DI.Ref.RefMgrjiuZhouAiRef;
  // The id alone tells a bot from a player: whoever has a row in the table is a bot.
  const computer = table.getRef('index', id);
  if (computer) {
    const answer = await ModelArenaJiuZhou.CmdJiuZhouAiMonsterReqMsg(id);
    // If the heroes can't be loaded, the bot is still shown, with an empty lineup.
    const heroes: readonly CmdMonsterVO[] = answer?.monster ?? [];
    const { name, level, head, avatarFrameRefId } = computer;
    return {
      name,
      level,
      avatarRefId: String(head),
      avatarFrameRefId,
      vipLevel: 0,
      power: totalPower(heroes),
      heroes,
      isComputer: true,
    };
  }
  // For real players the source depends on whether the tournament spans servers. Only the request
  // across servers carries the battle type.
  if (ModelArenaJiuZhou.isCrossServer) {
    return commonFacts(await ModelSilk.requestCmdPlayerCommonInfo(id, fightType));
  }
  return ownServerFacts(await ModelRank.requestCmdPlayerInfo(id));
}
