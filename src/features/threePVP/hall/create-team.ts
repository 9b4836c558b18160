/*
 * Lets the player enter a team's name, minimum level, minimum power and whether applicants are
 * reviewed. The two exported functions compute the choices from the player's own values, and the
 * panel shows them in drop-downs. It keeps the numbers beside the displayed texts, since saving
 * turns the selected index back into a number. When changing a team, the fields start with its
 * present settings.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { PLAYER_RES } from '#app/enum/goods';
import { FW } from '#framework/fw';
import { DropDown } from '#platform/ui/drop-down';
import { TextInput } from '#platform/ui/text-input';
import { Toggle } from '#platform/ui/toggle';

/**
 * The value also selects the page of the panel's type controller, so the order matters.
 */
export enum ePanelCreateType {
  Create,
  Change,
}

/** Creates a team or changes the player's own. */
export class Proxy3v3CreateTeam extends GamePanelProxy<ePanelCreateType> {
  override getUIClass = () => Panel3v3CreateTeam;
  override getUrl = () => 'ui://三V三对抗赛/组件_3V3对抗赛_创建队伍';
}

/**
 * Stands for no limit in the choices and in the saved team; the drop-down shows a text in its
 * place.
 */
const noLimit = -1;
const steps = [-3, -2, -1, 0, 1, 2, 3];
const levelStep = 5;
const powerStep = 1_000_000;
const maxNameLength = 8;

/**
 * Returns the selectable minimum levels: none, and some around the player's own level.
 *
 * @param lowest - level at which the contest opens
 */
export function levelChoices(level: number, lowest: number): number[] {
  // Level 50 gives 35, 40, 45 and so on up to 65. If the contest opens at 40, 35 is dropped.
  const around = steps.map(step => level + step * levelStep);
  return [noLimit, ...around.filter(choice => choice >= lowest)];
}

function openingLevel(): number {
  // Without an entry or a level condition, the contest counts as open from level 1.
  const { openNeed = [] } =
    DI.Ref.RefMgrfunctionOpenRef.getRef('refId', eCARD_FUNCTION_TYPE.threeVThree) ?? {};
  return openNeed.find(({ subType }) => subType === PLAYER_RES.LEVEL)?.value ?? 1;
}

/** Returns the selectable minimum powers: none, and some around the player's own power. */
export function powerChoices(power: number): number[] {
  // Rounds down to whole millions, but to at least one. A power of 400,000 counts as 1 million and
  // offers 1 to 4 million; the steps that reach zero or less are filtered out.
  const millions = Math.max(Math.floor(power / powerStep), 1);
  return [noLimit, ...steps.map(step => (millions + step) * powerStep).filter(choice => choice > 0)];
}

class Panel3v3CreateTeam extends GamePanel<Proxy3v3CreateTeam> {
  /**
   * Numbers behind the drop-down's items, in the same order, because save looks them up by index.
   */
  private levels: readonly number[] = [];
  private powers: readonly number[] = [];

  override init(type: ePanelCreateType): void {
    const { com } = this;
    const { level = 0, power = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
    const { myTeam } = DI.ModelMgr.Model3v3;
    // Stays undefined when creating, which leaves the name empty and both limits at none.
    const team = type === ePanelCreateType.Change ? myTeam : undefined;
    com.setSelectedIndex('type', type);
    this.levels = this.offer('com_level', levelChoices(level, openingLevel()), team?.levelLimit);
    this.powers = this.offer('com_power', powerChoices(power), team?.powerLimit);
    this.name.maxLength = maxNameLength;
    if (team) this.name.text = team.teamName;
    com.tm('btn_review', Toggle).selected = team?.audit === 1;
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_sure').setClick(this.save, this);
  }

  private get name(): TextInput {
    return this.com.tm('input_team_name', TextInput);
  }

  /** Fills a drop-down. Adds the team's current limit if it isn't among the choices. */
  private offer(field: string, choices: number[], chosen = noLimit): readonly number[] {
    // The team's limit may come from a time when the player was weaker. A limit of 93 with the
    // choices -1, 96, 101 gives -1, 93, 96, 101, so saving without a change keeps it.
    const all = choices.includes(chosen) ? choices : [...choices, chosen].sort((one, other) => one - other);
    const list = this.com.tm(field, DropDown);
    list.items = all.map(choice => (choice === noLimit ? FW.G_W('无限制') : String(choice)));
    list.selectedIndex = all.indexOf(chosen);
    return all;
  }

  private async save(): Promise<void> {
    const { Model3v3, ModelPublicData } = DI.ModelMgr;
    const teamName = this.name.text.trim();
    if (!teamName) {
      DI.showTipFW('请输入队伍名字');
      return;
    }
    // The name is checked before anything is sent. The panel may be closed during the check, and
    // then nothing is saved.
    if (!(await ModelPublicData.checkWorldForbid(teamName)) || !this.isValid) return;
    // Whether a team is created or updated follows from the id: the model's current team, or -1 if
    // there is none.
    const isSaved = await Model3v3.cmdThreeVThreeCreateOrUpdateTeamReqMsg({
      teamName,
      powerLimit: this.powers[this.com.tm('com_power', DropDown).selectedIndex],
      levelLimit: this.levels[this.com.tm('com_level', DropDown).selectedIndex],
      audit: this.com.tm('btn_review', Toggle).selected ? 1 : 0,
      teamId: Model3v3.myTeam?.teamId ?? -1,
    });
    // After a failure the panel stays open with the player's entries.
    if (isSaved && this.isValid) this.unload();
  }
}
