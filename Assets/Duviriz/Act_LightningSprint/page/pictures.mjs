// A race through a thunderstorm: Palette.dark="#1d1658" .main="#4338b8" .light="#cfd0ff" .accent="#ffd23e"
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, path, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { dash, sprint, sprinter, storm, waiter } from '../drawings/storm.mjs';

export default {
    pattern: patternOf(path('M6-26H-9L-16 4H-4L-10 27 16-7H4L13-26z', '#fff')),
    backdrop: headerScenery(storm),
    figure: headerFigure(waiter, { width: 350, x: 155 }),
    poster: picture(560, 520, sprint + dash + at(262, 224, rimmed(sprinter, '#fff', 3.4), 1.3), { density: 1.25 }),
};
