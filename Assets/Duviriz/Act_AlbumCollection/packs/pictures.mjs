// The card packs of the five levels, and what flies off when they are torn open.
import { at, down, path, picture, rimmed, times } from '../../../../art/drawing/screens.mjs';
import { bookSign, worlds } from '../drawings/book.mjs';
import { pack, pieces } from '../drawings/pack.mjs';

const levels = [1, 2, 3, 4, 5];
const piece = (drawing, index) => (index === 1 ? picture(280, 84, at(140, 42, drawing), { density: 1.5 }) : picture(60, 60, at(30, 30, drawing), { density: 1.5 }));

export default {
    ...Object.fromEntries(levels.map(level => [`kb_main${level}`, picture(280, 360, at(140, 190, pack(level)), { density: 1.5 })])),
    ...Object.fromEntries(levels.flatMap(level => pieces(level).map((drawing, index) => [`kb_sub${level}_${index + 1}`, piece(drawing, index)]))),
    ...Object.fromEntries([1, 2].map(phase => [`album_${phase}`, picture(150, 150, at(76, 78, rimmed(at(0, 0, bookSign(worlds.spring, phase), 1, -5), '#fff', 3), 1.06), { density: 1.5 })])),
    rays: picture(700, 700, at(350, 350, times(14, index => at(0, 0, path('M0 0-42-350H42z', down('#ffffff00, #ffffff90')), 1, (index * 360) / 14))), { density: 0.5 }),
};
