// One album's own pictures. `faces` are cards to show off; `looks` is how the cook dresses.
import { arm, bothHands, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { bunting, headerScenery } from '../../../../art/drawing/festive.mjs';
import { cutOut } from '../../../../art/drawing/offers.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, disc, each, edge, faceOf, faint, line, materials, picture, placed, radial, rect, rimmed, round, twinkles } from '../../../../art/drawing/screens.mjs';
import { bow, confetti, goldStar } from '../../../../art/drawing/treasure.mjs';
import { book, worlds } from './book.mjs';
import { front, goldRing, levelStar } from './frame.mjs';

const { gold } = materials;

// A whole card around its middle, without its name.
const faceUp = ({ drawing }, level, isGolden) =>
    front + at(-92, -122, drawing) + (isGolden ? at(0, 4, goldRing, 0.91) : '') + at(0, 54, placed(levelStar(true), Array.from({ length: level }, (_, index) => [(index - (level - 1) / 2) * 26, 0]))) +
    line('M-50 96H50', '#d8a868', 7, faint(0.7));

const standing = (name, phase, scale) => at(237, 272, book(worlds[name], phase), scale, -5);
const ribbon =
    round(rect(-20, -214, 40, 424, 0, faceOf(gold), edge(gold.outline, 3)), 4, '#8a3a00') + round(rect(-172, -30, 330, 40, 0, faceOf(gold), edge(gold.outline, 3)), 4, '#8a3a00') + at(0, -8, bow(gold), 3.2);

export const albumWorld = ({ name, header, ground, flags, backdrop, motif, looks }) => ({
    backdrop: picture(1600, 1080, backdrop(), { density: 0.5 }),
    header: headerScenery(header),
    ground: picture(1600, 260, ground, { density: 0.75 }),
    garland: picture(1600, 112, each([0, 400, 800, 1200], x => bunting([x, 6], [x + 400, 6], 24, flags, 9)), { density: 0.75 }),
    pattern: patternOf(motif),
    figure: headerFigure(
        cook({ mood: moods.joyful, lean: -3, ...looks.wears,
            behind: left(arm([76, 122], [104, 84], hands.open, '', looks.cloth, looks.trim)) + at(122, 38, book(worlds[name], 1), 0.27, 8) + arm([84, 122], [110, 84], hands.fist, '', looks.cloth, looks.trim) }),
        { width: 340, x: 146 },
    ),
});

// Shown by its popups.
export const albumCovers = ({ name, looks, faces }) => ({
    cover_1: picture(470, 500, standing(name, 1, 0.94), { density: 1.2 }),
    cover_2: picture(470, 500, standing(name, 2, 0.94), { density: 1.2 }),
    finished: picture(470, 500, standing(name, 2, 0.94) + at(237, 272, ribbon, 0.94, -5), { density: 1.2 }),
    trailer: picture(640, 500,
        disc(320, 260, 250, radial('#fff8d0c0 .2, #ffe27a70 .6, #ffe27a00')) +
            each([[126, 214, -19], [514, 214, 19], [200, 158, -9], [440, 158, 9]], ([x, y, turn], index) => cutOut(x, y, faceUp(...faces[index]), 0.8, turn)) +
            at(320, 172, rimmed(cook({ mood: moods.joyful, ...looks.wears }), '#fff', 3), 1.08) + at(322, 378, book(worlds[name], 1), 0.5, -4) + at(320, 366, bothHands(166, 0), 1.1) +
            confetti([[60, 70, 20], [580, 84, -30], [250, 34, 60], [400, 30, 10], [40, 330, 40], [604, 340, -20]]) + placed(goldStar, [[80, 420, 1.3, -14], [566, 420, 1.3, 14], [150, 462, 0.8], [500, 464, 0.8]]) +
            twinkles([[150, 60, 1.3], [500, 50, 1.1], [40, 250, 1], [600, 240, 1.2]]), { density: 1.2 }),
});
