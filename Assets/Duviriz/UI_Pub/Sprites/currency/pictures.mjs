// The halves of a heart that breaks when energy is spent.
import { at, clip, group, path, picture } from '../../../../../art/drawing/screens.mjs';
import { heart } from '../../../../../art/drawing/treasure.mjs';

const crack = 'V28L54 48 72 62 56 82 68 96 64 128';
const half = side => picture(128, 128, group(at(64, 60, heart, 2.25), clip(path(`M${side} 0H64${crack}H${side}z`, '#000'))));

export default { heart_left: half(0), heart_right: half(128) };
