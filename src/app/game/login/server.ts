/*
 * Shows tabs of servers with a list for the selected tab, and stores the server the player chooses
 * in `ModelServer` before closing. `_listTabInx` decides through `serversOf` what `showList`
 * displays, and a timer repeats that display. The row renderer and the click handler share
 * `idToUnFold`: a click changes the map and has the rows drawn again. The tab position doubles as
 * the key to the data, so `listTabs` and `serversOf` must agree on the numbering.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { CollectType } from '#app/game/start-up/collect-type';
import { type ServerRecord, ServerState } from '#app/game/start-up/server-record';
import type { CmdUserPlayer } from '#app/generated/messages';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { UIEvent } from '#platform/ui/ui-event';
import type { UIObject } from '#platform/ui/ui-object';
import { isOffered } from './servers/server-lists';

/** Milliseconds between two updates of the server list. */
const refreshTime = 8000;

/** Indices of the first two tabs. Each of the others lists a group of servers. */
const recommendedTab = 0;
const roleTab = 1;

interface ServerTab {
  readonly index: number;
  readonly name: string;
  /** Group number, from 1. */
  readonly group?: number;
}

/** Server list. */
export class Server extends GamePanelProxy {
  override getUIClass = () => PanelServer;
  override getUrl = () => 'ui://服务器选择/组件_登录_服务器列表';
}

class PanelServer extends GamePanel<Server> {
  private _listTabInx = 0;
  /** Whether the role on a server is expanded, by server id. */
  private readonly idToUnFold = new Map<number, boolean>();

  override init(): void {
    DI.ModelMgr.ModelLogin.synchronousCreateLimit();
    const tabs = this.com.tm('list_tab', List);
    tabs.initVirtualList(this, this.showTab, this.clickTab);
    tabs.update(listTabs());
    tabs.selectedIndex = this._listTabInx;
    this.list.initVirtualList(this, this.showServer, this.clickServer);
    this.showList();
    this.toolSet.addTimer(refreshTime, this.refresh, this);
  }

  override enter(): void {
    DI.submitCollect(CollectType.show_server_list);
  }

  private get list(): List {
    return this.com.tm('list', List);
  }

  // ---- Tabs

  private showTab(_index: number, tab: Component, { name }: ServerTab): void {
    tab.tm('title').text = name;
  }

  /**
   * Goes back to the top because another tab shows other servers. The timed `refresh` doesn't do
   * this, so it requests no scrolling while the player reads.
   */
  private clickTab(index: number): void {
    this._listTabInx = index;
    this.showList();
    this.list.scrollToView(0, false, true);
  }

  /**
   * Servers that aren't offered are removed here for all tabs, and the page 有无 is chosen by what
   * remains.
   */
  private showList(): void {
    const servers = serversOf(this._listTabInx).filter(isOffered);
    this.list.update(servers);
    this.com.setSelectedPage('有无', servers.length > 0);
  }

  /** Updates the list. While the login screen is open, it reloads the data. */
  private async refresh(): Promise<void> {
    // If the login screen is open, `||` skips the request and the data at hand is drawn. Otherwise
    // the list is redrawn only after a successful request.
    const isFresh =
      !!UIMgr.instance.getProxyByName('Login') ||
      (await DI.ModelMgr.ModelServer.requestServerListAfterFirstData());
    // The panel may have been closed while the request was running.
    if (isFresh && this.isValid) this.showList();
  }

  // ---- Servers

  private showServer(_index: number, row: Component, server: ServerRecord): void {
    const { ModelLogin, ModelServer } = DI.ModelMgr;
    const { id, name, state, label } = server;
    const role = ModelServer.getRoleInfoByServerId(id);
    // On the role tab the player already has a role, so a limit on creating roles doesn't matter
    // there.
    const isClosed = this._listTabInx !== roleTab && !ModelLogin.isCanCreateRole(server);
    // A virtual list reuses its rows, so the pages below are set in both cases, not just when they
    // apply.
    row.tm('文本_名字').text = FW.G_W(name);
    row.tm('文本_区服').text = StringUtil.format(FW.G_W('{0}区 '), ModelServer.tlServerListToGroup.get(id));
    row.setSelectedPage('状态', isClosed ? ServerState.Full : state);
    // Goes by `state` alone; `isClosed` affects only the page above.
    row.setSelectedPage('进入状态', state < ServerState.Full ? '可进入' : '不可进入');
    row.setSelectedPage('推荐服务器', label === 1);
    row.setSelectedPage('最近登录', id === ModelServer.lasttServerId);
    row.setSelectedPage('角色服务器', !!role);
    // Dropping the entry before the last line keeps a server without a role from being drawn
    // expanded.
    if (role) showRole(row, role);
    else this.idToUnFold.delete(id);
    row.setSelectedPage('展开', this.idToUnFold.get(id) ? 1 : 0);
  }

  /** If the account has a role on the server, one part of the row expands it and the other one chooses the server. */
  private clickServer(_index: number, row: Component, { id }: ServerRecord, event: UIEvent): void {
    // Without a role, a tap anywhere on the row chooses the server. With one, a tap outside both
    // parts does nothing.
    const hasRole = !!DI.ModelMgr.ModelServer.getRoleInfoByServerId(id);
    if (hasRole && isInside(row.tm('com_btn1'), event)) {
      // A missing entry counts as folded, so the first tap stores true and the second false.
      this.idToUnFold.set(id, !this.idToUnFold.get(id));
      this.list.refreshVirtualList();
    } else if (!hasRole || isInside(row.tm('com_btn2'), event)) {
      this.choose(id);
    }
  }

  private choose(id: number): void {
    DI.ModelMgr.ModelServer.serverId = id;
    DI.submitCollect(CollectType.select_server_list);
    this.unload();
  }
}

function listTabs(): ServerTab[] {
  const { ModelPublicData, ModelServer } = DI.ModelMgr;
  const names = ModelPublicData.serverBackstageData.getserverGroups();
  // Names are matched by position, not by group number. The first group gets index 2 and, if it
  // has no name, the text 分组1.
  const groups = [...ModelServer.tlGroupToServerList.keys()].map((group, at) => ({
    index: at + 2,
    name: FW.G_W(names[at]?.name || `分组${at + 1}`),
    group,
  }));
  const fixed = [
    { index: recommendedTab, name: FW.G_W('推荐') },
    { index: roleTab, name: FW.G_W('角色') },
  ];
  return [...fixed, ...groups];
}

/**
 * Tabs from 2 on map to group `tab - 1`, so tab 2 reads group 1. This relies on the groups being
 * numbered 1, 2, 3 in the order of the map.
 */
function serversOf(tab: number): readonly ServerRecord[] {
  const { ModelServer } = DI.ModelMgr;
  if (tab === recommendedTab) return ModelServer.tlServerListRecommend;
  if (tab === roleTab) {
    // The lookup may find no server for a role, so empty results are filtered out below.
    const servers = (ModelServer.tlRoleInfo ?? []).map(role => ModelServer.getServerInfoById(role.serverId));
    return servers.filter(server => !!server);
  }
  // `sort` works in place, so the copy protects the model's own array. Values 5, 9, 7 come out as
  // 9, 7, 5.
  return [...(ModelServer.tlGroupToServerList.get(tab - 1) ?? [])].sort((a, b) => b.sort - a.sort);
}

function showRole(row: Component, { cmdBasePlayer }: CmdUserPlayer): void {
  const { name, level, img, headFrameRefId, gender } = cmdBasePlayer;
  row.tm('lb_name').text = name;
  row.tm('lb_lv').text = `LV.${level}`;
  // Not awaited: the row is complete without the head, which may follow later.
  void row.tm('com_icon', ViewNewPlayerHeadItem).updateHead2(img, headFrameRefId, level, gender);
}

/**
 * Left and top edges belong to the part, right and bottom edges don't. A part from x = 100 with a
 * global width of 60 contains 159 but not 160, so adjoining parts never both match. An invisible
 * part never matches.
 */
function isInside(part: UIObject, { x, y }: UIEvent): boolean {
  const from = part.localToGlobal(0, 0);
  const to = part.localToGlobal(part.width, part.height);
  return part.visible && x >= from.x && x < to.x && y >= from.y && y < to.y;
}
