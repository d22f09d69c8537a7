// The moon that couldn't fall asleep: roofs under a wide blue night, silver light, and clouds as soft as bedding.
import {
  backdrop, banner, box, circle, circleOutline, colors, copyOf, cypress, ellipse, fourTones, glow, gradient, group, hill, icon, line, mascot, prop, shape, sprite, starOutline,
} from "#art";

const silver = fourTones("#FFFDF0", "#FDEFC2", "#EBD08E", "#A98A6A");
const roof = fourTones("#8E9BD6", "#6573B8", "#48528F", "#2C3164");
const night = fourTones("#5B7BC4", "#3F5AA3", "#2E4182", "#1E2A5C");
const wool = fourTones("#FFFFFF", "#EEF2FF", "#C6D0F2", "#7F8FC8");
const quilt = fourTones("#F9C6D8", "#E89ABB", "#BE6F9C", "#7E4674");

const pictures = {
  sky: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#131C4A", "#24387C", "#4A67B0", "#8FA6D8"]) }),
    Array.from({ length: 120 }, (_, i) => circle((i * 331) % 1920, (i * i * 17 + i * 71) % 700, 1.4 + (i % 4) * 0.8, { fill: "#FFF8DC", opacity: 0.35 + (i % 5) * 0.12 })),
    shape("M-40 420Q500 200 1100 300T1960 90V230Q1500 330 1080 420T-40 560Z", { fill: "#C9D8FF", opacity: 0.09, blur: 30 }),
    hill([690, 610, 660, 560, 640, 600, 680], 1080, { color: night }),
    hill([780, 740, 760, 720, 760, 730, 770], 1080, { color: fourTones("#4C6AB2", "#34508F", "#263A72", "#182450") }),
    [60, 180, 1700, 1830].map((x, i) => cypress(x, 800, 0.9 + (i % 2) * 0.2, { color: fourTones("#4E78A8", "#2F5284", "#213B68", "#152748") })),
  ]),
  roofs: sprite(1960, 420, [
    house(-760, 40, 420, 300), house(-300, 80, 460, 260), house(700, 50, 520, 300), house(280, 100, 420, 240),
    shape("M-420 40Q-300 -110 -180 40Z", { color: fourTones("#7FD3DA", "#3F9DB4", "#2B7191", "#1B4A68"), light: 12, at: [0, 40] }),
    line("M-300 10V-44", 7, { color: "#F4D98E" }), circle(-300, -50, 10, { fill: "#F4D98E" }),
  ], { bleeds: true }),
  terrace: sprite(1960, 260, [
    shape("M-980 -40H980V130H-980Z", { color: roof, light: 10 }),
    box(-980, -58, 1960, 34, { corner: 14, color: fourTones("#B3BEEC", "#8794D0", "#5F6CAC", "#39427A"), light: 5 }),
    Array.from({ length: 15 }, (_, i) => box(-950 + i * 132, 0, 100, 60, { corner: 10, fill: "#AEBBEF", opacity: 0.16 })),
  ], { bleeds: true }),
  bed: sprite(560, 260, [
    ellipse(10, 92, 260, 20, { fill: "#1A1F4A", opacity: 0.5, blur: 6 }),
    box(-250, -20, 500, 100, { corner: 36, color: fourTones("#FFFFFF", "#E6E9FF", "#B9C1EC", "#7480B8"), light: 8 }),
    box(-236, -56, 150, 70, { corner: 32, color: wool, light: 8 }),
    shape("M-90 -40Q60 -70 252 -36Q270 30 250 84Q60 104 -96 84Q-110 20 -90 -40Z", { color: quilt, light: 10 }),
    [[-20, -6], [70, -10], [160, -6], [20, 46], [116, 46], [206, 42]].map(([x, y]) => shape(starOutline(x, y, 17), { fill: "#FFF3C8", opacity: 0.9 })),
  ]),
  "moon-awake": sprite(460, 460, moon("awake")),
  "moon-laughing": sprite(460, 460, moon("laughing")),
  "moon-sleepy": sprite(460, 460, moon("sleepy")),
  "moon-asleep": sprite(460, 460, moon("asleep")),
  halo: sprite(900, 900, [glow(0, 0, 440, { color: "#DCE6FF", strength: 0.9 })], { bleeds: true }),
  blanket: sprite(640, 330, [shape([[-220, 20, 70], [-130, -20, 86], [-20, -44, 104], [100, -26, 92], [200, 10, 76], [-180, 60, 70], [-60, 66, 80], [70, 70, 80], [170, 62, 70]].map(([x, y, r]) => circleOutline(x, y, r)).join(""), { color: wool, light: 18 })]),
  sheep: sprite(230, 190, sheep()),
  cup: sprite(270, 240, [
    shape("M-70 -70H70L56 70Q0 92 -56 70Z", { color: fourTones("#A6E4E8", "#5FBBC9", "#3B8CA6", "#27607D"), light: 9 }),
    line("M70 -40Q112 -36 104 4T58 34", 16, { color: "#3B8CA6" }),
    ellipse(0, -70, 70, 15, { color: wool, light: 4 }),
    shape(starOutline(0, 4, 28), { fill: "#FFF3C8" }),
  ]),
  steam: sprite(90, 90, [circle(0, 0, 34, { fill: "#FFFFFF", opacity: 0.4, blur: 10 })], { bleeds: true }),
  star: sprite(120, 120, [glow(0, 0, 56, { color: "#FFF1B8", strength: 0.8 }), shape(starOutline(0, 0, 24), { color: colors.saffron, light: 4 })], { bleeds: true }),
  firefly: sprite(60, 60, [glow(0, 0, 28, { color: "#E9FF9E", strength: 1 }), circle(0, 0, 5, { fill: "#FBFFD6" })], { bleeds: true }),
  z: sprite(80, 80, [line("M-18 -20H18L-18 20H18", 11, { color: "#EAF0FF" })]),
  owl: sprite(190, 190, [icon("owl", 0, 0, 170)]),
};
pictures.icon = prop("crescent-moon", 150);
pictures.banner = banner([copyOf(pictures["moon-asleep"], 290, 180, 250), copyOf(pictures.blanket, 290, 262, 330), mascot(520, 384, 230, { outfit: "Sleep" })], { behind: copyOf(pictures.sky, 320, 176, 800) });
export default pictures;

/** A full face with soft cheeks; awake it looks about. */
function moon(mood) {
  const eye = (x) =>
    mood === "awake"
      ? [ellipse(x, -14, 21, 27, { fill: "#54406E" }), circle(x + 7, -25, 8, { fill: "#FFFFFF" }), circle(x - 6, -4, 4, { fill: "#FFFFFF", opacity: 0.8 })]
      : mood === "laughing"
        ? line(`M${x - 24} -4q24 -34 48 0`, 11, { color: "#54406E" })
        : mood === "sleepy"
          ? [ellipse(x, -8, 20, 15, { fill: "#54406E" }), shape(`M${x - 26} -34h52v24q-26 12 -52 0Z`, { fill: "#F6E3B0" }), line(`M${x - 24} -10q24 12 48 0`, 7, { color: "#8E6F6A" })]
          : line(`M${x - 24} -12q24 26 48 0`, 10, { color: "#54406E" });
  const mouths = {
    awake: line("M-22 62q22 16 44 0", 9, { color: "#8A4A64" }),
    laughing: [shape("M-42 46Q0 58 42 46Q36 100 0 100T-42 46Z", { fill: "#8A3556" }), ellipse(0, 88, 20, 10, { fill: "#F58FA0" })],
    sleepy: ellipse(0, 70, 20, 24, { fill: "#8A3556" }),
    asleep: line("M-16 62q16 12 32 0", 8, { color: "#8A4A64" }),
  };
  return [
    circle(0, 0, 200, { color: silver, light: 24 }),
    [[-130, -90, 26], [110, -130, 18], [140, 70, 30], [-90, 140, 20], [20, -160, 13], [-160, 40, 14]].map(([x, y, r]) => ellipse(x, y, r, r * 0.8, { fill: "#E2C583", opacity: 0.5 })),
    eye(-66), eye(66),
    ellipse(-112, 42, 34, 22, { fill: "#FF9E9E", opacity: 0.45, blur: 6 }),
    ellipse(112, 42, 34, 22, { fill: "#FF9E9E", opacity: 0.45, blur: 6 }),
    mouths[mood],
  ];
}

/** A cloud that plays sheep. */
function sheep() {
  return [
    [-40, -14, 16, 42].map((x) => box(x - 7, 30, 14, 40, { corner: 7, fill: "#5E6AA8" })),
    shape([[-50, 4, 34], [-20, -22, 38], [22, -20, 38], [50, 8, 32], [0, 20, 40]].map(([x, y, r]) => circleOutline(x, y, r)).join(""), { color: wool, light: 9 }),
    ellipse(74, -16, 26, 22, { color: fourTones("#9AA6DC", "#7480C0", "#56609C", "#363E74"), light: 5, turn: 12 }),
    circle(82, -20, 5, { fill: "#FFFFFF" }),
    ellipse(56, -38, 16, 8, { fill: "#7480C0", turn: -30 }),
  ];
}

function house(x, y, width, height) {
  return group([
    box(-width / 2, 0, width, height, { corner: 12, color: fourTones("#7486C8", "#5060A4", "#394680", "#232B58"), light: 8 }),
    box(-width / 2 - 12, -16, width + 24, 32, { corner: 12, color: roof, light: 4 }),
    [-0.26, 0.08, 0.34].map((part, i) => shape(`M${part * width - 22} 120V74A22 22 0 0 1 ${part * width + 22} 74V120Z`, { fill: i === 1 ? "#FFD98A" : "#27306A", light: 3 })),
  ], { at: [x, y] });
}
