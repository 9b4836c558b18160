import { RefMgrBase } from './ref-mgr-base';
import type { RefRow } from './ref-rows';

/** Random names for new roles. */
class RoleNames extends RefMgrBase<RefRow<'roleMaleNameRef'>> {
  /** Combines the surname of one row with the given name of another. */
  getRandomName(): string {
    const rows = this.getRefAll();
    const pick = (): number => Math.floor(Math.random() * rows.length);
    return rows.length ? rows[pick()].surname + rows[pick()].name : '';
  }
}

export class RefMgrroleMaleNameRef extends RoleNames {
  constructor() {
    super('roleMaleNameRef');
  }
}

export class RefMgrroleFemaleNameRef extends RoleNames {
  constructor() {
    super('roleFemaleNameRef');
  }
}
