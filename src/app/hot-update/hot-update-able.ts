/** Hears how far a download is, in percent, with a text for the player. */
export type UpdateProgress = (percent?: number, text?: string) => void;

/** Brings newer files of the client onto a device. */
export interface IHotUpdateAble {
  /** Gives whether the client has the version's files now. */
  StartUpdate(version: string): Promise<boolean>;
  SetOnProgressFun(onProgress: UpdateProgress): void;
  /** Deletes what was downloaded. The files that came with the app stay. */
  removeStorage(): boolean;
  destroy(): void;
}
