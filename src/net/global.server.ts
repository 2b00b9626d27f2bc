import { serveAnyone } from '../../server';
import { GDGlobal } from '../generated/records';

export default [
  serveAnyone(GDGlobal, {
    /** The same platform login always leads to the same account. */
    PlatformLogin({ server }, request, response) {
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
