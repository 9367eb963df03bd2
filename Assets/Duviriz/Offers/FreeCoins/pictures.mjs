// Palette.dark="#1a4a3a" .main="#2fb58a" .light="#d0f5e0" .accent="#ffb01f"
import { coin, coinHeap } from '../../../../art/drawing/coins.mjs';
import { television } from '../../../../art/drawing/emblems.mjs';
import { art, awning, ground, header, sticker } from '../../../../art/drawing/offers.mjs';
import { at, materials, twinkles } from '../../../../art/drawing/screens.mjs';

export default {
    art: art(
        ground(320, 634, 290) +
            sticker(at(320, 300, television(materials.teal, coin), 4)) +
            at(320, 646, coinHeap(580, 150, 1.1)) +
            twinkles([[90, 330, 1.6], [560, 200, 1.3], [520, 500, 1.2]]),
    ),
    header: header(awning([materials.green, materials.ivory])),
};
