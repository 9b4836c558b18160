/** The special bodies that fighters can take: the number of the buff that gives it, or -1 for their own. */
export enum SpBuffType {
  nin = -1,
  hudun = 11,
  lianhua = 83,
}
