/*
 * Lets the player donate to the guild and open chests. `init` draws what depends only on the
 * tables, such as rewards and prices of the offerings, while `updateView` fetches the donation
 * info and fills in the level, today's points, the chests and the state of each offering. It runs
 * on entering, when a day begins, on the guild's refresh event and after a chest has been opened.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdGuildDonateInfoRspMsg } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { showChestBar } from '#app/widgets/tasks/chest-bar';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { guildSetting } from '../settings';

/** Donations to the guild, and the chests that they unlock. */
export class GuildDonate extends GameLayerProxy {
  override getUIClass = () => LayerGuildDonate;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟捐献';
  override GetIsGameLayer = () => true;
}

/**
 * Each number is a `refId` of `guildContributionRef`, the ending of a component's name such as
 * `com_1`, and, less 1, the index of its page. A new kind needs all three.
 */
const kinds = [1, 2, 3];

class LayerGuildDonate extends GameLayer<GuildDonate> {
  override readonly closesForOthers = true;
  override readonly tables = [
    'guildConfigRef',
    'guildContributionRef',
    'guildRef',
    'guildDonateRewardRef',
    'sundriesRef',
  ] as const;

  override init(): void {
    const { com } = this;
    com
      .tm('btn_help')
      .setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.lianmengjuanxianshuoming));
    com.tm('lb_tip').text = StringUtil.format(
      FW.G_W('每日可捐献{0}次，0点刷新'),
      guildSetting('guildContributionMax'),
    );
    com.tm('progress_point', ProgressBar).value = 0;
    for (const kind of kinds) this.showOffering(kind);
  }

  override enter(): void {
    this.whenDayBegins(this.updateView);
    // Donations of other members unlock chests, too.
    this.listen(DI.DIEvent, DIEventType.GUILD_CALL_REFRESH_MAIN, this.updateView);
    void this.updateView();
  }

  private async updateView(): Promise<void> {
    const info = await DI.ModelMgr.ModelGuild.CmdGuildDonateInfoReqMsg();
    // Without an answer the page keeps what it showed before.
    if (!info || !this.isValid) return;
    this.showLevel(info);
    this.com.tm('lb_active_value').text = BigNum.shortNumNew(info.todayPrestige);
    this.showChests(info);
    for (const kind of kinds) this.showState(kind, info.donateRefId);
  }

  private showLevel({ guildLevel, guildLevelExp, maxMemberCount }: CmdGuildDonateInfoRspMsg): void {
    const { com } = this;
    const { RefMgrguildRef } = DI.Ref;
    const row = RefMgrguildRef.getRef('refId', guildLevel);
    if (!row) return;
    // The bar runs in whole percent, rounded down and kept within 0 to 100: 333 of 1000 points
    // show as 33%.
    const bar = com.tm('pb_lv', ProgressBar);
    // The highest level has no `needExp`.
    const percent = row.needExp ? Math.floor((guildLevelExp / row.needExp) * 100) : 100;
    bar.max = 100;
    bar.value = Math.min(Math.max(percent, 0), 100);
    com.tm('lb_pb_lv').text = `${bar.value}%`;
    // The highest level has no next row and falls back to its own. The `maxMemberCount` of the
    // answer comes on top, so 30 in the row and 2 in the answer show as 32.
    const { maxMember } = RefMgrguildRef.getRef('refId', guildLevel + 1) ?? row;
    com.tm('lb_next_lv_tip').text = StringUtil.format(
      FW.G_W('人数上限提升至{0}人'),
      maxMember + maxMemberCount,
    );
  }

  private showChests({ todayPrestige, reward: opened }: CmdGuildDonateInfoRspMsg): void {
    const chests = DI.Ref.RefMgrguildDonateRewardRef.getRefAll().map(({ refId, need, reward }) => ({
      needed: need,
      reward,
      isOpened: opened.includes(refId),
      open: () => this.open(refId),
    }));
    // Sorts the new array made by `map`, so the order of the table's own rows stays as it is.
    chests.sort((one, other) => one.needed - other.needed);
    showChestBar(this.com, todayPrestige, chests);
  }

  // ---- Donations

  private showOffering(kind: number): void {
    const row = DI.Ref.RefMgrguildContributionRef.getRef('refId', kind);
    if (!row) return;
    const { ModelBag } = DI.ModelMgr;
    const offering = this.com.tm(`com_${kind}`);
    offering.setSelectedIndex('类型', kind - 1);
    const list = offering.tm('list_reward', List);
    list.init(undefined, (index, line: Component, { refId, number }: Goods) => {
      line.setSelectedIndex('类型', index);
      line.tm('lb_name').text = `${FW.G_W(DI.Ref.getItemNameById(refId))}:`;
      line.tm('lb_num_1').text = String(number);
      ModelBag.setResIcon(line.tm('ld_1'), refId, false);
    });
    list.update(row.reward);
    const key = offering.tm('btn_donate');
    // Only the first cost is shown, and the row must have at least one, or this line throws.
    const [{ refId, number }] = row.cost;
    ModelBag.setResIcon(offering.tm('btn_donate.ld_icon.ld_icon'), refId, false);
    offering.tm('btn_donate.ld_icon.lb_num').text = BigNum.shortNum(number);
    key.setClick(() => this.donate(kind));
  }

  /** The player can donate once per day, so one donation locks the other kinds. */
  private showState(kind: number, donated: readonly number[]): void {
    const offering = this.com.tm(`com_${kind}`);
    // An empty list means that nothing was donated today. If it holds 2, offering 2 shows 已捐献, and
    // 1 and 3 show 不可捐献.
    const isFree = !donated.length;
    offering.setSelectedPage('状态', isFree ? '可捐献' : donated.includes(kind) ? '已捐献' : '不可捐献');
    offering.tm('btn_donate').setSelectedPage('红点', isFree);
  }

  /**
   * Sends nothing for a player without a guild. The answer isn't awaited, so the offerings change
   * only when `updateView` runs next.
   */
  private donate(kind: number): void {
    const guildId = DI.CacheMgr.getCmdPlayer()?.guildId;
    if (guildId) void DI.ModelMgr.ModelGuild.CmdGuildDonateReqMsg(guildId, kind);
  }

  /**
   * Fetches everything again after a success, since `isOpened` of a chest comes from the server's
   * list.
   */
  private async open(chest: number): Promise<void> {
    const isOpened = await DI.ModelMgr.ModelGuild.CmdGuildDonateTakeRewardReqMsg([chest]);
    if (isOpened && this.isValid) await this.updateView();
  }
}
