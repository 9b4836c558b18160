import type { RefRow, Tables } from '#app/ref/ref-rows';

/** Who helps a hero from the second row. */
const generals: [refId: number, name: string, camp: number, quality: number][] = [
  [2000001, '周仓', 2, 5],
  [2000002, '关平', 2, 4],
  [2000003, '曹洪', 1, 5],
  [2000004, '凌统', 3, 4],
  [2000005, '蒋钦', 3, 3],
];

const beauties: [refId: number, name: string, quality: number, desc: string][] = [
  [1600001, '小乔', 5, '铜雀春深，曲有误周郎顾。'],
  [1600002, '蔡文姬', 5, '胡笳十八拍，声声念故园。'],
  [1600003, '步练师', 4, '性不妒忌，多所推进。'],
];

function skin(
  refId: number,
  name: string,
  [monsterRefId, hero]: [number, string],
  desc: string,
): RefRow<'skinRef'> {
  return {
    refId,
    monsterRefId,
    name: `${hero}·${name}`,
    icon: `武将_头像_${name}${hero}`,
    desc,
    precious: 5,
    aniUrl: `soldierAni_${name}${hero}`,
    bustUrl: `武将_半身像_${name}${hero}`,
    bone: { name: name + hero, x: 0, y: 0 },
  };
}

export default {
  assistantMonsterRef: generals.map(([refId, name, camp, order]) => ({
    refId,
    name,
    icon: `副将_头像_${name}`,
    tips: '作用于:武将副将',
    camp,
    order,
  })),

  maidRef: beauties.map(([refId, name, order, desc]) => ({
    refId,
    name,
    icon: `美人_头像_${name}`,
    txicon: `美人_头像_${name}`,
    bone: name,
    talk: '',
    desc,
    order,
    openCondition: [],
  })),

  skinRef: [
    skin(2700001, '银鳞', [800202, '赵云'], '单骑救主之时。'),
    skin(2700002, '红妆', [800504, '貂蝉'], '辕门之外。'),
  ],
} satisfies Tables;
