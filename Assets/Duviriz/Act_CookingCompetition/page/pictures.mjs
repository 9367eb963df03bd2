// A stadium kitchen, orange and navy: Palette.dark="#14244e" .main="#3058b4" .light="#ffe4b8" .accent="#ff9a3a"
import { apron, arm, cook, hands, jacket, left, moods, neckerchief } from '../../../../art/drawing/cook.mjs';
import { bunting, headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, faceOf, line, materials, path, picture, rect, star, twinkles } from '../../../../art/drawing/screens.mjs';
import { glowAt, judges, plate, spotlight, stand, station, trophy } from '../drawings/contest.mjs';

const { navy, orange, pine } = materials;
const flags = ['#ff9a3a', '#ffe4b8', '#5fc8f0'];

const arena =
    spotlight(330, 14) + spotlight(560, 24) + spotlight(1040, -24) + spotlight(1270, -14) +
    at(-10, 214, stand(560, 3)) + at(1060, 214, stand(560, 3, 8)) + glowAt(800, 230, 260) +
    rect(0, 236, 1600, 40, 0, faceOf(pine)) + line('M0 236H1600', pine.outline, 2.5) +
    at(170, 256, station, 0.86) + at(560, 258, station, 0.66) + at(1230, 256, judges, 0.98) + at(1460, 258, station, 0.78) +
    bunting([60, -6], [540, -14], 22, flags, 9) + bunting([1060, -14], [1540, -6], 22, flags, 9);

const contestant = cook({
    mood: moods.joyful, lean: 3, clothes: jacket() + apron(orange) + neckerchief(navy),
    behind: left(arm([78, 124], [100, 74], hands.fist, '', undefined, navy)) + at(120, 20, plate, 0.92) + arm([84, 122], [112, 64], hands.open, '', undefined, navy),
});

export default {
    pattern: patternOf(path(star(5, 20, 10, 3), '#fff')),
    backdrop: headerScenery(arena),
    figure: headerFigure(contestant, { width: 330, x: 155 }),
    trophy: picture(300, 360, at(150, 346, trophy) + twinkles([[40, 60, 1.6], [262, 110, 1.9], [232, 24, 1.1]]), { density: 1.25 }),
};
