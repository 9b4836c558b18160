import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { frameWithBars } from '../between-bars';
import { GuildJoinCreatGuild } from './guild-join-creat-guild';
import { GuildJoinList } from './guild-join-list';
import { GuildJoinSearchGuild } from './guild-join-search-guild';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** Opens a page of the join screen, counted from 1. */
    [DIEventType.GUILD_JOIN_MAIN_SWITCH_TAB]: [page: number];
  }
}

/** In the order of their buttons. */
const pages = [
  { tab: GuildJoinList, title: '联盟列表' },
  { tab: GuildJoinCreatGuild, title: '创建联盟' },
  { tab: GuildJoinSearchGuild, title: '查找联盟' },
];

/** Screen where players without a guild join, create or search for one. Opens with the number of a page. Default: 1. */
export class GuildJoinMain extends GameLayerProxy<number | undefined> {
  override getUIClass = () => LayerGuildJoinMain;
  override getUrl = () => 'ui://联盟/组件_联盟_主界面_未加入';
  override getSortOrder = () => LayerOrder.Main;
  override GetIsGameLayer = () => true;
}

class LayerGuildJoinMain extends GameLayer<GuildJoinMain> {
  override readonly closesForOthers = true;

  override init(page = 1): void {
    for (const [index, { tab }] of pages.entries()) {
      this.proxy.addTab(tab);
      this.com.tm(`com_tab.com_${index + 1}`).setClick(() => this.turnTo(index + 1));
    }
    this.turnTo(page);
  }

  override enter(): void {
    frameWithBars(this);
    // The screen's title takes the place of the player's bar.
    const { mainUITop } = DI.CtrlMgr.CtrlMainUI;
    mainUITop.setVisible(false, this.className);
    this.onClose(() => mainUITop.setVisible(true, this.className));
    this.listen(DI.DIEvent, DIEventType.GUILD_JOIN_MAIN_SWITCH_TAB, this.turnTo);
  }

  private turnTo(page: number): void {
    const { tab, title } = pages[page - 1];
    this.proxy.switchTab(tab);
    for (const index of pages.keys()) {
      this.com.tm(`com_tab.com_${index + 1}`).setSelectedPage('选中', index === page - 1);
    }
    this.com.tm('lb_title').text = FW.G_W(title);
  }
}
