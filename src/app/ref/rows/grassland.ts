declare module './battle' {
  interface StageRow {
    /** How hard a hidden valley of the grassland is, from 1 on. */
    subType?: number;
  }
}

export {};
