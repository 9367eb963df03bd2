// A mine before an old temple: Palette.dark="#3a1d4a" .main="#a8602c" .light="#ffe6b0" .accent="#2fc4b8"
import { at, picture, rimmed, twinkles } from '../../../../art/drawing/screens.mjs';
import { bed, bricks, chips, frame, pickaxe, plate } from '../drawings/digging.mjs';
import { door, lastBox, mineScene, openBoxes, phaseBoxes, treasure } from '../drawings/mine.mjs';

const numbered = (name, drawings, size) => Object.fromEntries(drawings.map((drawing, index) => [`${name}_${index + 1}`,
    picture(size, size, drawing, { density: 1.5 })]));

export default {
    backdrop: picture(1600, 1080, mineScene(), { density: 0.5 }),
    door: picture(520, 560, at(260, 281, door), { density: 1 }),
    board: picture(120, 120, frame, { density: 1.5, slice: '44,44,44,44' }),
    bed: picture(56, 56, bed, { density: 1 }),
    ...numbered('brick', bricks, 56),
    ...numbered('chip', chips, 32),
    pickaxe: picture(130, 130, at(65, 65, pickaxe), { density: 1.5 }),
    ...Object.fromEntries([...phaseBoxes, lastBox].map((box, index) => [`gift_${1001 + index}`,
        picture(110, 110, at(55, 57, rimmed(box, '#fff3c8', 2.5)), { density: 1.5 })])),
    ...Object.fromEntries(openBoxes.map((box, index) => [`gift_${1001 + index}_open`, picture(160, 160, at(80, 84, box, 1.15))])),
    treasure: picture(760, 520, at(380, 496, treasure) + twinkles([[120, 250, 2], [640, 220, 2.4], [470, 90, 1.6], [250, 420, 1.5]]), { density: 1 }),
    pickaxe_plate: picture(190, 76, plate, { density: 1.5 }),
};
