/*
 * Loads the guild's admission rules, hands them to an `AdmissionChoice` on the dialog's controls,
 * and sends back what is chosen there. `initAsync` has to store the rules before `init`, which
 * closes the dialog if there are none.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdApplySettingVO } from '#app/generated/messages';
import { AdmissionChoice } from '../admission-choice';

/** Dialog that sets who can join the guild, and whether applicants need approval. */
export class GuildJoinSetting extends GameLayerProxy {
  override getUIClass = () => LayerGuildJoinSetting;
  override getUrl = () => 'ui://联盟/组件_联盟_入盟设置';
}

class LayerGuildJoinSetting extends GameLayer<GuildJoinSetting> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildConfigRef'] as const;

  private setting: CmdApplySettingVO | undefined;
  /**
   * Set in `init` before the button gets its handler, so `onClickSure` can't read it too early.
   */
  private choice!: AdmissionChoice;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    const guildId = DI.CacheMgr.getCmdPlayer()?.guildId ?? 0;
    this.setting = (await DI.ModelMgr.ModelGuild.CmdGuildLoadApplySettingReqMsg(guildId))?.setting;
  }

  override init(): void {
    if (!this.setting) {
      this.unload();
      return;
    }
    this.choice = new AdmissionChoice(this.com, 'lb_lv_limit');
    this.choice.choose(this.setting.levelLimit, this.setting.auto);
    this.com.tm('btn_sure').setClick(this.onClickSure, this);
  }

  private async onClickSure(): Promise<void> {
    const { levelLimit, autoApply: auto } = this.choice;
    const setting = { levelLimit, auto, content: '' };
    const answer = await DI.ModelMgr.ModelGuild.CmdGuildEditApplySettingReqMsg(setting);
    // Without an answer the dialog stays open and keeps the choices. An answer that lacks
    // `setting` closes it without the tip.
    if (!answer) return;
    if (answer.setting) DI.showTipFW('修改成功');
    if (this.isValid) this.unload();
  }
}
