/** Owner of the records to request. */
export const recordKinds = { own: 1, everybodys: 2 } as const;

export type RecordKind = (typeof recordKinds)[keyof typeof recordKinds];
