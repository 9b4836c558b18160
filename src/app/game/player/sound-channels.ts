import { DI } from '#app/controller/di';
import { Func } from '#framework/func';
import type { Component } from '#platform/ui/component';
import { Slider } from '#platform/ui/slider';
import { Toggle } from '#platform/ui/toggle';
import { SettingType } from './model-setting';

/** Sound channels. Their indices are part of the names of sliders and labels. */
const channels = [
  { button: 'btn_music', switchType: SettingType.musicCB, volumeType: SettingType.music },
  { button: 'btn_sound', switchType: SettingType.soundEffectCB, volumeType: SettingType.soundEffect },
  { button: 'btn_say', switchType: SettingType.sayCB, volumeType: SettingType.sayEffect },
];

/** Switches and volume sliders for music, sounds and voices. Each change is saved at once. */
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

  /** Shows the stored settings. */
  private refreshByLocal(): void {
    const { ModelSetting } = DI.ModelMgr;
    for (const [channel, { button, switchType, volumeType }] of channels.entries()) {
      this.com.tm(button, Toggle).selected = ModelSetting.isOn(switchType);
      this.sliderOf(channel).value = Func.toNum(ModelSetting.readSettingLocal(volumeType), 100);
    }
    this.onChange();
  }

  /** Saves the volumes, except for channels that are switched off. */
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

/** Saves a volume. Sounds and voices read it when they start, but running music has to be updated. */
function setVolume(volumeType: SettingType, volume: number): void {
  if (volumeType === SettingType.music) DI.CtrlMgr.CtrlAudio.setMusicVolume(volume);
  DI.ModelMgr.ModelSetting.saveSettingLocal(volumeType, volume);
}
