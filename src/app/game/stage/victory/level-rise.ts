import { experienceOf, showExperience, showLevel } from '#app/game/battle/results/player-progress';
import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';

interface Standing {
  level: number;
  experience: number;
}

/** Seconds in which the bar fills once. */
const fillTime = 0.4;

/** Animates the experience bar of a result screen across all gained levels. */
export function animateExperience(com: Component, from: Standing, to: Standing): void {
  const max = experienceOf(from.level);
  const isLast = from.level >= to.level;
  showLevel(com, from.level);
  Tween.to(from.experience, isLast ? to.experience : max, fillTime, {
    target: com,
    ease: 'expoInOut',
    onStep: experience => showExperience(com, experience, max),
    onEnd: () => {
      if (isLast) return;
      com.tmt('levelUp').play();
      animateExperience(com, { level: from.level + 1, experience: 0 }, to);
    },
  });
}
