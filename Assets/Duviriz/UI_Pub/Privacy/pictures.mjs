import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { shield } from '../../../../art/drawing/emblems.mjs';
import { at, picture, rimmed, shade } from '../../../../art/drawing/screens.mjs';

const guarding = cook({ mood: moods.glad, lean: -4, behind: left(arm([80, 100], [98, 62], hands.open)) + arm([66, 100], [76, 124]), before: at(72, 146, shield, 1.25, 6) });

export default {
    privacy_shield: picture(240, 280, shade(120, 270, 70, 8) + at(118, 116, rimmed(guarding), 0.71)),
};
