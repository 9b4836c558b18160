import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import { Tween } from '#platform/ui/tween';

/** Seconds in which a bar runs to what is left. */
const runTime = 0.3;

/**
 * Shows what battles have left of somebody. Who has never fought has no share of his life, or 0, without being dead.
 *
 * @param runs - the bar moves there from where it was
 */
export function showLife(row: Component, state: { nowHpRatio: number; dead: boolean }, runs = false): void {
  const { nowHpRatio, dead } = state;
  const life = dead ? 0 : 100 * (nowHpRatio || 1);
  row.setSelectedPage('已阵亡', dead);
  const bar = row.tm('pb', ProgressBar);
  Tween.kill(bar);
  if (!runs) bar.value = life;
  else Tween.to(bar.value, life, runTime, { target: bar, onStep: value => Object.assign(bar, { value }) });
}
