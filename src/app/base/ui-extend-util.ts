import { readColour } from '#platform/text/read-colour';
import { Label } from '#platform/ui/label';
import type { UIObject } from '#platform/ui/ui-object';

/** Sets texts and colours that come from tables and messages. */
export class UIExtendUtil {
  static readonly __cname = 'UIExtendUtil';

  /** Sets a text and, if given, its colour. An empty colour stands for the colour of the label's style. */
  static setText(label: UIObject, text: string | number, colour?: string): void {
    const color = label instanceof Label && colour !== undefined ? label.legibleColour(colour) : undefined;
    if (!(label instanceof Label) || color === undefined || color === label.color) label.text = String(text);
    else label.change({ text: String(text), color });
  }

  static setTextColor(label: UIObject, colour: string): void {
    if (label instanceof Label) label.color = colour;
  }

  /** Converts a colour from a table or the server for the UI toolkit. Returns an empty text if it isn't a colour. */
  static getColorValue(colour: string): string {
    return readColour(colour) ?? '';
  }

  static getQualityColorValue(colour: string): string {
    return UIExtendUtil.getColorValue(colour);
  }
}
