// Palette.dark="#33206e" .main="#8a6cf2" .light="#dcd2ff" .accent="#2fd6c3"
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { playMark, television } from '../../../../art/drawing/emblems.mjs';
import { art, ground, header, icing, sticker } from '../../../../art/drawing/offers.mjs';
import { at, materials, twinkles } from '../../../../art/drawing/screens.mjs';
import { violet } from '../../../../art/drawing/treasure.mjs';

export default {
    art: art(
        ground(320, 634, 290) +
            sticker(at(320, 330, television(violet, playMark), 4)) +
            at(320, 646, coinHeap(520, 110, 1.1)) +
            twinkles([[90, 330, 1.6], [560, 200, 1.3], [520, 500, 1.2]]),
    ),
    header: header(icing(materials.lilac)),
};
