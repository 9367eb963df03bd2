// The street behind the run, the packs and the rules.
import { at } from '../../../../art/drawing/screens.mjs';
import { emblemOf, stage } from '../drawings/editions.mjs';
import { bouquet, festivalScene } from '../drawings/festival.mjs';

export default { backdrop: stage(festivalScene()), emblem: emblemOf(at(0, -10, bouquet, 1.5)) };
