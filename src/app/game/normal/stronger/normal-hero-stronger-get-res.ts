/*
 * Lists the resources, one expanded at a time, each with a nested list of its sources. A source
 * can link to a feature, and following that link unloads the tab once the feature has opened.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { showJump } from '#app/game/system-task/show-jump';
import type { RefRow } from '#app/ref/ref-rows';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { FoldingList } from './folding-list';

/** Shows where to get each resource. */
export class NormalHeroStrongerGetRes extends GameTabProxy {
  override getUIClass = () => TabNormalHeroStrongerGetRes;
  override getUrl = () => 'ui://武将变强/组件_武将变强_获取资源';
}

type Resource = RefRow<'strongerResFromRef'>;
type Source = RefRow<'strongerResChildFromRef'>;

class TabNormalHeroStrongerGetRes extends GameTab<NormalHeroStrongerGetRes> {
  override readonly tables = ['strongerResFromRef', 'strongerResChildFromRef'] as const;

  override init(): void {
    const list = new FoldingList(this.com.tm('list', List), {
      unfold: 'btn_unfold',
      fold: 'btn_fold',
      // FoldingList takes `show` out of its options and calls it on its own, so the arrow function
      // is needed to keep `this`.
      show: (row, resource: Resource) => this.showResource(row, resource),
    });
    list.show(DI.Ref.RefMgrstrongerResFromRef.getRefAll());
  }

  private showResource(row: Component, { type, icon, name, desc }: Resource): void {
    showEntry(row, { icon, name, desc });
    const sources = row.tm('list_sub', List);
    sources.init(this, (_index, source: Component, { name, desc, getAwayId }: Source) => {
      // Name and description belong to the source and hide those of the resource; the icon is
      // still the resource's.
      showEntry(source, { icon, name, desc });
      showJump(source, getAwayId[0], () => this.goTo(getAwayId[0]));
    });
    // A source belongs to a resource if its `typei` equals the resource's `type`.
    sources.update(DI.Ref.RefMgrstrongerResChildFromRef.getTlRef('typei', type));
  }

  private async goTo(way: number): Promise<void> {
    // A jump that fails leaves the guide open.
    if (await DI.ModelMgr.ModelTask.openFuncByJumpId(way)) this.unload();
  }
}

function showEntry(row: Component, { icon, name, desc }: Pick<Resource, 'icon' | 'name' | 'desc'>): void {
  row.tm('sp_icon').icon = ResourceMgr.handlePath(icon);
  row.tm('lb_title').text = FW.G_W(name);
  row.tm('lb_desc').text = FW.G_W(desc);
}
