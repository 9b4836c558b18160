import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';

/** Seconds that the bar's animation takes. */
const runTime = 0.3;

/**
 * Shows the remaining HP of a hero. Heroes who have never fought may have a ratio of 0 without being dead.
 *
 * @param runs - animates the bar from its old value
 */
export function showLife(row: Component, state: { nowHpRatio: number; dead: boolean }, runs = false): void {
  const { nowHpRatio, dead } = state;
  const life = dead ? 0 : 100 * (nowHpRatio || 1);
  row.setSelectedPage('已阵亡', dead);
  const bar = row.tm('pb', ProgressBar);
  if (runs) bar.tweenValue(life, runTime);
  else bar.value = life;
}
