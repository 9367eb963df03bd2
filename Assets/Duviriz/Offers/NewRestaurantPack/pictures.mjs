// Palette.dark="#14513a" .main="#4fc46a" .light="#d6f7c0" .accent="#f2364a"
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { stall } from '../../../../art/drawing/emblems.mjs';
import { art, bunting, ground, header, sticker } from '../../../../art/drawing/offers.mjs';
import { at, materials, twinkles } from '../../../../art/drawing/screens.mjs';

export default {
    art: art(
        ground(320, 634, 290) +
            sticker(at(320, 330, stall, 4.6)) +
            at(320, 646, coinHeap(560, 110, 1.1)) +
            twinkles([[90, 330, 1.6], [560, 200, 1.3], [520, 500, 1.2]]),
    ),
    header: header(bunting([materials.red, materials.yellow, materials.blue])),
};
