import { arm, bothHands, cook, moods } from '../../../../art/drawing/cook.mjs';
import { at, mirrored, picture, placed, rimmed, twinkles } from '../../../../art/drawing/screens.mjs';
import { goldStar, heart } from '../../../../art/drawing/treasure.mjs';

const hoping = cook({ mood: moods.winking, lean: -6, behind: mirrored(arm([82, 112], [60, 128], '')), before: at(0, 132, goldStar, 2) + bothHands(88, 130) });

export default {
    rating_cook: picture(
        360, 380,
        at(180, 158, rimmed(hoping), 0.98) + placed(heart, [[58, 150, 0.8, -18], [296, 110, 0.6, 16], [76, 84, 0.45, -8]]) + twinkles([[292, 250, 1.1], [66, 270, 0.8]]),
        { density: 1.5 },
    ),
};
