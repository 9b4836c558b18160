/*
 * Defines two activities that put a hero and a skin on display. Each takes its schedule and button
 * settings by the same key, `heroShow` or `heroSkin`, and adds the item shown and the way to get
 * it.
 */
import { HeroId } from '#app/enum/hero-id';
import { type Activities, buttonSettings } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';

/** The hero or skin on display, and the row of `getAwayRef` that leads to it. */
const { diaoChan } = HeroId;
const recruitment = 1102;
/**
 * The skin first, then the row that leads to it.
 */
const [dragonHeart, shop] = [2_700_003, 15_201];

export const activities: Activities = {
  monsterShow: {
    name: '武将展示',
    ...scheduleOf('heroShow'),
    tables: {
      monsterShowConfigRef: [
        ...buttonSettings('heroShow', '活动_神将'),
        { key: 'monsterShow', value: diaoChan },
        { key: 'monsterGetAwayId', value: recruitment },
      ],
    },
  },
  skinShow: {
    name: '皮肤展示',
    ...scheduleOf('heroSkin'),
    tables: {
      skinShowConfigRef: [
        ...buttonSettings('heroSkin', '活动_皮肤'),
        { key: 'monsterSkinShow', value: dragonHeart },
        { key: 'monsterSkinGetAwayId', value: shop },
      ],
    },
  },
};
