/*
 * Sets the loading screen to 64%, with the bar, spark and title in agreement.
 */
import type { Example } from '#design/example';
import { ProgressBar } from '#platform/ui/progress-bar';

export default {
  typical: view => {
    const bar = view.tm('bar', ProgressBar);
    bar.value = 64;
    // Centres the spark on the end of the filled part. With a bar 620 wide at x 50 and a spark 30
    // wide, x is 50 + 396.8 - 15 = 431.8.
    view.tm('effect').x = bar.x + bar.width * 0.64 - view.tm('effect').width / 2;
    view.tm('title').text = '64%';
    view.tm('lb_load').text = '羁绊武将同时上阵，可大幅提升属性';
  },
} satisfies Example;
