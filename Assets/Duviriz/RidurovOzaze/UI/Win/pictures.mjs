import { arm, cook, hands, left, moods, spoon } from '../../../../../art/drawing/cook.mjs';
import { at, picture, placed, rimmed, twinkles } from '../../../../../art/drawing/screens.mjs';
import { confetti, goldStar } from '../../../../../art/drawing/treasure.mjs';

const cheering = cook({
    mood: moods.joyful,
    lean: -5,
    kick: 45,
    behind: left(arm([84, 88], [100, 52], hands.fist, at(0, 0, spoon, 1, 12))) + arm([84, 84], [104, 44], hands.open),
});

export default {
    win_chef: picture(
        280, 330,
        at(142, 138, rimmed(cheering), 0.85) +
            placed(goldStar, [[244, 84, 0.66, 16], [40, 246, 0.5, -20], [246, 236, 0.4, 30]]) +
            confetti([[30, 44, 30], [236, 30, -30], [262, 128, 60], [22, 206, -50], [62, 290, 20], [226, 282, 70], [54, 18, -20]]) +
            twinkles([[264, 46, 0.7], [18, 76, 0.6]]),
    ),
};
