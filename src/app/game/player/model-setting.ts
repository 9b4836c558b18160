import { ModelBehavior } from '#app/base/model-behavior';
import { EngineMain } from '#engine/engine-main';
import { Func } from '#framework/func';

/** Settings. Volumes range from 0 to 100, switches are 1 or 0. */
export enum SettingType {
  musicCB = 'musicCB',
  music = 'music',
  soundEffectCB = 'soundEffectCB',
  soundEffect = 'soundEffect',
  sayCB = 'sayCB',
  sayEffect = 'sayEffect',
  /** Player id and speed of battles, separated by a comma. */
  combatSpeed = 'combatSpeed',
  /** 1 if the animation for recruited heroes is skipped. */
  skipCard = 'skipCard',
}

/** Settings of this device, shared by all accounts. */
export class ModelSetting extends ModelBehavior {
  declare static readonly instance: ModelSetting;

  /** Returns the stored value, or `undefined` if there is none. */
  readSettingLocal(type: SettingType): number | string | undefined {
    const stored = EngineMain.readLocalStorage(keyOf(type));
    return stored === undefined ? undefined : Func.getJsonDataByStr(stored);
  }

  /** Returns whether a switch is on. Default: on. */
  isOn(type: SettingType): boolean {
    const stored = this.readSettingLocal(type);
    return stored === undefined || stored === '' || Number(stored) === 1;
  }

  /** Returns a volume from 0 to 100; 0 while its switch is off. */
  volumeOf(switchType: SettingType, volumeType: SettingType): number {
    return this.isOn(switchType) ? Func.toNum(this.readSettingLocal(volumeType), 100) : 0;
  }

  saveSettingLocal(type: SettingType, value: number | string): boolean {
    EngineMain.saveLocalStorage(keyOf(type), JSON.stringify(value));
    return true;
  }
}

function keyOf(type: SettingType): string {
  return `setting.${type}`;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelSetting: ModelSetting;
  }
}
