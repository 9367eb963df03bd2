// Palette.dark="#6a2410" .main="#ff9a4a" .light="#ffe8c4" .accent="#f0386a"
import { art, awning, ground, header, sticker } from '../../../../art/drawing/offers.mjs';
import { at, materials, placed, twinkles } from '../../../../art/drawing/screens.mjs';
import { basket, heart } from '../../../../art/drawing/treasure.mjs';

export default {
    art: art(
        ground(320, 634, 290) +
            sticker(at(320, 620, basket(placed(heart, [[-36, -8, 1], [0, -24, 1.2], [36, -8, 1]])), 3.6)) +
            twinkles([[90, 330, 1.6], [560, 200, 1.3], [520, 500, 1.2]]),
    ),
    header: header(awning([materials.orange, materials.ivory])),
};
