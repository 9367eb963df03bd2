// What a skip does: it leaps over the ad, to the reward behind it.
import { playMark, television } from '../../../../art/drawing/emblems.mjs';
import { at, dashed, line, materials, picture, placed, rimmed, round, shade, twinkles } from '../../../../art/drawing/screens.mjs';
import { gift, ruby, violet } from '../../../../art/drawing/treasure.mjs';
import { skipToken } from '../../../../art/drawing/wares.mjs';

export default {
    skip_leap: picture(
        560, 230,
        shade(280, 212, 96, 12) + shade(462, 212, 74, 10) +
            at(280, 158, round(rimmed(television(violet, playMark), '#fff', 2), 3), 1.14) +
            line('M98 170C110 20 380-10 440 96', '#fff', 9) + line('M98 170C110 20 380-10 440 96', materials.teal.base, 5, dashed(0.1, 13)) +
            at(462, 210, rimmed(gift(ruby), '#fff', 2), 1.22) +
            placed(rimmed(skipToken, '#fff', 2.5), [[92, 158, 0.86, -14], [252, 44, 0.98, 8]]) +
            twinkles([[398, 150, 1.1], [530, 84, 1.2], [180, 40, 0.9], [28, 96, 0.8]]),
        { density: 1.5 },
    ),
};
