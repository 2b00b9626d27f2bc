import {
  art,
  card,
  circle,
  clip,
  compose,
  drawing,
  ellipse,
  emoji,
  group,
  linear,
  path,
  place,
  rect,
  star,
} from '../../../../tools/art';

const HEADER = { width: 662, height: 226 };
const TRACK = { width: 686, height: 300 };
const LANES = 8;

/** The front of an adventure in the menu, with what it is about at its right. */
const header = (colours: string[], edge: string, scene: string[]) =>
  compose(HEADER.width, HEADER.height, [
    group(
      [
        rect(0, 0, HEADER.width, HEADER.height, 0, { fill: linear(colours, true) }),
        circle(540, 250, 190, { fill: '#ffffff', opacity: 0.14 }),
        circle(620, 16, 110, { fill: '#ffffff', opacity: 0.1 }),
        ...scene,
      ].join(''),
      { clip: clip(rect(3, 3, HEADER.width - 6, HEADER.height - 6, 24, { fill: '#fff' })) },
    ),
    rect(3, 3, HEADER.width - 6, HEADER.height - 6, 24, { stroke: edge, width: 5 }),
  ]);

const rider = (hue: number) =>
  compose(64, 64, [place(emoji('horse-racing', { size: 60, hue }), { x: 32, y: 32, mirror: true })]);

/** Grass with a sandy lane for each guild, and the finish at its end. */
const track = compose(TRACK.width, TRACK.height, [
  group(
    [
      rect(0, 0, TRACK.width, TRACK.height, 0, { fill: linear(['#8fd16a', '#5fae4a']) }),
      ...Array.from({ length: LANES }, (_, lane) =>
        rect(0, 10 + lane * 36, TRACK.width, 30, 0, { fill: lane % 2 ? '#e8cf9a' : '#dfc288' }),
      ),
      ...Array.from({ length: 24 }, (_, tile) =>
        rect(618 + (tile % 2) * 14, 4 + Math.floor(tile / 2) * 26 + (tile % 2) * 13, 14, 13, 0, { fill: '#2c2320' }),
      ),
      rect(618, 4, 28, 292, 0, { stroke: '#ffffff', width: 2, opacity: 0.8 }),
    ].join(''),
    { clip: clip(rect(0, 0, TRACK.width, TRACK.height, 24, { fill: '#fff' })) },
  ),
  rect(2, 2, TRACK.width - 4, TRACK.height - 4, 22, { stroke: '#7c4a22', width: 5 }),
]);

/** The guild's camp, on a patch of grass. */
const camp = compose(600, 220, [
  ellipse(300, 168, 292, 46, { fill: linear(['#a5d878', '#78b956']) }),
  ellipse(300, 176, 92, 18, { fill: '#d9b878', opacity: 0.8 }),
  place(emoji('evergreen-tree', { size: 130 }), { x: 84, y: 96 }),
  place(emoji('deciduous-tree', { size: 120 }), { x: 522, y: 100 }),
  place(emoji('circus-tent', { size: 124 }), { x: 176, y: 120 }),
  place(emoji('circus-tent', { size: 124, hue: 210 }), { x: 428, y: 120, mirror: true }),
  place(emoji('triangular-flag', { size: 84 }), { x: 302, y: 74 }),
  place(emoji('wood', { size: 62 }), { x: 300, y: 172 }),
  place(emoji('fire', { size: 70 }), { x: 300, y: 144 }),
]);

const taskIcon = (name: string, size = 74) => compose(96, 96, [place(emoji(name, { size }), { x: 48, y: 48 })]);

export default [
  art({
    raid_race: header(['#3f8f5a', '#79c257'], '#2d6a40', [
      place(emoji('horse-racing', { size: 176 }), { x: 536, y: 120, mirror: true }),
      place(emoji('chequered-flag', { size: 96 }), { x: 392, y: 78, angle: -8 }),
    ]),
    raid_boss: header(['#8d4a2c', '#d9894a'], '#6a3318', [
      place(emoji('bear', { size: 184 }), { x: 536, y: 132 }),
      place(emoji('crossed-swords', { size: 84 }), { x: 420, y: 64, angle: -6 }),
    ]),
    raid_battle: header(['#4a3f7a', '#a76a9c'], '#33295c', [
      place(emoji('mountain', { size: 216 }), { x: 476, y: 156 }),
      place(emoji('castle', { size: 132 }), { x: 592, y: 136 }),
    ]),
    raid_camp: camp,
    guildRace_track: track,
    ...Object.fromEntries(
      [0, 40, 90, 140, 190, 230, 280, 320].map((hue, lane) => [`guildRace_rider${lane}`, rider(hue)]),
    ),
    guildRace_mark: drawing(40, 30, path('M2 2H38L20 28Z', { fill: '#ffcf3f', stroke: '#7c4a22', width: 3 })),
    guildRace_star: star(26, 'gold'),
    guildRace_starGray: star(26, 'grey'),
    guildRace_task: card(72, 20, { edge: '#c9a15f', top: '#fffaf0', bottom: '#f6e6c4', thick: 3 }),
    guildRaceTask_box: taskIcon('package'),
    guildRaceTask_fish: taskIcon('fishing-pole'),
    guildRaceTask_pvp: taskIcon('crossed-swords'),
    guildRaceTask_home: taskIcon('house-with-garden'),
    guildRaceTask_gem: taskIcon('gem-stone'),
    guildRaceTask_wings: taskIcon('butterfly'),
    guildRaceTask_enchants: taskIcon('magic-wand'),
  }),
];
