/*
 * Builds a toggle whose page group button selects one of two box shapes. The given place is spread
 * last, so it can override the defaults.
 */
import { customButton, type Element, either, shape, text } from '#design';

/**
 * Both shapes share this size, so the label stays put when toggled.
 */
const box = { width: 34, height: 34 };

/** A checkbox with its label, for dark backgrounds. */
export const labelledCheck = (name: string, label: string, place: object): Element =>
  customButton(
    name,
    {
      as: 'toggle',
      direction: 'row',
      cross: 'centre',
      gap: 12,
      pages: { button: ['up', 'down'] },
      ...place,
    },
    [
      either([
        shape('checkOff', { ...box, on: { button: 'up' } }),
        shape('checkOn', { ...box, on: { button: 'down' } }),
      ]),
      text.onTeal('', label),
    ],
  );
