/** What is seen where somebody falls, behind his body and before it. */
export const deathEffects = {
  behind: 'ui://卡牌_死亡/组件_身后_死亡',
  before: 'ui://卡牌_死亡/组件_特效_死亡',
};
