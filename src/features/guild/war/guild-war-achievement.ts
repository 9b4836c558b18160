/*
 * Shows the achievements of the guild wars on two pages, the player's own and the guild's. Each
 * page is a tab that differs from the other only in the `TYPE` its tasks are read with; the view
 * and the layout are shared. `chosen`, the tab shown and the highlighted key belong together, so
 * pages change through `switchTo` alone. The keys are redrawn from `pages` on a switch and when
 * `watchBadges` calls back.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { TaskShowType } from '#app/enum/task';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { showTasks } from '#app/widgets/tasks/show-tasks';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/**
 * The values are indexes into `pages`: `personal` is 0, `guild` is 1. A new page has to be added
 * at the same place in both.
 */
export enum GuildWarAchievementPage {
  personal,
  guild,
}

/** Achievements of the guild wars. Opens with the page to show. Default: the player's own achievements. */
export class GuildWarAchievement extends GameLayerProxy<{ toPage?: GuildWarAchievementPage } | undefined> {
  override getUIClass = () => LayerGuildWarAchievement;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟争霸_成就';
}

abstract class GuildWarAchievementBase extends GameTabProxy {
  abstract readonly TYPE: TaskShowType;

  override getUIClass = () => TabGuildWarAchievementBase;
  override getUrl = () => 'ui://联盟/组件_联盟争霸_成就页';
}

class GuildWarAchievementPersonal extends GuildWarAchievementBase {
  override readonly TYPE = TaskShowType.Guildwar;
}

class GuildWarAchievementGuild extends GuildWarAchievementBase {
  override readonly TYPE = TaskShowType.GuildwarGuild;
}

class TabGuildWarAchievementBase extends GameTab<GuildWarAchievementBase> {
  override enter(): void {
    // `proxy.TYPE` decides whose tasks the list gets, which lets one tab class serve both pages.
    showTasks(this, this.com.tm('list', List), this.proxy.TYPE, {
      progress: (done, target) => `（${done}/${target}）`,
      hint: '不可领取',
    });
  }
}

/** In the order of `GuildWarAchievementPage`. */
const pages = [
  { title: '个人', tab: GuildWarAchievementPersonal, badge: RedDotType.RDGuildWarTaskPersonal },
  { title: '联盟', tab: GuildWarAchievementGuild, badge: RedDotType.RDGuildWarTask },
] as const;

type Page = (typeof pages)[number];

class LayerGuildWarAchievement extends GameLayer<GuildWarAchievement> {
  override readonly closesForOthers = true;

  private chosen = GuildWarAchievementPage.personal;

  private get keys(): List {
    return this.com.tm('listTab', List);
  }

  /**
   * Both defaults are needed: the dialog can be opened with no parameter at all or with one that
   * lacks `toPage`.
   */
  override init({ toPage = GuildWarAchievementPage.personal } = {}): void {
    for (const { tab } of pages) this.proxy.addTab(tab);
    this.keys.init(this, this.showKey, this.switchTo);
    this.com
      .tm('btn_help')
      .setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.lianmengzhengbachengjiu));
    // Comes last, since it needs the added tabs and the prepared list.
    this.switchTo(toPage);
  }

  override enter(): void {
    const badges = pages.map(({ badge }) => badge);
    watchBadges(this, badges, () => this.keys.update(pages));
  }

  private showKey(index: number, key: Component, { title, badge }: Page): void {
    key.tm('title').text = FW.G_W(title);
    key.setSelectedPage('button', index === this.chosen ? 'down' : 'up');
    key.setSelectedPage('红点', DI.ModelMgr.ModelRedDot.getIsActive([badge]));
  }

  private switchTo(page: GuildWarAchievementPage): void {
    // Set before the keys are redrawn, because `showKey` compares each index with it.
    this.chosen = page;
    this.proxy.switchTab(pages[page].tab);
    this.keys.update(pages);
  }
}
