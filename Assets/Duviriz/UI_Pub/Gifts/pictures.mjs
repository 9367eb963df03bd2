import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { rocket } from '../../../../art/drawing/emblems.mjs';
import { at, disc, materials, picture, placed, radial, rimmed, twinkles } from '../../../../art/drawing/screens.mjs';
import { confetti, gift, goldStar, ruby, violet } from '../../../../art/drawing/treasure.mjs';

const welcoming = cook({ mood: moods.glad, lean: 4, behind: left(arm([84, 92], [102, 52], hands.open)) + arm([70, 92], [92, 116]) });
const presents = at(-84, 214, gift(materials.green), 0.56, -4) + at(104, 214, gift(violet), 0.8, 2);

const puff = disc(0, 0, 30, radial('#fff, #fff .6, #d9d2ec', 0.4, 0.3, 0.75));
const smoke = placed(puff, [[112, 290, 0.8], [62, 336, 1.1], [160, 326, 1.2], [110, 340, 1.4], [210, 356, 0.9], [44, 366, 0.7]]);

export default {
    return_cook: picture(360, 380, at(176, 158, rimmed(welcoming + presents), 0.98) + twinkles([[52, 120, 1], [304, 170, 1.2], [326, 232, 0.7]]), { density: 1.5 }),
    version_gift: picture(
        340, 400,
        rimmed(at(176, 150, rocket, 2.1, 22) + smoke + at(236, 384, gift(ruby), 1.05, 4)) +
            placed(goldStar, [[60, 90, 0.8, -14], [296, 190, 0.6, 20]]) +
            confetti([[110, 40, 30], [304, 90, -30], [30, 170, 60], [292, 246, 10]]) + twinkles([[40, 236, 1], [290, 40, 1.1]]),
        { density: 1.5 },
    ),
};
