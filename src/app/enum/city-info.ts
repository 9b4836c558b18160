/** What the war for cities tells of its changes, on the `eventProxy` of its model. */
export enum CityInfoType {
  cityInfoChange = 'cityInfoChange',
  formationInfoChange = 'formationInfoChange',
  monsterInfoChange = 'monsterInfoChange',
  battlePassLvChange = 'battlePassLvChange',
}
