// The band on the tag beside the level popups: `_d` waits in the dark, and `_l` lies over it, lit.
import { at, picture } from '../../../../art/drawing/screens.mjs';
import { band, neon, neonColours, unlit } from '../drawings/band.mjs';

const tag = drawing => picture(120, 120, at(60, 60, drawing), { density: 1.5 });

export default Object.fromEntries(
    band.flatMap((member, index) => [
        [`music${index + 1}_d`, tag(at(0, 0, unlit(member), 0.56))],
        [`music${index + 1}_l`, tag(at(0, 0, neon(member, neonColours[index]), 0.56))],
    ]),
);
