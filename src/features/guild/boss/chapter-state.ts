import { DI } from '#app/controller/di';
import type { GuildBossInfo } from '#app/generated/messages';

export type ChapterState = '进行中' | '已通关' | '未开启';

/** Returns the state of a boss, a row of `guildBossRef`. All are locked while the current boss is unknown. */
export function chapterState(
  refId: number,
  current: Pick<GuildBossInfo, 'bossRefId' | 'status'> | null | undefined,
): ChapterState {
  if (!current) return '未开启';
  const lastBeaten = current.status
    ? (DI.Ref.RefMgrguildBossRef.getRef('nextRefId', current.bossRefId)?.refId ?? 0)
    : current.bossRefId;
  if (refId <= lastBeaten) return '已通关';
  return refId === lastBeaten + 1 ? '进行中' : '未开启';
}
