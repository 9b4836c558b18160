import { readColour } from '#platform/text/read-colour';
import { Label } from '#platform/ui/label';
import type { UIObject } from '#platform/ui/ui-object';

/** Writes texts in colours that tables and messages name. */
export class UIExtendUtil {
  static readonly __cname = 'UIExtendUtil';

  /** Shows a text, in a colour when one is given; an empty one stands for that of its style. */
  static setText(label: UIObject, text: string | number, colour?: string): void {
    const color = label instanceof Label && colour !== undefined ? label.legible(colour) : undefined;
    if (!(label instanceof Label) || color === undefined || color === label.color) label.text = String(text);
    else label.change({ text: String(text), color });
  }

  static setTextColor(label: UIObject, colour: string): void {
    if (label instanceof Label) label.color = colour;
  }

  /** A colour as the toolkit takes it, from the ways in which tables and servers write it; empty for none. */
  static getColorValue(colour: string): string {
    return readColour(colour) ?? '';
  }

  static getQualityColorValue(colour: string): string {
    return UIExtendUtil.getColorValue(colour);
  }
}
