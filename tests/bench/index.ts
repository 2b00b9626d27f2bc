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

/** So near its limit a ratio depends on the machine's mood: then the middle of several rounds counts. */
const NEAR = 0.1;
const ROUNDS = 5;

const isRatio = (name: string) => LEAST.test(name) || name === 'times a bare page';

function limitOf(name: string) {
  return LEAST.test(name) ? TIMES : (LIMITS.find(([pattern]) => pattern.test(name))?.[1] ?? Infinity);
}

async function measure(bench: () => Promise<Record<string, number>>) {
  const first = await bench();
  const isNear = (name: string) => isRatio(name) && Math.abs(first[name] / limitOf(name) - 1) < NEAR;
  if (!Object.keys(first).some(isNear)) return first;
  const rounds = [first];
  while (rounds.length < ROUNDS) rounds.push(await bench());
  const middle = (name: string) => rounds.map((round) => round[name]).sort((a, b) => a - b)[ROUNDS >> 1];
  return Object.fromEntries(Object.keys(first).map((name) => [name, middle(name)]));
}

const chosen = process.argv.slice(2);
for (const [file, bench] of Object.entries(BENCHES)) {
  if (chosen.length > 0 && !chosen.includes(file)) continue;
  for (const [name, value] of Object.entries(await measure(bench))) {
    const limit = limitOf(name);
    const isLeast = LEAST.test(name);
    const isFault = isLeast ? value < limit : value > limit;
    if (isFault) process.exitCode = 1;
    const fault = isFault ? `, ${isLeast ? 'less' : 'more'} than ${limit}!` : '';
    console.log(`${name}: ${Number(value.toFixed(2))}${fault}`);
  }
}
process.exit();
