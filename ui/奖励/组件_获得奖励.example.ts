import { createServices } from '#app/create-services';
import { ProxyRewardGet } from '#app/game/tip/proxy-reward-get';
import { screenExample } from '../../design/example';

const some = [
  { refId: 100001, number: 200_000 },
  { refId: 100002, number: 50 },
  { refId: 100012, number: 50_000 },
  { refId: 100019, number: 50 },
  { refId: 100026, number: 6 },
];

export default screenExample(ProxyRewardGet, {
  prepare: createServices,
  typical: { tlCmdGoods: some, normal: [{ refId: 100002, number: 25 }], concat: true },
  fullest: { tlCmdGoods: Array(9).fill(some).flat(), normal: [{ refId: 100002, number: 25 }] },
});
