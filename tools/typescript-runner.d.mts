export interface TypeScriptRunner {
  import<Exports = Record<string, unknown>>(file: string): Promise<Exports>;
  forget(file: string): string[];
}

export interface TypeScriptRunnerOptions {
  modules?: Record<string, () => object | Promise<object>>;
}

export function createTypeScriptRunner(options?: TypeScriptRunnerOptions): TypeScriptRunner;
