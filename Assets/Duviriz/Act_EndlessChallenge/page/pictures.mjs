// The weekly ranking's header: Palette.dark="#3d0a4e" .main="#c42a94" .light="#ffdcf6" .accent="#ffc53d"
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { path, star } from '../../../../art/drawing/screens.mjs';
import { hostess } from '../drawings/chefs.mjs';
import { smallStage } from '../drawings/studio.mjs';

export default {
    backdrop: headerScenery(smallStage),
    figure: headerFigure(hostess, { width: 330, x: 160 }),
    pattern: patternOf(path(star(5, 20, 10, 3), '#fff')),
};
