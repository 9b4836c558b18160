import type { PackageIndex } from '#platform/ui/package-index';

export interface PackageInfo {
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

/** What there is in all packages, and which packages each component needs. Made once from the index file. */
export class PackageTable {
  /** Every component by its address. */
  readonly tmUrl = new Map<string, ItemInfo>();

  private readonly items = new Map<string, Map<string, ItemInfo>>();
  private readonly uses = new Map<string, readonly string[]>();
  private readonly addresses = new Map<string, string>();

  constructor({ t: types = [], d: packages }: PackageIndex) {
    for (const [name, { i, u }] of Object.entries(packages)) {
      const pkgInfo = { name, i };
      const items = new Map<string, ItemInfo>();
      this.items.set(name, items);
      for (const [itemName, { i: id, t = 0, x: key, n: uses }] of Object.entries(u)) {
        const item: ItemInfo = { name: itemName, t: types[t], url: `ui://${i}${id}`, pkgInfo };
        items.set(itemName, item);
        this.tmUrl.set(item.url, item);
        if (key !== undefined) this.addresses.set(key, item.url);
        if (uses?.length) this.uses.set(item.url, uses);
      }
    }
    for (const url of this.uses.keys()) this.tmUrl.get(url)!.tlNeedAllPkgName = this.neededBy(url);
  }

  find(packageName: string, itemName: string): ItemInfo | undefined {
    return this.items.get(packageName)?.get(itemName);
  }

  /** The packages without which some component of this one could not be made, itself included. */
  neededByPackage(packageName: string): string[] {
    const needed = new Set([packageName]);
    for (const { tlNeedAllPkgName = [] } of this.items.get(packageName)?.values() ?? []) {
      for (const name of tlNeedAllPkgName) needed.add(name);
    }
    return [...needed];
  }

  private neededBy(url: string): string[] {
    const seen = new Set<string>();
    const visit = (at: string): void => {
      if (seen.has(at)) return;
      seen.add(at);
      for (const key of this.uses.get(at) ?? []) {
        const used = this.addresses.get(key);
        if (used) visit(used);
      }
    };
    visit(url);
    return [...new Set([...seen].map(at => this.tmUrl.get(at)!.pkgInfo.name))];
  }
}
