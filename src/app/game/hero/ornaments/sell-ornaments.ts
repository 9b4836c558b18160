import { DI } from '#app/controller/di';

/** Offers to sell all free ornaments of these stars and qualities. */
export function sellOrnaments(stars: readonly number[], qualities: readonly number[]): void {
  const ids = DI.ModelMgr.ModelDecoration.Decorations.filter(
    ({ hadPutOn, decorationRef: { star, quality } }) =>
      !hadPutOn && stars.includes(star) && qualities.includes(quality),
  ).map(({ uniqueId }) => uniqueId);
  if (ids.length) DI.CtrlMgr.CtrlBag.BagDecorationSplit.load(ids);
  else DI.showTipFW('没有可出售的灵饰');
}
