import { ModelBehavior } from '#app/base/model-behavior';
import { EngineMain } from '#engine/engine-main';
import { Func } from '#framework/func';

/** What the player can set. The volumes reach from 0 to 100, the switches are 1 or 0. */
export enum SettingType {
  musicCB = 'musicCB',
  music = 'music',
  soundEffectCB = 'soundEffectCB',
  soundEffect = 'soundEffect',
  sayCB = 'sayCB',
  sayEffect = 'sayEffect',
  /** The player's id, a comma and how fast battles are shown. */
  combatSpeed = 'combatSpeed',
  /** 1 when recruited heroes are not shown one by one. */
  skipCard = 'skipCard',
}

/** What the player has set. It stays on the device, whoever logs in. */
export class ModelSetting extends ModelBehavior {
  declare static readonly instance: ModelSetting;

  /** The value as it was saved, or nothing when it never was. */
  readSettingLocal(type: SettingType): number | string | undefined {
    const stored = EngineMain.readLocalStorage(keyOf(type));
    return stored === undefined ? undefined : Func.getJsonDataByStr(stored);
  }

  /** Whether a switch is on, as all are until the player turns them off. */
  isOn(type: SettingType): boolean {
    const stored = this.readSettingLocal(type);
    return stored === undefined || stored === '' || Number(stored) === 1;
  }

  /** How loud something is, from 0 to 100; 0 while its switch is off. */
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
