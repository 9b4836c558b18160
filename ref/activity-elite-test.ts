import type { Tables } from '#app/ref/ref-rows';
import { deeds } from './shared/deeds';
import { eventButton } from './shared/event-button';

const goods = (refId: number) => (number: number) => ({ refId, number });
const [copper, diamonds, recruitment, highRecruitment] = [100001, 100002, 200001, 200002].map(goods);
const [breakthrough, shardsOf5Stars] = [200003, 200008].map(goods);

const thanks = [
  {
    desc: '测试期间登录2天',
    icon: 'present red',
    finishCondition: { type: deeds.comeEveryDay.type, target: 2 },
    reward: [diamonds(100), recruitment(5), copper(100_000)],
  },
  {
    desc: '测试期间快速作战15次',
    icon: '道具_战鼓',
    finishCondition: { type: deeds.fightQuickly.type, target: 15 },
    reward: [diamonds(100), breakthrough(200)],
  },
  {
    desc: '测试期间招募武将30次',
    icon: '道具_虎符',
    finishCondition: { type: deeds.drawHeroes.type, target: 30 },
    reward: [highRecruitment(2), recruitment(10)],
  },
  {
    desc: '测试期间登录5天',
    icon: 'trophy gold',
    finishCondition: { type: deeds.comeEveryDay.type, target: 5 },
    reward: [diamonds(300), highRecruitment(3), shardsOf5Stars(20)],
  },
];

export default {
  functionActOpenRef: [eventButton('JINGYINGCESHI', '勋章', 540)],
  shanceRef: thanks,
} satisfies Tables;
