/*
 * Turns a chapter's stars and opened chests into the chest bar of the map, and gathers what the
 * panel of one chest needs. Both functions count the stars from the stages passed in and keep
 * nothing, so the caller must call showChests again after a change.
 */
import { DI } from '#app/controller/di';
import type { CmdChapterReward, CmdYiLingStageInfo } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import { starsInChapter } from '../stars-and-attempts';

/** Shows a chapter's stars and its three chests. */
export function showChests(
  com: Component,
  chapter: number,
  stages: readonly CmdYiLingStageInfo[],
  opened: readonly CmdChapterReward[],
): void {
  const stars = DI.ModelMgr.ModelYiLingWar.getChapterTotalStar(chapter, stages);
  const bar = com.tm('load', ProgressBar);
  bar.max = starsInChapter;
  bar.value = stars;
  com.tm('lb_star').text = `${stars}/${starsInChapter}`;
  for (const place of [1, 2, 3]) {
    // Places 1, 2 and 3 stand for 10, 20 and 30 stars.
    const star = 10 * place;
    const isOpened = opened.some(chest => chest.star === star);
    const chest = com.tm(`box${place}`);
    chest.setSelectedPage('状态', isOpened ? '开' : '关');
    // The dot marks a chest that can be opened now: with 23 stars, those for 10 and 20 unless
    // already opened.
    chest.setSelectedPage('红点', !isOpened && stars >= star);
  }
}

/** Opens the panel of the chest for `boxStar` stars. */
export function openChest(
  chapter: number,
  boxStar: number,
  stages: readonly CmdYiLingStageInfo[],
  tlRewardInfo: readonly CmdChapterReward[],
): void {
  const { ModelYiLingWar } = DI.ModelMgr;
  const tlReward = ModelYiLingWar.getChapterBoxReward(chapter, boxStar)?.reward ?? [];
  const totalStar = ModelYiLingWar.getChapterTotalStar(chapter, stages);
  DI.CtrlMgr.CtrlYiLingWar!.yiLingWarChapterReward.load({
    chapter,
    boxStar,
    totalStar,
    tlReward,
    tlRewardInfo,
  });
}
