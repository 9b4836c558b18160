import { ViewExtend } from '#app/base/view-extend';
import { DI } from '#app/controller/di';

/** Banner of a guild. */
export class ViewGuildItem extends ViewExtend {
  static readonly urls = ['ui://公用0组件/公用_组件_联盟头像'];

  static readonly __cname = 'ViewGuildItem';

  /** Shows an icon of `guildIconRef`, or none. */
  updateByRefId(refId: number | undefined): void {
    this.updateByKey(refId ? DI.Ref.RefMgrguildIconRef.getRef('refId', refId)?.key : '');
  }

  updateByKey(key = ''): void {
    this.tm('icon').icon = key && `联盟_${key}`;
  }
}
