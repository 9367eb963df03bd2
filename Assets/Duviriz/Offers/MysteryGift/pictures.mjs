// What may be inside?: Palette.dark="#3a0f5c" .main="#a04af0" .light="#ecd2ff" .accent="#ffc53d"
import { coin, coinStack } from '../../../../art/drawing/coins.mjs';
import { art, cutOut, foreground, header, icing, riches, sticker } from '../../../../art/drawing/offers.mjs';
import { at, disc, lettering, materials, picture, placed, radial, round, twinkles } from '../../../../art/drawing/screens.mjs';
import { gem, giftBox, giftLid, prop, violet } from '../../../../art/drawing/treasure.mjs';

const mark = (size, fill = '#fff') => lettering('?', size, fill, `stroke="${violet.outline}" stroke-width="${size / 7}"`);
const box = round(giftBox(violet), 4) + at(0, -28, mark(50));
const lid = round(giftLid(violet), 3);
const sealed = box + at(0, -60, lid);

export default {
    art: art(
        disc(320, 300, 310, radial('#fff3c8e0, #e8b8ff80 .5, #e8b8ff00')) +
            placed(sticker(mark(120, '#ffd23f')), [[92, 220, 1, -18], [556, 180, 0.9, 16]]) +
            placed(sticker(mark(80, '#ff8fc8')), [[140, 96, 1, 12], [590, 330, 0.9, -12]]) +
            riches({ width: 600, height: 100, seed: 4 }) +
            cutOut(316, 606, sealed, 4.3, -2) +
            foreground([[70, 634, coinStack(5), 1.15], [570, 636, coinStack(6), 1.15], [510, 640, coinStack(3), 1.15], [130, 624, gem, 1.3, -12],
                [216, 630, coin, 1.1, 8], [420, 630, gem, 1.1, 12], [330, 632, coin, 0.95, -14]]) +
            placed(coin, [[50, 350, 0.8, -24], [500, 70, 0.8, 16]]) + placed(gem, [[40, 440, 0.8, 20]]) +
            twinkles([[200, 160, 1.4], [470, 130, 1.2], [440, 330, 1.3], [60, 130, 1]]),
    ),
    header: header(icing(materials.lilac)),
    // What may be in the box. Its shadows need the margin.
    prizes: picture(230, 236, at(15, 12, foreground([
        [58, 62, sticker(prop(109122)), 0.8, -8], [144, 62, sticker(prop(109123)), 0.76, 8], [146, 136, sticker(gem), 1.5, 12],
        [62, 142, sticker(coin), 1.5, -10], [102, 104, sticker(mark(80, '#ffd23f'))],
    ])), { density: 1.5 }),
};
