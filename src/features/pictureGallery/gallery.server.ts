import { addressOf, make, onNewDay, onNewPlayer, type Player, refuse, type Server, serve } from '../../../server';
import { GDGallery, GDGalleryImg, GDPlayer } from '../../generated/records';
import { activity } from '../activities/calendar.server';

/** Where the pictures lie among the server's files. */
const FOLDER = 'game/gallery/';
const MINUTE = 60_000;

/** The votes on all pictures, by their ids. */
class Votes {
  readonly pictures = new Map<number, GDGalleryImg>();
}

/** How many the player has given today. */
class Reviews {
  today = 0;
}

export default [
  onNewPlayer((player) => {
    player.get(GDPlayer).gallery = addressOf(player.get(GDGallery));
  }),

  onNewDay((player) => {
    player.get(Reviews).today = 0;
  }),

  activity('gallery', {
    days: 14,
    group: 'gallery',
    begin: ({ server }) => hang(server),
  }),

  serve(GDGallery, {
    GalleryImageInfo({ server }, { imgId }, response) {
      response.galleryImage = pictureOf(server, imgId);
    },

    GalleryLike(player, { imgId, like }, response) {
      const picture = pictureOf(player.server, imgId);
      countReview(player);
      if (like) picture.likeNum++;
      else picture.unlikeNum++;
      response.galleryImage = picture;
    },
  }),
];

function countReview(player: Player) {
  const reviews = player.get(Reviews);
  if (reviews.today >= player.server.config.SettingConfig.galleryReviews) refuse('TIMES_USED_UP');
  reviews.today++;
}

function pictureOf(server: Server, imgId: number) {
  return server.get(Votes).pictures.get(imgId) ?? refuse('UNKNOWN_ENTITY');
}

/** The pictures, once for everybody. Visitors go on voting. */
function hang(server: Server) {
  const { pictures } = server.get(Votes);
  if (pictures.size > 0) return;
  for (const { id, icon } of server.config.ActivityGalleryConfigList) {
    const likeNum = server.random.int(20, 900);
    pictures.set(id, make(GDGalleryImg, { id: `${id}`, imgId: id, likeNum, unlikeNum: server.random.int(0, 40) }));
    // Painted when there is somebody to look at them, for it takes a moment.
    import('./paintings').then(async ({ paint }) => server.files.set(FOLDER + icon, await paint(icon)));
  }
  const visit = () => {
    for (const picture of pictures.values()) picture.likeNum += server.random.int(0, 3);
    server.clock.after(MINUTE, visit);
  };
  server.clock.after(MINUTE, visit);
}
