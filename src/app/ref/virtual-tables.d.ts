/** Generated from the folder `ref/` when the client is built. */
declare module 'virtual:tables' {
  export const packs: readonly {
    /** Names of the tables in the pack. */
    tables: readonly string[];
    load(): Promise<{ default: Record<string, object[]> }>;
  }[];
}
