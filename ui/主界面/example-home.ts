import { DI } from '#app/controller/di';
import { prepareVeteran } from '../武将/example-player';

/** Logs the client in as the player of the other examples, with a badge wherever possible. */
export function prepareHome(): void {
  prepareVeteran();
  void DI.SDKMgr.createSDK('OstraSDK');
  const { ModelRedDot } = DI.ModelMgr;
  ModelRedDot.getIsActive = () => true;
  ModelRedDot.getNumber = () => 123;
  ModelRedDot.evaluateNow = () => {};
}
