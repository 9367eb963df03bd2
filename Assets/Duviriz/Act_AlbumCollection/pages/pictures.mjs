// What the pages of both albums share.
import { at, materials, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { chest, goldStar, openGift } from '../../../../art/drawing/treasure.mjs';
import { albumStar, badges, openPage, rewardBox, seal } from '../drawings/book.mjs';

const square = (size, drawing, scale = 1, density = 1.5) => picture(size, size, at(size / 2, size / 2, drawing, scale), { density });

export default {
    book: picture(1190, 600, openPage, { density: 1 }),
    badge_1: square(130, at(0, -3, badges[0]), 0.92, 2.5),
    badge_2: square(130, at(0, 9, badges[1]), 0.81, 2.5),
    complete: square(96, seal),
    giftbox: square(110, at(0, 6, rewardBox())),
    giftbox_open: openGift(materials.red),
    star: square(72, albumStar),
    store: picture(130, 120, at(60, 112, rimmed(chest(materials.blue, at(-20, -8, goldStar, 0.7, -14) + at(22, -8, goldStar, 0.7, 12) + at(0, -16, goldStar, 0.86)), '#fff', 3), 0.86), { density: 1.5 }),
};
