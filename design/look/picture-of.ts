import '../../test/headless/setup';
import { existsSync } from 'node:fs';
import { Container } from 'pixi.js';
import { finishDrawings } from '#platform/look/drawings/draw-queue';
import { frames } from '#platform/time/time';
import type { Component } from '#platform/ui/component';
import type { PackageData } from '#platform/ui/design-data';
import { displaySize } from '#platform/ui/display-size';
import { addPackage, hasPackage, removePackage, splitAddress } from '#platform/ui/factory';
import '#platform/ui/kinds';
import { Shape } from '#platform/ui/shape';
import { setStrict } from '#platform/ui/strict';
import { root } from '#platform/ui/ui-root';
import { drawPng } from '../../test/headless/canvas';
import { openExample, statesOf } from '../../test/headless/open-example';
import { type Designs, fileOf } from '../designs';
import { type Example, isScreenExample, type OpenedExample } from '../example';
import { readStyles } from '../style-files';

interface PictureOptions {
  /** Default: 720 × 1280. */
  display?: { width: number; height: number };
  /** Controllers to set, as `[path, page]`. Dots lead to nested components: `com_own.名次`. */
  pages?: readonly (readonly [path: string, page: string])[];
  /** Seconds after opening at which to take pictures. Default: one picture when all opening animations have ended. */
  moments?: readonly number[];
}

interface ScreenPicture {
  state: 'typical' | 'fullest';
  /** Seconds after opening, if `moments` were given. */
  moment?: number;
  png: Buffer;
}

type RunExample = (file: string) => Promise<{ default: Example | OpenedExample }>;

/** Draws a component or screen in each state of its example. */
export async function picturesOf(
  address: string,
  designs: Designs,
  run: RunExample,
  { display = { width: 720, height: 1280 }, pages = [], moments }: PictureOptions = {},
): Promise<ScreenPicture[]> {
  setStrict(true);
  Object.assign(displaySize, display);
  const file = fileOf(address).replace(/\.ts$/, '.example.ts');
  const example = existsSync(file) ? (await run(file)).default : undefined;
  await renewPackages(designs);
  // Screens load their packages themselves.
  const added = example && isScreenExample(example) ? [] : await addDesigns(address, designs);
  await readStyles(run);
  const pictures: ScreenPicture[] = [];
  for (const state of statesOf(example)) {
    const opened = await openExample(address, example, state);
    for (const [path, page] of pages) showPage(opened.component, path, page);
    const draw = () =>
      opened.isScreen ? drawPng(root.view, display.width, display.height) : drawAlone(opened.component);
    if (moments) {
      for await (const moment of passTo(moments)) pictures.push({ state, moment, png: await draw() });
    } else {
      comeToRest();
      pictures.push({ state, png: await draw() });
    }
    await opened.close();
  }
  added.forEach(removePackage);
  return pictures;
}

/** Compiles the loaded packages again, in case their files have changed. */
async function renewPackages(designs: Designs): Promise<void> {
  for (const name of designs.packageNames().filter(hasPackage)) {
    addPackage(name, await designs.compilePackage(name));
  }
}

/** Adds a component and everything that it uses to the loaded packages. Returns the names of new packages. */
async function addDesigns(address: string, designs: Designs): Promise<string[]> {
  const packages = new Map<string, PackageData>();
  const add = async (next: string): Promise<void> => {
    const { packageName, componentName } = splitAddress(next);
    const known = packages.get(packageName) ?? {};
    if (known[componentName]) return;
    known[componentName] = await designs.compile(next);
    packages.set(packageName, known);
    for (const used of await designs.usedBy(next)) await add(used);
  };
  await add(address);
  // Code can show other rows of the same package in a list.
  const { packageName } = splitAddress(address);
  for (const name of designs.componentNames(packageName)) await add(`ui://${packageName}/${name}`);
  const added = [...packages].filter(([name]) => !hasPackage(name));
  for (const [name, data] of added) addPackage(name, data);
  return added.map(([name]) => name);
}

/** Advances the clock by a second, so that opening animations end. */
function comeToRest(): void {
  for (let frame = 0; frame < 60; frame++) frames.turn(1000 / 60);
}

/** Seconds of game time that pass more slowly, since files load in real time. */
const loadingTime = 2;

/** Advances the clock and yields each moment when it is reached. */
async function* passTo(moments: readonly number[]): AsyncGenerator<number> {
  const frame = 1 / 60;
  let now = 0;
  for (const moment of moments) {
    for (; now < moment; now += frame) {
      frames.turn(1000 * frame);
      await new Promise(resolve => (now < loadingTime ? setTimeout(resolve, 12) : setImmediate(resolve)));
      // Battles begin only after their drawings are loaded.
      await finishDrawings();
    }
    yield moment;
  }
}

function showPage(component: Component, path: string, page: string): void {
  const dot = path.lastIndexOf('.');
  const owner = dot < 0 ? component : component.tm(path.slice(0, dot));
  owner.setSelectedPage(path.slice(dot + 1), page);
}

/** Pixels around a component that isn't a whole screen, for shadows and badges. */
const margin = 24;

async function drawAlone(component: Component): Promise<Buffer> {
  const { width, height } = displaySize;
  if (component.getUserData('isToFull')) component.toFull();
  else if (component.getUserData('isToCenter')) component.toCenter();
  else return drawOnSilk(component);
  return drawPng(new Container({ children: [component.view] }), width, height);
}

async function drawOnSilk(component: Component): Promise<Buffer> {
  const background = new Shape('silk');
  background.setSize(component.width + 2 * margin, component.height + 2 * margin);
  component.setPosition(margin, margin);
  return drawPng(
    new Container({ children: [background.view, component.view] }),
    Math.ceil(background.width),
    Math.ceil(background.height),
  );
}
