import { RefMgrBase } from './ref-mgr-base';
import { RefMgrguideSectionRef } from './ref-mgr-guide-section-ref';
import { RefMgrroleFemaleNameRef, RefMgrroleMaleNameRef } from './ref-mgr-role-name-ref';
import type { RefRow } from './ref-rows';
import { type TableName, tableNames } from './table-names';

/** Managers that can do more than answer questions about rows. */
const ownManagers = {
  guideSectionRef: RefMgrguideSectionRef,
  roleMaleNameRef: RefMgrroleMaleNameRef,
  roleFemaleNameRef: RefMgrroleFemaleNameRef,
};

type OwnManagers = typeof ownManagers;

type Manager<Name extends string> = Name extends keyof OwnManagers
  ? InstanceType<OwnManagers[Name]>
  : RefMgrBase<RefRow<Name>>;

/** The accessor of each table: `RefMgrmonsterRef` leads to `monsterRef`. */
type Accessors = { readonly [Name in TableName as `RefMgr${Name}`]: Manager<Name> };

type ManagerBehind<Accessor extends string> = Accessor extends `RefMgr${infer Name}`
  ? Manager<Name>
  : RefMgrBase;

export interface RefBase extends Accessors {}

/** Has an accessor for every table. A manager is made when its accessor is first used. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the accessors follow below
export class RefBase {
  /**
   * The manager behind an accessor whose name is put together at run time; nothing when there is none.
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
