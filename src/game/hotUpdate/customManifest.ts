import { REMOTE_SERVER_ROOT, VERSION } from '../../app/settings';

/** The text of a manifest for an app that came without one: it has no files yet, and the operator's are all new. */
export const customManifest = JSON.stringify({
  version: VERSION,
  packageUrl: `${REMOTE_SERVER_ROOT}native/`,
  remoteManifestUrl: `${REMOTE_SERVER_ROOT}native/project.manifest`,
  assets: {},
});
