import { GamePanelProxy } from '#app/base/game-panel';
import type { BeastEvent } from './beast-event';

/** Base class of the panels that pages of a beast event open. */
export abstract class BeastPanel<Params = void> extends GamePanelProxy<Params> {
  abstract readonly event: BeastEvent;
}
