declare module '../ref-rows' {
  interface RefRows {
    riseOfHeroRef: { refId: number; rewardIds: number[] };
  }
}

export {};
