import { isDeepStrictEqual } from 'node:util';
import { packages } from 'virtual:designs';
import { loadImage } from '@napi-rs/canvas';
import { canvasUtils, DOMAdapter } from 'pixi.js';
import { afterAll, describe, expect, it, vi } from 'vitest';
import { finishDrawings } from '#platform/look/drawings/draw-queue';
import { drawingHost, setDrawingHost } from '#platform/look/drawings/drawing-host';
import { Component } from '#platform/ui/component';
import { loadDesigns } from '#platform/ui/design-packages';
import { findPackage, splitAddress } from '#platform/ui/factory';
import '#platform/ui/kinds';
import { type Example, isScreenExample, type OpenedExample } from '#design/example';
import { Label } from '#platform/ui/label';
import { setStrict } from '#platform/ui/strict';
import type { UIObject } from '#platform/ui/ui-object';
import { drawOnCanvas } from '../headless/canvas';
import { clock } from '../headless/clock';
import { leavePicturesBlank } from '../headless/drawings';
import { countLeftovers } from '../headless/leftovers';
import { openExample, statesOf } from '../headless/open-example';
import { IdlePages } from './idle-pages';
import { ScreenDesigns } from './screen-designs';

const examples = import.meta.glob<Example | OpenedExample>('../../ui/**/*.example.ts', { import: 'default' });
const fileOf = (address: string) => `${address.replace('ui://', '../../ui/')}.example.ts`;
const parts = Object.keys(import.meta.glob('./part-*.test.ts')).length;

/**
 * Opens every design in each state of its example, draws it and checks that screens leave nothing behind. The test
 * files in this folder split the designs between them to use all cores. Packages stay together, because their pictures
 * are then drawn only once. To use more cores, add a file.
 */
export async function checkDesigns(part: number): Promise<void> {
  setStrict(true);
  // Pictures can stay blank, since screens are drawn at a tenth of their size.
  await leavePicturesBlank(svg => loadImage(Buffer.from(svg)));
  setDrawingHost({ ...drawingHost(), density: 0.1 });
  canvasUtils.tintMethod = () => {};
  // Pixels aren't checked either, and copies of them would take gigabytes.
  const copying = vi
    .spyOn(DOMAdapter.get().getCanvasRenderingContext2D().prototype, 'drawImage')
    .mockImplementation(() => {});
  afterAll(() => copying.mockRestore());
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await Promise.all(Object.keys(packages).map(loadDesigns));
  const idlePages = new IdlePages();
  const screenDesigns = new ScreenDesigns();
  const designs = Object.keys(packages).flatMap(name =>
    Object.keys(findPackage(name)!).map(component => `ui://${name}/${component}`),
  );
  // Several screens may share a design, each with its own example.
  const shown = Object.keys(examples).map(file => file.slice('../../ui/'.length, -'.example.ts'.length));
  const addresses = [...new Set([...designs, ...shown.map(name => `ui://${name}`)])];
  // Keeps packages together, because a main screen opens the others as tabs.
  const packageOf = (address: string) => splitAddress(address).packageName;
  const starts = new Map(addresses.map((address, index) => [packageOf(address), index] as const).reverse());
  const own = addresses.filter(
    address => Math.floor((starts.get(packageOf(address))! * parts) / addresses.length) === part - 1,
  );

  describe('opens and draws every design, without leftovers', () => {
    it.each(own)('%s', async address => {
      const example = await examples[fileOf(address)]?.();
      for (const state of statesOf(example)) {
        const { component, isScreen, close } = await openExample(address, example, state);
        await drawOnCanvas(component.view, 72, 128);
        // Animated numbers start with the next frame.
        clock.turn(16);
        if (isScreen) {
          expect(samplesIn(component), 'fixed words need `sample: false`').toEqual([]);
          idlePages.look(component, splitAddress(address).packageName);
          await screenDesigns.openTabs();
        }
        await close();
      }
      if (example && isScreenExample(example)) await expectNoLeak(example);
    });
  });

  it('screens use every page of their rows', () => {
    expect(idlePages.list()).toEqual([]);
  });

  it('every screen has an example', () => {
    const unopened = own.filter(address => screenDesigns.isUnopened(address));
    expect(unopened.filter(address => !examples[fileOf(address)])).toEqual([]);
  });
}

/** Returns sample texts of the design that are still visible, although the screen has all its data. */
function samplesIn(object: UIObject): string[] {
  if (!object.shown || !object.alpha) return [];
  if (object instanceof Label && object.isSample) return [`${object.path()}: ${object.text}`];
  return object instanceof Component ? object.children.flatMap(samplesIn) : [];
}

/** Fails if counts keep growing when a screen is opened repeatedly. Objects that are created only once may stay. */
async function expectNoLeak(example: OpenedExample): Promise<void> {
  let before: unknown;
  let after: unknown = await leftovers();
  for (let rounds = 0; rounds < 6 && !isDeepStrictEqual(after, before); rounds++) {
    before = after;
    const { close } = await openExample('', example, 'typical');
    await close();
    after = await leftovers();
  }
  expect(after).toEqual(before);
}

/** Counts leftovers after pending animations have ended. */
async function leftovers(): Promise<unknown> {
  await finishDrawings();
  for (let frame = 0; frame < 60; frame++) clock.turn(16);
  return countLeftovers();
}
