// The space station: a white padded room over the turning earth. Nothing in it lies anywhere.
//
//   space               960, 540     seen through the windows; goes on to both sides
//   dawn                             comes up over the rim of the earth
//   room                960, 540     a wall with three windows; the game colours it for each room
//   card                a letter; "slot" is its gap in the word, "slot-full" where it has come home
//   pillow, whisk, shelf-*           what Zumi bumps into
import {
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  circleOutline,

  copyOf,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  icon,
  line,
  mascot,
  roundGradient,
  shape,
  sprite,
  star,
  text,
} from "#art";

const white = fourTones("#FFFFFF", "#F1F6FC", "#C9D6E8", "#8FA3C2");
const tangerine = fourTones("#FFD9A0", "#FF9F45", "#E8742A", "#A8481E");
const sky = fourTones("#DDF4FF", "#8BD3F7", "#4FA6DE", "#2B6CA6");
const windows = [[400, 560, 150], [960, 500, 196], [1520, 560, 150]];

function scatter(count, seed) {
  let state = seed * 7919;
  const next = () => (state = (state * 48271) % 2147483647) / 2147483647;
  return Array.from({ length: count }, () => [next(), next(), next()]);
}

const pictures = {
  space: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#0B1240", "#1B2C78"]) }),
    scatter(110, 5).map(([x, y, size]) => circle(x * 1920, y * 1080, 1.4 + size * size * 3.4, { fill: "#FFFFFF", opacity: 0.4 + size * 0.6 })),
    glow(960, 1580, 1290, { color: "#8FE0FF", strength: 0.9 }),
    group(group(earth(), { clip: circleOutline(960, 1720, 1160) }), { at: [0, -140] }),
  ], { scale: 0.5 }),
  dawn: sprite(500, 500, [glow(0, 0, 240, { color: "#FFD27A", strength: 0.95 }), circle(0, 0, 62, { fill: "#FFF8DC" })], { scale: 0.4 }),
  room: backdrop(room()),
  hatch: sprite(210, 330, hatch()),
  card: sprite(170, 170, [
    circle(0, 0, 74, { fill: "#FFFFFF", opacity: 0.3 }),
    box(-52, -52, 104, 104, { corner: 28, color: tangerine, light: 8, shadow: 6 }),
    box(-41, -43, 82, 82, { corner: 21, fill: "#FFF8EA" }),
    line(circleOutline(0, 0, 76), 4, { color: "#FFFFFF", opacity: 0.85 }),
    ellipse(-38, -46, 18, 9, { fill: "#FFFFFF", turn: -40 }),
  ]),
  glow: sprite(260, 260, glow(0, 0, 124, { color: "#FFE08A", strength: 0.95 }), { scale: 0.5 }),
  slot: sprite(120, 120, box(-52, -52, 104, 104, { corner: 26, fill: "#D6E4F2", light: -5 })),
  "slot-full": sprite(120, 120, [box(-52, -52, 104, 104, { corner: 26, color: tangerine, light: 6 }), box(-42, -43, 84, 84, { corner: 20, fill: "#FFF8EA" })]),
  pointer: sprite(90, 90, shape("M-30 -28L34 0L-30 28L-16 0Z", { color: tangerine, light: 5, shadow: 5 })),
  dot: sprite(40, 20, circle(0, 0, 8, { fill: "#FFFFFF" })),
  pillow: sprite(250, 210, pillow()),
  whisk: sprite(300, 300, whisk()),
  "shelf-tall": sprite(110, 370, shelf(70, 326)),
  "shelf-wide": sprite(350, 120, shelf(326, 70)),
  boost: sprite(130, 130, [
    circle(0, 0, 54, { color: white, light: 6, shadow: 5 }),
    circle(0, 0, 40, { color: tangerine, light: 7 }),
    line("M-16 -16L-2 0L-16 16M4 -16L18 0L4 16", 9, { color: "#FFF8EA" }),
  ]),
  drop: sprite(110, 110, [
    ellipse(0, 0, 42, 39, { color: fourTones("#FFE9C0", "#E8964A", "#B8602A", "#7C3A1C"), light: 8, opacity: 0.92 }),
    ellipse(-14, -16, 11, 7, { fill: "#FFFFFF", opacity: 0.9, turn: -30 }),
  ]),
};

// What floats about in each room, in the size in which it is seen.
const floating = {
  cup: ["teacup-without-handle", 120], pot: ["pot-of-food", 140], spoon: ["spoon", 110],
  plant: ["potted-plant", 150], tomato: ["tomato", 100], can: ["seedling", 110],
  clock: ["alarm-clock", 110], bear: ["teddy-bear", 140], slipper: ["thong-sandal", 100],
};
for (const [name, [what, size]] of Object.entries(floating)) {
  pictures[name] = sprite(size + 16, size + 16, icon(what, 0, 0, size));
}

pictures.icon = sprite(150, 150, [icon("satellite", 0, 0, 140)]);
pictures.banner = banner(
  [
    copyOf(pictures.card, 120, 130, 130, { turn: -12 }),
    copyOf(pictures.card, 250, 250, 130, { turn: 8 }),
    copyOf(pictures.card, 330, 96, 110, { turn: 14 }),
    text("ب", 126, 134, 56, { color: "#C25A1E", turn: -12 }),
    text("ا", 247, 266, 56, { color: "#C25A1E", turn: 8 }),
    text("س", 326, 100, 44, { color: "#C25A1E", turn: 14 }),
    mascot(500, 350, 280, { pose: "jumping", outfit: "SpaceMan" }),
  ],
  { behind: [copyOf(pictures.space, 320, 200, 720), copyOf(pictures.room, 320, 170, 900)] },
);

export default pictures;

function earth() {
  const land = { fill: "#63BE72", opacity: 0.95, light: 4 };
  const cloud = { color: "#FFFFFF", opacity: 0.8, blur: 5 };
  return [
    circle(960, 1720, 1160, { fill: gradient(["#8FDCFF", "#3E97E8", "#1D55B0"]) }),
    shape("M560 700C660 610 760 640 800 690S930 700 900 800S700 860 640 900S520 800 560 700Z", land),
    shape("M1060 640C1180 580 1340 640 1420 720S1500 860 1380 860S1200 760 1130 780S1000 700 1060 640Z", land),
    shape("M180 960C260 860 380 880 420 960S340 1080 240 1080S140 1020 180 960Z", land),
    line("M380 760Q560 690 720 730M900 610Q1060 580 1180 620M1260 900Q1440 830 1640 930M760 940Q900 900 1060 950", 30, cloud),
  ];
}

function room() {
  const holes = windows.map(([x, y, r]) => circleOutline(x, y, r)).join("");
  const quilt = (y, height) => [
    box(-20, y, 1960, height, { color: tangerine, light: 7 }),
    Array.from({ length: 17 }, (_, i) => line(`M${i * 120} ${y + 8}V${y + height - 8}`, 5, { color: tangerine.deep, opacity: 0.5 })),
  ];
  return [
    group(
      [
        box(0, 0, 1920, 1080, { fill: gradient(["#FFFFFF", "#F2F7FD", "#D5E2F1"]) }),
        Array.from({ length: 9 }, (_, i) => line(`M${i * 240} 216V1030`, 6, { color: "#C3D2E4", opacity: 0.8 })),
        line("M0 480H1920M0 780H1920", 6, { color: "#C3D2E4", opacity: 0.8 }),
        Array.from({ length: 8 }, (_, i) => [236, 500, 800].map((y) => [26, 214].map((x) => circle(i * 240 + x, y, 6, { fill: "#B4C5DA" })))),
        box(0, 0, 1920, 196, { fill: gradient(["#BFE3F7", "#8FCBEE"]) }),
        quilt(186, 34),
        quilt(1026, 70),
        windows.map(([x, y, r]) => circle(x, y, r + 34, { color: white, light: 9, shadow: 8 })),
        windows.map(([x, y, r]) => Array.from({ length: 8 }, (_, i) => circle(x + Math.cos(i * 0.785) * (r + 17), y + Math.sin(i * 0.785) * (r + 17), 7, { color: sky, light: 2 }))),
      ],
      { hole: holes },
    ),
    windows.map(([x, y, r]) => shape(`M${x - r * 0.8} ${y - r * 0.3}A${r * 0.86} ${r * 0.86} 0 0 1 ${x} ${y - r * 0.84}A${r} ${r} 0 0 0 ${x - r * 0.8} ${y - r * 0.3}Z`, { fill: "#FFFFFF", opacity: 0.5 })),
  ];
}

function hatch() {
  return [
    box(-92, -152, 184, 304, { corner: 70, color: sky, light: 10, shadow: 6 }),
    box(-68, -128, 136, 256, { corner: 52, fill: gradient(["#1B2C78", "#0B1240"]) }),
    [[-30, -70], [24, -20], [-10, 50], [34, 80]].map(([x, y]) => star(x, y, 9)),
  ];
}

function pillow() {
  const form = "M-96 -62Q-104 -86 -78 -80Q0 -66 78 -80Q104 -86 96 -62Q84 0 96 62Q104 86 78 80Q0 66 -78 80Q-104 86 -96 62Q-84 0 -96 -62Z";
  return [
    shape(form, { color: sky, light: 16, shadow: 8 }),
    [[-44, -24], [40, -30], [0, 16], [-50, 40], [52, 34]].map(([x, y]) => star(x, y, 15)),
  ];
}

function whisk() {
  const blade = (turn) => shape("M-20 -26C-50 -80 -34 -132 0 -134S50 -80 20 -26Z", { color: tangerine, light: 8, turn });
  return [[0, 120, 240].map(blade), circle(0, 0, 42, { color: white, light: 9, shadow: 4 }), circle(0, 0, 15, { color: sky, light: 4 })];
}

function shelf(width, height) {
  return [
    box(-width / 2, -height / 2, width, height, { corner: 32, color: white, light: 10, shadow: 8 }),
    width > height
      ? [-100, 0, 100].map((x) => box(x - 38, -14, 76, 28, { corner: 12, color: sky, light: 3 }))
      : [-100, 0, 100].map((y) => box(-14, y - 38, 28, 76, { corner: 12, color: sky, light: 3 })),
  ];
}
