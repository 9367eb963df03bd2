// The notice board of a bright kitchen: Palette.dark="#1f5a3c" .main="#4cae6e" .light="#e8f8c8" .accent="#ffcf6a"
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import {
    at, disc, edge, faint, line, material, materials, path, picture, rect, rimmed, sideOf, solid,
} from '../../../../art/drawing/screens.mjs';
import { clipboard, note } from '../drawings/clipboard.mjs';
import { kitchen } from '../drawings/room.mjs';

const { green, pine, red, yellow } = materials;

// ---- what she holds

const pencil = solid('M-5 0H5V-48H-5z', yellow, 2, sideOf) + solid('M-5 0H5L0 13z', pine, 1.8) + path('M-2 8H2L0 13z', '#3a1c10') +
    rect(-5, -58, 10, 11, 3, red.base, edge(red.outline, 1.8));

const turnCourse = 'M-27-4A27 27 0 0 1 17-21';
const turnArrow = colour => line(turnCourse, colour.outline, 15) + solid('M9-38 33-14 6-4z', colour, 3) + line(turnCourse, colour.base, 9);
const turning = colour => turnArrow(colour) + at(0, 0, turnArrow(colour), 1, 180);
const white = material('#ffffff', '#ffffff', '#e2f2ff', '#1c5fb0');

// A note for one task: its picture and what to do on the tinted part, progress and rewards below.
const taskNote = rect(4, 8, 152, 196, 22, '#1a3a28', faint(0.35)) + rect(2, 2, 152, 196, 22, '#fffaf0', edge('#b98a4c', 4)) +
    path('M6 126V24Q6 6 24 6H132Q150 6 150 24V126z', '#e3f3c2') + line('M6 126H150', '#b5d68a', 3);

const stampRing = disc(0, 0, 52, 'none', edge(green.base, 6)) + disc(0, 0, 43, 'none', edge(green.base, 2.5));

export default {
    pattern: patternOf(path('M-15-14q0-4 4-4h22q4 0 4 4v30q0 4-4 4h-22q-4 0-4-4zM-9-6v4H9v-4zM-9 3v4H9V3zM-9 12v4H4v-4z', '#fff', 'fill-rule="evenodd"')),
    backdrop: headerScenery(kitchen),
    figure: headerFigure(
        cook({ mood: moods.winking, lean: -3, behind: left(arm([78, 120], [102, 62], hands.fist, pencil)) +
            arm([76, 130], [94, 126], ''), before: at(70, 96, clipboard, 0.84, 10) + at(108, 130, hands.fist, 1, -60) }),
        { width: 320, x: 160 },
    ),
    // One note for another.
    change_task: picture(236, 140, rimmed(at(58, 28, note('#fff3a6', red, 1), 1.15, -7) + at(178, 28, note('#bfeaff', yellow, 0), 1.15, 7) +
        at(118, 74, turning(green)), '#fff', 2.5), { density: 1.5 }),
    task_note: picture(160, 208, taskNote, { slice: '34,132,34,40' }),
    swap: picture(64, 64, at(32, 32, turning(white), 0.68)), // on a blue button
    stamp_done: picture(132, 132, at(66, 66, stampRing + line('M-24 2-7 20 27-20', '#fff', 20) +
        line('M-24 2-7 20 27-20', green.base, 13), 1, -12), { density: 1.5 }),
};
