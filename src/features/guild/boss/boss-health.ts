import type { GuildBossInfo } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import { Tween } from '#platform/ui/tween';

/** Seconds that the animation of the bar takes. */
const runTime = 0.3;

/** HP bar of a boss. Starts full. */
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

/** Returns the HP in percent. A living boss has at least 1 %. */
export function healthText(share: number): string {
  if (share <= 0) return '0%';
  return `${Math.min(Math.max(Math.floor(share * 100), 1), 100)}%`;
}
