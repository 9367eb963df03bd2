// A cookery school: Palette.dark="#134a5c" .main="#2a9d9a" .light="#e0fff0" .accent="#ff9d4a"
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure, mortarboard } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, edge, faceOf, material, materials, oval, path, rect } from '../../../../art/drawing/screens.mjs';
import { classroom } from '../drawings/classroom.mjs';

const { navy, red } = materials;
const parchment = material('#fffdf2', '#fff0cc', '#eccb8e', '#a8752c');

const scroll = rect(-44, -13, 88, 26, 13, faceOf(parchment), edge(parchment.outline, 2.6)) + oval(38, 0, 6, 10, parchment.dark, edge(parchment.outline, 2)) +
    rect(-9, -14, 18, 28, 4, red.base, edge(red.outline, 2.2));

export default {
    pattern: patternOf(path('M0-17 26-6 0 5-26-6zM-15 4 0 10 15 4v9Q0 21-15 13z', '#fff')),
    backdrop: headerScenery(classroom),
    figure: headerFigure(
        cook({ mood: moods.joyful, lean: 3, hat: mortarboard(navy), behind: left(arm([78, 124], [104, 84], hands.open)) + at(116, 30, scroll, 0.95, -58) +
            arm([84, 122], [112, 62], hands.fist) }),
        { width: 340, x: 160 },
    ),
};
