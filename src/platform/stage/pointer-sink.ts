/**
 * Receives the player's pointer events. The UI root registers itself in {@link Stage.pointers}.
 *
 * Positions are in UI units from the view's upper left corner. Each finger has its own `id` from touch to release.
 * Every `pointerDown` is followed by `pointerUp` or by `pointerCancel`, which means that the host interrupted the touch
 * and no tap follows. A mouse also sends moves while it isn't pressed.
 */
export interface PointerSink {
  pointerDown(id: number, x: number, y: number): void;
  pointerMove(id: number, x: number, y: number): void;
  pointerUp(id: number, x: number, y: number): void;
  pointerCancel(id: number): void;
  /** @param distance - in UI units, positive for scrolling down */
  wheel(x: number, y: number, distance: number): void;
}
