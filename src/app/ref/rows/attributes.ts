declare module '../ref-rows' {
  interface RefRows {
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
  }
}

export {};
