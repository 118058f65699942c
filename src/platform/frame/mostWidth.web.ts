/** On a computer the page leaves room beside a frame of this width; it is also written in `public/index.html`. */
export const MOST_WIDTH = 600
