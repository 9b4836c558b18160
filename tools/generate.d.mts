/** Writes the generated files that changed and gives their names. */
export function generate(): Promise<string[]>;
