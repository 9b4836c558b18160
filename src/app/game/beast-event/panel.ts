import { GamePanelProxy } from '#app/base/game-panel';
import type { BeastEvent } from './beast-event';

/** A window that a page of an event around a divine beast opens. */
export abstract class BeastPanel<Params = void> extends GamePanelProxy<Params> {
  abstract readonly event: BeastEvent;
}
