import { DI } from '#app/controller/di';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { ResourceMgr } from '#engine/resource-mgr';

/** A hero in whole figure, in what he wears. */
export class ViewWholeHero extends ViewHeroItem {
  static override readonly urls = ['ui://武将升星_进阶成功提示/组件_英雄'];

  override setIcon(): void {
    const { RefMgrmonsterRef, RefMgrskinRef } = DI.Ref;
    const hero = RefMgrmonsterRef.getRef('refId', this.refId);
    const skin = this.vo?.skinRefId ? RefMgrskinRef.getRef('refId', this.vo.skinRefId) : undefined;
    this.tm('icon').icon = ResourceMgr.handlePath(skin?.bustUrl ?? hero?.cardUrl ?? '');
  }
}
