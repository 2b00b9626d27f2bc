/** A package that is loaded when it is needed. */
export interface Package {
  name: string;
  /** Its folder, ending in "/". */
  root: string;
}

/** Files of the host's own, beside the game's: by name, as JSON. */
type HostFiles = (packages: readonly Package[], version: string) => Record<string, object>;

/** Milliseconds, as long as the client itself waits for a connection at most. */
const PATIENCE = 60_000;
const networkTimeout = { request: PATIENCE, connectSocket: PATIENCE, uploadFile: PATIENCE, downloadFile: PATIENCE };
const { MINI_GAME_ID: appid = '', VITE_HUAWEI_PACKAGE: huaweiPackage = '' } = process.env;

const project = (extra = {}) => ({
  appid,
  projectname: 'vel-dorn',
  compileType: 'game',
  // The build has done all of it.
  setting: { es6: false, minified: false, urlCheck: true },
  ...extra,
});

/** The mini-game hosts, as `npm run build` knows them. */
export const KINDS: Record<string, HostFiles> = {
  wechat: (subpackages) => ({
    'game.json': { deviceOrientation: 'portrait', iOSHighPerformance: true, networkTimeout, subpackages },
    'project.config.json': project(),
  }),
  bytedance: (subPackages) => ({
    'game.json': { deviceOrientation: 'portrait', enableIOSHighPerformanceMode: true, networkTimeout, subPackages },
    'project.config.json': project(),
  }),
  qq: (subpackages) => ({
    'game.json': { deviceOrientation: 'portrait', networkTimeout, subpackages },
    'project.config.json': project(),
  }),
  huawei: (packages, version) => ({
    'manifest.json': {
      package: huaweiPackage,
      name: 'Vel Dorn',
      appType: 'fastgame',
      icon: '/icon.png',
      versionName: version,
      versionCode: versionCode(version),
      // From here on the safe area and the ratio of pixels agree.
      minPlatformVersion: 1078,
      config: { logLevel: 'off' },
      display: { orientation: 'portrait', fullScreen: true },
      subpackages: packages.map(({ name, root }) => ({ name, resource: root })),
    },
  }),
};

/** A number that grows with the version: 1.2.3 is 1002003. */
const versionCode = (version: string) => version.split('.').reduce((code, part) => code * 1000 + Number(part), 0);
