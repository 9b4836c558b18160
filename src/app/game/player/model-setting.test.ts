/*
 * Checks that settings keep their type when stored and read back, and that unset ones have
 * defaults. Both tests count on their keys being unset at first.
 */
import { expect, it } from 'vitest';
import { ModelSetting, SettingType } from './model-setting';

it('returns stored values with their type', () => {
  const settings = ModelSetting.instance;
  expect(settings.readSettingLocal(SettingType.music)).toBeUndefined();
  for (const value of [0, 80, '', '1', '5,2']) {
    settings.saveSettingLocal(SettingType.music, value);
    expect(settings.readSettingLocal(SettingType.music)).toBe(value);
  }
});

it('switches are on and volumes at their maximum by default', () => {
  const settings = ModelSetting.instance;
  const { sayCB, sayEffect } = SettingType;
  // The volume itself is never stored, so 100 is its default, and 0 comes from the switch alone.
  const volumes = [undefined, 0, 1].map(value => {
    if (value !== undefined) settings.saveSettingLocal(sayCB, value);
    return settings.volumeOf(sayCB, sayEffect);
  });
  expect(volumes).toEqual([100, 0, 100]);
});
