import { pointer } from '../../../../art/drawing/chef.mjs';
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { gear, shield, television, playMark } from '../../../../art/drawing/emblems.mjs';
import { at, disc, down, edge, faceOf, materials, picture, rect, rimmed, shade } from '../../../../art/drawing/screens.mjs';
import { gift, ruby } from '../../../../art/drawing/treasure.mjs';

const guarding = cook({ mood: moods.glad, lean: -4, behind: left(arm([80, 100], [98, 62], hands.open)) + arm([66, 100], [76, 124]), before: at(72, 146, shield, 1.25, 6) });

const { green, navy, orange } = materials;

// A phone on which the player's finger switches tracking on.
const tracking = subject => picture(260, 320,
    shade(130, 306, 104, 11) + rect(40, 12, 170, 296, 30, navy.outline) + rect(40, 8, 170, 294, 30, faceOf(navy), edge(navy.outline, 4)) + rect(51, 20, 148, 270, 21, down('#8fe0ff, #e8f9ff .6, #fff1c8')) + rect(100, 28, 50, 11, 5.5, navy.dark) +
    subject + rect(60, 190, 130, 54, 16, '#fff', edge('#a8c4e0', 2)) + rect(112, 199, 68, 36, 18, faceOf(green), edge(green.outline, 2.5)) + disc(162, 217, 14, '#fff', edge(green.outline, 2)) + at(86, 217, gear, 0.36) +
    at(166, 222, rimmed(pointer, '#fff', 3), 0.74, -12));

export default {
    privacy_shield: picture(240, 280, shade(120, 270, 70, 8) + at(118, 116, rimmed(guarding), 0.71)),
    tracking_no_video: tracking(at(126, 116, television(orange, playMark), 1.1)),
    tracking_reward: tracking(at(125, 172, gift(ruby), 1.1)),
};
