/** What is seen of skills: components of the packages that every battle has at hand. */
export const effects = {
  slash: '普攻/组件_特效_斩击',
  thrust: '普攻/组件_特效_突刺',
  hit: '普攻/组件_特效_命中',
  arrow: '通用火球/组件_特效_箭矢',
  fireball: '通用火球/组件_特效_火球',
  petal: '通用火球/组件_特效_花瓣',
  // On one who is struck
  burning: '通用技能/组件_特效_灼烧',
  lightning: '通用技能/组件_特效_雷击',
  ice: '通用技能/组件_特效_寒冰',
  // Over one side of the field
  fire: '通用技能/组件_特效_火海',
  storm: '通用技能/组件_特效_雷云',
  frost: '通用技能/组件_特效_冰原',
  blessing: '通用技能/组件_特效_祝福',
  // Around the one who acts
  quake: '通用技能/组件_特效_震地',
  ring: '通用技能/组件_特效_光环',
  // Either
  petals: '通用技能/组件_特效_花雨',
  dust: '通用技能/组件_特效_烟尘',
  heal: '通用技能/组件_特效_治疗',
  shield: '通用技能/组件_特效_护盾',
  stun: '通用技能/组件_特效_眩晕',
  poison: '通用技能/组件_特效_中毒',
  buffUp: '通用技能/组件_特效_增益',
  buffDown: '通用技能/组件_特效_减益',
};
