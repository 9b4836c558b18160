import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { type SplitKind, SplitProxy } from '#app/game/bag/split-panel';
import { splitBy } from '#app/game/bag/split-requests';
import { RequestDecorationSpilt } from '#app/generated/requests';
import type { Int64 } from '#framework/proto/int64';
import { BagDecorationInfo } from './bag-decoration-info';

const ornaments: SplitKind = {
  action: '出售',
  name: '灵饰',
  pieces: () => DI.CacheMgr.getTlCmdDecorationVO().filter(({ monsterUniqueId }) => !monsterUniqueId),
  split: idList => splitBy(new RequestDecorationSpilt({ idList })),
};

export class BagDecorationSplit extends SplitProxy<readonly Int64[]> {
  static override __cname = 'BagDecorationSplit';
  override readonly kind = ornaments;

  override chosen(ids: readonly Int64[]) {
    return ids;
  }
}

const screens = { BagDecorationInfo, BagDecorationSplit };

export default { CtrlBag: screens };

declare module '#app/game/bag/ctrl-bag' {
  interface CtrlBag extends Screens<typeof screens> {}
}
