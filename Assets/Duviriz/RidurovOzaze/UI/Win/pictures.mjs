import { arm, cook, hands, left, moods, spoon } from '../../../../../art/drawing/cook.mjs';
import { at, mirrored, path, picture, placed, rimmed, star, twinkles } from '../../../../../art/drawing/screens.mjs';
import { confetti, goldStar } from '../../../../../art/drawing/treasure.mjs';

const cheering = cook({
    mood: moods.joyful,
    lean: -5,
    kick: 45,
    behind: left(arm([84, 88], [100, 52], hands.fist, at(0, 0, spoon, 1, 12))) + arm([84, 84], [104, 44], hands.open),
});

// It closes what a win has brought. Rewards lie on its middle.
const tan = '#e6c08a';
const flourish = path(star(5, 17, 9, 3), tan) +
    mirrored(path('M34-3.500Q90-3.500 158-1.200a1.200 1.200 0 0 1 0 2.400Q90 3.500 34 3.500a3.500 3.500 0 0 1 0-7z', tan) + at(178, 0, path(star(4, 11, 4, 1), tan)));

export default {
    flourish: picture(384, 36, at(192, 18, flourish)),
    win_chef: picture(
        280, 330,
        at(142, 138, rimmed(cheering), 0.85) +
            placed(goldStar, [[244, 84, 0.66, 16], [40, 246, 0.5, -20], [246, 236, 0.4, 30]]) +
            confetti([[30, 44, 30], [236, 30, -30], [262, 128, 60], [22, 206, -50], [62, 290, 20], [226, 282, 70], [54, 18, -20]]) +
            twinkles([[264, 46, 0.7], [18, 76, 0.6]]),
    ),
};
