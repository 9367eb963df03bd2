// Palette.dark="#5a1a4a" .main="#ff7a4a" .light="#ffd9a0" .accent="#ffb01f"
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { art, awning, ground, header, sticker } from '../../../../art/drawing/offers.mjs';
import { at, icon, materials, twinkles } from '../../../../art/drawing/screens.mjs';

export default {
    art: art(
        ground(320, 634, 290) +
            sticker(icon('hourglass-not-done', 320, 300, 480)) +
            at(320, 646, coinHeap(520, 130, 1.1)) +
            twinkles([[90, 330, 1.6], [560, 200, 1.3], [520, 500, 1.2]]),
    ),
    header: header(awning([materials.red, materials.ivory])),
};
