/**
 * Which screens lie above which; a proxy says it with `getSortOrder`. Of the same order, the one opened later lies
 * on top.
 */
export enum LayerOrder {
  /** The home view: scenes and what belongs to them. */
  Main,
  /** The bars around the home view: lower, upper and chat. */
  ResourceUI,
  ResourceUIT,
  Special,
  /** Full screens, and those that they lead to. */
  OneLevel,
  TowLevel,
  ThreeLevel,
  /** Dialogs and panels, and dialogs over dialogs. */
  EjectLevel,
  EjectLevelP,
  /** Battles and what is shown over them. */
  Combat,
  Guide,
  /** Questions that must be answered wherever the player is. */
  TipsUI,
}
