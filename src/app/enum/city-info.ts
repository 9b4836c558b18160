/** Events of the city war, raised on the `eventProxy` of its model. */
export enum CityInfoType {
  cityInfoChange = 'cityInfoChange',
  formationInfoChange = 'formationInfoChange',
  monsterInfoChange = 'monsterInfoChange',
  battlePassLvChange = 'battlePassLvChange',
}
