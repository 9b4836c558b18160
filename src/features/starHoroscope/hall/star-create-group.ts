/*
 * Lets the player step through the guardian ranks, set a power limit and an approval option, and
 * request a team with them. `choose` keeps the rank, its label and the step buttons in line, and
 * `create` reads the other inputs when clicked.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { TextInput } from '#platform/ui/text-input';
import { Toggle } from '#platform/ui/toggle';
import { nextGuardian } from '../star-team';

/** Creates a team against one of the guardians that the player has reached. */
export class StarCreateGroup extends GamePanelProxy {
  override getUIClass = () => PanelStarCreateGroup;
  override getUrl = () => 'ui://星辰命格/组件_星辰挑战_创建队伍';
}

class PanelStarCreateGroup extends GamePanel<StarCreateGroup> {
  override readonly tables = ['starsChallengeRef'] as const;

  private rank = 1;

  override init(): void {
    const { com } = this;
    com.tm('btn_sub').setClick(() => this.choose(this.rank - 1));
    com.tm('btn_add').setClick(() => this.choose(this.rank + 1));
    com.tm('btn_create').setClick(this.create, this);
    // Starts at the highest rank allowed, which also sets the label and both buttons.
    this.choose(nextGuardian());
  }

  private choose(rank: number): void {
    const { com } = this;
    const last = nextGuardian();
    this.rank = rank;
    com.tm('lb_rank').text = StringUtil.format(FW.G_W('第{0}重'), rank);
    // `choose` doesn't clamp the rank. Disabling the buttons at both ends keeps it in range: with
    // a last rank of 3, adding stops at 3 and subtracting at 1.
    com.tm('btn_sub').enabled = rank > 1;
    com.tm('btn_add').enabled = rank < last;
  }

  private async create(): Promise<void> {
    const { com, rank } = this;
    // Empty or non-numeric text becomes 0, which the hall shows as no limit.
    const powerLimit = Number(com.tm('input_power', TextInput).text) || 0;
    const audit = com.tm('tg_audit', Toggle).selected;
    const team = await DI.ModelMgr.ModelStars.requestCreateChallengeGroup(rank, powerLimit, audit);
    // After a refusal the panel stays open and keeps the input.
    if (team && this.isValid) this.unload();
  }
}
