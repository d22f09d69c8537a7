// The library: the room where the books stand, and what every book needs.
import { backdrop, box, circle, glow, gradient, line, ellipse, shape, sprite } from "#art";

const note = (color) => sprite(70, 90, [line("M6 26V-30Q26 -24 30 -4", 7, { color }), ellipse(-6, 28, 14, 10, { fill: color, turn: -18 })]);

export default {
  "book-shadow": backdrop(box(60, 50, 1700, 960, { corner: 40, fill: "#1B1030", opacity: 0.5, blur: 22 }), { size: [1820, 1060] }),
  petal: sprite(50, 50, shape("M0 -19C16 -14 18 8 0 19C-18 8 -16 -14 0 -19Z", { fill: gradient(["#FFE3E6", "#F48FA4"]) })),
  firefly: sprite(60, 60, [glow(0, 0, 28, { color: "#F6FFA8", strength: 1 }), circle(0, 0, 5, { fill: "#FDFFE0" })], { bleeds: true }),
  "note-blue": note("#2F5AA8"),
  "note-red": note("#D93A52"),
  "note-green": note("#2F8A6A"),
};
