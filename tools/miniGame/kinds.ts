/** A package that is loaded when it is needed. */
export interface Package {
  name: string;
  /** Its folder, ending in "/". */
  root: string;
}

/** Describes the game to its host: files by name. */
type Describe = (packages: readonly Package[], version: string) => Record<string, string>;

const json = (content: object) => JSON.stringify(content, null, 2);

/** Milliseconds, as long as the client itself waits for a connection at most. */
const PATIENCE = 60_000;
const networkTimeout = { request: PATIENCE, connectSocket: PATIENCE, uploadFile: PATIENCE, downloadFile: PATIENCE };
const { MINI_GAME_ID: appid = '', VITE_HUAWEI_PACKAGE: huaweiPackage = '' } = process.env;

/** For the host's own tool. The build has done all that it could do to the code. */
const project = json({
  appid,
  projectname: 'vel-dorn',
  compileType: 'game',
  setting: { es6: false, minified: false, urlCheck: true },
});

/** The mini-game hosts, as `npm run build` knows them. */
export const KINDS: Record<string, Describe> = {
  wechat: (subpackages) => ({
    'game.json': json({ deviceOrientation: 'portrait', iOSHighPerformance: true, networkTimeout, subpackages }),
    'project.config.json': project,
  }),
  bytedance: (subPackages) => ({
    'game.json': json({
      deviceOrientation: 'portrait',
      enableIOSHighPerformanceMode: true,
      networkTimeout,
      subPackages,
    }),
    'project.config.json': project,
  }),
  qq: (subpackages) => ({
    'game.json': json({ deviceOrientation: 'portrait', networkTimeout, subpackages }),
    'project.config.json': project,
  }),
  huawei: (packages, version) => ({
    'manifest.json': json({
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
    }),
  }),
};

/** A number that grows with the version: 1.2.3 is 1002003. */
const versionCode = (version: string) => version.split('.').reduce((code, part) => code * 1000 + Number(part), 0);
