import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { epaulettes, showCoat, topHat } from '../../../../art/drawing/outfits.mjs';
import { at, materials } from '../../../../art/drawing/screens.mjs';
import { tickets } from './pass.mjs';

const { gold, red } = materials;

export const ringmaster = cook({
    mood: moods.joyful, lean: 3, hat: topHat(), clothes: showCoat() + epaulettes,
    behind: left(arm([78, 124], [98, 92], hands.open, '', red, gold)) + at(152, 16, tickets.golden, 0.76, -24) +
        arm([84, 124], [106, 58], hands.fist, '', red, gold),
});
