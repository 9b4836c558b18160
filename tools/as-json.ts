/** Data as an expression in a module's code. Browsers read long JSON faster than the same thing written as code. */
export function asJson(data: unknown): string {
  return `JSON.parse(${JSON.stringify(JSON.stringify(data))})`;
}
