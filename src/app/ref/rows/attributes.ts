declare module '../ref-rows' {
  interface RefRows {
    attributeRef: {
      refId: number;
      name: string;
      simpleName: string;
      icon: string;
      /** 1: `incValue` is the percentage. Default: `addValue` is. */
      special?: number;
      /** Amount that doesn't count for the power of a hero or horse. */
      fightPowerValue?: number;
      /** Power for each unit above `fightPowerValue`. */
      fightPowerAdd?: number;
      buffIcon?: string;
      debuffIcon?: string;
    };
  }
}

export {};
