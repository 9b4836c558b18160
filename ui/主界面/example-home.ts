import { DI } from '#app/controller/di';
import { prepareVeteran } from '../武将/example-player';

/** The player of the other examples in the city, with badges on whatever can have one. */
export function prepareHome(): void {
  prepareVeteran();
  void DI.SDKMgr.createSDK('OstraSDK');
  const { ModelRedDot } = DI.ModelMgr;
  ModelRedDot.getIsActive = () => true;
  ModelRedDot.getNumber = () => 123;
  ModelRedDot.evaluateNow = () => {};
}
