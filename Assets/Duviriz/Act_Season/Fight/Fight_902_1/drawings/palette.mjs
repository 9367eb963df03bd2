// The fair's own materials: spun sugar, grape soda and peppermint.
import { material } from '../../../../../../art/drawing/index.mjs';

export const raspberry = material('#ffa6c8', '#f4508e', '#bc2a62', '#7c1440');
export const grape = material('#ccb0ff', '#9064e6', '#6038b0', '#3c1e7c');
export const mint = material('#ccfbe9', '#6fe0bc', '#2fa98a', '#166556');
export const marquee = ['#f4508e', '#ffcf3a', '#3fc4d8', '#9064e6', '#ff8a3a', '#6fd06a'];
