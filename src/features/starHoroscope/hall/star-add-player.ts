/*
 * Shows either recommended players to invite or applicants to accept, depending on the selected
 * tab. `load`, the search and the refresh button all end in `show`, which fills the list. They
 * share the counter `latestRequest`, so a slow answer can't overwrite the result of a later
 * action. Buttons in the rows send the decision and then call `load` again. Below the list, two
 * buttons recruit in the chat and have cooldowns of their own.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge, whenCounted } from '#app/game/red-dot/show-badge';
import { CmdChatChannel, CmdRedPointType } from '#app/generated/enums';
import type { CmdStarsPlayer } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { TextInput } from '#platform/ui/text-input';
import type { UIObject } from '#platform/ui/ui-object';

/** Players to invite to a free place in the team, and players who have applied. */
export class StarAddPlayer extends GamePanelProxy {
  override getUIClass = () => PanelStarAddPlayer;
  override getUrl = () => 'ui://星辰命格/组件_星辰挑战_邀请';
}

class PanelStarAddPlayer extends GamePanel<StarAddPlayer> {
  override readonly tables = ['starsConfigRef'] as const;

  /** Number of the latest request for the list. Answers to older ones are ignored. */
  private latestRequest = 0;

  override init(): void {
    const { com } = this;
    const { ModelStars } = DI.ModelMgr;
    com.tm('list', List).initVirtualList(this, this.showPlayer);
    com.tm('btn_find').setClick(this.find, this);
    this.input.setOn('submit', this.find, this);
    // Passes the running request to `show`, which takes its number at once, so a `load` still
    // waiting for its answer gives way.
    com.tm('btn_refresh').setClick(() => void this.show(ModelStars.requestUpdateRecommondPlayerList()));
    com.tm('btn_world').setClick(() => void this.call(CmdChatChannel.World));
    com.tm('btn_guild').setClick(() => void this.call(CmdChatChannel.Guild));
    com.tm('btn_clean').setClick(async () => {
      // Reloads only after a successful request, so a failure leaves the applicants on screen.
      if (await ModelStars.requestCleanApplyList()) await this.load();
    });
    com.tmc('页签').onChanged(this.load, this);
  }

  override enter(): void {
    showBadge(this, this.com.tm('btn_tab1'), RedDotType.RDStarsApply);
    // Reloads only the applicants: the other page may show a search result.
    whenCounted(this, CmdRedPointType.stars_apply, () => this.isForApplicants && this.load());
    void this.load();
  }

  private get input(): TextInput {
    return this.com.tm('input_name', TextInput);
  }

  private get isForApplicants(): boolean {
    return this.com.tmc('页签').selectedPage === '申请';
  }

  private async load(): Promise<void> {
    const { ModelStars } = DI.ModelMgr;
    // Takes a number before waiting. If a search starts meanwhile, `load` holds 1 and the search
    // 2, so `load` stops after the applications arrive.
    const latestRequest = ++this.latestRequest;
    // Requested on both tabs. Without an answer, neither list is updated.
    const applications = await ModelStars.requestApplyList();
    if (!applications || !this.isValid) return;
    // Comes before the check of the number, because the cooldowns don't depend on which list is
    // shown.
    this.showCooldowns();
    if (latestRequest !== this.latestRequest) return;
    // The tab is read after the wait, so the page selected by then decides. `show` takes a further
    // number for its own answer.
    await this.show(this.isForApplicants ? applications : ModelStars.requestRecommondPlayerList());
  }

  private async find(): Promise<void> {
    const name = this.input.text.trim();
    if (!name) {
      DI.showTipFW('请输入玩家名称');
      return;
    }
    // Search results are players to invite, so the rows need this page. It must be selected before
    // `show` takes its number: a `load` started by the change of page is then the older request
    // and can't replace the result.
    this.com.setSelectedPage('页签', '推荐');
    await this.show(DI.ModelMgr.ModelStars.requestFindPlayer(name));
  }

  private async show(
    asked:
      | Promise<{ playerInfo: readonly CmdStarsPlayer[] } | undefined>
      | { playerInfo: readonly CmdStarsPlayer[] },
  ): Promise<void> {
    const latestRequest = ++this.latestRequest;
    // Accepts a promise or a ready answer, as `await` passes plain values through.
    const answer = await asked;
    if (!answer || !this.isValid || latestRequest !== this.latestRequest) return;
    this.com.setSelectedPage('玩家', answer.playerInfo.length > 0);
    this.com.tm('list', List).update(answer.playerInfo);
  }

  private showPlayer(_index: number, row: Component, { player }: CmdStarsPlayer): void {
    const { ModelStars } = DI.ModelMgr;
    const { playerId, name, power, avatarRefId, avatarFrameRefId, level } = player;
    void row.tm('com_head', ViewNewPlayerHeadItem).updateHead2(avatarRefId, avatarFrameRefId, level);
    row.tm('lb_name').text = name;
    row.tm('lb_power').text = BigNum.shortNum(power);
    // The caption is set when the row is drawn, while the click below reads the tab again.
    row.setSelectedPage('类型', this.isForApplicants ? '同意' : '邀请');
    // Other players are listed after the answer.
    row.tm('btn_ok').setClick(() =>
      this.decideOnce(async () => {
        if (this.isForApplicants) await ModelStars.requestAgreeApply(playerId);
        else await ModelStars.requestInvitePlayer(playerId);
        // Reload also after a refusal: the player may have joined another team.
        if (this.isValid) await this.load();
      }),
    );
  }

  // ---- Recruiting in the chat

  private async call(channel: CmdChatChannel): Promise<void> {
    const { ModelStars } = DI.ModelMgr;
    // Without a team the message names rank 1.
    const rank = ModelStars._starsChallengeInfo?.rank ?? 1;
    const words = StringUtil.format(FW.G_W('第{0}重星辰守卫，诚邀同伴共伐！'), rank);
    await ModelStars.requestRecruitmentPlayer(channel, words);
    if (this.isValid) this.showCooldowns();
  }

  /** Shows the cooldowns of both recruiting buttons. */
  private showCooldowns(): void {
    // The first time belongs to the guild button and the second to the world button.
    const { _timeStamp1, _timeStamp2 } = DI.ModelMgr.ModelStars;
    this.showCooldown(this.com.tm('btn_guild'), FW.G_W('联盟招募'), _timeStamp1);
    this.showCooldown(this.com.tm('btn_world'), FW.G_W('世界招募'), _timeStamp2);
  }

  private showCooldown(key: UIObject, title: string, last: number): void {
    const interval = DI.Ref.findSetting('starsConfigRef', 'recruitInterval') ?? 0;
    // All times are in seconds. With a last call at 1000 and an interval of 60, the button works
    // again from 1060. Without the setting the interval is 0.
    key.enabled = last + interval <= TimeUtil.now() / 1000;
    showTimeLeft(this, key, last + interval, {
      write: left => (left ? `${title}(${left})` : title),
      onEnd: () => {
        // `enabled` is computed just once above, so the end of the countdown has to switch the
        // button on.
        key.enabled = true;
      },
    });
  }
}
