/*
 * Runs effect and figure clips on a frame clock that the tests advance by hand, checking run ends,
 * texture release and pose timing. The bare clip imports register the `fx` and `figure` makers,
 * without which no source resolves.
 */
import { expect, it, vi } from 'vitest';
import { drawingHost } from '../look/drawings/drawing-host';
import { sheetsInUse } from '../look/drawings/shared-sheets';
import { Figure } from '../look/figure/figure';
import { frames } from '../time/time';
import { Clip } from './clip';
import './clips/effects';
import './clips/figures';
import { setStrict } from './strict';

setStrict(true);

function played(source: string): Clip {
  const clip = new Clip();
  clip.setSize(100, 80);
  clip.clip = source;
  return clip;
}

it('plays every effect and releases its texture', () => {
  const before = sheetsInUse();
  const effects = drawingHost()
    .packs.filter(({ folder }) => folder === 'fx')
    .flatMap(({ boxes }) => Object.keys(boxes))
    .map(name => played(`fx/${name}`));
  const onEnd = vi.fn();
  for (const effect of effects) effect.play({ times: 1, onEnd });
  expect(sheetsInUse()).toBe(before + effects.length);
  // The rays run for 40 seconds, all other effects are shorter.
  for (let second = 0; second < 3; second++) frames.turn(1000);
  // Three seconds pass; the longest finishing effect, `petal`, takes 2, so only `rays` is still
  // running.
  expect(onEnd).toHaveBeenCalledTimes(effects.length - 1);
  for (const effect of effects) effect.destroy();
  expect(sheetsInUse()).toBe(before);
  expect(() => played('fx/no-such-effect')).toThrow('no such clip');
});

it('a figure continues from its current pose, also when its clip restarts', () => {
  const clip = played('figure/赵云/run/2');
  const figure = clip.view.children[0] as Figure;
  // Anchor [0.5, 1] in the 100 × 80 box gives (50, 80); the source's last part gives scale 2.
  expect([figure instanceof Figure, figure.x, figure.y, figure.scale.x]).toEqual([true, 50, 80, 2]);
  const update = vi.spyOn(figure, 'update');
  clip.play();
  for (let frame = 0; frame < 60; frame++) frames.turn(20);
  const passed = update.mock.calls.reduce((sum, [elapsed]) => sum + elapsed, 0);
  // The turns add up to 60 × 20 = 1200 ms; the margin allows for slight loss.
  expect(passed).toBeGreaterThan(1100);
  // When the frame number drops at a restart, `show` adds `frameCount`, keeping the elapsed time
  // from going negative.
  expect(Math.min(...update.mock.calls.map(([elapsed]) => elapsed))).toBeGreaterThanOrEqual(0);
  clip.destroy();
});
