// The card packs of the five levels, and what flies off when they are torn open.
import { at, picture } from '../../../../art/drawing/screens.mjs';
import { pack, pieces } from '../drawings/pack.mjs';

const levels = [1, 2, 3, 4, 5];
const piece = (drawing, index) => (index === 1 ? picture(280, 84, at(140, 42, drawing), { density: 1.5 }) : picture(60, 60, at(30, 30, drawing), { density: 1.5 }));

export default {
    ...Object.fromEntries(levels.map(level => [`kb_main${level}`, picture(280, 360, at(140, 190, pack(level)), { density: 1.5 })])),
    ...Object.fromEntries(levels.flatMap(level => pieces(level).map((drawing, index) => [`kb_sub${level}_${index + 1}`, piece(drawing, index)]))),
};
