/**
 * Describes the runner of typescript-runner.mjs, which is plain JavaScript, to TypeScript callers.
 */
export interface TypeScriptRunner {
  /**
   * The caller states the type of the exports, and nothing checks it at run time.
   */
  import<Exports = Record<string, unknown>>(file: string): Promise<Exports>;
  filesBehind(files: readonly string[]): string[];
  invalidate(file: string): string[];
}

export interface TypeScriptRunnerOptions {
  modules?: Record<string, () => object | Promise<object>>;
}

export function createTypeScriptRunner(options?: TypeScriptRunnerOptions): TypeScriptRunner;
