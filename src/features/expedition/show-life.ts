import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';

/** Seconds in which a bar runs to what is left. */
const runTime = 0.3;

/**
 * Shows what battles have left of somebody. A hero who has never fought has a share of 0 or none, without being dead.
 *
 * @param runs - the bar moves there from where it was
 */
export function showLife(row: Component, state: { nowHpRatio: number; dead: boolean }, runs = false): void {
  const { nowHpRatio, dead } = state;
  const life = dead ? 0 : 100 * (nowHpRatio || 1);
  row.setSelectedPage('已阵亡', dead);
  const bar = row.tm('pb', ProgressBar);
  if (runs) bar.tweenValue(life, runTime);
  else bar.value = life;
}
