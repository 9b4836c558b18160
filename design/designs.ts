import { existsSync, readdirSync } from 'node:fs';
import { basename, join, relative, sep } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { ComponentData, PackageData } from '#platform/ui/design-data';
import { compileDesign } from './compile/compile-design';
import type { Size } from './compile/flex-tree';
import { layOut } from './compile/layout';
import { measureText } from './compile/measure-text';
import { usedAddresses } from './compile/used-addresses';
import type { Design, Leaf } from './element';

const folder = fileURLToPath(new URL('../ui/', import.meta.url));

/** Imports a design's file. */
export type RunDesign = (file: string) => Promise<{ default?: Design }>;

/**
 * Compiles the designs under `ui/`: `ui/示例/组件_询问.ts` is the component `ui://示例/组件_询问`. Each file is read once, until
 * {@link forget} clears the cache.
 *
 * ```ts
 * await new Designs(run).compile('ui://示例/组件_询问')
 * ```
 */
export class Designs {
  private readonly read = new Map<string, Promise<Design>>();
  private readonly known = new Map<string, Design>();
  private readonly compiled = new Map<string, ComponentData>();
  private readonly sizes = new Map<string, Size>();

  constructor(private readonly run: RunDesign) {}

  packageNames(): string[] {
    return readdirSync(folder, { withFileTypes: true })
      .filter(entry => entry.isDirectory())
      .map(entry => entry.name)
      .sort();
  }

  componentNames(packageName: string): string[] {
    return readdirSync(join(folder, packageName))
      .filter(isDesign)
      .map(file => basename(file, '.ts'))
      .sort();
  }

  async compilePackage(name: string): Promise<PackageData> {
    const entries: [string, ComponentData][] = [];
    for (const component of this.componentNames(name)) {
      entries.push([component, await this.compile(addressOf(name, component))]);
    }
    return Object.fromEntries(entries);
  }

  async compile(address: string): Promise<ComponentData> {
    const design = await this.design(address);
    let data = this.compiled.get(address);
    if (!data) {
      await this.readUsed(address, new Set([address]));
      const uses = usedAddresses(design);
      data = {
        ...compileDesign(design, address, leaf => this.measure(leaf)),
        ...(uses.length && { uses }),
      };
      this.compiled.set(address, data);
    }
    return data;
  }

  /** Addresses that the component's children, lists and loaders show, without duplicates. */
  async usedBy(address: string): Promise<string[]> {
    return usedAddresses(await this.design(address));
  }

  /** Paths of the package's folder, of its designs and of all designs that these use. */
  async filesOf(packageName: string): Promise<string[]> {
    const addresses = new Set(this.componentNames(packageName).map(name => addressOf(packageName, name)));
    for (const address of addresses) {
      for (const used of await this.usedBy(address)) addresses.add(used);
    }
    return [join(folder, packageName), ...[...addresses].map(fileOf)];
  }

  /** Clears the cache: designs are read and compiled again on the next request. */
  forget(): void {
    for (const cache of [this.read, this.known, this.compiled, this.sizes]) cache.clear();
  }

  private design(address: string): Promise<Design> {
    let reading = this.read.get(address);
    if (!reading) {
      reading = this.readDesign(address);
      this.read.set(address, reading);
    }
    return reading;
  }

  private async readDesign(address: string): Promise<Design> {
    const { default: design } = await this.run(fileOf(address));
    if (!design?.children) throw new Error(`${address}: its file exports no design`);
    this.known.set(address, design);
    return design;
  }

  /** Reads all designs that a component uses, since the layout needs their sizes and can't wait for files. */
  private async readUsed(address: string, seen: Set<string>): Promise<void> {
    for (const used of await this.usedBy(address)) {
      if (seen.has(used)) continue;
      seen.add(used);
      if (!existsSync(fileOf(used))) throw new Error(`${address} uses ${used}, which no file defines`);
      await this.readUsed(used, seen);
    }
  }

  private measure({ child }: Leaf): ((available: number) => Size) | undefined {
    if (child.kind === 'text') return available => measureText(child, available);
    if (child.kind === 'component' && child.url) return () => this.sizeOf(child.url!);
    if (child.kind === 'list') return () => this.sizeOf(child.item);
    return undefined;
  }

  private sizeOf(address: string): Size {
    let size = this.sizes.get(address);
    if (!size) {
      const design = this.known.get(address)!;
      const { width, height } = design;
      // A component that contains itself must have a fixed size.
      this.sizes.set(address, { width: width ?? 0, height: height ?? 0 });
      size =
        width !== undefined && height !== undefined
          ? { width, height }
          : layOut(design, leaf => this.measure(leaf)).boxes[0];
      this.sizes.set(address, size);
    }
    return size;
  }
}

export function addressOf(packageName: string, componentName: string): string {
  return `ui://${packageName}/${componentName}`;
}

export function fileOf(address: string): string {
  return `${join(folder, address.slice('ui://'.length))}.ts`;
}

/** Address of the component that a file defines, or `undefined` for other files. */
export function addressOfFile(file: string): string | undefined {
  const [packageName, name, ...deeper] = relative(folder, file).split(sep);
  return packageName !== '..' && name && !deeper.length && isDesign(name)
    ? addressOf(packageName, basename(name, '.ts'))
    : undefined;
}

/**
 * File names of designs begin with a Chinese character or capital. Shared helpers beside them begin with a small
 * letter.
 */
function isDesign(file: string): boolean {
  return /^[^a-z].*\.ts$/.test(file) && !/\.(example|test)\.ts$/.test(file);
}
