// Palette.dark="#4a0a1e" .main="#b8203c" .light="#ffd9b0" .accent="#ffb81f"
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { art, awning, ground, header, sticker } from '../../../../art/drawing/offers.mjs';
import { at, materials, twinkles } from '../../../../art/drawing/screens.mjs';
import { chest, gemHeap } from '../../../../art/drawing/treasure.mjs';

export default {
    art: art(
        ground(320, 634, 290) +
            sticker(at(320, 600, chest(materials.wood, gemHeap(100, 60, 0.9)), 4)) +
            at(320, 646, coinHeap(560, 90, 1.1)) +
            twinkles([[90, 330, 1.6], [560, 200, 1.3], [520, 500, 1.2]]),
    ),
    header: header(awning([materials.red, materials.gold])),
};
