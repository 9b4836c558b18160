import type { SkinName } from '#platform/look/skin';

/** Section of a scene: its scale, and the point of the picture in the upper left corner. */
export interface Cut {
  scale: number;
  x: number;
  y: number;
}

export type FairPage = 'login' | 'exchange' | 'gift' | 'dumplings' | 'recharge';

/** Look of a fair, an event on a holiday. All fairs have the same pages. */
export interface Fair {
  name: string;
  hue: number;
  /** Paths of the background picture and of the moving layer above it. */
  stage: string;
  moving?: string;
  /** Scale of the scene on the main screen, and pixels that are cut off on its left. */
  whole: { scale: number; left: number };
  sky: SkinName;
  /** Picture of the buttons that change the page. */
  tabPicture: string;
  /** Background of rows and panels. */
  entry: SkinName;
  steamer: string;
  /** Icon of the fair's coin. */
  coin: string;
  pages: Partial<Record<FairPage, { name: string; title: string; icon: string; cut: Cut }>>;
}

export const newYear: Fair = {
  name: '新春贺喜',
  hue: 4,
  stage: 'festival/spring',
  moving: 'festival/spring-snow',
  whole: { scale: 1.28, left: 196 },
  sky: 'eventSkyRed',
  tabPicture: 'event/key-lantern',
  entry: 'eventCouplet',
  steamer: 'event/steamer-dumplings',
  coin: 'offer/red-packets-packet',
  pages: {
    login: { name: '新春登录', title: '登录', icon: '签到', cut: { scale: 1, x: 0, y: 262 } },
    exchange: { name: '新春兑换', title: '兑换', icon: '商店', cut: { scale: 1, x: 0, y: 0 } },
    gift: { name: '新春礼包', title: '礼包', icon: '礼包', cut: { scale: 1.4, x: 205, y: 330 } },
    dumplings: { name: '包饺子', title: '饺子', icon: '道具_饺子', cut: { scale: 1.12, x: 38, y: 0 } },
  },
};

export const outing: Fair = {
  name: '清明踏青',
  hue: 140,
  stage: 'festival/outing',
  moving: 'festival/outing-kites',
  whole: { scale: 1.06, left: 22 },
  sky: 'eventSkyBlue',
  tabPicture: 'event/key-kite',
  entry: 'eventCloth',
  steamer: 'event/steamer-green',
  coin: '道具_纸鸢',
  pages: {
    login: { name: '踏青登录', title: '登录', icon: '签到', cut: { scale: 1.22, x: 0, y: 280 } },
    exchange: { name: '踏青兑换', title: '兑换', icon: '商店', cut: { scale: 1, x: 0, y: 0 } },
    gift: { name: '踏青礼包', title: '礼包', icon: '礼包', cut: { scale: 1.28, x: 158, y: 60 } },
    dumplings: {
      name: '做青团',
      title: '青团',
      icon: '道具_青团',
      cut: { scale: 1.04, x: 14, y: 0 },
    },
    recharge: { name: '踏青累充', title: '累充', icon: '元宝', cut: { scale: 1.5, x: 238, y: 420 } },
  },
};

export const honourableLabour: Fair = {
  name: '劳动光荣',
  hue: 32,
  stage: 'festival/labour',
  whole: { scale: 1.14, left: 44 },
  sky: 'eventSkyAmber',
  tabPicture: 'event/key-sign',
  entry: 'eventPlank',
  steamer: 'event/steamer-buns',
  coin: '道具_匠心锤',
  pages: {
    login: { name: '勤劳登录', title: '登录', icon: '签到', cut: { scale: 1.08, x: 44, y: 326 } },
    exchange: { name: '勤劳兑换', title: '兑换', icon: '商店', cut: { scale: 1, x: 0, y: 0 } },
    gift: { name: '勤劳礼包', title: '礼包', icon: '礼包', cut: { scale: 1.2, x: 60, y: 180 } },
    dumplings: { name: '蒸包子', title: '包子', icon: '道具_肉包', cut: { scale: 1.1, x: 32, y: 0 } },
    recharge: { name: '勤劳累充', title: '累充', icon: '元宝', cut: { scale: 1.42, x: 0, y: 356 } },
  },
};
