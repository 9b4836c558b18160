/**
 * Parameters of the formation editor. Without them, it lists the player's regular teams.
 *
 * ```ts
 * DI.CtrlMgr.CtrlHero.heroFormation.load({ refId: FormationType.Ladder, lockType: false });
 * // To fight after the team is set:
 * lineUpToFight(this, { refId: FormationType.main, lockType: true }, () => this.fight());
 * ```
 *
 * The editor dispatches `HERO_FORMATION_CLOSE` when the player starts the fight, and always
 * `HERO_FORMATION_NORMAL_CLOSE` when it closes. All listeners receive these events; `lineUpToFight` calls back only for
 * the screen that opened the editor.
 */
export interface FormationOpenParam {
  /** Id of the team in `teamRef`. Preferred to the name, which may change. */
  refId?: number;
  /** Name of the team. Only used without `refId` and `key`. */
  typeName?: string;
  /** Key of the team, for an editor that is limited to one team. */
  key?: string;
  /** Limits the editor to this team and shows the button that starts the fight. */
  lockType?: boolean;
  /** Hides that button. */
  lockTypeNoFight?: boolean;
  /** Title of the editor: a page of its controller 标签栏. */
  banner?: number;
  /** Also lists teams of locked functions. */
  skipOpen?: boolean;
  /** Limits the team to heroes of this camp: 1 魏, 2 蜀, 3 吴, 4 神, 5 魔, 6 魂. */
  camp?: number;
}
