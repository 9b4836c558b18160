import { DI } from '#app/controller/di';
import type { GuildBossInfo } from '#app/generated/messages';

export type ChapterState = '进行中' | '已通关' | '未开启';

/** How the guild stands with a boss, a row of `guildBossRef`. Nothing is open as long as the current one is unknown. */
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
