// What the emotes are made of, for a head as large as zumi/head-happy.
//
//   exclamation question       the signs above a head
//   bulb                       an idea; look/glow and look/star-rays behind it
//   tear pool                  a tear, and the water that gathers under an eye
//   heart kiss                 rise and fly away
//   sleep-bubble z             at the nose, and above it
//   speech thought puff-1 -2   bubbles; their tips point to the lower left
//   hello wish                 what is in them, unless a scene says otherwise
//   wind goo                   little accidents
import {
  circle,
  circleOutline,
  colors,
  bubble,
  dropOutline,
  ellipse,
  fourTones,
  gradient,
  group,
  heart,
  icon,
  line,
  roundGradient,
  shape,
  sprite,
} from "#art";

const white = "#FFFEFA";
const water = fourTones("#E9FBFF", "#9FE0FB", "#56B6EC", "#2E86CB");
const slime = fourTones("#E6F5A0", "#B2DB5C", "#82BE45", "#569138");
const thoughtCloud = [
  [-86, 14, 52],
  [-48, -40, 56],
  [18, -52, 58],
  [80, -18, 54],
  [74, 36, 46],
  [12, 42, 60],
  [-46, 40, 50],
  [0, 0, 66],
];
const breeze = fourTones("#F4F8D4", "#DDEBA9", "#B9D083", "#93AE66");

export default {
  exclamation: sprite(120, 210, exclamation()),
  question: sprite(160, 210, question()),
  bulb: sprite(170, 170, icon("light-bulb", 0, 0, 160)),

  tear: sprite(44, 56, drop(18, water)),
  pool: sprite(76, 44, pool()),
  heart: sprite(150, 150, [heart(0, 0, 58), glint(-26, -28, 11)]),
  kiss: sprite(90, 90, icon("kiss-mark", 0, 0, 80)),

  "sleep-bubble": sprite(130, 130, soapBubble(60)),
  z: sprite(96, 100, letterZ()),

  speech: sprite(330, 290, speech()),
  thought: sprite(330, 270, cloud(thoughtCloud, colors.cream, 12)),
  "puff-1": sprite(80, 70, cloud([[0, 0, 24]], colors.cream, 5)),
  "puff-2": sprite(60, 50, cloud([[0, 0, 14]], colors.cream, 4)),
  hello: sprite(130, 130, icon("waving-hand", 0, 0, 126)),
  wish: sprite(140, 140, icon("soft-ice-cream", 0, 0, 136)),

  wind: sprite(260, 210, wind()),
  goo: sprite(64, 64, [
    circle(0, 0, 27, { fill: slime.base }),
    circle(-2, -3, 18, { fill: slime.light, opacity: 0.55, blur: 3 }),
  ]),
};

// A sign as thick as a toy: its edge below, its face lit from the upper left.
function thick(draw, { light, base, deep, edge }, depth) {
  const face = gradient([light, base, deep], [0.2, 0], [0.6, 1]);
  const sign = [group(draw(edge), { at: [0, depth] }), draw(face, 6)];
  return group(sign, { shadow: 6 });
}

function exclamation() {
  const stroke = `M-27 -66Q-28 -88 0 -88T27 -66L16 14Q14 28 0 28T-16 14Z`;
  const sign = (fill, light) => [
    shape(stroke, { fill, light }),
    circle(0, 62, 20, { fill, light }),
  ];
  return [thick(sign, colors.saffron, 9), glint(-9, -66, 8)];
}

function question() {
  const hook = "M-36 -44A37 35 0 1 1 14 -14Q0 -6 0 16";
  const sign = (fill, light) => [
    line(hook, 31, { color: fill, light }),
    circle(0, 62, 19, { fill, light }),
  ];
  return [thick(sign, colors.violet, 9), glint(-22, -72, 8)];
}

function letterZ() {
  const strokes = "M-19 -21H19L-19 21H19";
  const sign = (fill, light) => line(strokes, 15, { color: fill, light });
  return group(thick(sign, colors.blue, 5), { at: [0, -4] });
}

function drop(size, color) {
  return [
    shape(dropOutline(0, size * 0.1, size), { color, light: size * 0.2 }),
    glint(size * -0.34, size * 0.06, size * 0.2),
  ];
}

function pool() {
  const outline = "M-32 -6Q-16 4 0 4T32 -6Q34 14 0 14T-32 -6Z";
  return [
    shape(outline, { color: water, light: 3, opacity: 0.92 }),
    ellipse(-12, 8, 7, 2.4, { fill: white, opacity: 0.8 }),
  ];
}

function soapBubble(radius) {
  const skin = roundGradient([
    [0, "#F2FBFF", 0.4],
    [0.7, "#BFE6FF", 0.55],
    [0.94, "#6DB8F0", 0.9],
    [1, "#FFFFFF", 0.9],
  ]);
  return [
    circle(0, 0, radius, { fill: skin }),
    ellipse(radius * -0.4, radius * -0.45, radius * 0.24, radius * 0.13, {
      fill: white,
      opacity: 0.95,
      turn: -42,
    }),
    circle(radius * 0.44, radius * 0.46, radius * 0.08, {
      fill: white,
      opacity: 0.8,
    }),
  ];
}

function speech() {
  return bubble(-130, -112, 260, 170, { tip: [-112, 106], root: -58, corner: 78 });
}

function cloud(circles, color, light) {
  const outline = circles.map(([x, y, r]) => circleOutline(x, y, r)).join("");
  return group(shape(outline, { color }), { color, light, shadow: light });
}

function wind() {
  const parts = [
    [-62, 16, 42],
    [-18, -26, 50],
    [44, -12, 46],
    [70, 28, 34],
    [8, 34, 46],
  ];
  const curls = "M-58 10C-40 -14 -8 -10 -10 10S-36 24 -34 10M14 26C34 2 68 8 64 26S40 36 44 24";
  return [
    cloud(parts, breeze, 9),
    line(curls, 8, { color: breeze.edge, opacity: 0.55 }),
  ];
}

function glint(x, y, size) {
  return ellipse(x, y, size, size * 0.55, {
    fill: white,
    opacity: 0.8,
    turn: -32,
  });
}
