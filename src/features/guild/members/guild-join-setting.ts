import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { AdmissionChoice } from '../admission-choice';

/** Who may come into the guild, and whether he has to be let in. */
export class GuildJoinSetting extends GameLayerProxy {
  static override __cname = 'GuildJoinSetting';

  override getUIClass = () => LayerGuildJoinSetting;
  override getUrl = () => 'ui://联盟/组件_联盟_入盟设置';
}

class LayerGuildJoinSetting extends GameLayer<GuildJoinSetting> {
  static override __cname = 'LayerGuildJoinSetting';

  override readonly closesForOthers = true;
  override readonly tables = ['guildConfigRef'] as const;

  private choice!: AdmissionChoice;

  override init(): void {
    this.choice = new AdmissionChoice(this.com, 'lb_lv_limit');
    const save = this.com.tm('btn_sure');
    save.setClick(this.onClickSure, this);
    // What is not known yet must not be saved.
    save.enabled = false;
    void this.initOption();
  }

  private get guildId(): number {
    return DI.CacheMgr.getCmdPlayer()?.guildId ?? 0;
  }

  private async initOption(): Promise<void> {
    const answer = await DI.ModelMgr.ModelGuild.CmdGuildLoadApplySettingReqMsg(this.guildId);
    if (!this.isValid) return;
    if (!answer) return this.unload();
    this.choice.choose(answer.setting.levelLimit, answer.setting.auto);
    this.com.tm('btn_sure').enabled = true;
  }

  private async onClickSure(): Promise<void> {
    const { levelLimit, autoApply: auto } = this.choice;
    const setting = { levelLimit, auto, content: '' };
    const answer = await DI.ModelMgr.ModelGuild.CmdGuildEditApplySettingReqMsg(setting);
    if (!answer) return;
    if (answer.setting) DI.showTipFW('修改成功');
    if (this.isValid) this.unload();
  }
}
