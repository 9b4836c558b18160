import '../../test/headless/setup';
import { existsSync } from 'node:fs';
import { Container } from 'pixi.js';
import { loadIcons } from '../../src/platform/look/icons/icon-outlines';
import type { Component } from '../../src/platform/ui/component';
import type { ComponentData, PackageData } from '../../src/platform/ui/design-data';
import { displaySize } from '../../src/platform/ui/display-size';
import { addPackage, createObject, splitAddress } from '../../src/platform/ui/factory';
import '../../src/platform/ui/kinds';
import { Shape } from '../../src/platform/ui/shape';
import { setStrict } from '../../src/platform/ui/strict';
import { drawPng } from '../../test/headless/canvas';
import { type Designs, fileOf } from '../designs';
import type { Example, Fill } from '../example';
import { fetchNewIcons } from '../new-icons';

export interface PictureWishes {
  /** The display's size, for what fills it or stands in its middle. */
  display?: { width: number; height: number };
  /** Controllers to set, as `[path, page]`; dots lead to nested components: `com_own.名次`. */
  pages?: readonly (readonly [path: string, page: string])[];
}

export interface ScreenPicture {
  /** `typical`, `fullest`, or `bare` for what has no example. */
  state: string;
  png: Buffer;
}

/** Draws a component in the states of its example. */
export async function picturesOf(
  address: string,
  designs: Designs,
  run: (file: string) => Promise<{ default?: unknown }>,
  { display = { width: 720, height: 1280 }, pages = [] }: PictureWishes = {},
): Promise<ScreenPicture[]> {
  setStrict(true);
  Object.assign(displaySize, display);
  fetchNewIcons(await addDesigns(address, designs));
  await loadIcons();
  const pictures: ScreenPicture[] = [];
  for (const [state, fill] of Object.entries(await fillsOf(address, run))) {
    const component = createObject(address)!;
    fill(component);
    for (const [path, page] of pages) showPage(component, path, page);
    pictures.push({ state, png: await draw(component) });
    component.destroy();
  }
  return pictures;
}

async function fillsOf(
  address: string,
  run: (file: string) => Promise<{ default?: unknown }>,
): Promise<Record<string, Fill>> {
  const file = fileOf(address).replace(/\.ts$/, '.example.ts');
  if (!existsSync(file)) return { bare: () => {} };
  return { ...((await run(file)).default as Example) };
}

/** Makes a component known to the toolkit, with everything that it is made of, and returns it all. */
async function addDesigns(address: string, designs: Designs): Promise<ComponentData[]> {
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
  for (const [name, data] of packages) addPackage(name, data);
  return [...packages.values()].flatMap(Object.values);
}

function showPage(component: Component, path: string, page: string): void {
  const dot = path.lastIndexOf('.');
  const owner = dot < 0 ? component : component.tm(path.slice(0, dot));
  owner.setSelectedPage(path.slice(dot + 1), page);
}

/** Around a part of a screen, so that shadows and badges show. */
const margin = 24;

async function draw(component: Component): Promise<Buffer> {
  const stage = new Container();
  if (component.getUserData('isToFull')) {
    component.toFull();
    stage.addChild(component.view);
    return drawPng(stage, displaySize.width, displaySize.height);
  }
  const isWindow = component.getUserData('isToCenter');
  const { width, height } = isWindow
    ? displaySize
    : { width: component.width + 2 * margin, height: component.height + 2 * margin };
  for (const skin of isWindow ? (['silk', 'dim'] as const) : (['silk'] as const)) {
    const ground = new Shape(skin);
    ground.setSize(width, height);
    stage.addChild(ground.view);
  }
  stage.addChild(component.view);
  if (isWindow) component.toCenter();
  else component.setPosition(margin, margin);
  return drawPng(stage, width, height);
}
