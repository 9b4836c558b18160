import { DI } from '#app/controller/di';
import { CmdRankType } from '#app/generated/enums';
import type { CmdRankDataInfo } from '#app/generated/messages';
import { settingsIn } from '#app/ref/settings';
import { FW } from '#framework/fw';
import { extraOf } from './extra-of';

/** A row of a ranking of players. */
export interface RankingRow {
  rank: number;
  /** `undefined` while the rank is vacant. */
  entry?: CmdRankDataInfo;
  /** Score that the rank needs. */
  limit?: number;
}

export interface PlayerRanking {
  places: readonly RankingRow[];
  /** -1 for an unranked player. */
  myRank: number;
  myScore: string;
  /** Further data about the player, see `extraOf`. */
  own?: { extInfo: string };
}

const unranked: PlayerRanking = { places: [], myRank: -1, myScore: '' };
/** Last rank for which the banquet's list names the player. */
const maxFeastRank = 50;

/** Returns a ranking from the cache. Only the banquet's is loaded first. */
export async function playerRankingOf(type: CmdRankType): Promise<PlayerRanking> {
  if (type === CmdRankType.SummonFeast) return feastRanking();
  if (type === CmdRankType.GuildBoss) {
    const data = DI.ModelMgr.ModelGuild.bossRankData;
    if (!data) return { ...unranked, myScore: '0' };
    return {
      places: withRanks(data.rank),
      myRank: data.myRank,
      myScore: String(data.myScore ?? 0),
      own: data,
    };
  }
  const answer = DI.ModelMgr.ModelRank.getCmdGetTargetRankInfoRspMsg(type);
  if (!answer) return unranked;
  const { rankInfos, myRank, myScore } = answer;
  return { places: withRanks(rankInfos), myRank, myScore: scoreText(type, Number(myScore)) };
}

const withRanks = (entries: readonly CmdRankDataInfo[]): RankingRow[] =>
  entries.map((entry, index) => ({ rank: index + 1, entry }));

/** Returns a score as a text. In the campaign it is the name of the last stage won. */
export function scoreText(type: CmdRankType, score: number): string {
  if (type !== CmdRankType.MainChapterRank) return String(score || 0);
  const stage = DI.ModelMgr.ModelStage.getStageMainRefIdWithIndex(score - 1);
  return FW.G_W((stage && DI.Ref.getStageRefByRefId(stage)?.stageName) || '');
}

/** Ranks of the banquet stay vacant until a player has enough draws for them. */
async function feastRanking(): Promise<PlayerRanking> {
  const { ModelAct, ModelRank } = DI.ModelMgr;
  const tiers = ModelAct.jsonMap.get('summonFeastRankSumonRef');
  const settings = ModelAct.jsonMap.get('summonFeastConfigRef');
  const { rankShowSize: size = 0 } = settingsIn<{ rankShowSize: number }>(settings);
  const answer = await ModelRank.requestCmdGetTargetRankInfo(
    CmdRankType.SummonFeast,
    undefined,
    undefined,
    tiers?.actId,
  );
  const entries = new Map(answer?.rankInfos.map(entry => [Number(extraOf(entry).infactRank), entry]));
  const places = Array.from({ length: size }, (_, index) => {
    const rank = index + 1;
    const entry = rank <= maxFeastRank ? entries.get(rank) : undefined;
    return { rank, entry, limit: Number(tiers?.[ModelAct.getRankTypeIndex(rank) - 1]?.limit ?? 0) };
  });
  const { myRank = -1, myScore = 0 } = answer ?? {};
  const isListed = myRank >= 0 && myRank <= maxFeastRank;
  return { places, myRank: isListed ? myRank : -1, myScore: `${myScore}${FW.G_W('次')}` };
}
