/** What the {@link FWEventCenter} tells the client about. */
export enum FWEventType {
  /** The server's day changed. */
  theNextDay,
  viewResize,
  onHide,
  onShow,
}
