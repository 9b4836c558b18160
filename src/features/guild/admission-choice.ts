import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { guildSetting } from './settings';

/**
 * The keys that set who may come into a guild: from which level on, and whether he is let in at once. They read
 * `guildConfigRef`.
 */
export class AdmissionChoice {
  /** Whether applicants are let in at once. */
  autoApply = true;
  levelLimit = 0;

  private readonly levels: readonly number[] = guildSetting('guildJointLevelLimit');

  /** @param levelLabel - where the level is to be read */
  constructor(
    private readonly com: Component,
    private readonly levelLabel: string,
  ) {
    com.tm('btn_sub_lv').setClick(() => this.step(-1));
    com.tm('btn_add_lv').setClick(() => this.step(1));
    com.tm('btn_sub_verify').setClick(() => this.choose(this.levelLimit, true));
    com.tm('btn_add_verify').setClick(() => this.choose(this.levelLimit, false));
  }

  /** A level that is not offered gives way to the lowest. */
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
