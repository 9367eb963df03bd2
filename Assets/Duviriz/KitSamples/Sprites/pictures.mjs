import { coin, coinStack } from '../../../../art/drawing/coins.mjs';
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { bigTop, bigWheel, bunting, firework, foils, headerScenery, hills, starrySky, ticket } from '../../../../art/drawing/festive.mjs';
import { cutOut, foreground, header, icing, riches } from '../../../../art/drawing/offers.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { at, disc, material, picture, radial, twinkles } from '../../../../art/drawing/screens.mjs';
import { ware } from '../../../../art/drawing/things.mjs';
import { chest, gem, gemHeap, gift, heart, ruby } from '../../../../art/drawing/treasure.mjs';

const cocoa = material('#c9804a', '#8a4422', '#6b3218', '#4e230e');
const flags = ['#ff6f9c', '#ffd23e', '#5cd0ff'];
const golden = ticket(foils.gold);

const fair =
    starrySky(1600, 160, 50) + at(442, 66, firework('#ff9ad8'), 0.7) + at(1300, 70, firework('#8fe0ff'), 0.7) + at(176, 262, bigWheel()) + at(1440, 258, bigTop(), 0.9) +
    hills(1600, 250, 272, '#56209a') + bunting([0, 0], [550, -10], 30, flags) + bunting([1050, -10], [1600, 0], 30, flags);

const invites = cook({ mood: moods.joyful, lean: -3, behind: left(arm([76, 122], [104, 84], hands.open)) + arm([82, 122], [112, 70], hands.fist, at(0, -20, golden, 0.5, 20)) });
const offers = cook({ mood: moods.joyful, behind: left(arm([80, 104], [106, 62], hands.open)) + arm([80, 104], [106, 62], hands.open) });

export default {
    fair: headerScenery(fair),
    host: headerFigure(invites, { width: 360, x: 160 }),
    tickets: picture(224, 120, at(84, 66, golden, 0.7, -14) + at(140, 60, golden, 0.76, 6), { density: 1.5 }),
    icing: header(icing(cocoa)),
    treasure: picture(660, 700, at(10, 20,
        disc(320, 300, 310, radial('#fff3c8e0, #ffd0a080 .5, #ffd0a000')) + cutOut(320, 250, offers, 1.7) + cutOut(116, 560, gift(ruby), 1.7, -6) + cutOut(540, 470, ware('cupcake', 0, 0, 180), 1, 10) + cutOut(70, 360, ware('lollipop', 0, 0, 150), 1, -14) +
            riches({ width: 600, height: 150, seed: 4 }) + cutOut(322, 610, chest(ruby, at(0, 4, gemHeap(96, 40)) + at(0, -34, heart, 0.7)), 1.9) +
            foreground([[160, 640, coinStack(4), 1.1], [482, 640, coinStack(6), 1.1], [90, 626, gem, 1.2, -14], [560, 632, gem, 1, 12], [250, 640, coin, 1, 8], [400, 640, coin, 1, -10]]) + twinkles([[110, 180, 1.2], [540, 240, 1.2]])), { density: 1.5 }),
};
