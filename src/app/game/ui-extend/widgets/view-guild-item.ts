import { DI } from '../../../controller/di';
import { ViewExtend } from '../view-extend';

/** The banner of a guild. */
export class ViewGuildItem extends ViewExtend {
  static readonly __cname = 'ViewGuildItem';

  /** Shows an icon of `guildIconRef`, or none. */
  updateByRefId(refId: number | undefined): void {
    this.updateByKey(refId ? DI.Ref.RefMgrguildIconRef.getRef('refId', refId)?.key : '');
  }

  updateByKey(key = ''): void {
    this.tm('icon').icon = key && `联盟_${key}`;
  }
}
