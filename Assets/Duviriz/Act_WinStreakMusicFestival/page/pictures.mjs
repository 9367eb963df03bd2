// An open-air stage at night, violet and neon: Palette.dark="#1c0a4a" .main="#5a1fb0" .light="#c8a8ff" .accent="#ff3fa8"
import { cook, arm, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { headerScenery, hills, lightString, starrySky } from '../../../../art/drawing/festive.mjs';
import { across, at, down, edge, faceOf, icon, materials, oval, path, picture, rect, rimmed, star } from '../../../../art/drawing/screens.mjs';

const { gold, navy } = materials;
const beam = (x, turn, colour) => at(x, 0, path('M-8 0h16l70 300h-156z', down(colour + 'a0, ' + colour + '00')), 1, turn);
const instrument = name => picture(200, 200, rimmed(icon(name, 100, 100, 180), '#fff', 3));

export default {
    backdrop: headerScenery(starrySky(1600, 170, 60) + beam(200, -12, '#ff5fc0') + beam(380, 14, '#5fe0ff') + beam(1230, -14, '#8f7aff') + beam(1410, 12, '#ff5fc0') + hills(1600, 258, 272, '#2c1068') + lightString([0, 0], [560, -6], 24) + lightString([1040, -6], [1600, 0], 24)),
    figure: picture(330, 260, at(130, 132, rimmed(cook({ mood: moods.joyful, behind: left(arm([74, 122], [90, 30], hands.open)) + arm([80, 116], [86, 86], hands.fist) }) + icon('microphone', 76, 40, 70, 30), '#fff', 3), 0.84), { density: 1.5 }),
    stage: picture(900, 300, oval(450, 180, 440, 90, navy.outline) + oval(450, 150, 440, 90, across('#5a2cb0, #b06aff .5, #5a2cb0'), edge('#ff5fc0', 6))),
    guitar: instrument('guitar'),
    drum: instrument('drum'),
    microphone: instrument('studio-microphone'),
    singer: instrument('woman-singer-medium-light'),
    sign: picture(160, 160, at(80, 84, path(star(5, 70, 38, 8), faceOf(gold), edge(gold.outline, 4)))),
    backdrop_full: picture(1600, 720, rect(0, 0, 1600, 720, 0, down('#1c0a4a, #5a1fb0 .6, #c83fa8')), { density: 0.5 }),
};
