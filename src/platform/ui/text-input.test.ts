/*
 * Checks how a text field filters, cuts and reports typed text.
 */
import { expect, it, vi } from 'vitest';
import { TextInput } from './text-input';

it('accepts only allowed text', () => {
  const input = new TextInput().changeRules({ prompt: '密码', allowed: '0-9a-z', password: true });
  input.maxLength = 4;
  const changed = vi.fn();
  input.setOn('changed', () => changed(input.text));
  // Removing `A` and the hyphen leaves `b1c23`, which is cut to four characters.
  expect(input.type('Ab-1c23')).toBe('b1c2');
  input.type('b1c2!');
  expect(changed).toHaveBeenCalledExactlyOnceWith('b1c2');
  input.text = '\n98765';
  expect(input.text).toBe('9876');
  input.destroy();
});
