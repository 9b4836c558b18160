/**
 * Types the rows of `tipsRef`, which need no rules of their own.
 */
declare module '../ref-rows' {
  interface RefRows {
    tipsRef: { refId: number; key: string; desc?: string; showType?: number };
  }
}

/**
 * Makes this a module, so that the block above extends `ref-rows`.
 */
export {};
