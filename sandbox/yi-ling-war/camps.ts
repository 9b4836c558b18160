import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { RefRow } from '#app/ref/ref-rows';
import { playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { getRow, rows } from '#sandbox/core/tables';

type Camp = RefRow<'yiLingRef'>;

const progress = playerState('yi ling war', () => ({
  /** Conditions that have earned stars, by camp. */
  stars: {} as Record<number, number[] | undefined>,
  /** Opened chests by chapter, identified by the stars that they require. */
  chests: {} as Record<number, number[] | undefined>,
}));

const chapters = rows('yiLingChapterRef').rows.map(({ refId }) => refId);

export const campsOf = (chapter: number): readonly Camp[] =>
  rows('yiLingRef').where('chapter', chapter)?.rows ?? [];

export const isWarOpen = (player: Player): boolean =>
  isFunctionOpen(player, eCARD_FUNCTION_TYPE.yilingzhizhan);

/** Conditions that have earned stars in a camp, or `undefined` if the player hasn't won there. */
export const starsIn = (player: Player, { refId }: Camp): readonly number[] | undefined =>
  progress(player).stars[refId];

/** Records a victory. Stars from earlier battles stay. */
export function takeCamp(player: Player, camp: Camp, met: readonly number[]): void {
  progress(player).stars[camp.refId] = [...new Set([...(starsIn(player, camp) ?? []), ...met])];
}

export const starsOfChapter = (player: Player, chapter: number): number =>
  campsOf(chapter).reduce((sum, camp) => sum + (starsIn(player, camp)?.length ?? 0), 0);

export const totalStars = (player: Player): number =>
  chapters.reduce((sum, chapter) => sum + starsOfChapter(player, chapter), 0);

/** Chapters that are unlocked: each one by winning the last camp of the previous chapter. */
export const reachedChapters = (player: Player): readonly number[] =>
  chapters.filter((_chapter, at) => !at || starsIn(player, campsOf(chapters[at - 1]).at(-1)!));

/** Returns a camp. Refuses locked ones. */
export function campInReach(player: Player, refId: number): Camp {
  const camp = getRow('yiLingRef', refId);
  const camps = campsOf(camp.chapter);
  const former = camps[camps.indexOf(camp) - 1];
  const isInReach = former ? starsIn(player, former) : reachedChapters(player).includes(camp.chapter);
  if (!isWarOpen(player)) refuse('功能未开启');
  if (!isInReach) refuse('请先通关前一关');
  return camp;
}

// ---- Chests

const chestsOf = (chapter: number) => rows('yiLingRewardRef').where('chapter', chapter)?.rows ?? [];

export const openedChests = (player: Player, chapter: number) =>
  (progress(player).chests[chapter] ?? []).map(star => ({ chapter, star }));

export function openChest(player: Player, chapter: number, star: number) {
  const chest = chestsOf(chapter).find(row => row.star === star) ?? refuse('宝箱不存在');
  const opened = progress(player).chests[chapter] ?? [];
  if (opened.includes(star)) refuse('已领取');
  if (starsOfChapter(player, chapter) < star) refuse('星数不足');
  progress(player).chests[chapter] = [...opened, star];
  return player.gain(chest.reward);
}

/** Number of chests that the player can open. */
export const claimableChestCount = (player: Player): number =>
  chapters.reduce((sum, chapter) => {
    const stars = starsOfChapter(player, chapter);
    const earned = chestsOf(chapter).filter(({ star }) => star <= stars);
    return sum + earned.length - openedChests(player, chapter).length;
  }, 0);
