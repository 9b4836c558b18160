import type { PackageData } from '#platform/ui/design-data';
import { splitAddress } from '#platform/ui/factory';
import type { PackageIndex } from '#platform/ui/package-index';

interface PackageInfo {
  readonly name: string;
  /** Id of the package. The address of a component is this id followed by the component's id. */
  readonly i: string;
}

export interface ItemInfo {
  readonly name: string;
  /** Kind of item: `component`. */
  readonly t: string | undefined;
  readonly url: string;
  readonly pkgInfo: PackageInfo;
  /** Packages of everything that the item uses, directly or not, its own first. Absent if it uses nothing. */
  tlNeedAllPkgName?: readonly string[];
}

/**
 * Knows the components of all packages and the packages that each component needs. Packages that the index file doesn't
 * list are added when they load.
 */
export class PackageTable {
  /** All components by address. */
  readonly tmUrl = new Map<string, ItemInfo>();

  private readonly items = new Map<string, Map<string, ItemInfo>>();
  /** Addresses of what each component uses directly, by the component's address. */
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

  /** Adds a loaded package, unless the index listed it. Its designs tell what they use. */
  add(packageName: string, designs: PackageData): void {
    if (this.items.has(packageName)) return;
    const pkgInfo = { name: packageName, i: packageName };
    for (const [name, { uses }] of Object.entries(designs)) {
      const { url } = this.enter(pkgInfo, name, `/${name}`, 'component');
      if (uses) this.uses.set(url, uses);
    }
  }

  /**
   * Returns the packages that a component needs, as far as known. `undefined` if it uses nothing. Once more packages
   * have loaded, the list may be longer.
   */
  neededBy(packageName: string, itemName: string): readonly string[] | undefined {
    const item = this.items.get(packageName)?.get(itemName);
    if (!item || !this.uses.has(item.url)) return undefined;
    return item.tlNeedAllPkgName ?? this.findNeeded(item);
  }

  /** Returns the packages that any component of this one needs, itself included. */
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
    // Packages that haven't loaded yet may need more, so the list isn't cached before.
    if ([...seen].every(url => this.tmUrl.has(url))) item.tlNeedAllPkgName = needed;
    return needed;
  }
}
