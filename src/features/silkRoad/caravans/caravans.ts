import type { CmdSilkCamel } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { SilkRoadCamel } from './silk-road-camel';

/** How many are made at once: a crowded road fills while it is looked at. */
const madeAtOnce = 10;
/** How far beside its feet a caravan can still be seen. */
const reach = 200;
const trackCount = 8;

/** The caravans that walk on the scene. They go on by themselves between two answers of the server. */
export class Caravans {
  private readonly sprites = new Map<string, SilkRoadCamel>();
  private coming: CmdSilkCamel[] = [];
  private gold: SilkRoadCamel | undefined;
  private hasNames = false;
  private readonly tracks: readonly Component[];

  /** @param view - the window through which the scene is seen */
  constructor(
    private readonly view: Component,
    scene: Component,
  ) {
    this.tracks = Array.from({ length: trackCount }, (_track, at) => scene.tm(`comRoad${at}`, Component));
  }

  /** Shows those of a trade road: whoever is there already walks on, the others come with the next turns. */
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

  /** Takes in what has become of some of them. */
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

  /** Lets the gold camel walk, or takes it away. */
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

  /** Some more of them come, and all go on. One that fails holds up nobody else. */
  turn(): void {
    for (const caravan of this.coming.splice(0, madeAtOnce)) attempt(() => this.add(caravan));
    for (const sprite of this.all()) attempt(() => sprite.walk());
    this.hideUnseen();
  }

  /** Whoever is out of sight is not drawn. */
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
    // Their pictures are large.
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
