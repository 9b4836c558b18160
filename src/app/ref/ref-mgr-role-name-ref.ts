import { RefMgrBase } from './ref-mgr-base';
import type { RefRow } from './ref-rows';

/** Names for new roles. */
class RoleNames extends RefMgrBase<RefRow<'roleMaleNameRef'>> {
  /** The surname of one row and the given name of another. */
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
