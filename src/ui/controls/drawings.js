// The kit's own choices. "slices" are the borders that keep their size.
//
//   switch-off switch-on   168 × 96    the track; its sign stands where the knob is not
//   knob                   130 × 130   86 across, 66 apart from side to side
//   chosen                 200 × 200   slices 60; behind an answer that is chosen
//   tick                    84 × 84    on its corner
//   field                  300 × 220   slices 100; 50 larger on each side; what opens a list
//   writing                160 × 112   slices 54; sunk into its panel: here one writes
import {
  box,
  boxOutline,
  circle,
  colors,
  glyph,
  line,
  shape,
  sprite,
  gradient,
} from "#art";

const { turquoise, green, cream } = colors;
const full = { bleeds: true };
const paper = { ...cream, edge: "#C4A283" };

export default {
  "switch-off": sprite(168, 104, [
    ...track("#E7DFE6", "#CFC3D2"),
    glyph("cross", -42, -4, 34, { color: "#A89AB4" }),
  ], full),
  "switch-on": sprite(168, 104, [
    ...track(turquoise.base, turquoise.deep),
    glyph("check", 42, -4, 44, { color: "#FFFFFF" }),
  ], full),
  knob: sprite(130, 130, [
    circle(0, 6, 43, { fill: paper.edge, shadow: 7 }),
    circle(0, 0, 43, { color: paper, light: 5 }),
  ]),
  chosen: sprite(200, 200, [
    shape(boxOutline(-94, -94, 188, 188, 42), { fill: "#DDF6F1" }),
    line(boxOutline(-94, -94, 188, 188, 42), 9, { color: turquoise.base }),
  ], full),
  tick: sprite(84, 84, [
    circle(0, 4, 30, { fill: green.edge, shadow: 4 }),
    circle(0, 0, 30, { color: green, light: 4 }),
    glyph("check", 0, 0, 34, { color: "#FFFFFF" }),
  ]),
  writing: sprite(160, 112, [
    box(-80, -52, 160, 108, { corner: 44, fill: "#FFFFFF" }),
    box(-80, -56, 160, 108, { corner: 44, fill: gradient(["#E9DFE4", "#F7F0EE"]), light: { depth: -5, shade: 0.16 } }),
  ], full),
  field: sprite(300, 220, [
    box(-100, -50, 200, 110, { corner: 42, fill: "#DCC7C0", shadow: 7 }),
    box(-100, -60, 200, 112, { corner: 42, fill: gradient(["#FFFBF2", "#FBECD6"]), light: { depth: 5, shade: 0.08 } }),
  ]),
};

function track(color, deep) {
  return [
    box(-84, -44, 168, 96, { corner: 48, fill: "#FFFFFF" }),
    box(-84, -52, 168, 96, {
      corner: 48,
      fill: gradient([deep, color]),
      light: { depth: -7, shade: 0.25 },
    }),
  ];
}
