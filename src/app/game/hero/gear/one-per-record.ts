/**
 * What makes pieces of gear out of the server's records. Each record has one piece, so that two looks at it give the
 * same:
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
