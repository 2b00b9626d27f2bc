import { serveAnyone } from '../../server';
import { GDGlobal } from '../generated/records';

declare global {
  interface PlayerEvents {
    /** Somebody plays for the first time, at his invitation. */
    friendJoined: [];
  }
}

export default [
  serveAnyone(GDGlobal, {
    /** The same platform login always leads to the same account. */
    PlatformLogin({ server }, request, response) {
      if (!server.accounts.isKnown(request.platformToken)) {
        server.players.find(({ uid }) => uid === request.inviterUid)?.emit('friendJoined');
      }
      const account = server.accounts.signIn(request.platformToken, server.clock.now(), request.launchOptions);
      response.token = account.token;
      response.regAt = account.registeredAt;
      response.regLaunchOptions = account.launchOptions;
    },

    GetRegisterTp({ server }, request, response) {
      Object.assign(response, server.accounts.withToken(request.token).registeredOn);
    },

    Ping() {},
  }),
];
