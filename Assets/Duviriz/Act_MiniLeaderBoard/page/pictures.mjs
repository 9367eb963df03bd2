// Couriers in a city, coral and sky: Palette.dark="#14406e" .main="#3f9ee0" .light="#e0f4ff" .accent="#ff7a5c"
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure, helmet, shirt } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, disc, down, edge, faceOf, faint, materials, path, picture, rect, rimmed, round, times } from '../../../../art/drawing/screens.mjs';
import { heartOutline } from '../../../../art/drawing/treasure.mjs';
import { champion, cityHeader, coral, dash, delivery, goalFlag, racers } from '../drawings/street.mjs';

const { red, wood } = materials;

const parcel = round(rect(-42, -34, 84, 68, 7, faceOf(wood), edge(wood.outline, 2.6)), 4, wood.outline) + rect(-9, -34, 18, 68, 0, wood.light) +
    at(0, 2, disc(0, 0, 18, '#fff') + path(heartOutline, red.base, 'transform="scale(.52) translate(0 2)"'));
const rider = cook({
    mood: moods.winking, lean: 3, hat: helmet(coral), clothes: shirt(coral),
    behind: left(arm([78, 124], [102, 80], hands.open, '', coral, red)) + at(124, 22, parcel, 0.96, 6) + arm([84, 122], [110, 64], hands.open, '', coral, red),
});

// A lane is a strip of asphalt with a line along each side, its dashes, and the line under the flag.
const lane = rect(1, 1, 78, 58, 19, '#fff8ea') + rect(1, 0, 78, 57, 18, '#3e4260') + rect(3, 3, 74, 53, 16, down('#7a80a6, #5f6690 .4, #686f98')) +
    rect(7.5, 7.5, 65, 44, 12, 'none', edge('#e4e6f6', 2), faint(0.75));
const chequers = times(8, row => times(3, column => rect(column * 6, row * 6, 6, 6, 0, (row + column) % 2 ? '#fff' : '#23213f')));

const onTheRoad = drawing => picture(130, 112, at(68, 108, drawing, 0.45), { density: 1.5 });

export default {
    pattern: patternOf(path('M-22-16H10V-6H18L26 4V14H20A7 7 0 0 1 6 14H-6A7 7 0 0 1-20 14H-22z', '#fff')),
    backdrop: headerScenery(cityHeader),
    figure: headerFigure(rider, { width: 340, x: 155 }),
    scooter_blue: onTheRoad(racers.blue),
    scooter_yellow: onTheRoad(racers.yellow),
    lane: picture(80, 60, lane, { slice: '28,28,28,28' }),
    dashes: picture(100, 6, rect(22, 0, 56, 6, 3, '#fff', faint(0.9)), { density: 1 }),
    finish: picture(18, 48, chequers),
    flag_goal: picture(70, 90, at(2, 1, goalFlag), { density: 1.5 }),
    poster: picture(560, 520, delivery + dash + at(290, 498, rimmed(champion, '#fff', 3), 1.5), { density: 1.25 }),
};
