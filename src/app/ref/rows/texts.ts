/**
 * Types the tables of texts and text types, whose rows are identified by `key` by default.
 */
declare module '../ref-rows' {
  interface RefRows {
    mLRef: { key: string; name: string };
    mLTypeRef: { key: string; length: Record<string, number[]> };
  }
}

/**
 * Without an import or export, the block above could not augment a relative module.
 */
export {};
