/** Screens about heroes, and what opens them, that the files `screens.ts` add to `CtrlHero`. */
export const namesToCome = [
  'heroTalentMain',
  'heroTalentUnLock',
  'heroTalentTips',
  'heroTalentSee',
  'heroTalentLvUp',
  'heroTalentChange',
  'heroTalentReset',

  'openLayerHeroAwake',
  'openLayerHeroAwakeAttr',
  'openLayerHeroAwakeSkill',
  'openLayerHeroAwakeRefine',
  'openLayerHeroAwakeHeroSelect',
  'openLayerHeroAwakeAttrDetail',
] as const;
