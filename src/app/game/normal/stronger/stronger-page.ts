/** The pages of the guide for those who want to grow stronger: those of its controller 选项. */
export enum StrongerPage {
  teams,
  heroes,
  resources,
  questions,
}
