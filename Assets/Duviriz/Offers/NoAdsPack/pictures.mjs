// Palette.dark="#1a4a8c" .main="#6fc8ff" .light="#dff4ff" .accent="#ffb03d"
import { television } from '../../../../art/drawing/emblems.mjs';
import { art, clouds, ground, header, sticker } from '../../../../art/drawing/offers.mjs';
import { at, materials, twinkles } from '../../../../art/drawing/screens.mjs';
import { gemHeap } from '../../../../art/drawing/treasure.mjs';

export default {
    art: art(
        ground(320, 634, 290) +
            sticker(at(320, 330, television(materials.teal, ''), 4)) +
            at(320, 646, gemHeap(420, 90, 1.4)) +
            twinkles([[90, 330, 1.6], [560, 200, 1.3], [520, 500, 1.2]]),
    ),
    header: header(clouds),
};
