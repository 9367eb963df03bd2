// The game's cook in parts, for the places where she moves as a character. Each part lies around its joint, 0,0, and is as
// large as in cook.mjs. The limbs hang down, and are those at the right of the picture.
import { apron, blankFace, eyes, hairColours, hairstyles, hands, jacket, leg, linen, loweredLids, moods, neckerchief, nose, toque } from './cook.mjs';
import { across, at, edge, line, materials, mirrored, oval, rect, round } from './screens.mjs';

const { black } = hairColours;
const { red } = materials;
const [hairBehind, fringe] = hairstyles.waves(black);
const around = (x, y, drawing) => at(-x, -y, drawing);

// A sleeve is open at its upper end there where it covers the other half, so that no line crosses the elbow.
const cloth = across(`${linen.base}, ${linen.light} .3, ${linen.base} .6, ${linen.dark}`);
const upperArm = rect(-13, -13, 26, 66, 13, cloth, edge(linen.outline, 2.5));
const forearm =
    rect(-11.8, -11.8, 23.6, 49, 11.8, cloth) + line('M-13 0V35M13 0V35', linen.outline, 2.5, 'stroke-linecap="butt"') +
    rect(-15, 28, 30, 11, 4, red.base, edge(red.outline, 2));

const brows = mood => mirrored(line(mood.brow, black.dark, 3.8));

export const cookParts = {
    hair: around(0, 56, hairBehind),
    leg: at(0, 0, leg),
    jacket: around(0, 134, round(jacket(), 5)),
    apron: around(0, 130, round(apron(), 5)),
    scarf: around(0, 62, round(neckerchief(), 4)),
    upperArm,
    forearm,
    fist: at(0, 2, hands.fist, 1, 180),
    open: at(0, 2, hands.open, 1, 180),
    face: around(0, 54, blankFace() + fringe),
    eyes: eyes(moods.glad, true),
    laughingEyes: eyes(moods.joyful, true),
    closedEyes: loweredLids(true),
    brows: brows(moods.glad),
    kindBrows: brows(moods.kind),
    gentleSmile: nose() + at(0, 32, moods.kind.mouth),
    smile: nose() + at(0, 32, moods.glad.mouth),
    laugh: nose() + at(0, 32, moods.joyful.mouth),
    amazed: nose() + at(0, 36, oval(0, 4, 8, 10, '#8e1f2e', edge('#7a2426', 2.2)) + oval(0, 9, 5, 4, '#ff7c8a')),
    hat: around(0, -56, toque),
};
