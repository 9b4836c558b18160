/*
 * Checks that an id leads to the same look each time, that the looks refer to drawings that exist,
 * and that animated figures keep their timing and free their textures. The first group builds
 * looks and anatomies without a Figure. The second drives figures by calling `update` with chosen
 * milliseconds, so its timing doesn't depend on a clock.
 */
import { describe, expect, it, vi } from 'vitest';
import { finishDrawings } from '../drawings/draw-queue';
import { hasDrawing } from '../drawings/drawing';
import { sheetsInUse } from '../drawings/shared-sheets';
import { part } from './anatomy';
import { type BeastKind, beastAnatomy, beasts, monsters } from './beasts';
import { famousHeroes } from './famous-heroes';
import { Figure } from './figure';
import { kindByName } from './figure-kind';
import { bustNames, heroAnatomy, heroAnatomyFromBehind, riderAnatomy } from './hero-anatomy';
import { type HeroLook, heroLook } from './hero-look';
import { type HeroKind, hairByHat, heroParts, limbsByTorso, type Weapon } from './hero-parts';
import type { FigureAction } from './movement';

const kinds = Object.keys(heroParts) as HeroKind[];
const weapons = [...new Set(kinds.flatMap(kind => [...heroParts[kind].weapon]))];
const actions: FigureAction[] = ['idle', 'run', 'attack', 'cast', 'hurt', 'death'];

/** Looks of all famous heroes. */
function famousLooks(): HeroLook[] {
  return Object.entries(famousHeroes).map(([name, hero]) => heroLook(name, hero!.kind));
}

/** Looks that together contain every possible part of every kind of hero. */
function everyLook(): HeroLook[] {
  // Changes one slot at a time in a base look, so the number of looks grows with the sum of the
  // lists and not with their product. Arms and legs come from the lists of every torso, whatever
  // torso the base look has.
  return kinds.flatMap(kind => {
    const look = heroLook('anybody', kind);
    const slots = Object.entries(heroParts[kind]) as [string, readonly string[]][];
    const limbs = Object.values(limbsByTorso).flatMap(({ arm, leg }) => [
      ...arm.map(value => ({ ...look, arm: value })),
      ...leg.map(value => ({ ...look, leg: value })),
    ]);
    return [
      ...slots.flatMap(([slot, values]) => values.map(value => ({ ...look, [slot]: value }))),
      ...limbs,
    ];
  });
}

function bearerOf(weapon: Weapon): { id: string; kind: HeroKind } {
  const kind = kinds.find(name => (heroParts[name].weapon as readonly string[]).includes(weapon))!;
  // Tries the ids 0, 1, 2 … until one of them gets the weapon. The loop has no limit, so it
  // wouldn't end for a weapon that no id leads to.
  for (let number = 0; ; number++) {
    if (heroLook(`${number}`, kind).weapon === weapon) return { id: `${number}`, kind };
  }
}

describe('looks', () => {
  it('are always the same for an id', () => {
    expect(heroLook('330001', 'war')).toEqual({
      ...{ hat: 'straw', face: 'patch', brow: 'flame', beard: 'braid', scarf: 'scarf' },
      ...{ torso: 'beast', arm: 'horned', leg: 'greave', cape: 'split', weapon: 'halberd' },
      ...{ metal: 'violet', trim: 'gold', cloth: '#8A6A1E', plume: '#9560BE' },
      ...{ skin: '#C98A5E', hair: '#2A211F' },
    });
    expect(heroLook('330001', 'war', 1).hat).toBe('wings');
  });

  it('name only drawings that exist', () => {
    const names = [
      ...[...everyLook(), ...famousLooks()]
        .flatMap(look => [heroAnatomy(look), heroAnatomyFromBehind(look), riderAnatomy(look)])
        .flatMap(({ pieces }) => Object.values(pieces).flatMap(piece => piece.map(({ name }) => name))),
      ...everyLook().flatMap(bustNames),
    ];
    // Hair is checked by name because `napeNames` drops names without a drawing, so a missing one
    // would never show up in the pieces above.
    const hair = Object.values(hairByHat).map(name => `hair-${name}`);
    const ofBeasts = (Object.keys({ ...beasts, ...monsters }) as BeastKind[]).flatMap(kind =>
      Object.values(beastAnatomy(kind).pieces).flatMap(piece => piece.map(({ name }) => name)),
    );
    const missing = [...new Set([...names, ...hair, ...ofBeasts])].filter(
      name => !hasDrawing(part(name).name),
    );
    expect(missing).toEqual([]);
  });

  it.each([
    ['赵云', 'war'],
    ['诸葛亮', 'sage'],
    ['貂蝉', 'lady'],
    ['虞姬', 'lady'],
    ['白虎', 'tiger'],
    ['骆驼_黄金', 'camel'],
    ['赵子龙', 'war'],
    ['马超', 'war'],
    ['330001', 'war'],
  ])('%s is a %s by name', (name, kind) => {
    expect(kindByName(name)).toBe(kind);
  });
});

describe('Figure', () => {
  it.each(weapons)('animates the weapon %s', async weapon => {
    const figure = new Figure(bearerOf(weapon));
    for (const action of actions) {
      const onEnd = vi.fn();
      figure.play(action, { loop: false, speed: 2, onEnd });
      // At speed 2 an action takes half its time. For 600 ms, this call advances 299 ms, which
      // count as 598, and the next millisecond reaches the 600. `loop: false` matters for `idle`
      // and `run`, which repeat by default.
      figure.update(figure.timeOf(action) / 2 - 1);
      expect(onEnd, `${action} ends too early`).not.toHaveBeenCalled();
      figure.update(1);
      expect(onEnd, `${action} does not end`).toHaveBeenCalledOnce();
    }
    await finishDrawings();
    const { width, height } = figure.getLocalBounds();
    expect(Math.min(width, height)).toBeGreaterThan(40);
    figure.destroy();
  });

  it('continues with the action that its listener starts, otherwise idles; after its death it stays invisible', () => {
    const figure = new Figure({ id: '白虎' });
    // The constructor adds the shadow before the stance, and the shadow's alpha follows the pose.
    const shadow = figure.children[0];
    // The figure returns to idle before it calls the listener, so the death started here replaces
    // that idle and not the other way round.
    figure.play('attack', { onEnd: () => figure.play('death') });
    figure.update(figure.timeOf('attack'));
    figure.update(figure.timeOf('death'));
    figure.update(60_000);
    expect(shadow.alpha).toBe(0);
    figure.play('idle');
    figure.update(60_000);
    expect(shadow.alpha).toBe(1);
    figure.destroy();
  });

  it('shares its textures with equal figures and frees them with the last one', () => {
    const before = sheetsInUse();
    const twins = [new Figure({ id: '赵云' }), new Figure({ id: '赵云' })];
    expect(sheetsInUse()).toBe(before + 1);
    twins[0].destroy();
    expect(sheetsInUse()).toBe(before + 1);
    twins[1].destroy();
    // The second call must do nothing. Without the early return in `destroy`, the sheet would be
    // released once too often.
    twins[1].destroy();
    expect(sheetsInUse()).toBe(before);
  });
});
