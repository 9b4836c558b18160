/**
 * Returns a function that creates one object for each record, so that repeated calls return the same object:
 *
 * ```ts
 * private readonly gemOf = onePerRecord(Gem);
 * ```
 */
export function onePerRecord<Vo extends object, Piece>(
  Type: new (record: Vo) => Piece,
): (record: Vo) => Piece {
  const pieces = new WeakMap<Vo, Piece>();
  return record => {
    const piece = pieces.get(record) ?? new Type(record);
    pieces.set(record, piece);
    return piece;
  };
}
