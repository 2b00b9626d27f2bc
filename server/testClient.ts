import { host } from '../src/engine/host';
import { GDGlobal, GDItem, type GDPlayer, GDPlayerEquips } from '../src/generated/records';
import type { ConnectionGame } from '../src/net/ConnectionGame';
import { CreateEntity } from '../src/net/EntityFactory';
import { TesselManager } from '../src/net/TesselManager';
import type { TesselEntity } from '../src/net/tesselCodecUtils';
import { addressOf, onNewPlayer, refuse, type Server, serve, serveAnyone } from '.';

/** The client's connection without the rest of the client, for tests of what lies below it. */
export class TestClient implements ConnectionGame {
  readonly tesselManager: TesselManager;
  /** The steps traced so far. */
  readonly steps: string[] = [];
  /** What was stored on the device. */
  readonly saved: number[] = [];
  readonly switches = new Set<string>();
  timeBansClosed = 0;

  readonly platform = {
    type: 'WEB',
    traceLog: (_event: string, fields: Record<string, string>) => void this.steps.push(fields.c_step_str),
  };
  readonly switchManager = { get: (key: string) => this.switches.has(key) };
  readonly localStorageManager = { saveData: (_key: string, value: number) => void this.saved.push(value) };
  readonly guiManager = { closeConfirmTimeBan: () => void this.timeBansClosed++ };

  constructor(platformType = 'WEB', factory: (type: string) => TesselEntity | null = CreateEntity) {
    this.platform.type = platformType;
    this.tesselManager = new TesselManager(factory, this);
  }

  delay(ms: number) {
    return new Promise<void>((resolve) => void host.setTimeout(resolve, ms));
  }

  /** Enters a server that plays by `testRules`. */
  async login(server: Server): Promise<GDPlayerEquips> {
    await this.tesselManager.connect(server.url);
    const { playerAddress } = await this.global.requestLogin('', '');
    return this.tesselManager.getEntity(playerAddress)!;
  }

  /** Enters a server that plays by the game's own rules. */
  async play(server: Server): Promise<GDPlayer> {
    await this.tesselManager.connect(server.url);
    const { token } = await this.global.requestPlatformLogin('', 'somebody', 0, '{}', -1, '', '', '', '');
    const { playerAddress } = await this.global.requestSelectServer(1, token, '1.0');
    return this.tesselManager.getEntity(playerAddress)!;
  }

  get global() {
    return this.tesselManager.getStatelessEntity<GDGlobal>('GDGlobal#global@GlobalSpace#global-7');
  }
}

/** A small game: wings grow by one level a time, and each time a crystal is found. */
export const testRules = [
  onNewPlayer((player) => {
    player.get(GDPlayerEquips).wingPowerLevels.set(0, 1);
  }),

  serveAnyone(GDGlobal, {
    Login(session, _request, response) {
      const player = session.server.addPlayer();
      session.enter(player);
      response.playerAddress = addressOf(player.get(GDPlayerEquips));
    },
  }),

  serve(GDPlayerEquips, {
    UpgradeWingPowerLevel({ server }, { slot }, response, equips) {
      const level = equips.wingPowerLevels.get(slot) ?? refuse('WING_SLOT_CLOSED');
      equips.wingPowerLevels.set(slot, level + 1);
      const crystal = server.world.create(GDItem, { templateId: level });
      equips.wingCrystal.set(crystal.id, addressOf(crystal));
      response.success = server.random.chance(0.5);
    },
  }),
];
