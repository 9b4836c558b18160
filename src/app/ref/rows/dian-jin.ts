declare module './player' {
  interface PlayerLevelRow {
    /** What each way to make gold gives at this level. */
    freeGold?: number;
    lowerPurchaseGold?: number;
    advancedPurchaseGold?: number;
  }
}

export {};
