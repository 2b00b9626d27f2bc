import { button, castleAtSunrise, closedChest, compose, type Drawing, emoji, glow, place } from '../art';
import { render } from '../art/render';
import { sign } from '../art/signs';

/** What hosts show of a shared card: 5 to 4. */
const card = (...things: string[]) =>
  compose(500, 400, [place(castleAtSunrise(), { x: 250, y: 130, scale: 0.62 }), ...things], { scale: 0.75 });
const before = (thing: Drawing) => [
  place(glow(256), { x: 250, y: 220, scale: 1.3, opacity: 0.8 }),
  place(thing, { x: 250, y: 220, scale: 240 / thing.height }),
];
const bigButton = (width: number, height: number, colour: 'green' | 'gold', signName: 'check' | 'play') =>
  compose(width, height, [
    place(button(width, height, 28, colour), { x: width / 2, y: height / 2 }),
    place(sign(signName, height * 0.6, '#ffffff', colour === 'green' ? '#2f6b2a' : '#8a5428'), {
      x: width / 2,
      y: height / 2 - 4,
    }),
  ]);

/** Pictures that hosts show by themselves, by the file that they ask for. */
const PICTURES: Record<string, Drawing> = {
  'authbutton.png': bigButton(280, 92, 'green', 'check'),
  'enterbutton.png': bigButton(200, 70, 'gold', 'play'),
  'share.png': card(...before(emoji('crossed-swords'))),
  'sharebox.png': card(...before(closedChest())),
};
/** The card by which members of a guild find their group: it is shown from the content network. */
const GUILD = { 'share/guild.png': card(...before(emoji('shield'))) };

async function drawAll(drawings: Record<string, Drawing>) {
  const files = Object.entries(drawings).map(async ([name, drawing]) => [name, await render(drawing)] as const);
  return Object.fromEntries(await Promise.all(files));
}

export const drawHostPictures = () => drawAll(PICTURES);
export const drawNetworkPictures = () => drawAll(GUILD);
