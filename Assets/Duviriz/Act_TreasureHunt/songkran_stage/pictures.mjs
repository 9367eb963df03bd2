// The river bank behind the run, the packs and the rules.
import { at } from '../../../../art/drawing/screens.mjs';
import { emblemOf, stage } from '../drawings/editions.mjs';
import { fountain, waterScene } from '../drawings/water.mjs';

export default { backdrop: stage(waterScene()), emblem: emblemOf(at(0, 0, fountain, 1.14)) };
