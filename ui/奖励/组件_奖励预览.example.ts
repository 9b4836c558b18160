/*
 * Previews three kinds of goods with a title and description and, at its fullest, 27 goods (nine
 * times the same three) without either.
 */
import { Currency } from '#app/enum/goods';
import { ProxyRewardSee } from '#app/game/tip/proxy-reward-see';
import { screenExample } from '#design/example';
import { createServices } from '#test/headless/create-services';

const some = [
  { refId: Currency.diamonds, number: 50 },
  { refId: Currency.heroSouls, number: 50 },
  { refId: Currency.gold, number: 200_000 },
];

export default screenExample(ProxyRewardSee, {
  prepare: createServices,
  typical: { tlCmdGoods: some, title: '宝箱奖励', desc: '活跃度达到100后可领取' },
  fullest: { tlCmdGoods: Array(9).fill(some).flat() },
});
