import { type Element, icon, row, text } from '#design';

interface PriceTag {
  /** Names of the currency's icon and of the amount. */
  names: readonly [currency: string, amount: string];
  currency: string;
  on: Readonly<Record<string, string>>;
  bottom?: number;
}

/** Price tag of a shop item. */
export const priceTag = ({ names: [picture, amount], currency, on, bottom = 14 }: PriceTag): Element =>
  row(
    {
      centre: 'x',
      bottom,
      width: 180,
      height: 50,
      skin: 'priceTag',
      main: 'centre',
      gap: 6,
      live: true,
      on,
    },
    [icon(picture, currency, { size: 36 }), text.price(amount, '480', { size: 30 })],
  );
