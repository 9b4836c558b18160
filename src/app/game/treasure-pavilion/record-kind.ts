/** Whose records of the altar are asked for. */
export const recordKinds = { own: 1, everybodys: 2 } as const;

export type RecordKind = (typeof recordKinds)[keyof typeof recordKinds];
