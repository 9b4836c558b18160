/**
 * Merges the `audio` table, which pairs keys with paths, into `RefRows`.
 */
declare module '../ref-rows' {
  interface RefRows {
    audio: { key: string; path: string };
  }
}

export {};
