import { loadRemotePicture } from './pictures';
import { Sprite } from './Sprite';

/** A picture from an address, such as a player's face. */
export class RemotePicture extends Sprite {
  private _url = '';

  get url() {
    return this._url;
  }

  /** The old picture stays until the new one is there, and when it can't be had. */
  set url(url: string) {
    this._url = url;
    if (url) this.showLater(loadRemotePicture(url, 1).catch(() => null));
  }
}
