/**
 * Adds the columns of `loadingRef` to the shared `RefRows` interface by declaration merging.
 */
declare module '../ref-rows' {
  interface RefRows {
    loadingRef: { refId: number; tips: string; next: number };
  }
}

/**
 * An import or export makes this file a module; without one, the block above could not extend
 * `../ref-rows`.
 */
export {};
