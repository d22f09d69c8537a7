// The memory game: cards on a carpet that flies. Each pair found lets it rise, from the roofs up to the stars.
//
//   sky                 1920 × 2700: the town at its foot, clouds, and the night above
//   carpet              760, 620     the cards lie on it in two rows
//   card-back, card-*   240 × 300
import {
  archOutline,
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  cloud,
  colors,
  copyOf,
  cypress,
  ellipse,
  flowerOutline,
  fourTones,
  glow,
  gradient,
  group,
  hill,
  icon,
  line,
  mascot,
  once,
  shape,
  signs,
  sprite,
  star,
} from "#art";

const crimson = fourTones("#F4707A", "#C7334E", "#96234A", "#611A3C");
const gold = fourTones("#FFF0B8", "#F8CD6B", "#DB9B45", "#96622F");
const night = fourTones("#6B74C8", "#3E4698", "#2A2F74", "#1B1E52");

const faces = ["teapot", "red-apple", "crescent-moon", "tropical-fish", "bell", "tulip", "umbrella", "key", "rocket", "butterfly", "balloon", "ice-cream"];

const pictures = {
  sky: backdrop([
    box(0, 0, 1920, 2700, { fill: gradient([[0, "#1F2468"], [0.22, "#4B3F9E"], [0.42, "#C77BC0"], [0.58, "#FFB9A8"], [0.74, "#FFE9BE"], [1, "#A9E2EE"]]) }),
    Array.from({ length: 46 }, (_, i) => circle((i * 431) % 1900, 20 + ((i * 167) % 820), 2 + (i % 4), { fill: "#FFFFFF", opacity: 0.5 + (i % 3) * 0.2 })),
    [[260, 200, 26], [1180, 120, 30], [1660, 420, 24], [700, 520, 20]].map(([x, y, size]) => star(x, y, size)),
    once(group([circle(0, 0, 110, { color: fourTones("#FFFDEB", "#FFEFBF", "#F4D188", "#B5874E"), light: 14 }), [[-34, -22, 18], [30, 26, 24], [36, -44, 12]].map(([x, y, r]) => circle(x, y, r, { fill: "#E6C582", opacity: 0.6 }))], { at: [1560, 210] })),
    glow(960, 1560, 1100, { color: "#FFF3D0", strength: 0.6 }),
    [[240, 1010, 1.5, 0.6], [1500, 900, 1.2, 0.55], [820, 1210, 1.8, 0.7], [1700, 1360, 1.6, 0.8], [120, 1480, 1.7, 0.85], [1100, 1640, 1.5, 0.9], [420, 1820, 1.4, 0.9], [1600, 1890, 1.8, 0.95]].map(([x, y, size, opacity]) => cloud(x, y, size, { opacity })),
    hill([2330, 2240, 2300, 2200, 2280, 2250, 2320], 2720, { color: fourTones("#BFE0C8", "#93C4AE", "#6FA396", "#4E7A78") }),
    hill([2480, 2420, 2450, 2400, 2440, 2430], 2720, { color: fourTones("#F6DDB0", "#E0B987", "#BC8E6C", "#805E58") }),
    roofs(),
  ], { size: [1920, 2700] }),
  carpet: sprite(1500, 900, carpet()),
  "card-back": sprite(260, 350, cardBack()),
  lamp: sprite(290, 220, lamp()),
  owl: sprite(190, 190, icon("owl", 0, 0, 170)),
  parrot: sprite(380, 380, icon("parrot", 0, 0, 350)),
  sparkle: sprite(60, 60, shape(signs.saffron(0, 0, 20), { color: gold, light: 3 })),
};

faces.forEach((face) => {
  pictures[`card-${face}`] = sprite(260, 350, [box(-112, -142, 224, 284, { corner: 30, color: colors.cream, light: 9, shadow: 10 }), box(-96, -126, 192, 252, { corner: 22, fill: "#FFFFFF", opacity: 0.6 }), icon(face, 0, 0, 168)]);
});

pictures.icon = sprite(150, 150, [group(cardBack(), { scale: 0.36, at: [-20, 6], turn: -12 }), group([box(-112, -142, 224, 284, { corner: 30, color: colors.cream, light: 9 }), icon("tulip", 0, 0, 168)], { scale: 0.34, at: [22, -2], turn: 12 })]);
pictures.banner = banner(
  [
    copyOf(pictures.carpet, 300, 270, 620),
    [["card-tulip", 130], ["card-back", 250], ["card-tulip", 370]].map(([name, x]) => copyOf(pictures[name], x, 210, 120)),
    mascot(540, 350, 220, { face: "laughing" }),
  ],
  { behind: copyOf(pictures.sky, 320, -230, 900) },
);

export default pictures;

function roofs() {
  const mud = fourTones("#FFE3BC", "#EFBD8C", "#CB8F6C", "#8A5E56");
  const house = (x, y, width, dome) => [
    box(x, y, width, 2720 - y, { corner: 6, color: mud, light: 10 }),
    dome && shape(`M${x + 20} ${y + 4}A${width / 2 - 20} ${width / 2 - 30} 0 0 1 ${x + width - 20} ${y + 4}Z`, { color: colors.turquoise, light: 12 }),
    Array.from({ length: Math.floor(width / 90) }, (_, i) => shape(archOutline(x + 26 + i * 86, y + 34, 42, 66), { fill: "#7C4A5A", opacity: 0.55 })),
  ];
  return [house(60, 2560, 260), house(380, 2590, 210, true), house(660, 2550, 300), house(1040, 2600, 230), house(1330, 2560, 220, true), house(1620, 2580, 280), [340, 640, 1000, 1300, 1590].map((x) => cypress(x, 2690, 0.8))];
}

function carpet() {
  const outer = "M-650 -330H650L710 350H-710Z";
  const inner = "M-606 -290H606L656 306H-656Z";
  const fringe = (y, reach) => Array.from({ length: 36 }, (_, i) => {
    const x = -reach + (i * 2 * reach) / 35;
    return box(x - 5, y, 10, 40, { corner: 5, color: gold, light: 2 });
  });
  return [
    fringe(-366, 640),
    fringe(344, 700),
    shape(outer, { color: crimson, light: 16, shadow: 26 }),
    shape(inner, { color: night, light: 5 }),
    shape("M-570 -256H570L614 270H-614Z", { color: crimson, light: 6 }),
    Array.from({ length: 15 }, (_, i) => [-310, 326].map((y, row) => shape(flowerOutline(-600 - row * 40 + i * (86 + row * 5.6), y, 13, 4), { color: gold, light: 2 }))),
    [[-540, -222], [540, -222], [-580, 236], [580, 236]].map(([x, y]) => shape(flowerOutline(x, y, 30, 8), { color: gold, light: 5 })),
    ellipse(0, 6, 240, 150, { color: night, light: 6 }),
    shape(flowerOutline(0, 6, 110, 8), { color: gold, light: 8 }),
    shape(flowerOutline(0, 6, 62, 8), { color: crimson, light: 6 }),
  ];
}

/** Whoever lives in it is friendly. */
function lamp() {
  return [
    ellipse(0, 78, 62, 14, { color: gold, light: 5 }),
    box(-13, 44, 26, 34, { corner: 8, color: gold, light: 4 }),
    line("M74 6C138 -22 134 58 62 40", 14, { color: gold.base, light: 4 }),
    shape("M-84 10C-60 60 62 62 84 4C56 -18 -30 -22 -62 -8Q-100 -16 -122 -46L-134 -38Q-122 4 -84 10Z", { color: gold, light: 13 }),
    shape("M-44 -12C-36 -46 36 -46 48 -10Z", { color: colors.turquoise, light: 7 }),
    circle(2, -48, 12, { color: colors.red, light: 4 }),
    [-34, 2, 38].map((x) => shape(flowerOutline(x, 22, 12, 5), { color: crimson, light: 2 })),
  ];
}

function cardBack() {
  const outline = boxOutline(-94, -124, 188, 248, 22);
  return [
    box(-112, -142, 224, 284, { corner: 30, color: gold, light: 9, shadow: 10 }),
    shape(outline, { color: colors.turquoise, light: 6 }),
    group(Array.from({ length: 20 }, (_, i) => shape(flowerOutline(-90 + (i % 4) * 60, -120 + Math.floor(i / 4) * 60, 15, 4), { fill: "#FFFFFF", opacity: 0.24 })), { clip: outline }),
    shape(flowerOutline(0, 0, 62, 8), { color: colors.cream, light: 7 }),
    shape(signs.saffron(0, 0, 32), { color: colors.saffron, light: 5 }),
  ];
}
