// What the pages of both albums share.
import { at, materials, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { chest, goldStar, openGift } from '../../../../art/drawing/treasure.mjs';
import { frames } from '../../UI_Pub/Avatars/frames.mjs';
import { portraits } from '../../UI_Pub/Avatars/portraits.mjs';
import { albumStar, openPage, rewardBox, seal } from '../drawings/book.mjs';

const square = (size, drawing, scale = 1, density = 1.5) => picture(size, size, at(size / 2, size / 2, drawing, scale), { density });

// A full album brings a frame for the player's portrait.
const prize = frame => picture(128, 128, portraits[8010].drawing + frames[frame].drawing, { density: 2.5 });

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
