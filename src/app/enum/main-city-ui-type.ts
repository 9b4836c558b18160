/** The view that the player comes back to: the city, or the march of a team. */
export enum MainCityUiType {
  City,
  Stage,
  Mojin,
}
