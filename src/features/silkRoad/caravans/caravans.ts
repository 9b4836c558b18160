import type { CmdSilkCamel } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { SilkRoadCamel } from './silk-road-camel';

/** Number of sprites created per turn, so that a crowded road doesn't freeze the screen. */
const createdPerTurn = 10;
/** Pixels around a caravan's position in which it is visible. */
const reach = 200;
const trackCount = 8;

/** Sprites of the caravans. They keep moving between two answers of the server. */
export class Caravans {
  private readonly sprites = new Map<string, SilkRoadCamel>();
  private coming: CmdSilkCamel[] = [];
  private gold: SilkRoadCamel | undefined;
  private hasNames = false;
  private readonly tracks: readonly Component[];

  /** @param view - scrolling window that shows the scene */
  constructor(
    private readonly view: Component,
    scene: Component,
  ) {
    this.tracks = Array.from({ length: trackCount }, (_track, at) => scene.tm(`comRoad${at}`, Component));
  }

  /** Shows the caravans of a trade road. Keeps existing sprites; new ones are created in the next turns. */
  show(caravans: readonly CmdSilkCamel[]): void {
    const keys = new Set(caravans.map(keyOf));
    for (const [key, sprite] of this.sprites) {
      if (keys.has(key) && !sprite.remove) continue;
      sprite.leave();
      this.sprites.delete(key);
    }
    this.update(caravans);
    this.coming = caravans.filter(caravan => !this.sprites.has(keyOf(caravan)));
  }

  /** Updates the sprites of changed caravans. */
  update(caravans: readonly CmdSilkCamel[]): void {
    for (const caravan of caravans) this.sprites.get(keyOf(caravan))?.update(caravan);
  }

  add(caravan: CmdSilkCamel): void {
    const { line } = caravan;
    const track = this.tracks[line - 1];
    if (!track) throw new RangeError(`The road has no track ${line}`);
    const sprite = SilkRoadCamel.of(caravan);
    this.sprites.set(keyOf(caravan), sprite);
    sprite.showName(this.hasNames);
    sprite.placeOn(track, line);
  }

  /** Shows the gold camel, or removes it if `journey` is `undefined`. */
  showGold(journey: { start: number; end: number; line: number } | undefined, onTap: () => void): void {
    if (!journey || this.gold?.remove) {
      this.gold?.leave();
      this.gold = undefined;
    }
    if (!journey || this.gold) return;
    this.gold = SilkRoadCamel.gold(journey, onTap);
    this.gold.showName(true);
    this.gold.placeOn(this.tracks[journey.line - 1], journey.line);
  }

  showNames(isShown: boolean): void {
    this.hasNames = isShown;
    for (const sprite of this.sprites.values()) sprite.showName(isShown);
  }

  /** Creates some of the missing sprites and moves all. An error in one doesn't stop the others. */
  turn(): void {
    for (const caravan of this.coming.splice(0, createdPerTurn)) attempt(() => this.add(caravan));
    for (const sprite of this.all()) attempt(() => sprite.walk());
    this.hideUnseen();
  }

  /** Hides sprites outside the window. */
  hideUnseen(): void {
    const left = this.view.scrollPane!.posX - reach;
    const right = left + this.view.width + 2 * reach;
    for (const { com, remove } of this.all()) {
      if (remove) continue;
      const x = com.parent!.x + com.x;
      com.visible = x > left && x < right;
    }
  }

  clear(): void {
    for (const sprite of this.all()) sprite.leave();
    this.sprites.clear();
    this.coming = [];
    this.gold = undefined;
    // Unloads the large textures.
    for (const key of ['丝绸之路', 'soldierAni_骆驼_']) FW.UIPackageMgr.clearCacheFindPkgKey(key);
  }

  private all(): SilkRoadCamel[] {
    return this.gold ? [...this.sprites.values(), this.gold] : [...this.sprites.values()];
  }
}

const keyOf = ({ id, playerId }: CmdSilkCamel): string => `${playerId} ${id}`;

function attempt(action: () => void): void {
  try {
    action();
  } catch (error) {
    reportError(error);
  }
}
