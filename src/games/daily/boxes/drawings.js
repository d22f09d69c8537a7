// An attic late on an October afternoon: walnut, mustard, dusty rose, and one beam of light full of dust.
//
//   attic               960, 540     a swing board hangs above the boxes; things come to lie on it, 380
//   inside front cover   a box from back to front; its thing stands between inside and front
//   bow-*               on the lid in the first round
//   beam                from the window, over everything
//   window-open         1560, 250    springs open in the end
import {
  backdrop, banner, box, circle, colors, copyOf, ellipse, fourTones, glow, gradient, group, icon, line, mascot, path, shape, sprite,
} from "#art";

const walnut = fourTones("#C89368", "#9C6848", "#744936", "#4A2D2A");
const card = fourTones("#F7D9A8", "#E3B273", "#BE8650", "#7D5238");
const rose = fourTones("#F3C9C4", "#DB9A9B", "#B66F7A", "#7C4658");
const mustard = fourTones("#FFE49A", "#EEBC4C", "#C68D2C", "#835820");
const steel = fourTones("#F4F6FC", "#C5CCDD", "#8F98B3", "#565E7D");
const white = "#FFFFFF";
const ink = "#3E2A3C";
const plain = (name) => icon(name, 0, 0, 168);

const things = {
  milk: plain("glass-of-milk"),
  soup: plain("pot-of-food"),
  honey: plain("honey-pot"),
  doogh: [
    shape("M-20 -76H20V-48Q44 -34 44 -8V62Q44 78 28 78H-28Q-44 78 -44 62V-8Q-44 -34 -20 -48Z", { color: fourTones("#FFFFFF", "#F5F3EC", "#D3D2D6", "#8E8CA3"), light: 8 }),
    box(-25, -86, 50, 22, { corner: 7, color: colors.green, light: 4 }),
    box(-44, -2, 88, 48, { color: colors.turquoise, light: 3 }),
    [-28, 28].map((turn) => shape("M0 18C-16 4 -12 -14 0 -24C12 -14 16 4 0 18Z", { color: colors.green, light: 3, turn, at: [turn / 2, 24] })),
  ],
  rosewater: plain("lotion-bottle"),
  sherbet: plain("cup-with-straw"),
  ball: [circle(0, 0, 76, { color: colors.red, light: 12 }), [[-34, -30, 14], [22, -42, 13], [44, 8, 12], [-4, 6, 15], [-46, 20, 11], [14, 48, 13]].map(([x, y, r]) => circle(x, y, r, { fill: white }))],
  cup: [shape("M-56 -66H56L40 70Q0 82 -40 70Z", { color: colors.saffron, light: 10 }), ellipse(0, -66, 58, 15, { color: mustard, light: 4 }), ellipse(0, -64, 46, 9, { fill: mustard.edge }), line("M-49 -14Q0 0 49 -14", 7, { color: white, opacity: 0.7 })],
  duck: [
    shape("M-78 22C-66 66 44 80 68 34C82 4 60 -6 38 0C24 8 -12 6 -34 2C-54 -2 -68 -14 -78 -20Z", { color: colors.saffron, light: 10 }),
    circle(26, -34, 40, { color: colors.saffron, light: 9 }),
    shape("M56 -40Q88 -40 88 -26Q76 -12 54 -20Z", { color: colors.red, light: 4 }),
    shape("M-42 20Q-10 10 14 22Q-2 52 -34 42Z", { color: mustard, light: 4 }),
    circle(36, -44, 8, { fill: ink }), circle(39, -47, 3, { fill: white }),
  ],
  buttons: [[-40, 26, 36, colors.red], [38, 30, 38, colors.turquoise], [0, -32, 40, colors.saffron], [-56, -34, 24, colors.green], [58, -28, 22, colors.violet]].map(([x, y, r, color]) => [
    circle(x, y, r, { color, light: 6 }), circle(x, y, r * 0.68, { color, light: 2 }),
    [-1, 1].map((a) => [-1, 1].map((b) => circle(x + a * r * 0.2, y + b * r * 0.2, r * 0.1, { fill: ink }))),
  ]),
  bricks: [[-72, 10, colors.red], [4, 10, colors.blue], [-34, -56, colors.green]].map(([x, y, color]) => [[14, 44].map((dx) => box(x + dx, y - 12, 18, 18, { corner: 4, color, light: 3 })), box(x, y, 74, 62, { corner: 7, color, light: 8 })]),
  comb: plain("hair-pick"),
  spoon: plain("spoon"),
  key: plain("old-key"),
  coins: [icon("coin", -36, 28, 96), icon("coin", 38, 32, 96), icon("coin", 0, -30, 100)],
  bell: plain("bell"),
  chain: plain("chains"),
  // As low as the others: it lies on the board.
  lid: group([shape("M-82 30C-78 -34 -36 -50 0 -50S78 -34 82 30Z", { color: steel, light: 12 }), box(-88, 24, 176, 18, { corner: 9, color: steel, light: 5 }), circle(0, -62, 18, { fill: ink }), ellipse(-5, -68, 6, 4, { fill: white, opacity: 0.6 })], { at: [0, 32] }),
};

const pictures = {
  attic: backdrop(attic()),
  inside: sprite(320, 120, [shape("M-140 50L-118 -46H118L140 50Z", { color: card, light: 4 }), shape("M-124 50L-106 -34H106L124 50Z", { fill: gradient(["#4A2D2A", "#7A4F3A"]) })]),
  front: sprite(330, 250, [
    ellipse(0, 104, 146, 13, { fill: "#2E1B28", opacity: 0.4, blur: 5 }),
    box(-142, -100, 284, 204, { corner: 12, color: card, light: 12 }),
    box(-24, -100, 48, 204, { fill: "#F9E7C4", opacity: 0.55 }),
    [-62, 62].map((x) => [ellipse(x, -4, 15, 19, { fill: ink }), circle(x + 5, -11, 6, { fill: white }), ellipse(x * 1.5, 28, 16, 9, { fill: "#E88D83", opacity: 0.6 })]),
    line("M-24 28Q0 48 24 28", 8, { color: ink }),
  ]),
  cover: sprite(340, 90, [box(-154, -32, 308, 62, { corner: 14, color: card, light: 9 }), box(-24, -32, 48, 62, { fill: "#F9E7C4", opacity: 0.55 })]),
  "window-open": sprite(300, 300, [circle(0, 0, 124, { color: walnut, light: 8 }), circle(0, 0, 104, { fill: gradient(["#8FD0F2", "#FFF1C9"]) }), icon("maple-leaf", -30, 20, 66), icon("maple-leaf", 44, -34, 46)]),
  beam: sprite(1300, 1000, shape("M470 -420L610 -300L120 480H-620Z", { fill: "#FFE9A8", opacity: 0.3, blur: 22 }), { bleeds: true, scale: 0.4 }),
  dust: sprite(24, 24, circle(0, 0, 8, { fill: "#FFF3CC", blur: 2 })),
  cloud: sprite(360, 300, [[-70, 96, 20], [-104, 128, 11]].map(([x, y, r]) => circle(x, y, r, { fill: white })).concat([[-80, 0, 76], [0, -34, 96], [84, 0, 76], [0, 32, 92]].map(([x, y, r]) => circle(x, y, r, { fill: white })))),
  ear: sprite(190, 190, icon("ear", 0, 0, 150)),
};

for (const [name, color] of Object.entries({ red: colors.red, blue: colors.turquoise, green: colors.green })) {
  pictures[`bow-${name}`] = sprite(200, 120, [
    [-1, 1].map((side) => shape(path`M0 6C${side * 30} -50 ${side * 84} -48 ${side * 84} -4C${side * 84} 36 ${side * 36} 34 0 6Z`, { color, light: 7 })), ellipse(0, 6, 19, 22, { color, light: 6 }),
  ]);
}
for (const [name, drawing] of Object.entries(things)) pictures[name] = sprite(190, 190, drawing);

const whole = (x, y, width, bow) => [copyOf(pictures.front, x, y, width), copyOf(pictures.cover, x, y - width * 0.34, width), copyOf(pictures[bow], x, y - width * 0.5, width * 0.6)];
pictures.icon = sprite(150, 150, whole(0, 30, 112, "bow-red"));
pictures.banner = banner([whole(120, 300, 200, "bow-red"), whole(560, 300, 200, "bow-blue"), copyOf(pictures.bell, 570, 120, 110), copyOf(pictures.duck, 120, 110, 110), mascot(340, 400, 300, { pose: "waving", face: "laughing" })], { behind: copyOf(pictures.attic, 350, 210, 900) });

export default pictures;

function attic() {
  return [
    box(0, 0, 1920, 1080, { fill: gradient(["#7B4B45", "#A8695A", "#C98B70"], [0, 0], [0.4, 1]) }),
    Array.from({ length: 13 }, (_, i) => line(path`M${i * 160} 0V740`, 5, { color: "#5E3638", opacity: 0.4 })),
    glow(1560, 250, 620, { color: "#FFD98A", strength: 0.8 }),
    shape("M-80 -80H480L-80 667Z", { color: walnut, light: 8 }), shape("M2000 -80H1724L2000 314Z", { color: walnut, light: 8 }),
    line("M-20 640L500 -40", 46, { color: walnut.deep }), line("M-20 628L490 -40", 20, { color: walnut.base }),
    circle(1560, 250, 124, { color: walnut, light: 8 }), circle(1560, 250, 104, { fill: gradient(["#FFE9A6", "#FFC56E"]) }),
    line("M1456 250H1664M1560 146V354", 14, { color: walnut.base }),
    box(0, 730, 1920, 350, { fill: gradient(["#8A5840", "#5F3A34"]) }),
    [790, 870, 970].map((y) => line(path`M0 ${y}H1920`, 5, { color: "#4A2D2A", opacity: 0.5 })),
    ellipse(800, 900, 735, 130, { color: rose, light: 6 }), ellipse(800, 900, 655, 106, { fill: "#C98389" }), ellipse(800, 900, 555, 84, { fill: "#E0B065", opacity: 0.5 }),
    [690, 990].map((x) => line(path`M${x} -10V470`, 9, { color: mustard.deep })),
    box(650, 462, 380, 30, { corner: 12, color: walnut, light: 6 }),
    box(60, 560, 250, 180, { corner: 16, color: rose, light: 10 }), box(60, 620, 250, 16, { fill: mustard.base }), box(164, 604, 42, 48, { corner: 8, color: mustard, light: 4 }),
    icon("teddy-bear", 180, 496, 150), icon("books", 1830, 700, 170), icon("violin", 1450, 650, 190, { turn: 20 }),
  ];
}
