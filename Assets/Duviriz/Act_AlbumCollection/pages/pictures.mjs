// What the pages of both albums share.
import { at, clip, disc, down, group, materials, oval, picture, radial, rimmed } from '../../../../art/drawing/screens.mjs';
import { chest, goldStar, openGift } from '../../../../art/drawing/treasure.mjs';
import { frames } from '../../UI_Pub/Avatars/frames.mjs';
import { albumStar, openPage, rewardBox, seal } from '../drawings/book.mjs';

const square = (size, drawing, scale = 1, density = 1.5) => picture(size, size, at(size / 2, size / 2, drawing, scale), { density });

// A full album brings a frame for the player's portrait. Nobody is in it yet, as when it is handed over.
const nobody =
    disc(0, 0, 54, radial('#fffdf4, #fff3dc .7, #f2d9ae')) +
    group(disc(0, -17, 17.5, down('#f6d8a8, #e8bf84')) + oval(0, 36, 36, 33, down('#f6d8a8, #e8bf84 .5')), clip(disc(0, 0, 50, '#000')));
const prize = frame => picture(128, 128, at(64, 64, nobody) + frames[frame].drawing, { density: 2.5 });

export default {
    book: picture(1190, 600, openPage, { density: 1 }),
    badge_1: prize(9200),
    badge_2: prize(9201),
    complete: square(96, seal),
    giftbox: square(110, at(0, 6, rewardBox()), 1, 2.5),
    giftbox_open: openGift(materials.red),
    star: square(72, albumStar, 1, 3),
    store: picture(130, 120, at(60, 112, rimmed(chest(materials.blue, at(-20, -8, goldStar, 0.7, -14) + at(22, -8, goldStar, 0.7, 12) + at(0, -16, goldStar, 0.86)), '#fff', 3), 0.86), { density: 1.5 }),
};
