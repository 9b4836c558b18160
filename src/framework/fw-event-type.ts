/** Events of the {@link FWEventCenter}. */
export enum FWEventType {
  /** A new day began on the server. */
  theNextDay,
  viewResize,
  onHide,
  onShow,
}
