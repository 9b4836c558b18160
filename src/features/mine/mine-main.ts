/*
 * Draws the gem mine's map on fifteen reusable slots, either as the levels of a zone or as the
 * mines of one level. Taps mostly just send requests through ModelMine; the answers come back as
 * events, and showZoneMap or showLevelMap then draws what the model holds. isInside records which
 * view is shown and decides what the back and help buttons do. The screen stays hidden until the
 * first zone has arrived, which begin requests under cover of the loading screen. A one-second
 * timer drives the season clock and the pause between zone changes.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import { FriendSupportType } from '#app/enum/friend-support';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge, watchBadges } from '#app/game/red-dot/show-badge';
import type {
  CmdMine,
  CmdMineCSPlayer,
  CmdMineLevelInfoCSRspMsg,
  CmdMinePlayerBC,
  CmdMineZone,
} from '#app/generated/messages';
import { editTeam } from '#app/widgets/heroes/edit-team';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { EnergyMeter } from './energy-meter';
import { showGuards, showLevel, showMine } from './mine-slots';
import { showSeason } from './season-clock';
import { mineSetting } from './settings';

/** Map of the gem mine. Shows the levels of a zone, or the mines of one level. */
export class MineMain extends GameLayerProxy {
  override getUIClass = () => LayerMineMain;
  override getUrl = () => 'ui://宝石矿场/组件_宝石矿场_矿山';
  override getSortOrder = () => LayerOrder.OneLevel;
}

/**
 * Both views share the slots mineCom0 to mineCom14, so entries after the fifteenth would not be
 * drawn.
 */
const slotCount = 15;
const startPosition = 723;
/** Maximum number of mines for the compact layout. */
const fewMines = 10;

class LayerMineMain extends GameLayer<MineMain> {
  /**
   * Some of these are read through helpers: showLevel and showMine look up mineLevelRef and
   * ornamentRef.
   */
  override readonly tables = [
    'fightRef',
    'mineConfigRef',
    'mineLevelRef',
    'minePlayerRankRef',
    'mineGuildRankRef',
    'gamePriceRef',
    'ornamentRef',
  ] as const;
  override readonly closesForOthers = true;

  /** Whether the map shows the mines of a level instead of a zone. */
  private isInside = false;
  /** Seconds until the player can switch zones again. */
  private sceneChangeTime = 0;
  private energy!: EnergyMeter;
  /**
   * The one item of the scrolling list. It holds the slots and the anchors that place them.
   */
  private map!: Component;

  override init(): void {
    const { com } = this;
    // Stays hidden until showZoneMap has data. begin reads the same flag to tell whether the map
    // has already been shown.
    com.visible = false;
    const view = com.tm('list', List);
    view.init(undefined);
    // The list serves as a scroll area around a single item, which getChildAt(0) fetches below.
    view.update2(1);
    view.scrollPane.setPosX(startPosition);
    this.map = view.getChildAt(0) as Component;
    com.tm('list_scene', List).init(this, this.showZone, this.chooseZone);
    this.energy = new EnergyMeter(this);
    this.setUpButtons();
  }

  private setUpButtons(): void {
    const { com } = this;
    const mine = DI.CtrlMgr.CtrlMine!;
    com.tm('btn_rank').setClick(() => mine.mineRankMain.load());
    com.tm('btn_shop').setClick(() => mine.mineShop.load());
    com.tm('btn_log').setClick(() => mine.mineLog.load());
    com.tm('btn_fm').setClick(() => editTeam(FormationType.mine_Def));
    com
      .tm('btn_helpHero')
      .setClick(() =>
        DI.CtrlMgr.getCtrlGameCopy(copies => copies.gameCopyFriendMain.load(FriendSupportType.MINE)),
      );
    com.tm('btn_bounty').setClick(() => DI.CtrlMgr.getCtrlBounty(bounty => bounty.openLayerBountyGem()));
    // The text is chosen at the tap, so one button explains whichever view is open.
    com
      .tm('btn_help')
      .setClick(() =>
        DI.CtrlMgr.CtrlNormal.showInfoDialog(
          this.isInside ? NormalInfoType.kuangshanshuoming : NormalInfoType.kuangchangshuoming,
        ),
      );
    com.tm('btn_add').setClick(() => this.energy.buy());
    com.tm('btn_mine').setClick(() => this.openOwn());
    com.tm('btn_back').setClick(() => this.goBack());
    com.tm('btn_hideL').setClick(() => com.setSelectedIndex('leftShow', 1));
    com.tm('btn_showL').setClick(() => com.setSelectedIndex('leftShow', 0));
    com.tm('btn_hideR').setClick(() => com.setSelectedIndex('rightShow', 1));
    com.tm('btn_showR').setClick(() => com.setSelectedIndex('rightShow', 0));
    // Toggles between the pages 0 and 1: 1 - 0 gives 1, and 1 - 1 gives 0.
    com.tm('btn_happy').setClick(() => com.setSelectedIndex('tips', 1 - com.tmc('tips').selectedIndex));
  }

  override enter(): void {
    const { com } = this;
    const { CtrlMgr, DIEvent, Net } = DI;
    this.listen(DIEvent, DIEventType.BIG_LOAD_T0, this.begin);
    this.listen(DIEvent, DIEventType.MINE_ALL_INFO_RETURN, this.showZoneMap);
    this.listen(DIEvent, DIEventType.MINE_INSIDE_INFOS_RETURN, this.showLevelMap);
    this.listen(DIEvent, DIEventType.MINE_INFO_RETURN, info => this.energy.show(info));
    this.listen(DIEvent, DIEventType.MINE_SINGLE_INFOS_RETURN2, this.showProgress);
    // The message can arrive empty, and onNews takes it apart at once, so empty ones are dropped
    // here.
    this.listen(Net, 'CmdMinePlayerBC', news => news && this.onNews(news));
    // Energy prices are reset at midnight.
    this.whenDayBegins(() => DI.ModelMgr.ModelMine.CmdMineInfoReqMsg());
    // A reconnect leaves the mine altogether: with isInside false, goBack takes the way to the
    // contest hub instead of asking for the zone again.
    this.listen(Net, 'reconnectOK', () => {
      this.isInside = false;
      this.goBack();
    });
    showBadge(this, com.tm('btn_log'), RedDotType.RDMineRecord);
    showBadge(this, com.tm('btn_bounty'), RedDotType.RDTaskBountyGem);
    // This button needs more than a plain badge, because lightOwn combines the two red dots with
    // the state of the player's mine.
    watchBadges(this, [RedDotType.RDMineOccupy, RedDotType.RDMineReward], this.lightOwn);
    // Comes after the listeners, because begin waits for an event of the loading screen.
    CtrlMgr.CtrlLoadingBig.showLoading();
    // Removes the loading screen if this one closes before the mine has loaded.
    this.onClose(() => CtrlMgr.CtrlLoadingBig.removeLoading());
  }

  override release(): void {
    const { ModelMine } = DI.ModelMgr;
    ModelMine.clearInfo();
    ModelMine.callClose();
  }

  /**
   * Called when the loading screen covers the previous one. Returns to the contest hub if the server doesn't answer.
   */
  private async begin(): Promise<void> {
    // Once the map is shown, a later loading screen must not start the timer and the requests
    // again.
    if (this.com.visible) return;
    const { ModelMine } = DI.ModelMgr;
    this.toolSet.addTimer(1000, this.tick, this);
    // Draws the season clock at once instead of a second later.
    this.tick();
    // Not awaited, as the map can appear without it. The energy meter is filled by
    // MINE_INFO_RETURN.
    void ModelMine.CmdMineInfoReqMsg();
    const isKnown = await ModelMine.CmdMineInfoCSReqMsg();
    // The screen may have closed during the wait, and then there is nothing left to go back from.
    if (!isKnown && this.isValid) this.goBack();
  }

  /** Returns from a level to its zone, and from a zone to the contest hub. */
  private goBack(): void {
    // isInside isn't cleared here but in showZoneMap, when the zone arrives. If the request fails,
    // the level stays on screen and the button still works as before.
    if (this.isInside) {
      void DI.ModelMgr.ModelMine.CmdMineInfoCSReqMsg(DI.ModelMgr.ModelMine.curZoneId);
      return;
    }
    // Closes the mine's screens without waiting for the contest hub to finish loading.
    void DI.CtrlMgr.getCtrlWar(({ warMain }) => warMain.load());
    DI.CtrlMgr.CtrlMine!.closeAllMine();
  }

  private slot(at: number): Component {
    return this.map.tm(`mineCom${at}`, Component);
  }

  // ---- Zone

  private showZoneMap(): void {
    const { mineInfo } = DI.ModelMgr.ModelMine;
    // Without zone data the screen stays as it is, hidden or showing the previous view.
    if (!mineInfo) return;
    const { com, map } = this;
    com.visible = true;
    this.isInside = false;
    com.tm('list_scene', List).update(mineInfo.zone);
    map.setSelectedIndex('布局', 0);
    com.setSelectedIndex('side', 0);
    com.tm('lb_title').text = FW.G_W('真龙矿脉');
    this.showProgress(mineInfo.myPlayer);
    // Goes through all the slots, not just the filled ones, to hide those left over from another
    // view. With 9 levels, slots 0 to 8 are shown and 9 to 14 hidden.
    for (let at = 0; at < slotCount; at++) {
      const slot = this.slot(at);
      const level = mineInfo.level[at];
      slot.visible = !!level;
      if (!level) continue;
      // The zone view places its slots at the anchors in code. showLevelMap sets no positions and
      // just selects a page of 布局.
      const anchor = map.tm(`pos${at}`);
      slot.setPosition(anchor.x, anchor.y);
      showLevel(slot, level);
      slot.tm('btn_click').setClick(() => this.openLevel(level.level));
    }
    DI.CtrlMgr.CtrlLoadingBig.removeLoading();
  }

  /**
   * Zone ids start at 1 and tab indexes at 0, so tab 0 stands for zone 1. The number of allies
   * counts as 0 for a player without a guild, which also hides the guild mark.
   */
  private showZone(index: number, tab: Component, { guildNumber }: CmdMineZone): void {
    const { curZoneId, mineInfo } = DI.ModelMgr.ModelMine;
    const allies = DI.CacheMgr.getCmdPlayer()?.guildId ? (guildNumber ?? 0) : 0;
    tab.tm('lb_name').text = `${FW.G_W('矿区')}-${index + 1}`;
    tab.setSelectedPage('type', curZoneId === index + 1);
    tab.setSelectedPage('me', mineInfo?.my?.zoneId === index + 1);
    tab.setSelectedPage('lm', allies > 0);
    tab.tm('lb_num').text = allies > 0 ? `X${allies}` : '';
  }

  private chooseZone(index: number): void {
    if (this.sceneChangeTime > 0) {
      DI.showTipFW('操作过快');
      return;
    }
    // The running timer isn't restarted, so the lock ends at its next tick, at most about a second
    // later.
    this.sceneChangeTime = 1;
    DI.showTip(`${FW.G_W('切换矿区')}${index + 1}`);
    void DI.ModelMgr.ModelMine.CmdMineInfoCSReqMsg(index + 1);
  }

  // ---- Level

  private openLevel(level: number): void {
    const { myInfo } = DI.ModelMgr.ModelMine;
    const best = myInfo?.level ?? 0;
    // A player whose best level is 0 can open level 1 but not level 2; with a best level of 2 he
    // can open level 3. Missing player data counts as 0.
    if (level > best + 1) {
      DI.showTip(
        `${FW.G_W('只能查看己方攻打最高等级矿场+1级别的矿山情况(历史最高占领等级矿场:')}${best}${FW.G_W('级)')}`,
      );
      return;
    }
    void DI.ModelMgr.ModelMine.CmdMineLevelInfoCSReqMsg(level);
  }

  private showLevelMap(level: number, answer: CmdMineLevelInfoCSRspMsg): void {
    const { com, map } = this;
    // Must be set before the slots are filled, because the callbacks in showMineAt do nothing
    // while it is false.
    this.isInside = true;
    com.setSelectedIndex('side', 1);
    com.tm('lb_title').text = `${level}${FW.G_W('级矿场')}`;
    this.showAllies(answer);
    // Taken from the model rather than the answer, so that showMineAt can later check whether the
    // same object is still in the list.
    const mines = DI.ModelMgr.ModelMine.mineItem ?? [];
    // 10 mines still get the compact page 1, while 11 get page 2.
    map.setSelectedIndex('布局', mines.length > fewMines ? 2 : 1);
    for (let at = 0; at < slotCount; at++) {
      const slot = this.slot(at);
      const mine = mines[at];
      slot.visible = !!mine;
      if (mine) this.showMineAt(slot, mine);
    }
  }

  private showMineAt(slot: Component, mine: CmdMine): void {
    showMine(slot, mine);
    slot.tm('btn_click').setClick(() => this.openMine(mine));
    // A held mine shows its holder already. A free one needs a request of its own to learn whether
    // it has guards.
    if (mine.info) return;
    void DI.ModelMgr.ModelMine.CmdMineItemInfoCSReqMsg(mine.id, ({ monsters }) => {
      // Slots are reused, so a late answer could hide the portrait of a different mine. includes
      // compares object identity, which also drops answers for a list that has been replaced
      // since.
      const isShown = this.isValid && this.isInside && DI.ModelMgr.ModelMine.mineItem?.includes(mine);
      if (isShown) showGuards(slot, monsters.length > 0);
    });
  }

  /** Shows how many guild members hold mines in this level. Enough of them earn a bonus. */
  private showAllies({ guildNumber, guildName }: CmdMineLevelInfoCSRspMsg): void {
    const { com } = this;
    const needed = mineSetting('mainMineGuildNumberLimit');
    const player = DI.CacheMgr.getCmdPlayer();
    const allies = player?.guildId ? (guildNumber ?? 0) : 0;
    // If the limit were 3, a guildNumber of 2 would leave the bonus off and 3 would turn it on. An
    // answer without a guild name never turns it on.
    com.setSelectedPage('加成', !!guildName && (guildNumber ?? 0) >= needed);
    com.tm('lb_lmName').text = `${player?.guildId ? player.guildName : FW.G_W('联盟成员占矿')}:`;
    com.tm('lb_needNum').text = `${allies}/${needed}`;
  }

  private openMine(mine: CmdMine): void {
    // The check of mine.info matters: for a free mine the holder's id is undefined, which would
    // equal the player's id while his data is missing.
    const isOwn = !!mine.info && mine.info.basicInfo?.id === DI.CacheMgr.getCmdPlayer()?.playerId;
    DI.CtrlMgr.CtrlMine!.openPanelByKey(isOwn ? 'myInfo' : 'info', mine);
  }

  private openOwn(): void {
    // Comes from the zone answer's own field, so it works even when the player's mine lies in
    // another zone than the one on screen.
    const own = DI.ModelMgr.ModelMine.mineInfo?.my;
    if (own) this.openMine(own);
    else DI.showTipFW('主公还没占领任何矿脉');
  }

  // ---- The player's own mine

  private onNews({ my, myPlayer }: CmdMinePlayerBC): void {
    // The model must be updated first, because showProgress reads the collecting time from it and
    // not from the message.
    DI.ModelMgr.ModelMine.takeOwn(my, myPlayer);
    this.showProgress(myPlayer);
  }

  /** @param own - the player's state in the latest message */
  private showProgress(own: CmdMineCSPlayer | null): void {
    const { com } = this;
    const known = DI.ModelMgr.ModelMine.mineInfo?.myPlayer;
    if (!known) return;
    com.setSelectedPage('矿', !!own?.mineId);
    const share = this.share;
    com.tm('bar').scaleX = Math.min(share, 1);
    com.tm('lb_minePc').text = `${(100 * share).toFixed(2)}%`;
    this.lightOwn();
  }

  /**
   * Part of the collecting time that has passed: 14400 of 28800 seconds gives 0.5, shown as
   * 50.00%. A missing time counts as 0.
   */
  private get share(): number {
    return (DI.ModelMgr.ModelMine.mineInfo?.myPlayer?.collectTime ?? 0) / mineSetting('collectTimeLimit');
  }

  /** Lights the badge for a player without a mine or with a full one. */
  private lightOwn(): void {
    const { RDMineOccupy, RDMineReward } = RedDotType;
    const own = DI.ModelMgr.ModelMine.mineInfo?.myPlayer;
    const isLit = DI.ModelMgr.ModelRedDot.getIsActive([RDMineOccupy, RDMineReward]);
    // Until the player's state has loaded, the red dots alone decide, so that a player isn't told
    // he has no mine too early.
    this.com.tm('btn_mine').setSelectedPage('红点', isLit || (!!own && (!own.mineId || this.share >= 1)));
  }

  // ---- Season

  private tick(): void {
    // Stops at 0, so that the next zone change sets a full pause again.
    this.sceneChangeTime = Math.max(this.sceneChangeTime - 1, 0);
    if (showSeason(this.com)) return;
    DI.showTipFW('赛季结算，自动退出界面');
    // Closes the other mine screens that listen for it, such as the rankings and the player's own
    // mine.
    DI.DIEvent.dispatchEvent(DIEventType.MINE_CLOSE_AUTO);
    // The server refuses zone requests after the season, so leave the map at once.
    this.isInside = false;
    this.goBack();
  }
}
