// A beach kiosk in summer, turquoise and vanilla: Palette.dark="#0b5a78" .main="#22b4c8" .light="#fff3c8" .accent="#ffb86a"
// The ice cream: with pivot="0.5,0", place `cone` at y, then `scoop_1` to `scoop_3` at y + 212, 310 and 408. It is 660 high.
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { cloudBank, headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure, shirt, sunHat } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, clip, disc, down, each, group, material, materials, path, picture, radial, rect, shade, solid } from '../../../../art/drawing/screens.mjs';
import {
    beachBall, deckchair, kiosk, palm, parasol, sailboat, sandcastle, sea, shore, surfboards,
} from '../drawings/beach.mjs';
import { cone, coneWith, scoops, strawberry } from '../drawings/cone.mjs';

const beach =
    rect(0, 0, 1600, 180, 0, down('#2fb0e4d0, #a4f0fae0')) +
    disc(1210, 70, 120, radial('#fffbe0 .3, #fff3a680 .34, #fff3a600')) +
    at(470, 96, cloudBank(), 0.7) + at(1060, 60, cloudBank(), 0.6) + at(1370, 120, cloudBank(), 0.8) +
    sea(1600, 176, 60) + at(600, 190, sailboat, 0.6) + at(1030, 186, sailboat, 0.45) +
    shore(1600, 234, 40) +
    at(196, 256, kiosk, 0.94) + at(62, 262, palm, 1.06) + at(524, 262, beachBall, 0.8) +
    at(1480, 262, palm, '-1.15 1.15') + at(1390, 262, parasol(), 0.96) + at(1420, 266, deckchair, 0.8) + at(1276, 264, sandcastle, 0.8) +
    at(1160, 260, surfboards, 0.72) + at(1540, 264, beachBall, 0.7);

const blouse = material('#ffe9f2', '#ff9cc0', '#ec5f96', '#a02c62');
const palms = group([-30, -6, 20].map((x, index) => at(x, 112 + (index % 2) * 22, disc(0, 0, 5, '#fff'))).join(''), clip(path('M-44 60h88v110h-88z', '#000')));

// A golden stand, seen from the front: the cone goes through its ring, which is 112 above the ground.
const { yellow } = materials;
const leg = solid('M52-112c20 34 2 66 30 98l-16 4c-30-34-8-66-28-96z', yellow);
const holder =
    shade(0, 0, 118, 14) + solid('M-92-12C-92-24-50-30 0-30S92-24 92-12 50 6 0 6-92 0-92-12z', yellow) + leg + at(0, 0, leg, '-1 1') +
    solid('M-62-118Q0-90 62-118v14Q0-72-62-104z', yellow) +
    each([-62, 62], x => solid(`M${x - 12}-111a12 12 0 0 1 24 0 12 12 0 0 1-24 0z`, yellow));

const scoopPicture = ({ drawing }) => picture(216, 230, at(108, 200, drawing), { density: 1.5 });

export default {
    pattern: patternOf(path('M-15-2H15L2 27q-2 3-4 0zM-17-7a17 17 0 0 1 34 0q0 3-3 3h-28q-3 0-3-3z', '#fff')),
    backdrop: headerScenery(beach),
    figure: headerFigure(
        cook({ mood: moods.joyful, lean: 3, hat: sunHat(), clothes: shirt(blouse, palms),
            behind: left(arm([78, 124], [104, 92], hands.open, '', blouse, strawberry)) + at(118, 26, coneWith(2), 0.27, 8) +
                arm([84, 122], [112, 70], hands.fist, '', blouse, strawberry) }),
        { width: 340, x: 155 },
    ),
    cone: picture(200, 288, at(100, 42, cone), { density: 1.5 }),
    holder: picture(240, 148, at(120, 132, holder), { density: 1 }),
    scoop_1: scoopPicture(scoops[0]),
    scoop_2: scoopPicture(scoops[1]),
    scoop_3: picture(216, 264, at(108, 234, scoops[2].drawing), { density: 1.5 }),
};
