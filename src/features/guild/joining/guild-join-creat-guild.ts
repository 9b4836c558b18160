/*
 * Lets a player found a guild by choosing a name, a notice and the terms of admission. The tab
 * shows the VIP level and the cost that are required and keeps them current while it is open. On
 * confirmation it checks the input locally, then has the text checked for forbidden words, and
 * only then sends the request; success leads to the new guild's main screen.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import { goodsTables } from '#app/ref/goods-ranges';
import { ViewGuildItem } from '#app/widgets/players/view-guild-item';
import { showCost } from '#app/widgets/trade/show-cost';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { TextInput } from '#platform/ui/text-input';
import { AdmissionChoice } from '../admission-choice';
import { guildSetting, maxLengthOf } from '../settings';
import { enterGuild } from './enter-guild';

/** Tab to create a guild. */
export class GuildJoinCreatGuild extends GameTabProxy {
  override getUIClass = () => TabGuildJoinCreatGuild;
  override getUrl = () => 'ui://联盟/组件_联盟_创建联盟';
}

/** Emblem of every new guild. */
const head = 1;
const rechargePage = 1;

class TabGuildJoinCreatGuild extends GameTab<GuildJoinCreatGuild> {
  override readonly tables = ['guildConfigRef', 'guildIconRef', 'mLTypeRef', ...goodsTables()] as const;

  private admission!: AdmissionChoice;

  override init(): void {
    const { com } = this;
    this.admission = new AdmissionChoice(com, 'lb_lv');
    this.name.maxLength = maxLengthOf('guildName');
    const defaultNotice = FW.G_W(guildSetting('guildDefaultNotice'));
    this.notice.maxLength = maxLengthOf('guildNotice');
    this.notice.prompt = defaultNotice;
    this.notice.text = defaultNotice;
    com.tm('ld_icon', ViewGuildItem).updateByRefId(head);
    com.tm('btn_goto_charge').setClick(() => DI.CtrlMgr.CtrlVip.openVip(rechargePage));
    // `askOnce` keeps a second tap from sending another request while the first is still running.
    com.tm('btn_creat').setClick(() => void this.askOnce(() => this.create()));
  }

  override enter(): void {
    this.com.setSelectedPage('创建需求显示', DI.SDKMgr.getSDK().isCanPay());
    this.admission.choose();
    this.showNeeds();
    // A payment or a change of the player can alter the VIP level and what the player can afford
    // while the tab is open.
    this.listen(DI.Net, 'CmdPayBC', this.showNeeds);
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', this.showNeeds);
  }

  private get name(): TextInput {
    return this.com.tm('input_name', TextInput);
  }

  private get notice(): TextInput {
    return this.com.tm('input_notice', TextInput);
  }

  private get neededVip(): number {
    return guildSetting('guildCreateVIPLevel');
  }

  private get hasVip(): boolean {
    return (DI.CacheMgr.getCmdPlayer()?.vipLevel ?? 0) >= this.neededVip;
  }

  private showNeeds(): void {
    const { com, neededVip } = this;
    // A needed level of 0 means that there is no requirement, so the text stays empty.
    const needed = neededVip ? StringUtil.format(FW.G_W('VIP等级达到{0}级'), neededVip) : '';
    UIExtendUtil.setText(com.tm('lb_charge'), needed, this.hasVip ? textColor.Green : textColor.Red);
    const [cost] = guildSetting('guildCreateCost');
    if (cost) showCost(com.tm('ld_cost'), com.tm('lb_cost'), cost);
  }

  private async create(): Promise<void> {
    const { ModelGuild, ModelPublicData } = DI.ModelMgr;
    const name = this.name.text;
    const notice = this.notice.text;
    // The VIP level is demanded only where payment is possible, the same condition that decides
    // whether the requirement is displayed.
    if (!this.hasVip && DI.SDKMgr.getSDK().isCanPay()) {
      DI.showTip(StringUtil.format(FW.G_W('VIP等级不足{0}级'), this.neededVip));
      return;
    }
    if (!name) {
      DI.showTipFW('联盟名字不能为空');
      return;
    }
    // Name and notice are checked as one text. The tab may be closed during the check, and then no
    // guild is created.
    if (!(await ModelPublicData.checkWorldForbid(name + notice)) || !this.isValid) return;
    // Read after the check, so a change made meanwhile still counts. The name and notice were read
    // before it, so the text sent is the text that was checked.
    const { autoApply, levelLimit } = this.admission;
    const answer = await ModelGuild.CmdGuildCreateReqMsg(name, notice, autoApply, levelLimit, head);
    // Without a `guildId` in the answer the tab stays open with its input, so the player can try
    // again.
    if (answer?.guildId && this.isValid) enterGuild(this);
  }
}
