import { expect, it } from 'vitest';
import { ModelSetting, SettingType } from './model-setting';

it('gives back what was saved, a number as a number and a text as a text', () => {
  const settings = ModelSetting.instance;
  expect(settings.readSettingLocal(SettingType.music)).toBeUndefined();
  for (const value of [0, 80, '', '1', '5,2']) {
    settings.saveSettingLocal(SettingType.music, value);
    expect(settings.readSettingLocal(SettingType.music)).toBe(value);
  }
});
