import { DI } from '#app/controller/di';
import { Func } from '#framework/func';
import type { Component } from '#platform/ui/component';
import { Slider } from '#platform/ui/slider';
import { Toggle } from '#platform/ui/toggle';
import { SettingType } from './model-setting';

/** Each has a switch and a slider. The number in the slider's and the label's name is its place here. */
const channels = [
  { button: 'btn_music', switchType: SettingType.musicCB, volumeType: SettingType.music },
  { button: 'btn_sound', switchType: SettingType.soundEffectCB, volumeType: SettingType.soundEffect },
  { button: 'btn_say', switchType: SettingType.sayCB, volumeType: SettingType.sayEffect },
];

/** Lets the player switch music, sounds and voices and set how loud they are. Every change is kept at once. */
export class SoundChannels {
  constructor(private readonly com: Component) {
    for (const [channel, { button }] of channels.entries()) {
      com.tm(button, Toggle).setOn('changed', () => this.onClickBox(channel));
      this.sliderOf(channel).setOn('changed', this.onChange, this);
    }
    this.refreshByLocal();
  }

  private sliderOf(channel: number): Slider {
    return this.com.tm(`组件_滑动条${channel}`, Slider);
  }

  private isOn(channel: number): boolean {
    return this.com.tm(channels[channel].button, Toggle).selected;
  }

  /** Shows what is kept. */
  private refreshByLocal(): void {
    const { ModelSetting } = DI.ModelMgr;
    for (const [channel, { button, switchType, volumeType }] of channels.entries()) {
      this.com.tm(button, Toggle).selected = ModelSetting.isOn(switchType);
      this.sliderOf(channel).value = Func.toNum(ModelSetting.readSettingLocal(volumeType), 100);
    }
    this.onChange();
  }

  /** Keeps the volumes. The slider of a channel that is off only changes its number. */
  private onChange(): void {
    for (const [channel, { volumeType }] of channels.entries()) {
      const volume = Math.ceil(this.sliderOf(channel).value);
      this.com.tm(`lb_pencen${channel}`).text = `${volume}%`;
      if (this.isOn(channel)) setVolume(volumeType, volume);
    }
  }

  private onClickBox(channel: number): void {
    const { switchType, volumeType } = channels[channel];
    const isOn = this.isOn(channel);
    DI.ModelMgr.ModelSetting.saveSettingLocal(switchType, isOn ? 1 : 0);
    if (isOn) this.onChange();
    else setVolume(volumeType, 0);
    if (isOn && volumeType === SettingType.music) DI.CtrlMgr.CtrlAudio.playMainCityBgm();
    this.refreshByLocal();
  }
}

/** Sounds and voices look up their volume whenever one begins; the music plays already. */
function setVolume(volumeType: SettingType, volume: number): void {
  if (volumeType === SettingType.music) DI.CtrlMgr.CtrlAudio.setMusicVolume(volume);
  DI.ModelMgr.ModelSetting.saveSettingLocal(volumeType, volume);
}
