/** Pages of the guide, in the order of its controller 选项. */
export enum StrongerPage {
  teams,
  heroes,
  resources,
  questions,
}
