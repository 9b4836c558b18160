/** Special forms of a fighter's body: the id of the buff that causes it, or -1 for the normal body. */
export enum SpBuffType {
  nin = -1,
  hudun = 11,
  lianhua = 83,
}
