// A factory of sweets, pink and violet: Palette.dark="#5a1a5c" .main="#c04a9c" .light="#ffe0f4" .accent="#ffb04d"
import { apron, arm, cook, hands, jacket, left, moods } from '../../../../art/drawing/cook.mjs';
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, disc, materials, path, picture, shade } from '../../../../art/drawing/screens.mjs';
import { factory, landscape, sweet } from '../drawings/sweets.mjs';

const { pink } = materials;
const confectioner = cook({
    mood: moods.joyful, lean: 3, clothes: jacket() + apron(pink),
    behind: left(arm([78, 124], [104, 84], hands.open)) + arm([84, 122], [112, 66], hands.fist) + at(118, 26, sweet, 0.95, -20),
});

export default {
    pattern: patternOf(disc(0, 0, 15, '#fff') + path('M13-5 28-14v28L13 5zM-13-5-28-14v28L-13 5z', '#fff')),
    backdrop: headerScenery(landscape(1600, 214)),
    figure: headerFigure(confectioner, { width: 330, x: 155 }),
    factory: picture(330, 320, at(160, 306, shade(0, 0, 160, 16) + factory), { density: 1.5 }),
};
