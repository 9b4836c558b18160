/** Main view that the player returns to: the city, or a marching team. */
export enum MainCityUiType {
  City,
  Stage,
  Mojin,
}
