import type { Tables } from '#app/ref/ref-rows';

/**
 * An attribute with an absolute value, such as 攻击 +260. A percentage of it, if there is one, raises the total.
 *
 * @param state - part of the names of its icons in battles
 * @param power - power of a hero per point of the attribute
 */
function amount(
  refId: number,
  name: string,
  {
    simpleName = name,
    state = simpleName,
    power = 20,
  }: { simpleName?: string; state?: string; power?: number } = {},
) {
  return {
    refId,
    name,
    simpleName,
    icon: `属性_${name}`,
    // Shown in battles when the attribute is raised or lowered.
    buffIcon: `状态_${state}_绿`,
    debuffIcon: `状态_${state}_红`,
    fightPowerAdd: power,
  };
}

/**
 * An attribute that is a percentage, such as 暴击率 +5%.
 *
 * @param usual - value that every hero has, which doesn't count towards power
 */
function share(refId: number, name: string, simpleName = name, usual = 0) {
  return { ...amount(refId, name, { simpleName, power: 2 }), special: 1, fightPowerValue: usual };
}

export default {
  attributeRef: [
    amount(2, '生命', { power: 4 }),
    amount(3, '攻击'),
    amount(5, '防御'),
    share(7, '暴击加成', '暴击'),
    share(8, '抗暴加成', '抗暴'),
    share(9, '暴击率', '暴击'),
    share(10, '闪避率', '闪避'),
    share(11, '命中率', '命中', 10_000),
    share(12, '伤害加成', '增伤'),
    share(13, '伤害减免', '减伤'),
    share(16, '伤害反弹', '反伤'),
    share(17, '吸血率', '吸血'),
    amount(22, '速度'),
    share(23, '暴击伤害', '暴伤', 15_000),
    share(24, '对镇卫增伤', '克镇卫'),
    share(25, '对猛将增伤', '克猛将'),
    share(127, '对谋士增伤', '克谋士'),
    share(128, '对术士增伤', '克术士'),
    share(50, '控制率', '控制'),
    share(51, '抗控率', '抗控'),
    share(52, '抗暴率', '抗暴'),
    share(53, '治疗加成', '治疗'),
    share(54, '受疗加成', '受疗'),
    share(55, '物理增伤', '物伤'),
    share(56, '法术增伤', '法伤'),
    share(57, '物理免伤', '物免'),
    share(58, '法术免伤', '法免'),
    share(59, '韧性'),
    ...(
      [
        [1, '镇卫'],
        [2, '猛将'],
        [4, '谋士'],
        [5, '术士'],
      ] as const
    ).flatMap(([job, name]) => [
      amount(job * 100_000 + 2, `${name}生命`, { state: '生命', power: 4 }),
      amount(job * 100_000 + 3, `${name}攻击`, { state: '攻击' }),
      amount(job * 100_000 + 5, `${name}防御`, { state: '防御' }),
      amount(job * 100_000 + 22, `${name}速度`, { state: '速度' }),
    ]),
  ],
} satisfies Tables;
