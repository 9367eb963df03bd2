// The pizzeria's own materials.
import { material } from '../../../../art/drawing/index.mjs';

export const walnut = material('#b87440', '#8f5228', '#63341a', '#42200e');
export const sandstone = material('#f5dcb8', '#d4ad82', '#a37a58', '#664430');
