export interface TypeScriptRunner {
  import<Exports = Record<string, unknown>>(file: string): Promise<Exports>;
  filesOf(file: string): string[];
  forget(file: string): string[];
}

export function createTypeScriptRunner(): TypeScriptRunner;
