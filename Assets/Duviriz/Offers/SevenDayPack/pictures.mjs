// Palette.dark="#123a7a" .main="#3f7df2" .light="#cfe2ff" .accent="#ffc53d"
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { art, ground, header, icing, sticker } from '../../../../art/drawing/offers.mjs';
import { at, icon, materials, twinkles } from '../../../../art/drawing/screens.mjs';

export default {
    art: art(
        ground(320, 634, 290) +
            sticker(icon('spiral-calendar', 320, 300, 480)) +
            at(320, 646, coinHeap(520, 110, 1.1)) +
            twinkles([[90, 330, 1.6], [560, 200, 1.3], [520, 500, 1.2]]),
    ),
    header: header(icing(materials.blue)),
};
