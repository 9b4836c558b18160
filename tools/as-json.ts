/** Serializes data as a `JSON.parse` expression, which browsers parse faster than an object literal. */
export function asJson(data: unknown): string {
  return `JSON.parse(${JSON.stringify(JSON.stringify(data))})`;
}
