// Palette.dark="#5a0f6a" .main="#ff5fb0" .light="#ffd6ee" .accent="#ffc21f"
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { art, bunting, ground, header, sticker } from '../../../../art/drawing/offers.mjs';
import { at, materials, twinkles } from '../../../../art/drawing/screens.mjs';
import { gift, violet } from '../../../../art/drawing/treasure.mjs';

export default {
    art: art(
        ground(320, 634, 290) +
            sticker(at(320, 236, cook({ mood: moods.joyful, lean: -4, behind: left(arm([84, 92], [102, 52], hands.open)) + arm([84, 92], [102, 52], hands.open) }), 1.62) + at(130, 620, gift(materials.teal), 2, -5) + at(520, 620, gift(violet), 1.9, 4)) +
            at(320, 646, coinHeap(420, 70, 1.1)) +
            twinkles([[90, 330, 1.6], [560, 200, 1.3], [520, 500, 1.2]]),
    ),
    header: header(bunting([materials.yellow, materials.teal, materials.lilac, materials.orange])),
};
