import { GDPlayer } from '../../net/player.records';
import { addFields, address, boolean, entity, int32, int64, message } from '../../net/records';

/** A picture, and what all players think of it. */
export const GDGalleryImg = entity({ imgId: int32, likeNum: int64, unlikeNum: int64 });

export const ReqGalleryImageInfo = message({ imgId: int32 });
export const RespGalleryImageInfo = message({ galleryImage: GDGalleryImg });
export const ReqGalleryLike = message({
  imgId: int32,
  like: boolean, // else a dislike
});
export const RespGalleryLike = message({ galleryImage: GDGalleryImg });

export const GDGallery = entity(
  {},
  {
    requests: {
      GalleryImageInfo: [ReqGalleryImageInfo, RespGalleryImageInfo],
      GalleryLike: [ReqGalleryLike, RespGalleryLike],
    },
  },
);

addFields(GDPlayer, { gallery: address(GDGallery) });
