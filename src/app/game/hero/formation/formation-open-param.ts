/**
 * What the editor of teams is opened with. Without it the player sees his common teams.
 *
 * ```ts
 * DI.CtrlMgr.CtrlHero.heroFormation.load({ refId: FormationType.Ladder, lockType: false });
 * // Who fights after the team is set:
 * lineUpToFight(this, { refId: FormationType.main, lockType: true }, () => this.fight());
 * ```
 *
 * `HERO_FORMATION_CLOSE` comes when the player wants to fight, then in any case `HERO_FORMATION_NORMAL_CLOSE`. Both
 * reach everybody, whoever has opened the editor: `lineUpToFight` tells only the screen that did.
 */
export interface FormationOpenParam {
  /** The team's id in `teamRef`. Prefer it to the name, which is a text that players read and may change. */
  refId?: number;
  /** The team's name, used without `refId` and `key`. */
  typeName?: string;
  /** The team's key, for a locked editor. */
  key?: string;
  /** Keeps the player to this one team and shows the key that begins the fight. */
  lockType?: boolean;
  /** Leaves out that key. */
  lockTypeNoFight?: boolean;
  /** What the editor is called: a page of its controller 标签栏. */
  banner?: number;
  /** Lists also the teams of functions that are not open yet. */
  skipOpen?: boolean;
  /** Only heroes of this camp may stand in the team: 1 魏, 2 蜀, 3 吴, 4 神, 5 魔, 6 魂. */
  camp?: number;
}
