declare module './battle' {
  interface StageRow {
    /** Difficulty of a secret realm in the grassland, from 1. */
    subType?: number;
  }
}

export {};
