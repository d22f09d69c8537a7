// The lorry drivers' tea house in the rain, an hour before dawn.
//
//   house           1920 × 1080   the floor is at y 870; its counter runs from 1290 to the right edge, 700 high
//   above below       16 × 16     for high windows
//   counter          760 × 420    its front and its top, before whoever stands behind it
//   engine           300 × 160    in its box: the mouth in its middle wants the oil
//   lid              300 × 160    white, so that it takes each car's colour; hinged at its upper left corner
//   filler            90 × 90     of the petrol tank
//   funnel           180 × 210    its spout's end is the lower middle
//   jug              210 × 230    glass; inside from 62 at its foot to 78 at its rim
//   can              260 × 270    glass with a spout at its upper left; inside 84 wide to both sides
//   nozzle nozzle-soap  230 × 170  its tip is the lower left
//   dial needle      300 × 190    a half circle with a green field; the needle turns about its foot
//   samovar          240 × 330
//   glass            110 × 150    of tea
//   TASTE            110 × 110    sunflower, olive or corn, of which the oil is; can-TASTE: a small can of it
//   thought          300 × 250    what a car thinks of stands in its middle
import {
  archOutline,
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  colors,
  contactShadow,
  copyOf,
  dropOutline,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  icon,
  line,
  mascot,
  path,
  piece,
  roundGradient,
  shape,
  sprite,
} from "#art";
import { carStill } from "../../common/cars/cast.js";

const copper = fourTones("#FFD2A0", "#E08A50", "#B25C38", "#6E3426");
const ruby = fourTones("#FF8A72", "#D2343C", "#9E1E34", "#5E1226");
const rain = fourTones("#A9C4EE", "#5F82C4", "#3E5C9C", "#26386A");
const wall = fourTones("#C98A6A", "#9A5F50", "#74433F", "#4A2A30");
const oil = "#EBC838";
const white = "#FFFFFF";
const glassy = gradient([["0", "#EAF6FF", 0.62], ["0.35", "#FFFFFF", 0.16], ["1", "#BBD8F0", 0.34]], [0, 0], [1, 0]);

const pictures = {
  house: backdrop(house(), { scale: 0.8 }),
  above: backdrop(box(0, 0, 16, 16, { fill: "#3A2430" }), { size: [16, 16] }),
  below: backdrop(box(0, 0, 16, 16, { fill: "#4E3440" }), { size: [16, 16] }),
  counter: piece([-20, -30, 1300, 420], counter(), { bleeds: true, scale: 0.8 }),
  engine: sprite(310, 170, engine()),
  lid: sprite(310, 170, lid()),
  filler: sprite(100, 100, [circle(0, 0, 40, { color: copper, light: 6 }), circle(0, 0, 27, { fill: "#2F2036" }), circle(0, 0, 27, { fill: roundGradient([["0", "#2F2036", 0], ["1", "#000000", 0.5]]) })]),
  cap: sprite(100, 100, [circle(0, 0, 42, { color: copper, light: 8, shadow: 4 }), box(-26, -8, 52, 16, { corner: 8, color: copper, light: 4 })]),
  funnel: sprite(200, 230, funnel()),
  jug: sprite(260, 250, jug()),
  can: sprite(300, 330, can()),
  nozzle: sprite(250, 190, nozzle(colors.green)),
  "nozzle-soap": sprite(250, 190, nozzle(fourTones("#FFC2D8", "#F287AC", "#D75C8C", "#8F2F5E"))),
  dial: sprite(330, 230, dial()),
  needle: sprite(40, 250, [shape("M-7 4L0 -112L7 4Z", { color: ruby, light: 2 }), circle(0, 4, 14, { color: ruby, light: 4 })]),
  samovar: sprite(250, 340, samovar()),
  glass: sprite(120, 160, glass()),
  thought: sprite(320, 270, thought()),
  tea: sprite(40, 50, shape(dropOutline(0, 2, 15), { color: ruby, light: 3 })),
  streak: sprite(10, 90, line("M0 -36V36", 3.5, { color: "#CFE2FF", opacity: 0.8 })),
  dark: backdrop(box(0, 0, 16, 16, { fill: "#120A1E" }), { size: [16, 16] }),
  beam: piece([-900, -260, 900, 520], shape("M0 -22L-900 -250V250L0 22Z", { fill: gradient([["0", "#FFF3B0", 0], ["1", "#FFF3B0", 0.75]], [0, 0], [1, 0]) }), { bleeds: true, scale: 0.5 }),
};

for (const [taste, name] of Object.entries({ sunflower: "sunflower", olive: "olive", corn: "ear-of-corn" })) {
  pictures[taste] = sprite(120, 120, [circle(0, 0, 54, { fill: white }), icon(name, 0, 0, 84)]);
  pictures[`can-${taste}`] = sprite(190, 220, smallCan(name));
}

pictures.icon = sprite(150, 150, [copyOf(pictures.can, 0, 2, 136)]);
pictures.banner = banner(
  [
    carStill(200, 330, "bibi", { size: 0.86, pose: { mouth: "open" } }),
    copyOf(pictures.funnel, 350, 160, 100),
    group(copyOf(pictures.can, 0, 0, 170), { at: [470, 120], turn: -38 }),
    line("M392 104Q376 108 360 128", 11, { color: oil }),
    mascot(566, 386, 230, { outfit: "Green", pose: "waving" }),
  ],
  { behind: copyOf(pictures.house, 320, 130, 1000) },
);

export default pictures;

function house() {
  const panes = (x) => {
    const window = archOutline(x - 150, 110, 300, 380);
    return [
      shape(archOutline(x - 176, 82, 352, 420), { color: copper, light: 7 }),
      group([
        box(x - 160, 100, 320, 400, { fill: gradient(["#1E2C5C", "#34508E", "#5F82C4"]) }),
        glow(x + 40, 440, 200, { color: "#FFC88A", strength: 0.4 }),
        [[-90, 380, 120], [20, 400, 150], [110, 370, 90]].map(([dx, y, w]) => shape(path`M${x + dx - w / 2} 500L${x + dx - w / 3} ${y}H${x + dx + w / 3}L${x + dx + w / 2} 500Z`, { fill: "#1B2550", opacity: 0.7 })),
        Array.from({ length: 26 }, (_, i) => line(path`M${x - 140 + ((i * 0.618) % 1) * 290} ${120 + ((i * 0.7548) % 1) * 330}l-8 40`, 3, { color: "#BFD6FF", opacity: 0.5 })),
      ], { clip: window }),
      line(path`M${x} 112V490M${x - 150} 300H${x + 150}`, 11, { color: copper.deep }),
      box(x - 186, 490, 372, 26, { corner: 10, color: copper, light: 5 }),
    ];
  };
  return [
    box(0, 0, 1920, 1080, { fill: gradient(["#5E3A3E", wall.base, "#B4745A"]) }),
    Array.from({ length: 16 }, (_, row) => Array.from({ length: 15 }, (_, i) => box(i * 140 - (row % 2) * 70 + 3, row * 46 + 3, 134, 40, { corner: 6, fill: (i * 3 + row) % 5 ? "#8C5449" : "#A0634F", opacity: 0.5 }))),
    glow(1560, 300, 760, { color: "#FFC27A", strength: 0.6 }),
    panes(330),
    panes(900),
    box(1340, 404, 560, 26, { corner: 10, color: colors.wood, light: 6, shadow: 10 }),
    [1390, 1850].map((x) => shape(path`M${x - 10} 428h20v44q0 22 -20 22Z`, { color: colors.wood, light: 4 })),
    [1380, 1440, 1500].map((x, i) => icon(["teapot", "honey-pot", "hot-beverage"][i], x, 374, 62)),
    box(0, 620, 1920, 24, { color: copper, light: 5 }),
    box(0, 644, 1920, 200, { fill: "#74433F" }),
    Array.from({ length: 20 }, (_, i) => box(i * 100 + 8, 656, 84, 176, { corner: 8, fill: "#84504A" })),
    box(0, 842, 1920, 240, { fill: gradient(["#8E6A66", "#6A4A52", "#4E3440"]) }),
    Array.from({ length: 3 }, (_, row) => Array.from({ length: 14 }, (_, i) => box(i * 150 - (row % 2) * 75, 856 + row * 74, 144, 68, { corner: 6, fill: (i + row) % 2 ? "#9A7672" : "#866260", opacity: 0.6 }))),
  ];
}

function counter() {
  return [
    box(0, 26, 1280, 300, { fill: gradient(["#B4653E", "#8A4732", "#5E2E2A"]) }),
    Array.from({ length: 9 }, (_, i) => shape(archOutline(24 + i * 140, 70, 108, 200), { fill: "#6E3A30", light: -5 })),
    Array.from({ length: 9 }, (_, i) => circle(78 + i * 140, 178, 22, { color: copper, light: 5 })),
    box(-16, 0, 1310, 44, { corner: 14, color: colors.wood, light: 8, shadow: 8 }),
    box(0, 312, 1280, 16, { fill: "#3A2030", opacity: 0.5, blur: 5 }),
  ];
}

function engine() {
  return [
    box(-140, -68, 280, 136, { corner: 20, fill: "#2C1C30" }),
    [-104, -84, 84, 104].map((x) => box(x - 8, -50, 16, 104, { corner: 7, color: copper, light: 3 })),
    box(-66, -46, 132, 100, { corner: 22, color: copper, light: 8 }),
    circle(-36, -18, 10, { fill: "#43305F" }),
    circle(36, -18, 10, { fill: "#43305F" }),
    circle(-39, -22, 4, { fill: white }),
    circle(33, -22, 4, { fill: white }),
    circle(0, 16, 27, { color: fourTones("#FF9D8A", "#E5604E", "#B63C3A", "#742830"), light: 5 }),
    circle(0, 16, 18, { fill: "#43182A" }),
    [[-118, -54], [118, -54], [-118, 54], [118, 54]].map(([x, y]) => circle(x, y, 7, { color: colors.stone, light: 2 })),
  ];
}

function lid() {
  const pale = fourTones("#FFFFFF", "#F4F0F2", "#C9C0C8", "#93879A");
  return [
    box(-140, -68, 280, 136, { corner: 22, color: pale, light: 9 }),
    [-30, 0, 30].map((y) => box(-84, y - 5, 130, 10, { corner: 5, fill: "#93879A", opacity: 0.5 })),
    box(84, -14, 38, 28, { corner: 10, fill: "#6A5C76" }),
  ];
}

function funnel() {
  const tin = fourTones("#FFFFFF", "#E4E9F4", "#AEB8D2", "#6A7698");
  return [
    shape("M-84 -94H84L24 14L14 104H-14L-24 14Z", { color: tin, light: 10, shadow: 5 }),
    ellipse(0, -94, 86, 17, { color: tin, light: 4 }),
    ellipse(0, -94, 72, 11, { fill: "#6A7698" }),
    circle(-16, -34, 7, { fill: "#43305F" }),
    circle(16, -34, 7, { fill: "#43305F" }),
    line("M-9 -20Q0 -11 9 -20", 4.5, { color: "#43305F" }),
  ];
}

function jug() {
  return [
    line("M78 -50C130 -60 130 50 74 50", 16, { color: "#CFE4F6", opacity: 0.85, light: 3 }),
    shape("M-84 -104L-96 -112H82L78 -104L66 104Q64 112 52 112H-52Q-64 112 -66 104Z", { fill: glassy }),
    line("M-92 -110L-66 104Q-64 112 -52 112H52Q64 112 66 104L80 -110Z", 7, { color: white, opacity: 0.9 }),
    [-50, -8, 34, 72].map((y, i) => line(path`M${44 - i * 2} ${y}h22`, 6, { color: ruby.base, opacity: 0.8 })),
  ];
}

function can() {
  return [
    line("M-20 -122C-10 -152 74 -152 84 -122", 17, { color: colors.red.deep, light: 4 }),
    shape("M-92 -84L-128 -124L-104 -138L-58 -98Z", { fill: colors.red.base, light: 5 }),
    box(-92, -104, 184, 232, { corner: 26, fill: glassy }),
    line(boxOutline(-92, -104, 184, 232, 26), 9, { color: colors.red.base }),
    box(-92, 104, 184, 26, { corner: 12, color: colors.red, light: 5 }),
    shape(dropOutline(0, 6, 34), { fill: white, opacity: 0.9 }),
    shape(dropOutline(0, 8, 24), { fill: "#C99E1C" }),
  ];
}

function smallCan(taste) {
  return [
    contactShadow(0, 92, 74, 10),
    box(-26, -102, 52, 26, { corner: 9, color: copper, light: 5 }),
    box(-72, -82, 144, 172, { corner: 22, color: colors.red, light: 10 }),
    circle(0, 6, 54, { fill: white }),
    icon(taste, 0, 6, 84),
  ];
}

function thought() {
  const cloud = { fill: white, opacity: 0.95 };
  return [
    [[0, -20, 96], [-76, -14, 62], [76, -14, 62], [-40, -62, 60], [44, -62, 58], [-34, 34, 58], [40, 34, 56]].map(([x, y, r]) => circle(x, y, r, cloud)),
    circle(-100, 84, 18, cloud),
    circle(-130, 112, 10, cloud),
  ];
}

function nozzle(color) {
  return [
    line("M-104 62L-58 12L-10 -16", 22, { color: "#D5DDEA", light: 5 }),
    shape("M-32 -46H56Q84 -46 84 -18V8Q84 26 64 26H44V66Q44 80 30 80H12Q-2 80 -2 66V26H-32Q-46 26 -46 8V-22Q-46 -46 -32 -46Z", { color, light: 9, shadow: 6 }),
    line("M52 34C78 40 78 66 50 70", 9, { color: "#D5DDEA" }),
    circle(-14, -16, 7, { fill: "#43305F" }),
    circle(18, -16, 7, { fill: "#43305F" }),
    line("M-6 -2Q2 7 10 -2", 4.5, { color: "#43305F" }),
  ];
}

// From 85 degrees on the left to 65 on the right; green is from -20 to -60.
function dial() {
  const at = (degrees, radius) => [Math.sin((degrees * Math.PI) / 180) * radius, 70 - Math.cos((degrees * Math.PI) / 180) * radius];
  const arc = (from, to, fill) => {
    const [a, b, c, d] = [at(from, 120), at(to, 120), at(to, 84), at(from, 84)];
    return shape(path`M${a}A120 120 0 0 1 ${b}L${c}A84 84 0 0 0 ${d}Z`, { fill });
  };
  return [
    shape("M-146 70A146 146 0 0 1 146 70Q146 92 124 92H-124Q-146 92 -146 70Z", { color: copper, light: 8, shadow: 7 }),
    shape("M-130 70A130 130 0 0 1 130 70Q130 78 122 78H-122Q-130 78 -130 70Z", { fill: "#FFF8E8" }),
    arc(-85, 20, "#BFD2F2"),
    arc(20, 62, "#4FC06A"),
    arc(62, 85, "#F0444B"),
    icon("fuel-pump", -70, 44, 40),
    icon("beaming-face-with-smiling-eyes", ...at(41, 54), 44),
  ];
}

function samovar() {
  return [
    contactShadow(0, 152, 80, 9),
    box(-62, 128, 124, 24, { corner: 10, color: copper, light: 5 }),
    box(-26, 92, 52, 44, { corner: 10, color: copper, light: 5 }),
    shape("M-82 -56C-100 10 -70 96 0 100C70 96 100 10 82 -56Q0 -84 -82 -56Z", { color: copper, light: 14 }),
    [-1, 1].map((side) => line(path`M${side * 84} -30C${side * 118} -34 ${side * 116} 22 ${side * 86} 18`, 11, { color: copper.deep, light: 3 })),
    box(-58, -88, 116, 30, { corner: 12, color: copper, light: 5 }),
    box(-18, -124, 36, 42, { corner: 8, color: copper, light: 4 }),
    icon("teapot", 0, -128, 76),
    box(-9, 44, 18, 34, { corner: 7, color: ruby, light: 3 }),
    circle(-26, 0, 8, { fill: "#43305F" }),
    circle(26, 0, 8, { fill: "#43305F" }),
    line("M-12 18Q0 30 12 18", 5, { color: "#43305F" }),
  ];
}

function glass() {
  return [
    ellipse(0, 64, 52, 10, { color: colors.cream, light: 4 }),
    shape("M-36 -44H36L26 58H-26Z", { fill: gradient([["0", "#F0604C", 0.95], ["1", "#B3202E", 0.98]]) }),
    line("M-40 -62L-28 60H28L40 -62Z", 6, { color: white, opacity: 0.85 }),
    ellipse(0, -44, 35, 7, { fill: "#FF8A72" }),
    line("M-20 -30L-14 36", 6, { color: white, opacity: 0.6 }),
  ];
}
