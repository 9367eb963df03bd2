// A stadium kitchen, orange and navy: Palette.dark="#14244e" .main="#3058b4" .light="#ffe4b8" .accent="#ff9a3a"
import { apron, arm, cook, hands, jacket, left, moods, neckerchief } from '../../../../art/drawing/cook.mjs';
import { bunting, headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, materials, path, picture, shade, star, twinkles } from '../../../../art/drawing/screens.mjs';
import { arena, plate, trophy } from '../drawings/contest.mjs';

const { navy, orange } = materials;

const contestant = cook({
    mood: moods.joyful, lean: 3, clothes: jacket() + apron(orange) + neckerchief(navy),
    behind: left(arm([78, 124], [100, 74], hands.fist, '', undefined, navy)) + at(120, 20, plate, 0.92) + arm([84, 122], [112, 64], hands.open, '', undefined, navy),
});

export default {
    pattern: patternOf(path(star(5, 20, 10, 3), '#fff')),
    backdrop: headerScenery(arena),
    figure: headerFigure(contestant, { width: 330, x: 155 }),
    bunting: picture(240, 56, bunting([0, 4], [240, 4], 12, ['#ff9a3a', '#fff6e4', '#5fa8ff', '#ffd23e'], 6)),
    trophy: picture(300, 360, at(150, 346, shade(0, 0, 122, 16) + trophy, 0.87) + twinkles([[40, 60, 1.6], [262, 110, 1.9], [232, 24, 1.1]]), { density: 1.25 }),
};
