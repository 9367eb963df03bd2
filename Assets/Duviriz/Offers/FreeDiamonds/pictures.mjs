// Palette.dark="#1c1a5e" .main="#5a5ff0" .light="#d6d9ff" .accent="#2fd0f5"
import { playMark, television } from '../../../../art/drawing/emblems.mjs';
import { art, ground, header, icing, sticker } from '../../../../art/drawing/offers.mjs';
import { at, materials, twinkles } from '../../../../art/drawing/screens.mjs';
import { gemHeap, violet } from '../../../../art/drawing/treasure.mjs';

export default {
    art: art(
        ground(320, 634, 290) +
            sticker(at(320, 300, television(violet, playMark), 4)) +
            at(320, 646, gemHeap(520, 170, 1.5)) +
            twinkles([[90, 330, 1.6], [560, 200, 1.3], [520, 500, 1.2]]),
    ),
    header: header(icing(materials.navy)),
};
