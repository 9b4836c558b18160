/** Screens about heroes, and what opens them, that the files `screens.ts` add to `CtrlHero`. */
export const namesToCome = [
  'openLayerHeroAwake',
  'openLayerHeroAwakeAttr',
  'openLayerHeroAwakeSkill',
  'openLayerHeroAwakeRefine',
  'openLayerHeroAwakeHeroSelect',
  'openLayerHeroAwakeAttrDetail',
] as const;
