import type { AttributeEffect, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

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
  /**
   * What it takes to own it, as tasks ask for it; `condition` tells it from all others. For avatars and figures of heroes
   * it is the `refId` of the hero.
   */
  obtainMethod?: { condition: number; type: string; target: number };
  /** How long it stays with the player who gets it. Without it, for ever. */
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
  /** How much leads from here to the next level. */
  experience: number;
}

declare module '../ref-rows' {
  interface Settings {
    constantConfigRef: {
      /** Seconds between two messages. */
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
      /** The fragments of beauties. */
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
