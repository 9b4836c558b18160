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
  /** The team by its id in `teamRef`. One of the three ways to name it is enough. */
  refId?: number;
  /** The team by its name. */
  typeName?: string;
  /** The team by its key, for a locked editor. */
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
