/**
 * Stacking order of the screens, the lowest first; a proxy returns its own in `getSortOrder`. Of two screens with the
 * same order, the one opened later is on top.
 */
export enum LayerOrder {
  /** Scenes, such as the city, and what belongs to them. */
  Main,
  /** The bars around the home view: lower, upper and chat. */
  ResourceUI,
  ResourceUIT,
  Special,
  /** Full screens, and the screens that they open. */
  OneLevel,
  TowLevel,
  ThreeLevel,
  /** Dialogs and panels, and dialogs above other dialogs. */
  EjectLevel,
  EjectLevelP,
  /** Battles and everything above them. */
  Combat,
  Guide,
  /** Questions that the player must answer wherever he is. */
  TipsUI,
}
