import type { AttributeEffect, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

/** Ornaments that a player can wear, such as titles and avatars. */
interface OrnamentRow {
  refId: number;
  /** An `ORNAMENT_TYPE`: 1 avatar, 2 frame, 3 figure, 4 title, 5 chat bubble. */
  type: number;
  name: string;
  /** For figures also the name of the animated unit, for chat bubbles that of the component. */
  icon: string;
  key?: string;
  desc?: string;
  sort?: number;
  precious?: number;
  /** 1: listed even if the player doesn't own it. */
  noActiveShow?: number;
  /**
   * Condition for owning it, in the form of a task; `condition` must be unique. For heroes' avatars and figures it is
   * the hero's `refId`.
   */
  obtainMethod?: { condition: number; type: string; target: number };
  /** Duration in days. Default: permanent. */
  days?: number;
  obtainMethodItem?: number;
  itemRefId?: number;
  getAwayId?: number;
  effect?: AttributeEffect[];
  effectUrl?: string;
  chatIcon?: string;
}

export interface PlayerLevelRow {
  playerLevelRefId: number;
  /** Experience needed for the next level. */
  experience: number;
}

declare module '../ref-rows' {
  interface Settings {
    constantConfigRef: {
      /** Seconds between two messages of a player. */
      chatCD: number;
      chatWordMax: number;
      lowerPurchaseCost: Goods[];
      advancedPurchaseCost: Goods[];
      shortcutReward: Goods[];
      formationHelpTips: string;
      luckyTreasureOncecost: Goods[];
      seniorTreasureOncecost: Goods[];
      seniorTreasureOncecost2: Goods[];
      seniortreasureResetDay2: number;
      change_nickname_by_diamond: Goods[];
      runeFuseCost: Goods[];
      runeFuseReward: Goods[];
      fourStarReplacementCost: Goods[];
      fiveStarReplacementCost: Goods[];
      shareReward: Goods[];
      /** Fragments of beauties. */
      meirensuipian: number[];
      autoBattle: Record<number, number>;
      summonDiamondRatio: number;
    };
  }

  interface RefRows {
    ornamentRef: OrnamentRow;
    ornamentLevelRef: { refId: number; level: number; effect: AttributeEffect[]; consume: Goods[] };
    ornamentTypeRef: { refId: number; key: string; name: string };
    playerLevelRef: PlayerLevelRow;
    zoneProvinceRef: { refId: number; name: string };
    zoneCityRef: { refId: number; name: string; provinceRefId: number };
  }
}

export const rules: TableRules = {
  ornamentLevelRef: { id: ['refId', 'level'], refersTo: { refId: 'ornamentRef' } },
  playerLevelRef: { id: ['playerLevelRefId'] },
  zoneCityRef: { refersTo: { provinceRefId: 'zoneProvinceRef' } },
};
