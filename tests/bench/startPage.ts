import { AssetsManager } from '../../src/app/AssetsManager';
import '../browser/PageSight';

// What comes while the player reads the login panel is nothing that he waits for.
AssetsManager.prototype.fetchMeanwhile = async () => {};

sight.place('btnLogin').then(() => performance.mark('ready'));
