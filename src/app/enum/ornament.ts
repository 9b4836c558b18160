/** Kinds of what players wear. */
export enum ORNAMENT_TYPE {
  head = 1,
  headFrame = 2,
  /** The figure as which a player appears. */
  style = 3,
  title = 4,
  /** The bubble around what he says. */
  talk = 5,
}
