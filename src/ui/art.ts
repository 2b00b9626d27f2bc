/*
 * Draws the shared interface pictures when the module loads and exports them as the input of two
 * `art` calls. Each group object maps a picture name to a drawing made by a helper from the art
 * tools, and `coloured` and `signs` derive whole families of names from one prefix. The groups and
 * the imported figures are then spread into a single table, so a name has to be unique across all
 * of them. That table goes to `art` with the skeletons, and the sounds go into a call of their
 * own.
 */
import {
  art,
  beam,
  button,
  card,
  checkbox,
  choiceRing,
  closedChest,
  cloud,
  compose,
  confetti,
  type Drawing,
  doneStamp,
  drawing,
  emoji,
  emptySlot,
  fill,
  flag,
  glow,
  groundShadow,
  linear,
  meadow,
  nest,
  padlock,
  pageArrow,
  panel,
  pill,
  place,
  quietGround,
  rays,
  ribbon,
  ring,
  type SignName,
  type SlotLook,
  sign,
  signBody,
  signButton,
  slot,
  smoke,
  spark,
  star,
  switchTrack,
  type ToneName,
  tab,
  tick,
  trend,
  trough,
  well,
} from '../../tools/art';
import { figures, skeletons } from './art/figures';
import { sounds } from './art/sounds';

// The pictures that every layout may use. The blocks of `ui/kit` are made of them.

const BUTTONS = ['gold', 'green', 'blue', 'red', 'grey'] as const;
/**
 * Badges and tags take the button colours plus purple. A colour added to `BUTTONS` therefore also
 * yields a new badge and a new tag, besides a large and a small button.
 */
const BADGES = [...BUTTONS, 'purple'] as const;

/** One picture for each colour, named "<name>_<colour>". */
function coloured(name: string, colours: readonly ToneName[], draw: (colour: ToneName) => Drawing) {
  // `draw` gets the colour alone, without the index that `map` supplies, so helpers such as
  // `ribbon` and `flag` can be passed in directly. For example, the name 'ui_bar_thin' with
  // 'green' gives the key `ui_bar_thin_green`.
  return Object.fromEntries(colours.map((colour) => [`${name}_${colour}`, draw(colour)]));
}

/** One picture for each sign, named "<prefix><sign>". */
function signs(prefix: string, names: SignName[], draw: (name: SignName) => Drawing) {
  // Unlike in `coloured`, no underscore is put in between: the prefix has to end with its own, as
  // 'ui_chevron_' does to give `ui_chevron_left`.
  return Object.fromEntries(names.map((name) => [prefix + name, draw(name)]));
}

/**
 * The dots of `ui_waiting` run clockwise from the top on a circle of radius 18 around (32, 32):
 * dot 0 lies at (32, 14) and dot 2 at (50, 32). From dot 0 to dot 7 the radius grows from 2.6 to
 * about 4.9 and the opacity from 0.3 to 1, which makes the ring look as if it turns. `fadingBand`
 * can be called here, above its declaration, because function declarations are hoisted.
 */
const plates = {
  ui_page: panel(160, 44, 11),
  ui_dialog: panel(160, 44, 11),
  ui_inset: well(64, 20, '#ecdab5', '#cfb07d'),
  ui_card: card(72, 22, { edge: '#d9bd8c', top: '#fffdf6', bottom: '#fbf0d8' }),
  ui_card_on: card(72, 22, { edge: '#f0a21e', top: '#fffbe6', bottom: '#ffedb4', thick: 4 }),
  ui_card_off: card(72, 22, { edge: '#bdb3a2', top: '#eae4d9', bottom: '#dcd4c5' }),
  ui_tips: drawing(
    96,
    96,
    nest(96, 96, 26, [
      { inset: 0, fill: '#2c1a0e' },
      { inset: 2, fill: '#c08a52' },
      { inset: 4.5, fill: '#2c1a0e' },
      { inset: 5.5, fill: linear(['#5a3c26', '#432a19']) },
    ]),
    { sliced: 32 },
  ),
  ui_bubble: card(80, 26, { edge: '#caa36a', top: '#ffffff', bottom: '#fffaf0', thick: 2.5 }),
  ui_bubble_tail: drawing(
    32,
    24,
    '<path d="M2 0 Q10 4 12 22 Q24 14 30 0 Z" fill="#caa36a"/><path d="M5 0 Q12 5 13.5 18 Q22 12 27 0 Z" fill="#fffaf0"/>',
  ),
  ui_capsule: drawing(
    60,
    52,
    nest(60, 52, 26, [
      { inset: 0, fill: '#ffffff', opacity: 0.28 },
      { inset: 1.5, fill: linear(['#2c3b4a', '#40546a']), opacity: 0.62 },
    ]),
    { sliced: 26 },
  ),
  ui_toast: drawing(200, 64, fadingBand('#2a190d', 0.82, 64), { sliced: [20, 20, 90, 90] }),
  ui_label_plate: drawing(48, 40, nest(48, 40, 16, [{ inset: 0, fill: '#2a190d', opacity: 0.5 }]), { sliced: 18 }),
  ui_input: drawing(
    64,
    64,
    nest(64, 64, 18, [
      { inset: 0, fill: '#c9a876' },
      { inset: 2, top: 1.5, fill: '#fffdf7' },
    ]),
    { sliced: 22 },
  ),
  ui_white: drawing(8, 8, nest(8, 8, 0, [{ inset: 0, fill: '#ffffff' }]), { sliced: 2 }),
  ui_round: drawing(64, 64, nest(64, 64, 28, [{ inset: 0, fill: '#ffffff' }]), { sliced: 30 }),
  ui_round_small: drawing(24, 24, nest(24, 24, 8, [{ inset: 0, fill: '#ffffff' }]), { sliced: 10 }),
  ui_waiting: drawing(
    64,
    64,
    `<circle cx="32" cy="32" r="30" fill="#2a190d" opacity="0.9"/>${Array.from({ length: 8 }, (_, dot) => {
      const angle = (dot / 8) * 2 * Math.PI;
      const [x, y] = [32 + 18 * Math.sin(angle), 32 - 18 * Math.cos(angle)];
      return `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${2.6 + dot / 3}" fill="#ffe9b0" opacity="${0.3 + dot / 10}"/>`;
    }).join('')}`,
  ),
  ui_line: drawing(200, 4, fadingBand('#b98f55', 0.8, 4), { sliced: [1, 1, 90, 90] }),
};

/** Full in the middle, nothing at both ends. */
function fadingBand(colour: string, opacity: number, height: number) {
  // With opacity 0.8 the stops are 0, 0.56, 0.8, 0.8, 0.56 and 0. The flat stretch from 0.45 to
  // 0.55 covers 90 to 110 of the 200 units, exactly what the slices of 90 at both ends leave free
  // in `ui_toast` and `ui_line`. Only that even part is stretched, so move the stops and the
  // slices together.
  const fade = linear(
    [
      [colour, 0, 0],
      [colour, 0.25, opacity * 0.7],
      [colour, 0.45, opacity],
      [colour, 0.55, opacity],
      [colour, 0.75, opacity * 0.7],
      [colour, 1, 0],
    ],
    true,
  );
  // The width is fixed, so a caller has to declare its drawing 200 wide and pass the same height
  // to both.
  return nest(200, height, 0, [{ inset: 0, fill: fade }]);
}

/**
 * The red ribbon has the plain name `ui_title`; there is no `ui_title_red`, and the other four
 * colours carry a suffix. In `ui_band` the slices 28 + 28 use up the full height of 56, while 50 +
 * 50 leave 20 of the 120 across to stretch.
 */
const titles = {
  ui_title: ribbon('red'),
  ...coloured('ui_title', ['blue', 'gold', 'green', 'purple'], ribbon),
  ui_band: drawing(
    120,
    56,
    nest(120, 56, 28, [
      { inset: 0, fill: '#8a5a30' },
      { inset: 2.5, fill: linear(['#c98f55', '#ab7340']) },
      { inset: 6, stroke: '#ffe3a0', width: 1.6, opacity: 0.7 },
    ]),
    { sliced: [28, 28, 50, 50] },
  ),
  ...coloured('ui_badge', BADGES, (colour) => pill(56, 40, colour)),
  ...coloured('ui_tag', BADGES, flag),
};

/**
 * `sliced: undefined` has to follow the spread in `ui_btn_round`, or the value from `panel` would
 * win and the picture would stay sliced. `ui_tab_pill` has the size of `ui_tab_pill_on` but an
 * opacity of 0.01, so a tab that is off shows practically no plate.
 */
const buttons = {
  ...coloured('ui_btn', BUTTONS, (colour) => button(120, 92, 32, colour)),
  ...coloured('ui_btn_small', BUTTONS, (colour) => button(88, 64, 22, colour, 5)),
  ui_btn_round: { ...panel(96, 48, 7), sliced: undefined },
  ui_btn_tile: panel(92, 24, 6),
  ui_close: signButton('cross', 'red'),
  ui_back: signButton('back', 'gold'),
  ui_help: signButton('help', 'blue'),
  ui_info: signButton('info', 'blue'),
  ui_setting: signButton('setting', 'grey'),
  ui_plus: signButton('plus', 'green', 56),
  ui_minus: signButton('minus', 'blue', 56),
  ui_max: signButton('last', 'green', 56),
  ui_min: signButton('first', 'blue', 56),
  ui_tab_on: tab(true),
  ui_tab: tab(false),
  ui_tab_pill_on: button(96, 64, 26, 'gold', 4),
  ui_tab_pill: drawing(96, 64, nest(96, 64, 26, [{ inset: 0, fill: '#ffffff', opacity: 0.01 }]), { sliced: 30 }),
  ui_tab_bar: well(96, 30, '#d9bf90', '#b08c58'),
  ui_arrow_left: pageArrow('left'),
  ui_arrow_right: pageArrow('right'),
  ui_arrow_up: pageArrow('up'),
  ui_arrow_down: pageArrow('down'),
  ...signs('ui_chevron_', ['left', 'right', 'up', 'down'], (name) => sign(name, 32, '#9a6b3c')),
};

/**
 * The signs listed under the bare prefix 'ui_' share their names with everything else here. Adding
 * 'back' to that list, for instance, would make a second `ui_back`, which would replace the button
 * of that name because `marks` is spread after `buttons`.
 */
const marks = {
  ui_dot: { ...pill(28, 28, 'red'), sliced: undefined },
  ui_dot_count: pill(36, 36, 'red'),
  ui_check: drawing(48, 48, tick()),
  ui_cross: sign('cross', 48, '#e9513f', '#ffffff'),
  ui_checkbox: checkbox(false, false),
  ui_checkbox_on: checkbox(false, true),
  ui_radio: checkbox(true, false),
  ui_radio_on: checkbox(true, true),
  ui_switch: switchTrack(false),
  ui_switch_on: switchTrack(true),
  ui_switch_knob: { ...card(48, 24, { edge: '#b99a6b', top: '#ffffff', bottom: '#f4e6c9' }), sliced: undefined },
  ui_lock: padlock(),
  ui_star: star(40, 'gold'),
  ui_star_off: star(40, 'grey'),
  ui_up: trend('up'),
  ui_down: trend('down'),
  ui_stamp_done: doneStamp(),
  ...signs('ui_', ['refresh', 'search', 'edit', 'copy', 'filter', 'clock', 'play', 'pause', 'skip', 'speed'], (name) =>
    sign(name),
  ),
  /** On a button that is one of two: the other one. */
  ui_choose: sign('choose', 40, '#ffffff', '#5a2a14'),
  ui_clock_light: sign('clock', 48, '#fff3d6', '#4a2a14'),
};

/**
 * Each of these colours gives two fills, one for the normal bar and one for the thin bar.
 */
const FILLS = ['green', 'gold', 'blue', 'red', 'purple'] as const;

/**
 * A name without a colour is the trough, and one with a colour is the fill that goes into it. The
 * normal fill is 8 smaller than its trough both ways (40 by 24 in 48 by 32); the thin fill has the
 * same size as its trough.
 */
const bars = {
  ui_bar: trough(48, 32),
  ...coloured('ui_bar', FILLS, (colour) => fill(40, 24, colour)),
  ui_bar_thin: trough(32, 16),
  ...coloured('ui_bar_thin', FILLS, (colour) => fill(32, 16, colour)),
};

/**
 * One edge shared by qualities 8 to 11 and by `icon_quality_wing`, so a change here recolours five
 * frames.
 */
const RARE: SlotLook['edge'] = ['#fff3bf', '#f0b53c'];

/** The frames behind items, by quality. */
const qualities: Record<string, SlotLook> = {
  0: { glow: '#d8d2c8', base: '#b7afa3', dark: '#8c8478' },
  1: { glow: '#ffffff', base: '#dcd8cf', dark: '#a9a296' },
  2: { glow: '#a5e67c', base: '#5cbc4d', dark: '#347f31' },
  3: { glow: '#90d0ff', base: '#4595e4', dark: '#245c9f' },
  4: { glow: '#d9b4fb', base: '#9d68da', dark: '#603594' },
  5: { glow: '#fff29a', base: '#f4c92b', dark: '#a97c0c' },
  6: { glow: '#ffc37a', base: '#f48a26', dark: '#a44d0c' },
  7: { glow: '#ff9d8c', base: '#e54a40', dark: '#8f1d1f' },
  8: { glow: '#c2fbff', base: '#3fc6de', dark: '#14738b', edge: RARE },
  9: { glow: '#ffd0ea', base: '#f272b2', dark: '#9c2b68', edge: RARE },
  10: { glow: '#a8ffcf', base: '#1fb182', dark: '#0b5c46', edge: RARE, stones: '#35d08f' },
  11: { glow: '#a9c3ff', base: '#3c5fd6', dark: '#1b2d83', edge: RARE, stones: '#4d8dff' },
};

/**
 * The 0 in `icon_quality_0` is a fixed part of the name and not padding: quality 3 becomes
 * `icon_quality_03` and quality 10 becomes `icon_quality_010`. In `ui_slot_plus` the sign is
 * scaled first and then moved, so its point 24 lands at 20 + 1.5 × 24 = 56.
 */
const slots = {
  ui_slot: emptySlot(),
  ui_slot_plus: emptySlot(`<g transform="translate(20 20) scale(1.5)">${signBody('plus', '#a98450', 5)}</g>`),
  ui_slot_lock: emptySlot(place(padlock(), { x: 56, y: 55, scale: 0.95 })),
  ui_slot_on: choiceRing(),
  ...Object.fromEntries(Object.entries(qualities).map(([quality, look]) => [`icon_quality_0${quality}`, slot(look)])),
  icon_quality_gem: slot({ glow: '#8b7bd0', base: '#4b3d8f', dark: '#271d57', edge: ['#d9ccff', '#8f78e0'] }),
  icon_quality_wing: slot({ glow: '#ffffff', base: '#a9d8f5', dark: '#4d86b0', edge: RARE }),
  ui_head_frame: slot({ glow: '#fffaf0', base: '#fdeccb', dark: '#9c600f', edge: ['#ffe68f', '#f2a81f'] }),
};

/**
 * `ui_shadow` comes from the same helper as the shadow inside `ui_empty`, so a change to
 * `groundShadow` shows in both.
 */
const light = {
  ui_glow: glow(256),
  ui_rays: rays(512),
  ui_shadow: groundShadow(160, 48),
  ui_cloud_1: cloud(1),
  ui_cloud_2: cloud(2),
  ui_smoke: smoke(),
  ui_spark: spark(64),
  ui_ring: ring(256),
  ui_beam: beam(200, 360),
  ui_confetti_1: confetti('#f2574b', 1),
  ui_confetti_2: confetti('#4aa3f0', 2),
  ui_confetti_3: confetti('#ffc62e', 3),
  ui_confetti_4: confetti('#63c24d', 4),
};

/**
 * Neither backdrop takes arguments, so size and colours are settled in the art tools alone.
 */
const scenery = {
  bg_main: meadow(),
  bg_page: quietGround(),
};

/**
 * In `ui_empty` the shadow and the box share x = 100, with the shadow 62 lower, so the box seems
 * to stand on it. `icon_task` and `icon_scroll` are the same emoji under two names, and either can
 * be changed without the other.
 */
const icons = {
  ui_empty: compose(200, 180, [
    place(groundShadow(160, 36), { x: 100, y: 158 }),
    place(emoji('card-file-box', { size: 130, saturation: 0.25 }), { x: 100, y: 96, opacity: 0.75 }),
    place(emoji('magnifying-glass-tilted-left', { size: 64, saturation: 0.4 }), { x: 150, y: 120, angle: 8 }),
  ]),
  icon_defaultavatar: emoji('person-elf', { size: 112, fill: 0.9 }),
  icon_gold: emoji('coin'),
  icon_diamond: emoji('gem-stone'),
  icon_exp: emoji('glowing-star'),
  icon_power: emoji('crossed-swords'),
  icon_mail: emoji('envelope'),
  icon_friend: emoji('handshake'),
  icon_rank: emoji('trophy'),
  ph_rank1: emoji('1st-place-medal', { size: 80 }),
  ph_rank2: emoji('2nd-place-medal', { size: 80 }),
  ph_rank3: emoji('3rd-place-medal', { size: 80 }),
  icon_gift: emoji('wrapped-gift'),
  icon_chest: closedChest(),
  icon_bag: emoji('backpack'),
  icon_shop: emoji('shopping-bags'),
  icon_task: emoji('scroll'),
  icon_chat: emoji('speech-balloon'),
  icon_notice: emoji('megaphone'),
  icon_map: emoji('world-map'),
  icon_energy: emoji('high-voltage'),
  icon_ticket: emoji('ticket'),
  icon_scroll: emoji('scroll'),
  icon_video: emoji('clapper-board'),
};

/**
 * Where two groups use the same name, the later spread wins without any error.
 */
const pictures = {
  ...plates,
  ...titles,
  ...buttons,
  ...marks,
  ...bars,
  ...slots,
  ...light,
  ...scenery,
  ...icons,
  ...figures,
};

/**
 * The skeletons travel with `pictures` because their parts refer to pictures by name, such as
 * those of the starter equipment.
 */
export default [art(pictures, { skeletons }), art({}, { sounds })];
