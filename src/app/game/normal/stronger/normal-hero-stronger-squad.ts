/*
 * Lists every row of recommendSquadRef in a folding list. Init hands all rows to FoldingList, and
 * showSquad puts the texts, the leader's picture and the heroes into a row's component.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { FoldingList } from './folding-list';

/** Recommended teams. */
export class NormalHeroStrongerSquad extends GameTabProxy {
  override getUIClass = () => TabNormalHeroStrongerSquad;
  override getUrl = () => 'ui://武将变强/组件_武将变强_推荐阵容';
}

type Squad = RefRow<'recommendSquadRef'>;

class TabNormalHeroStrongerSquad extends GameTab<NormalHeroStrongerSquad> {
  override readonly tables = ['recommendSquadRef'] as const;

  override init(): void {
    const list = new FoldingList(this.com.tm('list', List), {
      unfold: 'btn_unfold',
      fold: '按钮_空',
      show: showSquad,
    });
    list.show(DI.Ref.RefMgrrecommendSquadRef.getRefAll());
  }
}

function showSquad(row: Component, { name, desc, squad }: Squad): void {
  row.tm('lb_title').text = FW.G_W(name);
  row.tm('lb_desc').text = FW.G_W(desc);
  // The first hero of a squad is its leader. If monsterRef has no row for it, the path is made
  // from an empty icon name.
  const leader = DI.Ref.RefMgrmonsterRef.getRef('refId', squad[0]);
  row.tm('img_leader').icon = ResourceMgr.handlePath(leader?.icon ?? '');
  // Slot names count from 1: a squad of three fills icon_1 to icon_3 and leaves further slots
  // untouched.
  for (const [at, refId] of squad.entries()) {
    row.tm2(`icon_${at + 1}`, ViewHeroItem).updateByRef({ refId });
  }
}
