import type { GuildBossInfo } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import { Tween } from '#platform/ui/tween';

/** Seconds in which the bar runs to what is left. */
const runTime = 0.3;

/** The bar that shows what is left of a boss. It begins full. */
export class BossHealth {
  private readonly bar: ProgressBar;

  constructor(private readonly com: Component) {
    this.bar = com.tm('pb', ProgressBar);
    this.show(1);
  }

  runTo({ totalHp, historyHp }: Pick<GuildBossInfo, 'totalHp' | 'historyHp'>): void {
    const label = this.com.tm('pb_text');
    Tween.kill(label);
    Tween.to(this.bar.value / this.bar.max, (totalHp - historyHp) / totalHp, runTime, {
      target: label,
      onStep: share => this.show(share),
    });
  }

  private show(share: number): void {
    this.bar.value = share * this.bar.max;
    this.com.tm('pb_text').text = healthText(share);
  }
}

/** What a boss has left, which is at least one percent as long as he lives. */
export function healthText(share: number): string {
  if (share <= 0) return '0%';
  return `${Math.min(Math.max(Math.floor(share * 100), 1), 100)}%`;
}
