import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdActivityTypeEnum, CmdCollectRewardStatus, GodDemonState } from '#app/generated/enums';
import { boughtOffers } from '../offers';
import type { Player } from '../player';
import { refuse } from '../refusal';
import { handlers } from '../rules';
import type { World } from '../world';

interface Activity {
  readonly name: string;
  readonly type: CmdActivityTypeEnum;
  /** After so many days it ends, and the next one of its kind begins. */
  readonly days: number;
  /** Its tables by their names. Those with settings say which button leads to it. */
  readonly tables: Readonly<Record<string, readonly object[]>>;
}

const button = (functionId: eCARD_FUNCTION_TYPE, icon: string) => [
  { key: 'id', value: functionId },
  { key: 'icon', value: icon },
];

const activities: readonly Activity[] = [
  {
    name: '招募盛宴',
    type: CmdActivityTypeEnum.summonFeast,
    days: 7,
    tables: {
      summonFeastConfigRef: button(eCARD_FUNCTION_TYPE.Banquet, '活动_盛宴'),
      summonFeastRankSumonRef: [
        { min: 1, max: 1, reward: [{ refId: 100002, number: 2000 }] },
        { min: 2, max: 10, reward: [{ refId: 100002, number: 800 }] },
        { min: 11, max: 100, reward: [{ refId: 100002, number: 200 }] },
      ],
    },
  },
  {
    name: '福星转盘',
    type: CmdActivityTypeEnum.luckyStar,
    days: 3,
    tables: { luckyStarConfigRef: button(eCARD_FUNCTION_TYPE.luckStar, '活动_转盘') },
  },
  // These have no button: one opens by itself, the other belongs to the chat.
  { name: '活动预告', type: CmdActivityTypeEnum.popup, days: 7, tables: {} },
  { name: '聊天有礼', type: CmdActivityTypeEnum.chat, days: 1, tables: {} },
];

const day = 86_400;

/** The runs follow each other without a pause. Each has an id of its own. */
function runsNow(world: World) {
  return activities.map(activity => {
    const length = activity.days * day;
    const run = Math.floor(world.seconds / length);
    const cmdActivityTime = { startTime: run * length, endTime: (run + 1) * length };
    return { ...activity, id: `${CmdActivityTypeEnum[activity.type]}-${run}`, cmdActivityTime };
  });
}

export function enter({ records, world }: Player): void {
  const runs = runsNow(world);
  for (const { id } of records.CmdActivitySimpleVO.all()) {
    if (!runs.some(run => run.id === id)) records.CmdActivitySimpleVO.delete(id);
  }
  for (const { id, name, type: cmdActivityTypeEnum, tables, cmdActivityTime } of runs) {
    const jsonNames = Object.keys(tables);
    records.CmdActivitySimpleVO.put({ id, name, cmdActivityTypeEnum, cmdActivityTime, jsonNames });
  }
}

export default handlers({
  CmdActivityJsonReqMsg({ world }, { activityId, tlJsonName }) {
    const { tables } = runsNow(world).find(({ id }) => id === activityId) ?? refuse('活动已结束');
    const cmdActivityJson = tlJsonName
      .filter(name => Object.hasOwn(tables, name))
      .map(jsonName => ({ jsonName, value: JSON.stringify(tables[jsonName]) }));
    return { cmdActivityJson };
  },

  CmdRechargeCustomerInfoReqMsg: ({ role }) => ({ realRechargeNum: role.cumulativeCharge }),
  CmdRechargeTypeInfoReqMsg(player, { type }) {
    return { info: { type, round: 1, buyInfo: boughtOffers(player, type) } };
  },
  CmdRechargeGodDemonInfoReqMsg: () => ({ rechargeNum: 0, state: GodDemonState.NOT_RECEIVE }),
  CmdCollectInfoReqMsg: () => ({ collectStatus: CmdCollectRewardStatus.NOT_ACHIEVE }),
});
