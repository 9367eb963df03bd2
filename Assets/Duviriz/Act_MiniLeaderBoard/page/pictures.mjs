// Couriers in a city, coral and sky: Palette.dark="#17456e" .main="#3a9ee0" .light="#ffe6d8" .accent="#ff8470"
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { cloudBank, headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure, helmet, shirt } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, disc, down, edge, faceOf, material, materials, path, picture, radial, rect, rimmed } from '../../../../art/drawing/screens.mjs';
import { heartOutline } from '../../../../art/drawing/treasure.mjs';
import { asphalt, couriers, goalFlag, houses, lampPost, speedLines, tree } from '../drawings/street.mjs';

const { red, wood } = materials;
const coral = material('#ffc0b0', '#ff8470', '#e0503e', '#8e2618');

const city =
    rect(0, 0, 1600, 230, 0, down('#4ab0f0d0, #c8f0ffe0')) + at(470, 70, cloudBank(), 0.8) + at(1080, 56, cloudBank(), 0.7) + at(1380, 60, cloudBank(), 0.9) +
    houses(1600, 214) + asphalt(1600, 212, 64) +
    at(70, 218, tree) + at(300, 216, tree, 0.9) + at(520, 218, lampPost) + at(610, 216, tree, 0.8) + at(1010, 216, tree, 0.9) + at(1100, 218, lampPost) +
    at(1370, 218, tree) +
    at(170, 258, couriers.yellow, 0.44) + at(1230, 260, couriers.blue, 0.46) + at(1460, 260, couriers.yellow, 0.44);

const parcel = rect(-38, -30, 76, 60, 6, faceOf(wood), edge(wood.outline, 2.6)) + rect(-8, -30, 16, 60, 0, wood.light) +
    at(0, 2, disc(0, 0, 15, '#fff') + path(heartOutline, red.base, 'transform="scale(.44) translate(0 2)"'));
const rider = cook({
    mood: moods.winking, lean: 3, hat: helmet(coral), clothes: shirt(coral),
    behind: left(arm([78, 124], [102, 80], hands.open, '', coral, red)) + at(122, 26, parcel, 0.92, 6) + arm([84, 122], [110, 64], hands.open, '', coral, red),
});

const racer = drawing => picture(130, 112, at(65, 107, drawing, 0.365), { density: 1.5 });

export default {
    pattern: patternOf(path('M-22-16H10V-6H18L26 4V14H20A7 7 0 0 1 6 14H-6A7 7 0 0 1-20 14H-22z', '#fff')),
    backdrop: headerScenery(city),
    figure: headerFigure(rider, { width: 340, x: 155 }),
    scooter_blue: racer(couriers.blue),
    scooter_yellow: racer(couriers.yellow),
    road: picture(300, 76, asphalt(300, 0, 76), { density: 1 }),
    flag_goal: picture(70, 90, at(2, 1, goalFlag), { density: 1.5 }),
    poster: picture(560, 520, disc(280, 270, 250, radial('#fff6e0d0, #ffd0b890 .5, #ffd0b800')) + at(300, 480, speedLines) +
        at(290, 494, rimmed(couriers.coral, '#fff', 3), 1.62), { density: 1.25 }),
};
