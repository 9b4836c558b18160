import { createServices } from '#app/create-services';
import { ProxyRewardSee } from '#app/game/tip/proxy-reward-see';
import { screenExample } from '../../design/example';

const some = [
  { refId: 100002, number: 50 },
  { refId: 100019, number: 50 },
  { refId: 100001, number: 200_000 },
];

export default screenExample(ProxyRewardSee, {
  prepare: createServices,
  typical: { tlCmdGoods: some, title: '宝箱奖励', desc: '活跃度达到100后可领取' },
  fullest: { tlCmdGoods: Array(9).fill(some).flat() },
});
