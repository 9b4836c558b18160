/** Made from the folder `ref/` when the client is built. */
declare module 'virtual:tables' {
  export const packs: readonly {
    /** The names of the tables that travel together. */
    tables: readonly string[];
    load(): Promise<{ default: Record<string, object[]> }>;
  }[];
}
