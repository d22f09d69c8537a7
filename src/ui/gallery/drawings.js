// Things to try movements on.
import { colors, ellipse, gradient, group, icon, prop, shape, sprite } from "#art";

const { turquoise } = colors;

export default {
  dolphin: prop("dolphin", 190),
  butterfly: prop("butterfly", 120),
  "car-1": prop("automobile", 110),
  "car-2": prop("sport-utility-vehicle", 110),
  torch: prop("flashlight", 130),
  wave: sprite(700, 150, wave(), { bleeds: true }),
  balloon: sprite(150, 190, group(icon("balloon", 0, 0, 150), { shadow: 6 })),
};

function wave() {
  const crest = `M-350 -30C-320 -64 -290 -64 -262 -30S-204 4 -175 -30S-117 -64 -88 -30
    S-30 4 0 -30S58 -64 88 -30S146 4 175 -30S233 -64 262 -30S320 4 350 -30V75H-350Z`;
  return [
    shape(crest, { fill: gradient(["#8FE6E8", turquoise.base, turquoise.deep]), light: 6 }),
    ellipse(-180, 24, 70, 6, { fill: "#FFFFFF", opacity: 0.35 }),
    ellipse(150, 40, 90, 6, { fill: "#FFFFFF", opacity: 0.3 }),
  ];
}
