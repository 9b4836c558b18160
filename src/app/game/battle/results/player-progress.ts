/*
 * Puts the cached player's state on a result screen. One function refreshes everything from the
 * cache and does nothing while no player is cached; the smaller ones take experience or level as
 * arguments, so a caller can also show other values.
 */
import { DI } from '#app/controller/di';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';

/** Experience needed to complete a level. */
export function experienceOf(level: number): number {
  // A level without a row gives 0, so the text then reads like 30/0.
  return DI.Ref.RefMgrplayerLevelRef.getRef('playerLevelRefId', level)?.experience ?? 0;
}

/** Shows the player's avatar, level and experience. */
export function showPlayer(com: Component): void {
  const player = DI.CacheMgr.getCmdPlayer();
  if (!player) return;
  showOwnHead(com);
  showExperience(com, player.levelExp, experienceOf(player.level));
  showLevel(com, player.level);
}

/**
 * Needs a cached player, because destructuring undefined throws.
 */
export function showOwnHead(com: Component): void {
  const { avatarId, avatarFrameId, level, gender } = DI.CacheMgr.getCmdPlayer()!;
  void com.tm('com_head', ViewNewPlayerHeadItem).updateHead2(avatarId, avatarFrameId, level, gender);
}

export function showExperience(com: Component, experience: number, max: number): void {
  const bar = com.tm('progress_exp', ProgressBar);
  bar.max = max;
  bar.value = experience;
  // Rounds up in the text alone: 10.2 of 50 reads 11/50, while the bar gets 10.2.
  com.tm('text_exp').text = `${Math.ceil(experience)}/${max}`;
}

export function showLevel(com: Component, level: number): void {
  com.tm('text_level').text = `${level}级`;
  com.tm('com_head', ViewNewPlayerHeadItem).setLevel(level);
}
