/** Called with a download's progress in percent and a text for the player. */
export type UpdateProgress = (percent?: number, text?: string) => void;

/** Downloads newer files of the client to the device. */
export interface IHotUpdateAble {
  /** Returns whether the device has the version's files now. */
  StartUpdate(version: string): Promise<boolean>;
  SetOnProgressFun(onProgress: UpdateProgress): void;
  /** Deletes downloaded files. Files that were installed with the app stay. */
  removeStorage(): boolean;
  destroy(): void;
}
