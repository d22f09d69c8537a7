// A little bus that takes everybody along: a bright green road, a red bus, and hills like sweets.
import {
  backdrop, banner, box, bush, circle, cloud, colors, contactShadow, copyOf, cypress, ellipse, fourTones, glow, gradient, group, hill, icon, leaves, line, mascot, prop, shape, sprite, sun, tree,
} from "#art";

const mint = fourTones("#D8FBC8", "#A5E5A0", "#6FC48A", "#438E74");
const pink = fourTones("#FFE0EA", "#FFB4CB", "#F085AC", "#B45587");
const road = fourTones("#A79BC4", "#8578A8", "#65588A", "#443A66");

const pictures = {
  sky: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#6FD0F5", "#B8ECF4", "#FFF6D2"]) }),
    sun(300, 170, 76), cloud(760, 170, 0.9), cloud(1440, 120, 0.7), cloud(1780, 280, 0.5),
    hill([600, 520, 580, 500, 590, 530, 600], 900, { color: pink }),
    hill([680, 640, 620, 680, 640, 620, 680], 960, { color: fourTones("#FFF0B8", "#FFD980", "#F2B45C", "#B97F46") }),
  ]),
  land: backdrop(group([
    hill([130, 90, 120, 80, 130, 90, 120, 80, 130, 90, 130], 560, { color: mint, left: -20, right: 3860 }),
    Array.from({ length: 16 }, (_, i) => [tree, cypress, bush][i % 3](120 + i * 242, 150 + (i % 4) * 14, [1.1, 1, 1.2][i % 3], { color: [leaves.fresh, leaves.dark, leaves.blossom][(i * 2) % 3] })),
    Array.from({ length: 4 }, (_, i) => house(470 + i * 960, 210, [colors.red, colors.turquoise, colors.violet, colors.saffron][i])),
    box(-20, 250, 3880, 210, { fill: gradient([road.light, road.base, road.deep]) }),
    box(-20, 244, 3880, 16, { fill: "#FFF7E0", opacity: 0.8 }),
    Array.from({ length: 16 }, (_, i) => box(40 + i * 240, 344, 130, 18, { corner: 9, fill: "#FFF7E0", opacity: 0.9 })),
    box(-20, 448, 3880, 130, { fill: gradient(["#9FE08A", "#5CB877"]) }),
    Array.from({ length: 40 }, (_, i) => icon(["tulip", "sunflower", "blossom", "mushroom"][i % 4], 40 + i * 96, 506 + (i % 3) * 14, 54)),
  ], { at: [0, 130] }), { size: [3840, 700] }),
  shore: backdrop([
    box(0, 0, 1920, 560, { fill: gradient(["#252B74", "#6A4FA3", "#E5809C", "#FFC58F"]) }),
    Array.from({ length: 40 }, (_, i) => circle((i * 397) % 1920, (i * 173) % 300, 1.5 + (i % 3), { fill: "#FFF3D6", opacity: 0.5 + (i % 4) * 0.13 })),
    glow(1440, 210, 330, { color: "#FFF2CC", strength: 0.7 }), circle(1440, 210, 76, { fill: "#FFF8DC" }), circle(1416, 190, 13, { fill: "#F2DDA8" }), circle(1466, 232, 18, { fill: "#F2DDA8" }),
    box(0, 540, 1920, 540, { fill: gradient(["#F7A793", "#8C68B4", "#34438F", "#222C66"]) }),
    Array.from({ length: 16 }, (_, i) => line(`M${1440 - 26 - i * 7} ${556 + i * 17}q${26 + i * 7} ${i % 2 ? 7 : -7} ${52 + i * 14} 0`, 6, { color: "#FFF3CF", opacity: 0.85 - i * 0.035 })),
    Array.from({ length: 22 }, (_, i) => line(`M${(i * 311) % 1900} ${574 + ((i * 71) % 170)}q24 -8 48 0t48 0`, 4, { color: "#FFD9D0", opacity: 0.4 })),
    // A boat with its lamp, far out.
    group([glow(0, -46, 70, { color: "#FFE08A", strength: 0.9 }), shape("M-56 0H56L36 24H-36Z", { fill: "#3A2C63" }), line("M0 0V-50", 5, { color: "#3A2C63" }), circle(0, -52, 8, { fill: "#FFF0B0" })], { at: [420, 560] }),
  ]),
  coast: backdrop(group([
    hill([190, 172, 188, 170, 190, 172, 188, 170, 190, 172, 190], 560, { color: fourTones("#F0C4C8", "#C290B4", "#8C679C", "#5A447C"), left: -20, right: 3860 }),
    Array.from({ length: 26 }, (_, i) => group([0, 1, 2, 3].map((j) => line(`M0 0Q${j * 10 - 15} -30 ${j * 22 - 33} ${-44 - (j % 2) * 10}`, 6, { color: "#5D7F9A" })), { at: [60 + i * 148, 232 + (i % 3) * 8] })),
    Array.from({ length: 5 }, (_, i) => lamp(300 + i * 768, 250)),
    box(-20, 250, 3880, 210, { fill: gradient(["#6A5C98", "#51457F", "#3B3163"]) }),
    box(-20, 244, 3880, 14, { fill: "#E9CFE0", opacity: 0.7 }),
    Array.from({ length: 16 }, (_, i) => box(40 + i * 240, 344, 130, 18, { corner: 9, fill: "#F3DDE6", opacity: 0.8 })),
    box(-20, 448, 3880, 130, { fill: gradient(["#7D6BA6", "#4E427C"]) }),
    Array.from({ length: 40 }, (_, i) => icon(["spiral-shell", "star"][i % 2], 40 + i * 96, 506 + (i % 3) * 14, 40, { opacity: 0.8 })),
  ], { at: [0, 130] }), { size: [3840, 700] }),
  beam: sprite(620, 260, [shape("M-300 -20L300 -110V120L-300 26Z", { fill: gradient(["#FFF3B8", "#FFF3B800"], [0, 0], [1, 0]), opacity: 0.75, blur: 8 })], { bleeds: true }),
  bus: sprite(1240, 680, bus()),
  wheel: sprite(200, 200, [
    circle(0, 0, 84, { color: fourTones("#6D6484", "#4C4464", "#362F4C", "#221D34"), light: 8 }), circle(0, 0, 46, { color: colors.saffron, light: 5 }),
    [0, 60, 120].map((turn) => box(-44, -6, 88, 12, { corner: 6, fill: "#FFF3C8", turn })), circle(0, 0, 13, { fill: "#E0503F" }),
  ]),
  puff: sprite(90, 90, [circle(0, 0, 32, { fill: "#FFFFFF", opacity: 0.8, blur: 4 })], { bleeds: true }),
  note: sprite(80, 90, [icon("musical-note", 0, 0, 70)]),
};
pictures.icon = prop("bus", 150);
pictures.banner = banner([mascot(420, 310, 200, { face: "laughing" }), copyOf(pictures.bus, 320, 270, 560), copyOf(pictures.wheel, 187, 356, 90), copyOf(pictures.wheel, 450, 356, 90)], { behind: copyOf(pictures.sky, 320, 176, 800) });
export default pictures;

/** A lamp beside the road, with its light on the sand. */
function lamp(x, ground) {
  return group([
    ellipse(0, 0, 150, 24, { fill: "#FFE3A0", opacity: 0.4, blur: 10 }), box(-6, -210, 12, 212, { corner: 5, fill: "#43356E" }), line("M0 -206Q4 -236 44 -232", 10, { color: "#43356E" }),
    glow(50, -214, 96, { color: "#FFE6A0", strength: 0.9 }), ellipse(50, -218, 22, 14, { fill: "#FFF6CF" }),
  ], { at: [x, ground] });
}

function house(x, ground, color) {
  return group([
    box(-80, -130, 160, 130, { corner: 10, color: fourTones("#FFFDF4", "#FFF1DA", "#F0D0B0", "#B98C78"), light: 7 }),
    shape("M-104 -122L0 -206L104 -122Z", { color, light: 8 }),
    box(-20, -72, 42, 72, { corner: 16, color: colors.wood, light: 4 }), box(-62, -100, 34, 34, { corner: 8, fill: "#8FDCF0" }), box(34, -100, 34, 34, { corner: 8, fill: "#8FDCF0" }),
  ], { at: [x, ground] });
}

/** Seen from its side, going right; passengers look out of its open top half. */
function bus() {
  const body = "M-540 -40Q-540 -60 -520 -60H500Q552 -50 560 40L566 170Q566 210 526 210H-510Q-546 210 -546 174Z";
  return [
    contactShadow(0, 290, 560, 24),
    // Back wall and posts, behind the passengers' heads, are open to the wind.
    box(-528, -284, 1010, 46, { corner: 23, color: colors.saffron, light: 6 }),
    [-520, -280, -40, 200, 440].map((x) => box(x, -250, 22, 210, { corner: 9, color: colors.saffron, light: 4 })),
    shape(body, { color: colors.red, light: 16 }),
    box(-540, 60, 1092, 30, { fill: "#FFF3D8" }),
    [-166, -15, 136].map((x, i) => shape("M0 -26Q30 -58 52 -20Q66 26 0 62Q-66 26 -52 -20Q-30 -58 0 -26Z", { color: [colors.saffron, colors.turquoise][i % 2], light: 4, at: [x, 128], scale: 0.62 })),
    circle(526, 110, 30, { fill: "#FFF6C0", light: 5 }),
    box(470, 166, 110, 26, { corner: 13, color: fourTones("#FFFFFF", "#E6E6F4", "#B8B6D4", "#7A76A0"), light: 4 }),
    [-330, 300].map((x) => shape(`M${x - 104} 214A104 104 0 0 1 ${x + 104} 214Z`, { fill: "#8C2338" })),
  ];
}
