import type { PackageData } from '#platform/ui/design-data';
import { splitAddress } from '#platform/ui/factory';
import type { PackageIndex } from '#platform/ui/package-index';

interface PackageInfo {
  readonly name: string;
  /** The package's id: with a component's behind it, the component's address. */
  readonly i: string;
}

export interface ItemInfo {
  readonly name: string;
  /** What kind of thing it is: `component`. */
  readonly t: string | undefined;
  readonly url: string;
  readonly pkgInfo: PackageInfo;
  /** The packages of everything that it uses, directly or not, its own first. Absent when it uses nothing. */
  tlNeedAllPkgName?: readonly string[];
}

/**
 * What there is in packages, and which packages each component needs. The index file may tell it of a package from the
 * start; all others are entered when they arrive.
 */
export class PackageTable {
  /** Every component by its address. */
  readonly tmUrl = new Map<string, ItemInfo>();

  private readonly items = new Map<string, Map<string, ItemInfo>>();
  /** Address → the addresses of what it uses. */
  private readonly uses = new Map<string, readonly string[]>();

  constructor({ t: types = [], d: packages }: PackageIndex) {
    const addresses = new Map<string, string>();
    for (const [name, { i, u }] of Object.entries(packages)) {
      for (const [itemName, { i: id, t = 0, x: key, n: uses }] of Object.entries(u)) {
        const { url } = this.enter({ name, i }, itemName, id, types[t]);
        if (key !== undefined) addresses.set(key, url);
        if (uses?.length) this.uses.set(url, uses);
      }
    }
    const resolve = (key: string) => addresses.get(key) ?? [];
    for (const [url, keys] of this.uses) this.uses.set(url, keys.flatMap(resolve));
  }

  /** Enters a package that has arrived, unless the index told of it. Its designs say what they use. */
  add(packageName: string, designs: PackageData): void {
    if (this.items.has(packageName)) return;
    const pkgInfo = { name: packageName, i: packageName };
    for (const [name, { uses }] of Object.entries(designs)) {
      const { url } = this.enter(pkgInfo, name, `/${name}`, 'component');
      if (uses) this.uses.set(url, uses);
    }
  }

  /** The packages of everything that a component uses, as far as is known by now. Nothing when it uses nothing. */
  neededBy(packageName: string, itemName: string): readonly string[] | undefined {
    const item = this.items.get(packageName)?.get(itemName);
    if (!item || !this.uses.has(item.url)) return undefined;
    return item.tlNeedAllPkgName ?? this.findNeeded(item);
  }

  /** The packages without which some component of this one could not be made, itself included. */
  neededByPackage(packageName: string): string[] {
    const names = [...(this.items.get(packageName)?.keys() ?? [])];
    return [...new Set([packageName, ...names.flatMap(name => this.neededBy(packageName, name) ?? [])])];
  }

  private enter(pkgInfo: PackageInfo, name: string, id: string, type: string | undefined): ItemInfo {
    const item: ItemInfo = { name, t: type, url: `ui://${pkgInfo.i}${id}`, pkgInfo };
    const items = this.items.get(pkgInfo.name) ?? new Map<string, ItemInfo>();
    this.items.set(pkgInfo.name, items.set(name, item));
    this.tmUrl.set(item.url, item);
    return item;
  }

  private findNeeded(item: ItemInfo): readonly string[] {
    const seen = new Set<string>();
    const visit = (url: string): void => {
      if (seen.has(url)) return;
      seen.add(url);
      this.uses.get(url)?.forEach(visit);
    };
    visit(item.url);
    const packageOf = (url: string) => this.tmUrl.get(url)?.pkgInfo.name ?? splitAddress(url).packageName;
    const needed = [...new Set([...seen].map(packageOf))];
    // What has not arrived yet may need more.
    if ([...seen].every(url => this.tmUrl.has(url))) item.tlNeedAllPkgName = needed;
    return needed;
  }
}
