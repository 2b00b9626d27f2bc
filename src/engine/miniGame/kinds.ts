import type { MiniGameApi } from './MiniGameApi';

/** In what the hosts differ. */
export interface MiniGameKind {
  api: MiniGameApi;
  /** Pictures are made from their bytes: those of packages can't be named by a path. */
  readsPictures: boolean;
  /** Sounds at a time. */
  sounds: number;
}

const isHere = (api: MiniGameApi | undefined): api is MiniGameApi => typeof api?.getSystemInfoSync === 'function';

/** The host of this run. */
export function findKind(): MiniGameKind {
  const { qq, wx, tt, qg } = globalThis as { [name: string]: any };
  // QQ offers WeChat's runtime as well.
  if (isHere(qq)) return { api: qq, readsPictures: false, sounds: 10 };
  if (isHere(wx)) return { api: wx, readsPictures: false, sounds: 10 };
  if (isHere(tt)) return { api: tt, readsPictures: true, sounds: 10 };
  if (isHere(qg)) return { api: qg, readsPictures: false, sounds: 5 };
  throw new Error('This is no mini-game host');
}
