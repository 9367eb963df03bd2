// Palette.dark="#5c3208" .main="#f2a92a" .light="#fff0b8" .accent="#e0483a"
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { art, ground, header, icing, sticker } from '../../../../art/drawing/offers.mjs';
import { at, materials, twinkles } from '../../../../art/drawing/screens.mjs';
import { pot, ruby } from '../../../../art/drawing/treasure.mjs';

export default {
    art: art(
        ground(320, 634, 290) +
            sticker(at(320, 620, pot(ruby, coinHeap(110, 50, 0.6)), 3.8)) +
            at(320, 646, coinHeap(600, 80, 1.1)) +
            twinkles([[90, 330, 1.6], [560, 200, 1.3], [520, 500, 1.2]]),
    ),
    header: header(icing(materials.gold)),
};
