declare module './player' {
  interface PlayerLevelRow {
    /** Gold from the free, the cheap and the expensive way of buying it. */
    freeGold?: number;
    lowerPurchaseGold?: number;
    advancedPurchaseGold?: number;
  }
}

export {};
