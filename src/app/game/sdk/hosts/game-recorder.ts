import { FW } from '#framework/fw';
import { type HostError, miniGameApi } from './mini-game-api';

/** The host's screen recorder. */
export interface RecorderManager {
  start(options: { duration: number }): void;
  stop(): void;
  resume(): void;
  onStart(listener: () => void): void;
  onStop(listener: (clip: { videoPath?: string }) => void): void;
  onPause(listener: () => void): void;
  onResume(listener: () => void): void;
  onError(listener: (error: HostError) => void): void;
}

enum RecorderStatus {
  stopped = -1,
  idle = 0,
  recording = 1,
  paused = 2,
}

type StatusListener = (status: number) => void;

/** Maximum length of a clip in seconds. */
const maxClipTime = 300;

/** Error codes for sharing a clip: it is too short, or the player has cancelled. */
const tooShort = 21105;
const cancelled = 10502;

/** Records the screen and lets the player share the clip afterwards. */
export class GameRecorder {
  /** Set from the start of a recording until `destroy`. */
  private manager: RecorderManager | undefined;
  /** Recorder whose events are handled already. The host returns the same one each time. */
  private knownManager: RecorderManager | undefined;
  private status = RecorderStatus.idle;
  private onStatus: StatusListener | undefined;

  /** Starts, resumes or ends a recording. */
  toggle(onStatus?: StatusListener, caller?: unknown): void {
    const manager = this.manager ?? miniGameApi().getGameRecorderManager?.();
    if (!manager) return;
    this.onStatus = onStatus?.bind(caller);
    this.manager = manager;
    if (this.knownManager !== manager) this.listenTo(manager);
    if (this.status === RecorderStatus.recording) manager.stop();
    else if (this.status === RecorderStatus.paused) manager.resume();
    else manager.start({ duration: maxClipTime });
  }

  /** Ends a recording without sharing it. */
  destroy(): void {
    const { manager } = this;
    this.manager = undefined;
    this.onStatus = undefined;
    this.status = RecorderStatus.idle;
    manager?.stop();
  }

  private listenTo(manager: RecorderManager): void {
    this.knownManager = manager;
    const changeTo = (status: RecorderStatus) => () => this.change(status);
    manager.onStart(changeTo(RecorderStatus.recording));
    manager.onPause(changeTo(RecorderStatus.paused));
    manager.onResume(changeTo(RecorderStatus.recording));
    manager.onError(error => FW.Log.error('录屏错误的信息', error));
    manager.onStop(({ videoPath }) => {
      if (this.change(RecorderStatus.stopped) && videoPath) shareClip(videoPath);
    });
  }

  /** Updates the status. Returns false after `destroy`. */
  private change(status: RecorderStatus): boolean {
    if (!this.manager) return false;
    this.status = status;
    this.onStatus?.(status);
    return true;
  }
}

function shareClip(videoPath: string): void {
  const api = miniGameApi();
  const tell = (title: string, content: string) =>
    api.showModal?.({ title: FW.G_W(title), content, showCancel: false });
  api.shareAppMessage?.({
    title: FW.G_W('视频分享'),
    channel: 'video',
    extra: { videoPath, withVideoId: true },
    success: () => tell('分享成功', FW.G_W('视频分享成功')),
    fail({ errNo }) {
      if (errNo === cancelled) FW.Log.log('已取消分享');
      else if (errNo === tooShort) tell('分享失败', FW.G_W('录屏失败：录屏时长低于 3 秒'));
      else tell('分享失败', `${FW.G_W('视频分享失败')}${errNo ?? ''}`);
    },
  });
}
