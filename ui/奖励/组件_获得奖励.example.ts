/*
 * Shows `ProxyRewardGet` with five kinds of goods and a `normal` reward of 25 diamonds. The
 * fullest case repeats the five kinds nine times, which makes 45 entries, and leaves out `concat`.
 */
import { Currency } from '#app/enum/goods';
import { ProxyRewardGet } from '#app/game/tip/proxy-reward-get';
import { screenExample } from '#design/example';
import { createServices } from '#test/headless/create-services';

const { gold, diamonds, heroExperience, heroSouls, activityPoints } = Currency;

const some = [
  { refId: gold, number: 200_000 },
  { refId: diamonds, number: 50 },
  { refId: heroExperience, number: 50_000 },
  { refId: heroSouls, number: 50 },
  { refId: activityPoints, number: 6 },
];

export default screenExample(ProxyRewardGet, {
  prepare: createServices,
  typical: { tlCmdGoods: some, normal: [{ refId: diamonds, number: 25 }], concat: true },
  fullest: { tlCmdGoods: Array(9).fill(some).flat(), normal: [{ refId: diamonds, number: 25 }] },
});
