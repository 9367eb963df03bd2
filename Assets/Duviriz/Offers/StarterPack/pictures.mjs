// Palette.dark="#0f4a5c" .main="#35c8b8" .light="#c4f5e4" .accent="#ff8a3d"
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { art, ground, header, icing, sticker } from '../../../../art/drawing/offers.mjs';
import { at, materials, twinkles } from '../../../../art/drawing/screens.mjs';
import { gift, ruby, violet } from '../../../../art/drawing/treasure.mjs';

export default {
    art: art(
        ground(320, 634, 290) +
            sticker(at(320, 236, cook({ mood: moods.glad, lean: 4, behind: left(arm([84, 92], [102, 52], hands.open)) + arm([84, 92], [102, 52], hands.open) }), 1.62) + at(150, 636, gift(ruby), 1.9, -4) + at(500, 636, gift(violet), 1.7, 4)) +
            at(320, 646, coinHeap(420, 110, 1.1)) +
            twinkles([[90, 330, 1.6], [560, 200, 1.3], [520, 500, 1.2]]),
    ),
    header: header(icing(materials.orange)),
};
