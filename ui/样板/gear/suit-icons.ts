const withSkill = ['攻击', '治疗加成', '受疗加成', '物理增伤', '火', '伤害减免', '伤害反弹', '暴击伤害'];
const others = ['防御', '暴击率', '物理免伤', '命中率'];

/** Icons of the ornament suits by suit id. Suits with a skill come first. */
export const suitIcons: Readonly<Record<string, { icon: string }>> = Object.fromEntries(
  [...withSkill, ...others].map((icon, at) => [String(at + 1), { icon }]),
);
