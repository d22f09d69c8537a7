// The rocket game: a launching place in the desert at night, where a rocket waits for its fuel.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   desert              960, 540     sky, moon, dunes, the cradle, three pads on the ground at 930
//   rocket              800, 474     lies in its cradle; its windows at -356, -110, the hatch at 164, the tanks at 352
//   cell-*              300, 640, 980 on the pads, 830
//   camel              1316, 838     sleeps
import { number } from "../../../kit/numbers/drawings.js";
import {
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  circleOutline,
  colors,
  contactShadow,
  copyOf,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  hill,
  line,
  mascot,
  once,
  prop,
  roundedPolygon,
  shape,
  sprite,
  starOutline,
  text,
} from "#art";

const dune = fourTones("#9C7FD6", "#6F55B4", "#4B3A8E", "#30256A");
const nearDune = fourTones("#C79BD8", "#9A6CBC", "#6C4797", "#432C70");
const steel = fourTones("#DCE2FF", "#9FA9DA", "#6A72AE", "#454A80");
const hull = fourTones("#FFFFFF", "#F3EEFF", "#CFC5EE", "#8F82C4");
const lamp = fourTones("#FFFDF0", "#FFF3CB", "#FFDF93", "#D99D4E");
const fur = fourTones("#F2C79A", "#D39B70", "#A8705A", "#6E4550");

const forms = {
  circle: { color: colors.red, outline: (size) => circleOutline(0, 0, 98 * size) },
  square: { color: colors.turquoise, outline: (size) => boxOutline(-90 * size, -90 * size, 180 * size, 180 * size, 30 * size) },
  triangle: {
    color: colors.saffron,
    outline: (size) => roundedPolygon([[0, -112], [118, 88], [-118, 88]].map(([x, y]) => [x * size, (y - 20) * size + 20]), 30 * size),
  },
};

const pictures = {
  desert: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#141442", "#2B2370", "#5B3C9C", "#A85DAE"], [0, 0], [0, 0.8]) }),
    shape("M-40 420C400 300 900 40 1960 -80V60C1300 120 800 330 -40 560Z", { fill: "#B9A4FF", opacity: 0.2, blur: 50 }),
    stars(),
    glow(1690, 210, 330, { color: "#E9DFFF", strength: 0.6 }),
    once(circle(1690, 210, 82, { color: fourTones("#FFFFFF", "#F6EEFF", "#D9CBF6", "#A695D6"), light: 16 })),
    once([[1666, 186, 16], [1720, 230, 22], [1680, 252, 11], [1726, 172, 9]].map(([x, y, r]) => circle(x, y, r, { fill: "#C9BAEC", opacity: 0.7 }))),
    hill([690, 640, 600, 640, 700, 660, 590, 640, 700], 1090, { color: fourTones("#7C63C4", "#513F9A", "#392C7C", "#251D58") }),
    hill([760, 720, 740, 790, 730, 700, 760, 800], 1090, { color: dune }),
    cradle(),
    hill([850, 832, 838, 850, 842, 830, 846, 860], 1090, { color: nearDune }),
    [[120, 1010], [760, 1040], [1420, 1000]].map(([x, y]) => line(`M${x} ${y}q120 -26 250 0t240 -4`, 9, { color: "#5B3A8C", opacity: 0.4, blur: 3 })),
    once([300, 640, 980].map((x) => pad(x, 938))),
  ]),
  rocket: sprite(1380, 560, rocket()),
  plus: sprite(90, 90, [box(-36, -10, 72, 20, { corner: 10, color: colors.violet, light: 4 }), box(-10, -36, 20, 72, { corner: 10, color: colors.violet, light: 4 })]),
  minus: sprite(90, 90, box(-36, -10, 72, 20, { corner: 10, color: colors.violet, light: 4 })),
  crate: sprite(260, 250, crate()),
  parachute: sprite(300, 240, parachute()),
  chip: sprite(60, 40, box(-22, -9, 44, 18, { corner: 5, color: colors.wood, light: 4 })),
  flame: sprite(130, 130, [glow(0, 0, 62, { color: "#FFB347", strength: 0.9 }), circle(0, 0, 30, { fill: "#FFF6C9", blur: 6 })]),
  smoke: sprite(130, 130, circle(0, 0, 44, { fill: "#EDE4FF", opacity: 0.8, blur: 8 })),
  camel: sprite(400, 260, camel()),
  helmet: sprite(190, 190, [
    circle(0, 0, 78, { fill: "#CFE9FF", opacity: 0.42, light: 8 }),
    line(circleOutline(0, 0, 74), 9, { color: hull.base, light: 3 }),
    box(-62, 54, 124, 30, { corner: 14, color: hull, light: 6 }),
    box(-62, 64, 124, 10, { corner: 5, color: colors.red }),
    ellipse(-30, -34, 16, 24, { fill: "#FFFFFF", opacity: 0.8, blur: 3, turn: 30 }),
  ]),
  saucer: prop("flying-saucer", 380),
  beam: sprite(360, 300, shape("M-60 -140H60L160 140H-160Z", { fill: gradient(["#FFF6A8D0", "#FFF6A800"]), blur: 4 })),
  count: sprite(260, 260, [circle(0, 4, 112, { color: steel, light: 10, shadow: 8 }), circle(0, 0, 90, { color: lamp, light: 8 })], { bleeds: true }),
  "moon-face": sprite(150, 150, [
    [-26, 26].map((x) => [circle(x, -10, 10, { fill: "#4B3A7A" }), circle(x + 3, -14, 4, { fill: "#FFFFFF" }), ellipse(x * 1.7, 14, 11, 7, { fill: "#FF9CB8", opacity: 0.8 })]),
    shape("M-24 18Q0 56 24 18Z", { fill: "#4B3A7A" }),
  ]),
};

for (const [name, { color, outline }] of Object.entries(forms)) {
  pictures[`cell-${name}`] = sprite(280, 270, [
    shape(outline(1), { color, light: 14, shadow: 8 }),
    shape(outline(0.78), { color: lamp, light: { depth: -6, rim: 0.3, shade: 0.3 } }),
  ]);
  pictures[`hatch-${name}`] = sprite(280, 270, [
    shape(outline(1.04), { fill: gradient(["#2A2160", "#4B3A8E"]), light: { depth: -12, rim: 0.3, shade: 0.7 } }),
    line(outline(0.92), 9, { color: color.light, opacity: 0.9 }),
    text("؟", 0, 38, 110, { color: color.light }),
  ]);
  pictures[`stars-${name}`] = sprite(360, 360, constellation(outline(1.35), name, color));
}

pictures.icon = sprite(150, 150, group(rocket(), { scale: 0.112, turn: -38 }));
pictures.banner = banner(
  [
    group([rocket(), [[-356, 2], [-110, 3]].map(([x, k]) => group(number(k), { at: [x, 0], scale: 1.05 })), group(pictures.plus.drawing, { at: [-233, 0], scale: 0.85 })], { at: [300, 176], scale: 0.42, turn: -14 }),
    copyOf(pictures["cell-square"], 190, 322, 120),
    mascot(560, 388, 240, { face: "laughing", outfit: "SpaceMan" }),
  ],
  { behind: copyOf(pictures.desert, 380, 180, 960) },
);

export default pictures;

function stars() {
  return Array.from({ length: 110 }, (_, i) => {
    const [x, y] = [(i * 613) % 1920, ((i * i * 37 + i * 91) % 620)];
    return circle(x, y, 1.6 + (i % 5) * 0.8, { fill: i % 7 ? "#FFFFFF" : "#FFE6A8", opacity: 0.45 + (i % 4) * 0.16 });
  });
}

/** The ramp that holds the rocket. */
function cradle() {
  const leg = (x) => [
    [-90, 90].map((foot) => line(`M${x} 600L${x + foot} 870`, 24, { color: steel.deep, light: 6 })),
    [[660, 22], [740, 46], [810, 68]].map(([y, half]) => line(`M${x - half} ${y}L${x + half} ${y + 1}`, 12, { color: steel.edge })),
    shape(`M${x - 120} 544Q${x} 692 ${x + 120} 544L${x + 128} 594Q${x} 730 ${x - 128} 594Z`, { color: steel, light: 9 }),
  ];
  return [
    [500, 1040].map(leg),
    box(90, 846, 1240, 30, { corner: 14, color: steel, light: 7 }),
    Array.from({ length: 12 }, (_, i) => circle(130 + i * 105, 861, 7, { fill: i % 2 ? "#FFD873" : "#FF7A8C" })),
  ];
}

function pad(x, y) {
  return [
    contactShadow(x + 10, y + 20, 140, 20, { opacity: 0.5 }),
    ellipse(x, y + 12, 136, 32, { color: steel, light: 8 }),
    ellipse(x, y, 136, 30, { color: hull, light: 5 }),
    ellipse(x, y, 104, 21, { fill: "#8E7BD6", opacity: 0.6 }),
  ];
}

function rocket() {
  const body = "M-500 -104Q-500 -142 -460 -142H300C450 -138 600 -66 646 0C600 66 450 138 300 142H-460Q-500 142 -500 104Z";
  const fin = (side) => `M-470 ${-120 * side}L-640 ${-236 * side}Q-650 ${-262 * side} -610 ${-262 * side}C-520 ${-262 * side} -400 ${-232 * side} -300 ${-140 * side}Z`;
  return [
    shape("M-490 -78L-596 -108Q-622 0 -596 108L-490 78Z", { color: steel, light: 16 }),
    ellipse(-604, 0, 26, 94, { fill: "#2A2160", light: { depth: -8, rim: 0.3, shade: 0.6 } }),
    [1, -1].map((side) => shape(fin(side), { color: colors.red, light: 14 })),
    shape(body, { color: hull, light: 26, shadow: 14 }),
    group(
      [
        shape("M440 -200C486 -80 486 80 440 200H700V-200Z", { color: colors.red, light: 16 }),
        box(-470, -160, 34, 320, { color: colors.violet }),
        box(-424, -160, 12, 320, { color: colors.saffron }),
        ellipse(100, -108, 420, 13, { fill: "#FFFFFF", opacity: 0.9, blur: 6 }),
      ],
      { clip: body },
    ),
    [-356, -110].map((x) => [
      circle(x, 0, 95, { color: steel, light: 9 }),
      circle(x, 0, 81, { color: lamp, light: { depth: -8, rim: 0.3, shade: 0.35 } }),
      [0, 60, 120, 180, 240, 300].map((turn) => group(circle(0, -88, 4, { fill: steel.edge }), { at: [x, 0], turn: turn + 30 })),
    ]),
    [-14, 14].map((y) => box(5, y - 7, 40, 14, { corner: 8, color: colors.violet, light: 4 })),
    box(48, -126, 232, 252, { corner: 44, color: steel, light: 10 }),
    box(62, -112, 204, 224, { corner: 34, fill: "#51468F", light: { depth: -10, rim: 0.3, shade: 0.6 } }),
    [-78, 0, 78].map((y) => [circle(352, y, 36, { color: steel, light: 5 }), circle(352, y, 29, { fill: "#3A2F78", light: { depth: -6, rim: 0.3, shade: 0.6 } })]),
  ];
}

function crate() {
  return [
    contactShadow(4, 106, 112, 10),
    box(-112, -106, 224, 212, { corner: 18, color: colors.wood, light: 12 }),
    [-60, -4, 52].map((y) => box(-96, y - 26, 192, 6, { fill: colors.wood.edge, opacity: 0.5 })),
    box(-112, -106, 34, 212, { corner: 12, color: colors.wood, light: 7 }),
    box(78, -106, 34, 212, { corner: 12, color: colors.wood, light: 7 }),
    shape(starOutline(0, 4, 52), { color: colors.saffron, light: 7 }),
  ];
}

function parachute() {
  return [
    [-118, -40, 40, 118].map((x) => line(`M${x} -6L${x * 0.14} 112`, 4, { color: "#E9DFFF" })),
    shape("M-136 0C-130 -140 130 -140 136 0Q102 -26 68 0Q34 -26 0 0Q-34 -26 -68 0Q-102 -26 -136 0Z", { color: colors.violet, light: 14 }),
    shape("M-68 0Q-54 -110 0 -106Q54 -110 68 0Q34 -26 0 0Q-34 -26 -68 0Z", { color: colors.cream, light: 8 }),
  ];
}

function constellation(outline, name, color) {
  const corners = {
    circle: [0, 45, 90, 135, 180, 225, 270, 315].map((turn) => [132 * Math.sin((turn * Math.PI) / 180), -132 * Math.cos((turn * Math.PI) / 180)]),
    square: [[-118, -118], [0, -120], [118, -118], [120, 0], [118, 118], [0, 120], [-118, 118], [-120, 0]],
    triangle: [[0, -140], [72, -18], [142, 104], [0, 108], [-142, 104], [-72, -18]],
  }[name];
  return [
    shape(outline, { fill: color.light, opacity: 0.2, blur: 10 }),
    line(`M${corners.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join("L")}Z`, 5, { color: "#FFF7DA", opacity: 0.85 }),
    corners.map(([x, y], i) => [glow(x, y, 34, { color: "#FFF3B0", strength: 0.8 }), shape(starOutline(x, y, i % 2 ? 13 : 19), { fill: "#FFFFFF" })]),
  ];
}

function camel() {
  return [
    contactShadow(0, 96, 172, 18, { opacity: 0.45 }),
    line("M-156 30q-30 20 -22 52", 12, { color: fur.deep }),
    shape("M-160 92C-186 40 -150 -4 -110 -8C-90 -76 -50 -92 -22 -24C-6 -2 18 -2 30 -26C54 -84 92 -70 104 -2C128 20 128 70 112 92Z", { color: fur, light: 20 }),
    shape("M60 92Q40 60 88 58Q150 62 170 92Z", { color: fur, light: 10 }),
    shape("M-120 94Q-140 58 -84 56Q-30 60 -16 94Z", { color: fur, light: 10 }),
    shape("M82 30C110 40 118 -10 120 -50C122 -92 186 -92 190 -52C192 -22 160 -18 152 -12C150 40 128 76 92 70Z", { color: fur, light: 14 }),
    shape("M128 -70Q112 -96 132 -98Q146 -92 142 -74Z", { color: fur, light: 5 }),
    line("M146 -50q10 9 20 0", 6, { color: "#3B2440" }),
    line("M172 -34q8 4 14 -2", 5, { color: "#3B2440" }),
    shape("M-104 -14Q-80 -50 -22 -26L30 -28Q60 -54 100 -10L96 34Q0 60 -108 32Z", { color: colors.red, light: 9 }),
    line("M-100 12Q0 38 98 12", 8, { color: "#FFD873" }),
  ];
}
