import type { AttributeEffect, Condition, Goods, GoodsRow, SystemEffect } from '../row-shapes';
import type { TableRules } from '../table-rules';

export interface ItemRow extends GoodsRow {
  /** An `ITEM_TYPE`. */
  type: number;
  /** An `ITEM_EFFECT_TYPE`. */
  effectType?: number;
  /** An `ITEM_USE_TYPE`. */
  useType?: number;
  /** What using it gives. */
  effect?: Goods[];
  key?: string;
  /** Where it is used: an id of `getAwayRef`. */
  goto?: number;
  /** How many lie in one cell of the bag. */
  maxPile?: number;
  /** Its place among items of the same `order`, from 0 on. */
  sort?: number;
  /** What the player gets for one that he sells. Others can't be sold. */
  sale?: Goods[];
}

/** Titles, avatars and all else that a player can wear. */
interface OrnamentRow {
  refId: number;
  /** An `ORNAMENT_TYPE`: 1 avatar, 2 frame, 3 figure, 4 title, 5 chat bubble. */
  type: number;
  name: string;
  /** Of a figure also the name of its moving body, of a chat bubble that of its component. */
  icon: string;
  key?: string;
  desc?: string;
  sort?: number;
  precious?: number;
  /** 1 lists it also before the player owns it. */
  noActiveShow?: number;
  /** What it takes to own it. For avatars and figures of heroes the `refId` of the hero. */
  obtainMethod?: { condition: number };
  obtainMethodItem?: number;
  itemRefId?: number;
  getAwayId?: number;
  effect?: AttributeEffect[];
  effectUrl?: string;
  chatIcon?: string;
}

interface ActivityButtonRow {
  refId: number;
  key: string;
  icon: string;
  /** Its picture in other editions, by number. */
  majiaIcon?: Record<number, string>;
  eff?: number;
  order: number;
  /** 0 puts it into the rows beside the toggle, else it hangs below. */
  tip: number;
  /** 0 shows it always, else as long as the server says. */
  disappear: number;
}

interface GuideSectionRow {
  id: number;
  name: string;
  order: number;
  triggerType: number;
  force: number;
  stepJsonName: string;
  noSaveGuild?: number;
}

interface GuideStepRow {
  id: number;
  script?: { type: string; params?: unknown }[];
  jumpToStep?: number;
}

declare module '../ref-rows' {
  interface RefRows {
    [items: `itemRef_${number}`]: ItemRow;
    playerResRef: GoodsRow & { key: string };
    sundriesRef: GoodsRow & { key: string };
    ornamentRef: OrnamentRow;
    ornamentLevelRef: { refId: number; level: number; effect: AttributeEffect[]; consume: Goods[] };
    ornamentTypeRef: { refId: number; key: string; name: string };
    attributeRef: {
      refId: number;
      name: string;
      simpleName: string;
      icon: string;
      /** 1 when `incValue` holds its percentage, else `addValue` does. */
      special?: number;
      /** So much of it adds nothing to the power of a hero or a horse. */
      fightPowerValue?: number;
      /** What each unit above that adds. */
      fightPowerAdd?: number;
      buffIcon?: string;
      debuffIcon?: string;
    };
    playerLevelRef: { playerLevelRefId: number; experience: number };
    systemEffectRef: { type: number; key: string; name: string; isRatio?: number };

    audio: { key: string; path: string };
    loadingRef: { refId: number; tips: string; next: number };
    tipsRef: { refId: number; key: string; desc?: string; showType?: number };
    systemDescRef: { key: string; desc: string };
    commonProblemsRef: { refId: number; name: string; desc: string };
    mLRef: { key: string; name: string };
    mLTypeRef: { key: string; length: Record<string, number[]> };
    autoTalkRef: { refId: number; content: string };
    guideStartTalkRef: { id: number; script: { params: unknown }[] };
    guideSectionRef: GuideSectionRow;
    [steps: `guideStep_${number}`]: GuideStepRow;

    agreementAllRe: { key: string; desc: string[] };
    agreement3: { desc: string };
    agreement10: { desc: string };
    agreementAge: { desc: string };
    agreementMirra1: { desc: string };
    agreementMirra2: { desc: string };
    roleMaleNameRef: { surname: string; name: string };
    roleFemaleNameRef: { surname: string; name: string };
    zoneProvinceRef: { refId: number; name: string };
    zoneCityRef: { refId: number; name: string; provinceRefId: number };
    chatFaceRef: { refId: number; faceIcon: string; faceinstead: string };
    mailRef: { refId: number; desc: string; reward?: Goods[] };

    functionOpenRef: {
      refId: number;
      key: string;
      name: string;
      openNeed: Condition[];
      desc?: string;
      tips?: string;
      rewardIds?: number[];
    };
    functionActOpenRef: ActivityButtonRow;
    /** Ways into a function. */
    getAwayRef: { id: number; name: string; jumpClass: number };
    serverGroupFunctionRef: { refId: number; key: string };
    gamePriceRef: { refId: number; type: number; time: number; cost: Goods[] };
    vipLevelRef: {
      id: number;
      name: string;
      vipScore: number;
      effect: SystemEffect[];
      vipGiftReward: Goods[];
      /** Three parts joined by "_": the last is the price without discount. */
      vipGiftPrice: string;
      vipGiftRealPrice: Goods[];
      dec: string;
      tishenDesc?: Record<string, string>;
      privilegeCardReward?: Record<string, Goods[]>;
    };
    manualRef: {
      refId: number;
      order: number;
      functionOpenId: number;
      icon: string;
      desc: string;
      nameUrl: string;
      banner: string;
      manualTask: string;
    };
    manualTaskRef: {
      taskRefId: number;
      desc: string;
      finishCondition: { target: number };
      reward: Goods[];
      getAwayId: number;
    };
    composeRef: {
      refId: number;
      type: number;
      consumeGoods: Goods[];
      targetGoods?: { refId: number }[];
      showGoods?: number;
    };
    /** The land behind an idle battle, or the one behind a battle. */
    scenceRef: {
      id: number;
      url: string[];
      /** After how many pixels the idle battle's land begins anew. */
      width?: number[];
      /** For each ten levels of the player the enemies that come towards him. */
      modelIds?: number[][];
      vestCode?: number;
      type?: number;
    };
  }
}

export const rules: TableRules = {
  ornamentLevelRef: { id: ['refId', 'level'], refersTo: { refId: 'ornamentRef' } },
  playerLevelRef: { id: ['playerLevelRefId'] },
  systemEffectRef: { id: ['type'] },
  roleMaleNameRef: { id: ['surname', 'name'] },
  roleFemaleNameRef: { id: ['surname', 'name'] },
  zoneCityRef: { refersTo: { provinceRefId: 'zoneProvinceRef' } },
  functionActOpenRef: { refersTo: { refId: 'functionOpenRef' } },
  getAwayRef: { refersTo: { jumpClass: 'functionOpenRef' } },
  itemRef_2: { refersTo: { goto: 'getAwayRef', obtainMethod: 'getAwayRef' } },
  itemRef_30: { refersTo: { goto: 'getAwayRef', obtainMethod: 'getAwayRef' } },
  gamePriceRef: { id: ['type', 'time'] },
  manualRef: { refersTo: { functionOpenId: 'functionOpenRef' } },
  manualTaskRef: { id: ['taskRefId'], refersTo: { getAwayId: 'getAwayRef' } },
  functionOpenRef: { refersTo: { rewardIds: 'goods' } },
};
