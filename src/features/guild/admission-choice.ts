import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { guildSetting } from './settings';

/**
 * Buttons that set who can join a guild: the minimum level, and whether applicants need approval. The table
 * `guildConfigRef` has to be loaded.
 */
export class AdmissionChoice {
  /** Whether applicants join without approval. */
  autoApply = true;
  levelLimit = 0;

  private readonly levels: readonly number[] = guildSetting('guildJointLevelLimit');

  /** @param levelLabel - name of the label that shows the level */
  constructor(
    private readonly com: Component,
    private readonly levelLabel: string,
  ) {
    com.tm('btn_sub_lv').setClick(() => this.step(-1));
    com.tm('btn_add_lv').setClick(() => this.step(1));
    com.tm('btn_sub_verify').setClick(() => this.choose(this.levelLimit, true));
    com.tm('btn_add_verify').setClick(() => this.choose(this.levelLimit, false));
  }

  /** Sets both values. An invalid level is replaced by the lowest one. */
  choose(levelLimit = 0, autoApply = true): void {
    this.levelLimit = this.levels.includes(levelLimit) ? levelLimit : this.levels[0];
    this.autoApply = autoApply;
    const { com, levels } = this;
    com.tm(this.levelLabel).text = StringUtil.format(FW.G_W('{0}级'), this.levelLimit);
    com.tm('btn_sub_lv').enabled = this.levelLimit !== levels[0];
    com.tm('btn_add_lv').enabled = this.levelLimit !== levels.at(-1);
    com.tm('lb_verify').text = FW.G_W(autoApply ? '不要验证' : '需要验证');
    com.tm('btn_sub_verify').enabled = !autoApply;
    com.tm('btn_add_verify').enabled = autoApply;
  }

  private step(by: number): void {
    const next = this.levels[this.levels.indexOf(this.levelLimit) + by];
    if (next !== undefined) this.choose(next, this.autoApply);
  }
}
