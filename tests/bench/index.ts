// npm run bench: one line for each figure that the client is held to.
// npm run bench -- guild mail: only what is measured in these files.
import { benchAquarium } from './aquarium';
import { benchBag } from './bag';
import { benchBattles } from './battles';
import { benchBushes } from './bushes';
import { benchCodec } from './codec';
import { benchDownload } from './download';
import { benchDrone } from './drone';
import { benchFireworks } from './fireworks';
import { benchFund } from './fund';
import { benchGems } from './gems';
import { benchGuild } from './guild';
import { benchGuildBattle } from './guildBattle';
import { benchHelpers } from './helpers';
import { benchLineUp } from './lineUp';
import { benchLists } from './lists';
import { benchLoginTime } from './loginTime';
import { benchMail } from './mail';
import { benchMainScreen } from './mainScreen';
import { benchMemory } from './memory';
import { benchMiniGame } from './miniGame';
import { benchMounts } from './mounts';
import { benchMythics } from './mythics';
import { benchPanels } from './panels';
import { benchPets } from './pets';
import { benchScene } from './scene';
import { benchStart } from './start';
import { benchWatches } from './watches';

/** How many times as fast as protobufjs records are read and written at least. */
const LEAST = /^(de|en)code vs protobufjs$/;
const TIMES = 3;

/** The most of each other kind of figure, by what its name says. */
const LIMITS: [name: RegExp, most: number][] = [
  [/^open .*, ms$/, 16],
  [/99 of 100 frames, ms$/, 4],
  [/^first download, MB$/, 1],
  [/^a while after .* page, MB$/, 150],
  [/^times a bare page$/, 2],
];

// The start comes before all that would warm the client up for it.
const BENCHES = {
  codec: benchCodec,
  start: benchStart,
  lists: benchLists,
  panels: benchPanels,
  battles: benchBattles,
  watches: benchWatches,
  bag: benchBag,
  scene: benchScene,
  mainScreen: benchMainScreen,
  drone: benchDrone,
  mail: benchMail,
  guild: benchGuild,
  fund: benchFund,
  pets: benchPets,
  mythics: benchMythics,
  mounts: benchMounts,
  helpers: benchHelpers,
  gems: benchGems,
  bushes: benchBushes,
  aquarium: benchAquarium,
  fireworks: benchFireworks,
  guildBattle: benchGuildBattle,
  lineUp: benchLineUp,
  download: benchDownload,
  loginTime: benchLoginTime,
  memory: benchMemory,
  miniGame: benchMiniGame,
};

const chosen = process.argv.slice(2);
for (const [file, bench] of Object.entries(BENCHES)) {
  if (chosen.length > 0 && !chosen.includes(file)) continue;
  for (const [name, value] of Object.entries(await bench())) {
    const limit = LIMITS.find(([pattern]) => pattern.test(name))?.[1] ?? Infinity;
    const fault =
      value > limit ? `, more than ${limit}!` : LEAST.test(name) && value < TIMES ? `, less than ${TIMES}!` : '';
    if (fault) process.exitCode = 1;
    console.log(`${name}: ${Number(value.toFixed(2))}${fault}`);
  }
}
process.exit();
