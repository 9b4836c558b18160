import { Component } from './component';
import type { ChildData, ComponentClass, ComponentData, PackageData, PageChange } from './design-data';
import { canBeSeen, LazyChildren } from './lazy-children';
import { Line, usesChild } from './line-up';
import { PageEffects } from './page-effects';
import { Shape } from './shape';
import { reportMissing } from './strict';
import type { UIObject } from './ui-object';

type Maker<Kind extends ChildData['kind']> = (
  data: Extract<ChildData, { kind: Kind }>,
) => UIObject | undefined;

const packages = new Map<string, PackageData>();
const makers = new Map<string, Maker<ChildData['kind']>>();
const classes = new Map<ComponentClass, new () => Component>();
const extensions = new Map<string, new () => Component>();

/** Registers a loaded package, so that its components can be created. */
export function addPackage(name: string, data: PackageData): void {
  packages.set(name, data);
}

export function removePackage(name: string): void {
  packages.delete(name);
}

export function hasPackage(name: string): boolean {
  return packages.has(name);
}

/** Returns the designs of a loaded package by name. */
export function findPackage(name: string): PackageData | undefined {
  return packages.get(name);
}

/** Replaces a component's design. Existing components don't change. */
export function replaceDesign(url: string, design: ComponentData): void {
  const { packageName, componentName } = splitAddress(url);
  const data = packages.get(packageName);
  if (data) packages.set(packageName, { ...data, [componentName]: design });
}

/** Returns the design at a `ui://` address, or `undefined` if its package isn't loaded. */
export function findDesign(url: string): ComponentData | undefined {
  const { packageName, componentName } = splitAddress(url);
  return packages.get(packageName)?.[componentName];
}

/** Splits an address: `ui://军功/组件_行` is the component 组件_行 of the package 军功. */
export function splitAddress(url: string): { packageName: string; componentName: string } {
  const [packageName = '', componentName = ''] = url.replace(/^ui:\/\//, '').split('/');
  return { packageName, componentName };
}

/** Registers the function that creates children of a kind. The kind's own file calls it. */
export function defineKind<Kind extends ChildData['kind']>(kind: Kind, maker: Maker<Kind>): void {
  makers.set(kind, maker as unknown as Maker<ChildData['kind']>);
}

/** Registers the class for components that are designed as a button, a progress bar and the like. */
export function defineClass(name: ComponentClass, type: new () => Component): void {
  classes.set(name, type);
}

/** Sets the class of all components that are created from an address. */
export function setExtension(url: string, type: new () => Component): void {
  extensions.set(url, type);
}

/** Creates a component by its `ui://` address. Returns `undefined` if its package isn't loaded or lacks it. */
export function createObject(url: string): Component | undefined {
  const design = findDesign(url);
  return design && createComponent(design, url);
}

export function createComponent(design: ComponentData, name: string): Component {
  const Type = extensions.get(name) ?? (design.as && classes.get(design.as)) ?? Component;
  const component = new Type();
  component.name = name;
  component.setSize(design.width, design.height);
  if (design.userData) component.setUserData(design.userData);
  for (const [controller, pages] of Object.entries(design.controllers ?? {})) {
    component.addController(controller, pages);
  }
  component.build(design);
  const later = new Set<number>();
  const children = design.children.map((child, place) => {
    const isWanted =
      canBeSeen(child, component.controllers) || design.flows?.some(flow => usesChild(flow, place));
    if (isWanted) return addChild(component, child);
    later.add(place);
    return undefined;
  });
  if (later.size) component.lazyChildren = new LazyChildren(component, design, children, later, addChild);
  component.showPage();
  if (design.flows) component.setLines(design.flows.map(flow => new Line(component, flow, children)));
  if (design.hug !== undefined) component.hug(design.hug);
  component.setupAfterAdd();
  for (const transition of component.transitions.values()) transition.playByItself();
  return component;
}

function addChild(parent: Component, data: ChildData, index = parent.present.length): UIObject | undefined {
  const child = makers.get(data.kind)?.(data);
  if (!child) return undefined;
  const [x, y, width, height] = data.box;
  if (data.name) child.name = data.name;
  child.setSize(width, height);
  if (data.pivot) child.setPivot(...data.pivot, data.pivotAsAnchor);
  child.setPosition(x, y);
  child.growth = data.growth;
  if (data.scale) child.setScale(...data.scale);
  if (data.rotation) child.rotation = data.rotation;
  if (data.alpha !== undefined) child.alpha = data.alpha;
  if (data.hidden) child.visible = false;
  if (data.untouchable) child.touchable = false;
  if (data.grayed) child.grayed = true;
  if (data.additive) child.additive = true;
  if (data.userData) child.setUserData(data.userData);
  parent.insert(child, index);
  if (data.kind === 'component' && data.picks) {
    const [controller, page] = data.picks;
    (child as Component).selectPageOnTap(parent.tmc(controller), page);
  }
  if (data.shownOn || data.changes) {
    parent.pageEffects.set(child, new PageEffects(child, data, designedValues(data)));
  }
  return child;
}

defineKind('shape', data => new Shape(data.skin, data.quality, data.hue));

defineKind('component', data => {
  const component = data.component
    ? createComponent(data.component, data.name ?? '')
    : createObject(data.url ?? '');
  if (!component) {
    reportMissing('component', data.url ?? '');
    return undefined;
  }
  if (data.title !== undefined) component.title = data.title;
  if (data.icon !== undefined) component.icon = data.icon;
  return component;
});

/** Returns the designed values of a child, which apply on pages that don't change them. */
function designedValues(data: ChildData): PageChange {
  const [x, y, width, height] = data.box;
  const { alpha = 1, rotation = 0, scale: [scale] = [1], grayed = false } = data;
  const common = { x, y, width, height, alpha, rotation, scale, grayed };
  switch (data.kind) {
    case 'text':
      return { ...common, text: data.text, style: data.style, color: data.color };
    case 'picture':
      return { ...common, icon: data.icon, color: data.color };
    case 'loader':
      return { ...common, icon: data.url };
    case 'shape':
      return { ...common, skin: data.skin, quality: data.quality };
    case 'component':
      return {
        ...common,
        text: data.title,
        icon: data.icon,
        skin: data.component?.skin,
        quality: data.component?.quality,
      };
    default:
      return common;
  }
}
