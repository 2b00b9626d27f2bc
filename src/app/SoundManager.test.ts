import { expect, it, vi } from 'vitest';
import type { GameApplication } from '../game/GameApplication';
import { SoundManager } from './SoundManager';

it('plays what the player wants to hear', async () => {
  const settingManager = { musicSatte: false, soundSatte: false };
  const staticConfig = { SoundConfig: { bgm_main: 'bgm_main' } };
  const source = { playSound: vi.fn(), playMusic: vi.fn(), stopMusic: vi.fn() };
  const sounds = new SoundManager({ settingManager, staticConfig } as unknown as GameApplication, source);

  await sounds.start();
  sounds.palySound('dice');
  expect(source.playMusic).not.toHaveBeenCalled();
  expect(source.playSound).not.toHaveBeenCalled();

  settingManager.soundSatte = true;
  sounds.palySound('dice');
  sounds.setMusicState(true);
  expect(source.playSound).toHaveBeenCalledWith('sounds/dice');
  expect(source.playMusic).toHaveBeenCalledWith('sounds/bgm_main');
});
