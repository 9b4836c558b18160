import { RefMgrBase } from './ref-mgr-base';
import { RefMgrguideSectionRef } from './ref-mgr-guide-section-ref';
import { RefMgrroleFemaleNameRef, RefMgrroleMaleNameRef } from './ref-mgr-role-name-ref';
import type { RefRow } from './ref-rows';
import { type TableName, tableNames } from './table-names';

/** Tables whose managers have additional methods. */
const ownManagers = {
  guideSectionRef: RefMgrguideSectionRef,
  roleMaleNameRef: RefMgrroleMaleNameRef,
  roleFemaleNameRef: RefMgrroleFemaleNameRef,
};

type OwnManagers = typeof ownManagers;

type Manager<Name extends string> = Name extends keyof OwnManagers
  ? InstanceType<OwnManagers[Name]>
  : RefMgrBase<RefRow<Name>>;

/** Accessors of the tables: `RefMgrmonsterRef` for `monsterRef`. */
type Accessors = { readonly [Name in TableName as `RefMgr${Name}`]: Manager<Name> };

type ManagerBehind<Accessor extends string> = Accessor extends `RefMgr${infer Name}`
  ? Manager<Name>
  : RefMgrBase;

export interface RefBase extends Accessors {}

/** Accessors for all tables. A manager is created when its accessor is first used. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the accessors follow below
export class RefBase {
  /**
   * Returns a table's manager by the name of its accessor, for names that are built at run time; `undefined` if there
   * is no such table.
   *
   * ```ts
   * const rewards = DI.Ref.getRefMgrByName(`RefMgrrankRewardRef_${rankType}`);
   * ```
   */
  getRefMgrByName<Accessor extends string>(accessor: Accessor): ManagerBehind<Accessor> | undefined {
    return accessor.startsWith('RefMgr') ? Reflect.get(this as object, accessor) : undefined;
  }
}

for (const name of tableNames) {
  Object.defineProperty(RefBase.prototype, `RefMgr${name}`, {
    get(this: RefBase) {
      const manager =
        name in ownManagers ? new ownManagers[name as keyof OwnManagers]() : new RefMgrBase(name);
      Object.defineProperty(this, `RefMgr${name}`, { value: manager });
      return manager;
    },
  });
}
