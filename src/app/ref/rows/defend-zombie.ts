import type { SettingRow } from '../row-shapes';

declare module '../ref-rows' {
  interface RefRows {
    defendZombieMonster: { id: number; boss?: number; atk: number; icon: string };
    defendZombieConfig: SettingRow;
  }
}
