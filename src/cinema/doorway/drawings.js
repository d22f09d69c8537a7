// A narrow door, a pot of soup for the whole alley, and nobody who wants to go in first. By day the walls are of warm rose
// earth and a brook runs before them; in the evening they are blue, and all the light comes from the round cloth.
import {
  archOutline, backdrop, banner, box, boxOutline, circle, cloud, colors, contactShadow, copyOf, cypress, ellipse, fourTones, glow, gradient, group, hill, icon, leaves, line, mascot, path, prop, shape, sprite, tree,
} from "#art";

const earth = fourTones("#FBE0CC", "#F0BFA2", "#D8957F", "#9C625C");
const brick = fourTones("#EFA98B", "#CF7A66", "#9E5250", "#6B363F");
const tile = fourTones("#A6ECE4", "#3FBFBE", "#268E9C", "#195F77");
const timber = fourTones("#E3AD7C", "#B87B50", "#84533D", "#573531");
const copper = fourTones("#FFD0A0", "#E08A55", "#A9553C", "#6B2F30");
const soup = fourTones("#D3E08A", "#98B24F", "#6B843B", "#455A32");
const mint = fourTones("#F2FBEA", "#D3EBD6", "#A3CDBB", "#5F9391");
const linen = fourTones("#FFFFFF", "#FFF6EA", "#F0D9C6", "#B08A86");

const doorway = { x: 1560, ground: 868, width: 250, height: 470 };
const gate = { x: 1080, ground: 900, width: 430, height: 640 };
const opening = ({ x, ground, width, height }, grow = 0) => archOutline(x - width / 2 - grow, ground - height - grow, width + grow * 2, height + grow);

const evening = "#8E86DC";

const pictures = {
  alley: backdrop(alley()),
  dusk: backdrop([alley({ isEvening: true }), box(-30, -30, 1980, 1140, { fill: evening, blend: "multiply" }), lamps()]),
  yard: sprite(1960, 1080, group(yard(), { at: [-960, -540] }), { bleeds: true }),
  outside: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#8AD2EE", "#E3F3E4"]) }),
    box(600, 330, 960, 600, { color: earth, light: 8 }),
    [700, 860, 1260, 1400].map((x) => tree(x, 400, 1.2, { color: leaves.fresh, fruit: "#FF9A3C" })),
    box(600, 800, 960, 200, { fill: gradient(["#E9B79C", "#C88A77"]) }),
  ]),
  curtain: sprite(480, 700, curtain()),
  pot: sprite(560, 460, pot()),
  ladle: sprite(120, 420, [line("M6 -190V110", 18, { color: timber.base }), line("M1 -188V100", 5, { color: timber.light, opacity: 0.7 }), ellipse(6, 140, 52, 40, { color: timber, light: 8 })]),
  steam: sprite(120, 120, [circle(0, 0, 42, { fill: "#FFFFFF", opacity: 0.6, blur: 12 })], { bleeds: true }),
  cloth: sprite(1560, 600, cloth()),
  slab: sprite(360, 90, [box(-150, -22, 300, 46, { corner: 16, color: fourTones("#FFF3E2", "#E6CDB6", "#B99A8C", "#7E6468"), light: 7, shadow: 6 })]),
};
pictures.icon = prop("pot-of-food", 150);
pictures.banner = banner([copyOf(pictures.pot, 200, 250, 330), mascot(484, 384, 270, { face: "laughing" })], { behind: group(alley(), { scale: 0.62, at: [-560, -150] }) });
export default pictures;

/** The alley, seen from the other side: a wall with one narrow door, and the brook before it. */
function alley({ isEvening = false } = {}) {
  const { x, ground } = doorway;
  return [
    box(0, 0, 1920, 1080, { fill: gradient(["#7FCDEB", "#C9ECE9", "#FFF3DC"]) }),
    !isEvening && [cloud(330, 110, 0.8), cloud(1240, 80, 0.55)],
    hill([230, 150, 210, 120, 190, 230, 170, 220], 500, { color: fourTones("#DCE3F6", "#B4BFE4", "#8F99CE", "#6770A8") }),
    dome(860, 268),
    [90, 240, 1260, 1400, 1810].map((a, i) => tree(a, 330 + (i % 2) * 16, 1.1 + (i % 3) * 0.12, { color: i % 2 ? leaves.dark : leaves.fresh, fruit: "#FF9A3C" })),
    [560, 1100, 1690].map((a) => cypress(a, 330, 0.9)),
    box(-30, 300, 1980, 580, { color: earth, light: 10 }),
    // Straw shines in the clay.
    Array.from({ length: 60 }, (_, i) => line(path`M${(i * 271) % 1900} ${372 + ((i * 149) % 470)}l${14 + (i % 4) * 5} ${(i % 5) - 2}`, 4, { color: i % 2 ? "#FFF0DC" : "#C98470", opacity: 0.35 })),
    box(-30, 286, 1980, 34, { color: brick, light: 6, shadow: 6 }),
    Array.from({ length: 25 }, (_, i) => shape("M0 -17L15 0L0 17L-15 0Z", { color: i % 2 ? tile : colors.saffron, light: 3, at: [i * 82 - 10, 346] })),
    colouredWindow(1000, 610), colouredWindow(420, 610),
    shape(opening(doorway, 46), { color: brick, light: 9 }),
    shape(opening(doorway, 16), { color: tile, light: 5 }),
    shape(opening(doorway), { fill: gradient(["#5A3440", "#A5604C", "#F2B06C"]) }),
    [-1, 1].map((side) => leaf(x + side * 148, ground, side)),
    // The brook of the alley, and the ground.
    box(-30, 868, 1980, 60, { fill: gradient(["#B98474", "#8C5E5E"]) }),
    shape("M-30 884Q300 876 640 884T1300 884T1950 882V922H-30Z", { fill: gradient(["#C5F3F0", "#6CC4D4"]) }),
    Array.from({ length: 13 }, (_, i) => line(path`M${i * 150 + (i % 3) * 20} ${898 + (i % 2) * 10}q26 -8 52 0t52 0`, 4, { color: "#FFFFFF", opacity: 0.75 })),
    box(-30, 920, 1980, 190, { fill: gradient(["#F6D6BC", "#E0AC92", "#C98E7E"]) }),
    box(-30, 918, 1980, 12, { fill: "#FFF3E2", opacity: 0.9 }),
    Array.from({ length: 46 }, (_, i) => ellipse(30 + ((i * 211) % 1880), 950 + ((i * 67) % 125), 30 + (i % 4) * 8, 9, { fill: i % 2 ? "#FFF0DF" : "#B87868", opacity: 0.26 })),
    potted(700, 866, 0.9, "hibiscus"), potted(1240, 866, 0.8, "rosette"), potted(160, 866, 0.9, "tulip"), potted(1860, 866, 0.85, "hibiscus"),
  ];
}

/** Coloured panes in a wooden frame, as old houses have them. */
function colouredWindow(x, y) {
  const panes = [colors.red, colors.saffron, colors.blue, colors.green, colors.turquoise, colors.violet];
  return [
    shape(archOutline(x - 92, y - 130, 184, 230), { color: timber, light: 7, shadow: 8 }),
    group([0, 1, 2].map((column) => [0, 1, 2, 3].map((row) => box(x - 74 + column * 52, y - 116 + row * 54, 44, 46, { corner: 8, color: panes[(column * 2 + row) % 6], light: 4 }))), { clip: archOutline(x - 76, y - 114, 152, 204) }),
  ];
}

function dome(x, ground) {
  return [
    box(x - 110, ground - 50, 220, 90, { color: earth, light: 6 }),
    shape(path`M${x - 104} ${ground - 44}C${x - 130} ${ground - 150} ${x - 30} ${ground - 170} ${x} ${ground - 206}C${x + 30} ${ground - 170} ${x + 130} ${ground - 150} ${x + 104} ${ground - 44}Z`, { color: tile, light: 12 }),
    circle(x, ground - 212, 8, { fill: "#FFD76A" }),
  ];
}

function leaf(x, ground, side) {
  return group([
    shape(path`M${side * -22} -400Q${side * 10} -420 ${side * 26} -390V4H${side * -22}Z`, { color: tile, light: 6 }),
    [-330, -240, -150, -60].map((y) => circle(0, y, 6, { fill: "#FFE08A" })),
  ], { at: [x, ground] });
}

function potted(x, ground, size, flower) {
  return group([contactShadow(0, 0, 56, 8), icon(flower, -20, -122, 84), icon(flower, 24, -108, 74), shape("M-46 -76H46L32 0H-32Z", { color: copper, light: 7 }), box(-52, -88, 104, 22, { corner: 9, color: copper, light: 4 })], { at: [x, ground], scale: size });
}

/** Lights over the alley, which the evening doesn't touch. */
function lamps() {
  const bulbs = Array.from({ length: 13 }, (_, i) => [80 + i * 147, 392 + Math.sin((i / 12) * Math.PI) * 76]);
  return [
    glow(452, 110, 210, { color: "#FFF6D8", strength: 0.7 }), circle(452, 110, 46, { fill: "#FFFBE2" }),
    [[300, 60], [160, 120], [760, 50], [980, 34], [1150, 90], [1500, 60], [1660, 130], [1860, 50]].map(([x, y], i) => circle(x, y, 3 + (i % 3), { fill: "#FFF9E4" })),
    line("M-20 380Q960 560 1940 380", 5, { color: "#3B2F6B" }),
    bulbs.map(([x, y], i) => [glow(x, y + 16, 90, { color: "#FFE6A0", strength: 0.6 }), circle(x, y + 16, 17, { color: [colors.saffron, colors.red, colors.turquoise, colors.green][i % 4], light: 4 }), circle(x - 5, y + 10, 5, { fill: "#FFFFFF" })]),
    [420, 1000].map((x) => [colouredWindow(x, 610), glow(x, 600, 230, { color: "#FFD48A", strength: 0.5 })]),
    glow(doorway.x, 720, 260, { color: "#FFC46E", strength: 0.7 }),
    ellipse(900, 980, 900, 150, { fill: "#FFC98A", opacity: 0.45, blur: 60 }),
  ];
}

/** Grandmother's yard: its wall has a hole, through which one sees who comes. */
function yard() {
  const through = opening(gate);
  return group([
    box(-40, -40, 2000, 970, { fill: gradient(["#E8F7EA", "#C5E6D5"]) }),
    Array.from({ length: 9 }, (_, row) => Array.from({ length: 17 }, (_, i) => shape("M0 -22L20 0L0 22L-20 0Z", { fill: row % 2 ? "#8FCFC4" : "#F6D48A", opacity: 0.42, at: [i * 120 + (row % 2) * 60, 60 + row * 104] }))),
    shape(opening(gate, 56), { color: brick, light: 12 }),
    shape(opening(gate, 18), { color: tile, light: 6 }),
    box(60, 240, 430, 30, { corner: 12, color: timber, light: 6, shadow: 10 }),
    [130, 250, 370].map((x, i) => icon(["jar", "teapot", "garlic"][i], x, 190, 104)),
    colouredWindow(640, 420), colouredWindow(1580, 420),
    // A vine over everything.
    line("M-20 70Q500 10 960 66T1940 60", 16, { color: timber.deep }),
    Array.from({ length: 34 }, (_, i) => circle(i * 60 - 20, 54 + Math.sin(i * 1.7) * 30, 40 + (i % 3) * 8, { color: i % 2 ? leaves.fresh : leaves.dark, light: 8 })),
    [210, 760, 1400, 1760].map((x) => icon("grapes", x, 136, 92)),
    box(-20, 900, 1960, 200, { fill: gradient(["#8CCBCB", "#4F93A4"]) }), box(-20, 896, 1960, 12, { fill: "#EFFFF8", opacity: 0.85 }),
    Array.from({ length: 3 }, (_, row) => Array.from({ length: 18 }, (_, i) => shape("M0 -13L46 0L0 13L-46 0Z", { fill: row % 2 ? "#D5F4EC" : "#2F7C93", opacity: 0.35, at: [i * 118 + (row % 2) * 59, 938 + row * 50] }))),
    potted(1480, 906, 1.1, "hibiscus"), potted(1700, 912, 1.3, "rosette"),
  ], { hole: through });
}

function curtain() {
  const cloth = fourTones("#FFB08A", "#E8604F", "#B93A4A", "#7C2440");
  const folds = [-200, -120, -40, 40, 120, 200];
  return [
    shape("M-226 -330H226V300Q186 330 150 300Q112 330 75 300Q38 330 0 300Q-38 330 -75 300Q-112 330 -150 300Q-186 330 -226 300Z", { color: cloth, light: 12 }),
    folds.map((x) => line(path`M${x} -320Q${x + 12} 0 ${x} 292`, 9, { color: cloth.deep, opacity: 0.35 })),
    [-150, 0, 150].map((x) => [-210, -40, 130].map((y) => group([
      shape("M0 -50C34 -40 44 10 20 36C0 56 -34 42 -34 12C-34 -16 -2 -20 -6 -40Z", { color: colors.saffron, light: 4 }),
      circle(-4, 14, 11, { color: tile, light: 2 }),
    ], { at: [x, y] }))),
    box(-226, 246, 452, 18, { fill: "#FFE3A8" }),
    box(-238, -346, 476, 26, { corner: 12, color: timber, light: 5 }),
  ];
}

function pot() {
  return [
    contactShadow(0, 196, 220, 18),
    [-120, 0, 120].map((x) => group([shape("M0 30C-34 20 -30 -16 0 -46C30 -16 34 20 0 30Z", { fill: gradient(["#FFE27A", "#FF8A3C"]) })], { at: [x, 176] })),
    shape("M-218 -96C-236 60 -190 170 -110 176H110C190 170 236 60 218 -96Z", { color: copper, light: 18 }),
    [-1, 1].map((side) => line(path`M${side * 214} -40q${side * 44} 4 ${side * 30} 56`, 18, { color: copper.deep })),
    ellipse(0, -98, 232, 56, { color: copper, light: 6 }),
    ellipse(0, -98, 204, 44, { color: soup, light: 6 }),
    line("M-110 -104q40 -26 80 0t80 0t70 -6", 14, { color: "#FFFDF2" }),
    Array.from({ length: 14 }, (_, i) => ellipse(-130 + ((i * 47) % 262), -112 + ((i * 17) % 30), 9, 5, { fill: i % 2 ? "#B3653A" : "#3E7A45", turn: i * 40 })),
    [-130, -40, 50, 140].map((x) => shape("M0 -14L12 0L0 14L-12 0Z", { fill: "#FFE3B8", opacity: 0.8, at: [x, 30] })),
  ];
}

function bowl(x, y) {
  return group([
    ellipse(0, 30, 60, 12, { fill: "#8A5560", opacity: 0.25 }),
    shape("M-56 -6Q-50 36 -18 36H18Q50 36 56 -6Z", { color: tile, light: 6 }),
    ellipse(0, -6, 56, 16, { color: tile, light: 3 }), ellipse(0, -6, 46, 11, { color: soup, light: 3 }),
    line("M-24 -8q12 -7 24 0t24 -2", 5, { color: "#FFFDF2" }),
  ], { at: [x, y] });
}

/** Round, so that nobody sits first or last. */
function cloth() {
  return [
    contactShadow(0, 60, 690, 140),
    ellipse(0, 30, 700, 168, { color: linen, light: 10 }),
    Array.from({ length: 40 }, (_, i) => circle(Math.cos((i * Math.PI) / 20) * 650, 30 + Math.sin((i * Math.PI) / 20) * 146, 12, { color: i % 2 ? colors.red : tile, light: 2 })),
    [[-520, 20], [-380, -52], [-200, -84], [200, -84], [380, -52], [520, 20], [-400, 92], [400, 92], [-210, 126], [210, 126]].map(([x, y]) => bowl(x, y)),
    icon("flatbread", -290, 30, 130), icon("flatbread", 300, 30, 130), icon("herb", -90, 122, 90), icon("herb", 96, 122, 90),
  ];
}
