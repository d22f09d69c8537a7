// What one can do away from the screen.
import { box, colors, ellipse, prop, sprite } from "#art";

export default {
  doll: prop("teddy-bear", 180),
  book: prop("books", 180),
  drawing: prop("crayon", 180),
  // Stuck into the evening's hill.
  pole: sprite(120, 230, [
    ellipse(0, 88, 46, 13, { fill: "#463C78", opacity: 0.6 }),
    box(-13, -110, 26, 204, { corner: 5, color: colors.wood, light: 5 }),
    ellipse(0, 98, 30, 10, { fill: "#64589C" }),
  ]),
};
