/**
 * What takes the player's pointers. The root of the user interface puts itself in {@link Stage.pointers}.
 *
 * Places are in UI units from the view's top left corner. `id` stays the same from touch to release, and each
 * finger has its own. A pointer that went down ends with either `pointerUp` or `pointerCancel` (the host took
 * it away: no tap). A mouse also moves while it is not down.
 */
export interface PointerSink {
  pointerDown(id: number, x: number, y: number): void;
  pointerMove(id: number, x: number, y: number): void;
  pointerUp(id: number, x: number, y: number): void;
  pointerCancel(id: number): void;
  /** `distance` is in UI units, above 0 when what lies below is to come into view. */
  wheel(x: number, y: number, distance: number): void;
}
