import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { MaterialKind } from './material-picker';

/** Maximum number of names in the question. */
const maxNames = 8;

/** Asks the player to confirm that these pieces will be consumed, and lists their names. */
export function askBeforeLoss<Piece>(
  { nameOf }: Pick<MaterialKind<Piece>, 'nameOf'>,
  pieces: readonly Piece[],
  goOn: () => void,
  question = '是否继续？',
): void {
  const tip = StringUtil.format(FW.G_W('将消耗{0}，{1}'), lossText(pieces.map(nameOf)), FW.G_W(question));
  DI.CtrlMgr.CtrlTip.showPanelTip({ tip, isDouble: true, rightCallback: goOn });
}

/** Joins the names of pieces: "贪狼天命×3、七杀天命". */
export function lossText(names: readonly string[]): string {
  const kinds = [...new Set(names)].map(name => {
    const count = names.filter(other => other === name).length;
    return count > 1 ? `${name}×${count}` : name;
  });
  const shown = kinds.slice(0, maxNames).join('、');
  return kinds.length > maxNames ? StringUtil.format(FW.G_W('{0}等{1}个'), shown, names.length) : shown;
}
