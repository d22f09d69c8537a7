// An old bathhouse on a winter morning: light falls through star-shaped holes in its vault.
//
//   vault          2700 × 780    wall and dome, endless; its foot is the far edge of the pool
//   water            16 × 16     the pool
//   ripples        2700 × 90     light on a lane
//   surface        2700 × 110    drawn over the swimmers of a lane: what is under water shows through
//   rope-lane      2700 × 40     corks between two lanes
//   edge           2700 × 110    near edge of the pool
//   NAME NAME-glad  310 × 350    six swimmers; [0, 0] lies on the water; NAME-arm hangs at the shoulder
//   light-star buoy shine        what is asked, and its answers
//   rope-top rope-end            across the finish, whole and cut
import {
  backdrop, banner, box, boxOutline, circle, closedCurve, colors, ellipse, fourTones, glow, gradient, group, icon, line, mix, path, piece, roundGradient, shape, sprite, starOutline, tones,
} from "#art";

const brick = fourTones("#F6C3AE", "#DD9484", "#B86A6C", "#7F4456");
const tile = fourTones("#9FF0E4", "#3DBFC0", "#23919F", "#176A7F");
const pool = "#43C4C6";
const gold = fourTones("#FFF6C4", "#FFD04A", "#F7A02A", "#C26A1C");
const white = "#FFFFFF";
const dark = "#4A3866";
const float = fourTones("#FFC27A", "#FF8B3D", "#E2602B", "#A53B27");
const long = 2700;

const swimmers = {
  frog: { skin: fourTones("#C9F07A", "#7CCB4C", "#3F9E50", "#256E48"), belly: "#F3F7B8" },
  duck: { skin: fourTones("#FFF3A0", "#FFD545", "#F2A62C", "#B9741C"), belly: "#FFF6C8" },
  hedgehog: { skin: fourTones("#FCE3C4", "#EDC092", "#C98E63", "#85573F"), belly: "#FFF0DC" },
  turtle: { skin: fourTones("#D5F0A4", "#A2CF78", "#6AA062", "#3F7050"), belly: "#F5F3C4" },
  elephant: { skin: fourTones("#D3DAF2", "#A6B0DA", "#7985B8", "#4F5A8E"), belly: "#E6EAFA" },
  cat: { skin: fourTones("#E8D6F2", "#BFA3D6", "#8F72B0", "#5E4480"), belly: "#F8EEFC" },
};

const cheeks = (x1, x2, y) => [x1, x2].map((x) => ellipse(x, y, 15, 10, { fill: "#F4806A", opacity: 0.42, blur: 4 }));
const smile = (x, y, wide, glad) => (glad ? shape(path`M${x - wide} ${y}Q${x} ${y + 6} ${x + wide} ${y}Q${x + wide * 0.7} ${y + wide * 1.3} ${x} ${y + wide * 1.3}T${x - wide} ${y}Z`, { fill: "#A33048" }) : line(path`M${x - wide} ${y}Q${x} ${y + wide * 0.9} ${x + wide} ${y}`, 5.5, { color: dark }));

const pictures = {
  vault: piece([0, 0, long, 780], vault(), { bleeds: true, scale: 0.6 }),
  water: backdrop(box(0, 0, 16, 16, { fill: pool }), { size: [16, 16] }),
  above: backdrop(box(0, 0, 16, 16, { fill: "#8F5263" }), { size: [16, 16] }),
  below: backdrop(box(0, 0, 16, 16, { fill: "#1F7F90" }), { size: [16, 16] }),
  ripples: piece([0, 0, long, 90], ripples(), { bleeds: true, scale: 0.6 }),
  surface: piece([0, 0, long, 110], surfaceOfLane(), { bleeds: true, scale: 0.6 }),
  "rope-lane": piece([0, 0, long, 40], corks(), { bleeds: true, scale: 0.7 }),
  edge: piece([0, 0, long, 110], edge(), { bleeds: true, scale: 0.7 }),
  "light-star": sprite(140, 140, [glow(0, 0, 68, { color: "#FFF6C8", strength: 0.85 }), shape(starOutline(0, 2, 60), { color: fourTones("#FFFFFF", "#FFF3B0", "#FFD873", "#D99A3A"), light: 6 })]),
  buoy: sprite(232, 232, buoy(), { scale: 1.6 }),
  shine: sprite(400, 200, ellipse(0, 0, 170, 74, { fill: white, opacity: 0.34, blur: 12 })),
  steam: sprite(150, 150, [ellipse(-18, 12, 42, 34, { fill: white, opacity: 0.96, blur: 7 }), ellipse(22, 8, 40, 36, { fill: white, opacity: 0.96, blur: 7 }), ellipse(2, -18, 38, 34, { fill: white, opacity: 0.96, blur: 7 })]),
  drip: sprite(40, 40, circle(0, 0, 14, { fill: roundGradient(["#FFFFFF", "#BDF3F1"], [0.4, 0.35], 0.7), opacity: 0.9 })),
  "rope-top": sprite(60, 230, rope()),
  "rope-end": sprite(60, 230, rope()),
  medal: sprite(300, 300, medal()),
  arrow: sprite(120, 110, shape("M-42 -34H42Q54 -34 46 -22L8 36Q0 46 -8 36L-46 -22Q-54 -34 -42 -34Z", { color: gold, light: 7, shadow: 5 })),
  soap: sprite(170, 150, [icon("soap", 0, 6, 120), [[-58, -40, 14], [52, -46, 18], [66, -10, 10]].map(([x, y, r]) => circle(x, y, r, { fill: white, opacity: 0.75 }))]),
  shower: sprite(190, 230, icon("shower", 0, -10, 170)),
  mitt: sprite(170, 170, icon("sponge", 0, 0, 130)),
  tea: sprite(100, 200, box(-28, -84, 56, 84, { corner: 12, fill: gradient(["#E8773A", "#A83A22"]) })),
  "tea-glass": sprite(150, 230, teaGlass()),
  heart: sprite(60, 56, icon("red-heart", 0, 0, 44)),
};
for (const name of Object.keys(swimmers)) {
  pictures[name] = sprite(310, 350, swimmer(name, false), { bleeds: true });
  pictures[`${name}-glad`] = sprite(310, 350, swimmer(name, true), { bleeds: true });
  pictures[`${name}-arm`] = sprite(90, 190, arm(name), { bleeds: true });
}

pictures.icon = sprite(150, 150, [
  group(swimmer("frog", true), { at: [-2, 18], scale: 0.5 }),
  shape("M-74 26Q-56 14 -38 26T-2 26T34 26T74 26V54Q74 68 58 68H-58Q-74 68 -74 54Z", { color: tile, light: 5 }),
  shape(starOutline(50, -46, 17), { color: gold, light: 3 }),
]);
pictures.banner = banner(
  [
    group(swimmer("frog", true), { at: [168, 262], scale: 0.92 }), group(swimmer("duck", false), { at: [360, 232], scale: 0.8 }), group(swimmer("hedgehog", true), { at: [526, 266], scale: 0.86 }),
    shape("M-20 276Q20 252 60 276T140 276T220 276T300 276T380 276T460 276T540 276T620 276T700 276V420H-20Z", { fill: pool, opacity: 0.93 }),
    [[120, 336, 34], [300, 350, 30], [470, 336, 36]].map(([x, y, r]) => shape(starOutline(x, y, r), { fill: "#FFF6C8", opacity: 0.9 })),
  ],
  { behind: [group(vault(), { at: [-420, -190], scale: 0.66 })] },
);

export default pictures;

function vault() {
  const bay = 540;
  const inside = (x) => {
    const arch = path`M${x + 60} 740V460A210 230 0 0 1 ${x + 480} 460V740Z`;
    const bricks = Array.from({ length: 9 }, (_, row) => Array.from({ length: 7 }, (_, i) => box(x + 40 + i * 78 + (row % 2) * 39, 236 + row * 60, 68, 24, { corner: 6, fill: i % 2 ? brick.light : brick.deep, opacity: 0.2 })));
    const holes = [[270, 322, 44], [160, 430, 32], [380, 430, 32]].map(([dx, y, r]) => [glow(x + dx, y, r * 2.6, { color: "#FFF6D0", strength: 0.8 }), shape(starOutline(x + dx, y, r), { fill: "#FFFDF0" })]);
    const beams = [[270, 322, 44, -30], [160, 430, 32, -50], [380, 430, 32, 10]].map(([dx, y, r, lean]) => shape(path`M${x + dx - r * 0.6} ${y}L${x + dx + r * 0.6} ${y}L${x + dx + lean + r * 2.4} 780H${x + dx + lean - r * 1.6}Z`, { fill: gradient([["0", "#FFF6D0", 0.42], [1, "#FFF6D0", 0]]) }));
    return [
      shape(arch, { fill: gradient([[0, brick.deep], [0.5, brick.base], [1, brick.light]]), light: { depth: -12, shade: 0.4 } }),
      group([bricks, box(x, 560, bay, 190, { fill: "#2C9CA8" }), Array.from({ length: 14 }, (_, i) => box(x + 44 + i * 34, 574, 28, 28, { corner: 4, fill: i % 2 ? tile.light : white, opacity: 0.75 })), Array.from({ length: 14 }, (_, i) => shape(starOutline(x + 58 + i * 34, 652, 12), { fill: i % 2 ? "#FFE9A8" : white, opacity: 0.55 }))], { clip: arch }),
      holes, beams,
    ];
  };
  const towel = (x, color) => [line(path`M${x - 60} 470H${x + 60}`, 10, { color: "#C98E4A", light: 2 }), box(x - 44, 470, 88, 130, { corner: 8, color, light: 5 }), [500, 530, 560].map((y) => box(x - 44, y, 88, 8, { fill: white, opacity: 0.7 }))];
  return [
    box(-20, -20, long + 40, 800, { fill: gradient(["#8F5263", [0.4, "#B87076"], "#DDA08E"]) }),
    Array.from({ length: 5 }, (_, i) => inside(i * bay)),
    Array.from({ length: 6 }, (_, i) => [box(i * bay - 32, 440, 64, 320, { color: brick, light: 8 }), box(i * bay - 46, 422, 92, 34, { corner: 10, color: fourTones("#FFE3CC", "#F3BFA2", "#CF8F80", "#8B5560"), light: 5 })]),
    towel(270, colors.red), towel(1350, colors.turquoise), towel(2430, colors.saffron),
    [810, 1890].map((x) => [box(x - 10, 470, 20, 60, { corner: 8, color: gold, light: 4 }), line(path`M${x} 480Q${x + 44} 474 ${x + 44} 512`, 16, { color: gold.base, light: 4 }), circle(x, 462, 18, { color: gold, light: 4 })]),
    box(-20, 736, long + 40, 50, { fill: gradient(["#FFFDF6", "#F3E3D3", "#C9A99C"]) }),
  ];
}

function ripples() {
  const lights = Array.from({ length: 9 }, (_, i) => group(shape(starOutline(0, 0, 30 + (i % 3) * 7), { fill: "#FFFBE0", opacity: 0.5 }), { at: [i * 300 + 130, 44], scale: [1, 0.55], turn: 0 }));
  return lights.concat(Array.from({ length: 26 }, (_, i) => {
    const [x, y] = [(i + 0.5) * (long / 26), 16 + ((i * 31) % 62)];
    return line(path`M${x - 34} ${y}q17 -9 34 0t34 0`, 5, { color: white, opacity: 0.34 });
  }));
}

function crest(top, high, step) {
  return Array.from({ length: long / step }, () => path`q${step / 4} ${-high} ${step / 2} 0t${step / 2} 0`).join("");
}

function surfaceOfLane() {
  return [
    shape(`M0 14${crest(14, 10, 90)}V110H0Z`, { fill: gradient([[0, "#7FE3DF", 0.92], [0.25, pool, 0.94], [0.85, pool, 0.98], [1, pool, 0]]) }),
    line(`M0 14${crest(14, 10, 90)}`, 5, { color: white, opacity: 0.75 }),
  ];
}

function corks() {
  return [box(0, 18, long, 5, { fill: "#F3E3D3" }), Array.from({ length: 45 }, (_, i) => box(i * 60 + 8, 9, 44, 22, { corner: 11, color: i % 2 ? colors.cream : colors.red, light: 4 }))];
}

function edge() {
  return [
    box(-20, 0, long + 40, 130, { fill: "#1F7F90" }),
    box(-20, 0, long + 40, 30, { fill: gradient(["#FFFDF6", "#F3E3D3", "#C9A99C"]) }),
    Array.from({ length: 45 }, (_, i) => [box(i * 60 + 3, 36, 54, 54, { corner: 7, color: i % 2 ? tile : fourTones("#FFFFFF", "#EAF8F6", "#B9DDDE", "#76A6AE"), light: 4 }), shape(starOutline(i * 60 + 30, 64, 15), { fill: i % 2 ? "#FFE9A8" : tile.base })]),
  ];
}

function buoy() {
  return [
    circle(0, 5, 98, { fill: colors.red.edge, shadow: 4 }),
    circle(0, -5, 98, { color: colors.red, light: 9 }),
    [0, 90, 180, 270].map((turn) => group(shape("M-26 -96A100 100 0 0 1 26 -96L21 -76A80 80 0 0 0 -21 -76Z", { fill: white }), { at: [0, -5], turn: turn + 45 })),
    circle(0, -5, 84, { fill: "#FFFDF6" }),
  ];
}

function rope() {
  return [box(-7, -112, 14, 224, { corner: 7, color: fourTones("#F7DFB2", "#E8C48A", "#C99A5C", "#8F6638"), light: 3 }), Array.from({ length: 7 }, (_, i) => line(path`M-7 ${-90 + i * 30}L7 ${-102 + i * 30}`, 4, { color: "#A97B45" })), [-66, 0, 66].map((y, i) => shape(path`M0 ${y - 16}L24 ${y}L0 ${y + 16}Z`, { color: [colors.red, colors.saffron, colors.violet][i], light: 2 }))];
}

function medal() {
  return [circle(0, 0, 132, { fill: gold.edge, shadow: 6 }), circle(0, -6, 130, { color: gold, light: 12 }), circle(0, -6, 102, { fill: "#FFE48A", light: { depth: -5, shade: 0.3 } }), shape(starOutline(0, -2, 74), { color: gold, light: 6 })];
}

// Eyes as all figures here have them, looking to the right.
function eye(x, y, size, glad) {
  if (glad) return line(path`M${x - size} ${y + 3}Q${x} ${y - size * 1.3} ${x + size} ${y + 3}`, size * 0.46, { color: dark });
  return [ellipse(x, y, size, size * 1.24, { fill: white }), ellipse(x + size * 0.22, y + 1, size * 0.72, size * 0.98, { fill: dark }), ellipse(x + size * 0.24, y + size * 0.34, size * 0.46, size * 0.5, { fill: "#A0622F" }), circle(x + size * 0.02, y - size * 0.42, size * 0.28, { fill: white }), circle(x + size * 0.5, y + size * 0.46, size * 0.13, { fill: white })];
}

// Round below as well: who is glad hops out of the water.
function swimmer(name, glad) {
  const { skin, belly } = swimmers[name];
  const ball = (x, y, rx, ry, color = skin) => ellipse(x, y, rx, ry, { color, light: 9 });
  const back = (color = skin) => shape("M-128 30C-120 -18 -60 -36 0 -26C50 -20 74 10 66 46C58 78 20 84 -30 84C-84 84 -122 76 -128 30Z", { color, light: 9 });
  const draw = {
    frog: () => [
      line("M-110 34Q-140 8 -128 -14", 22, { color: skin.deep, light: 4 }), back(),
      ball(44, -62, 78, 62), [[10, -112], [76, -114]].map(([x, y]) => ball(x, y, 30, 30)),
      ellipse(54, -30, 54, 26, { fill: belly, opacity: 0.8 }), eye(14, -114, 17, glad), eye(80, -116, 17, glad), cheeks(0, 104, -54), smile(56, -52, 36, glad),
      [38, 62].map((x) => circle(x, -72, 3.5, { fill: skin.edge })),
    ],
    duck: () => [
      shape("M-140 -34C-110 -30 -60 -46 -6 -26C54 -18 78 12 70 46C60 78 20 84 -24 84C-90 84 -138 44 -140 -34Z", { color: skin, light: 9 }),
      ball(40, -78, 62, 58),
      // The cap sits askew, and she knows it.
      group([shape("M-66 8C-66 -50 -34 -70 0 -70S66 -50 66 8C30 -8 -30 -8 -66 8Z", { color: colors.red, light: 8 }), [[-34, -28], [0, -46], [34, -28], [-6, -18]].map(([x, y]) => circle(x, y, 8, { fill: white })), line("M-64 6C-30 -10 30 -10 64 6", 8, { color: white })], { at: [32, -86], turn: -16 }),
      eye(34, -72, 14, glad), eye(80, -74, 13, glad), cheeks(26, 78, -48),
      shape("M58 -62C80 -74 122 -64 130 -50C120 -36 84 -36 62 -44Z", { color: float, light: 5 }), glad && shape("M66 -42C84 -34 108 -34 118 -40C112 -22 80 -22 66 -42Z", { color: tones("#E2602B"), light: 3 }),
    ],
    hedgehog: () => [
      Array.from({ length: 13 }, (_, i) => {
        const turn = -108 + i * 14;
        return group(shape("M-15 0L0 -62L15 0Z", { color: fourTones("#B98A6A", "#8A5F4E", "#64413C", "#40282E"), light: 3 }), { at: [-34 + Math.sin((turn * Math.PI) / 180) * 62, -26 - Math.cos((turn * Math.PI) / 180) * 48], turn });
      }),
      shape("M-118 20C-122 -46 -70 -92 -10 -88C40 -84 70 -20 64 38C58 74 24 82 -28 82C-86 82 -116 68 -118 20Z", { color: fourTones("#A87A5E", "#7C5446", "#5A3A36", "#3A252A"), light: 8 }),
      Array.from({ length: 10 }, (_, i) => line(path`M${-92 + (i % 5) * 28} ${-10 - Math.floor(i / 5) * 32 + (i % 2) * 8}l7 -20`, 7, { color: "#D6A98A", opacity: 0.8 })),
      ball(46, -54, 62, 54), shape("M84 -62C112 -60 126 -50 126 -42C122 -28 100 -26 80 -28Z", { color: skin, light: 5 }), circle(126, -44, 11, { fill: dark }), circle(122, -48, 3, { fill: white }),
      ball(2, -92, 18, 18), eye(38, -64, 13, glad), eye(82, -66, 12, glad), cheeks(30, 84, -40), smile(86, -28, 15, glad),
    ],
    turtle: () => [
      shape("M-140 20C-146 -44 -86 -84 -32 -84C28 -84 64 -40 58 24C50 62 10 70 -40 70C-94 70 -136 60 -140 20Z", { color: fourTones("#E9B673", "#C4874A", "#935A38", "#5E382E"), light: 11 }),
      [[-96, -6], [-44, -34], [6, -8], [-44, 14]].map(([x, y]) => shape(closedCurve([[x - 22, y], [x - 10, y - 20], [x + 12, y - 20], [x + 22, y], [x + 10, y + 18], [x - 12, y + 18]]), { color: fourTones("#F8D59A", "#DDA864", "#B47A44", "#7A4A32"), light: 4 })),
      ball(76, -64, 52, 50), eye(66, -74, 14, glad), eye(104, -74, 13, glad), cheeks(56, 110, -50), smile(86, -48, 20, glad),
      line("M46 -104Q70 -124 98 -110", 7, { color: colors.red.base }), circle(74, -118, 8, { fill: colors.red.base }),
    ],
    elephant: () => [
      shape("M-112 26C-110 -24 -60 -44 0 -34C50 -26 74 8 66 44C58 78 20 84 -24 84C-78 84 -112 74 -112 26Z", { color: skin, light: 9 }),
      shape("M-40 -92C-84 -106 -104 -60 -84 -22C-68 6 -30 2 -18 -24Z", { color: skin, light: 7 }), shape("M-46 -78C-74 -84 -84 -54 -72 -30C-60 -14 -38 -18 -32 -36Z", { fill: "#F2B8C6" }),
      ball(32, -58, 72, 62),
      line("M86 -54C122 -46 130 -86 118 -124", 30, { color: skin.base, light: 7 }), line("M112 -70l18 4M112 -92l20 2", 5, { color: skin.deep }), ellipse(117, -130, 16, 7, { fill: skin.edge }),
      eye(24, -70, 14, glad), eye(68, -74, 13, glad), cheeks(12, 76, -42), smile(48, -34, 18, glad),
    ],
    cat: () => [
      line("M-104 30C-140 10 -146 -40 -118 -62", 22, { color: skin.base, light: 5 }), back(),
      [[-8, -114, -14], [86, -116, 14]].map(([x, y, turn]) => group([shape("M-30 30L0 -40L30 30Z", { color: skin, light: 5 }), shape("M-14 22L0 -14L14 22Z", { fill: "#FFB9BC" })], { at: [x, y], turn })),
      ball(40, -64, 76, 62), ellipse(58, -40, 38, 26, { fill: belly }), line("M28 -120V-102M44 -122V-100M60 -120V-102", 7, { color: skin.deep, opacity: 0.7 }),
      eye(18, -74, 15, glad), eye(80, -76, 15, glad), !glad && [line("M0 -96L30 -90", 6, { color: skin.edge }), line("M66 -92L96 -100", 6, { color: skin.edge })],
      shape("M50 -54H66L58 -45Z", { fill: "#E98C97" }), glad ? smile(58, -42, 16, true) : line("M44 -32Q52 -40 58 -34T72 -32", 5, { color: dark }), cheeks(0, 98, -48),
      line("M-14 -46L-50 -52M-14 -38L-48 -34M106 -48L140 -54M106 -40L138 -36", 4, { color: white }),
    ],
  };
  return draw[name]();
}

function arm(name) {
  const { skin } = swimmers[name];
  if (name === "duck") return shape("M-30 -6C-36 40 -20 82 4 88C30 70 38 30 26 -6C10 -24 -18 -24 -30 -6Z", { color: tones(skin.deep), light: 7 });
  const paw = { frog: () => [-16, 0, 16].map((x) => circle(x, 78, 11, { color: skin, light: 3 })), turtle: () => ellipse(4, 62, 24, 34, { color: skin, light: 5 }), elephant: () => [-14, 0, 14].map((x) => ellipse(x, 78, 7, 6, { fill: white })) }[name];
  return [box(name === "elephant" ? -21 : -15, -16, name === "elephant" ? 42 : 30, 88, { corner: 15, color: skin, light: 6 }), circle(0, 66, name === "elephant" ? 23 : 18, { color: skin, light: 5 }), paw?.(), box(-27, 10, 54, 34, { corner: 15, color: float, light: 7 }), box(-27, 22, 54, 8, { fill: white, opacity: 0.85 })];
}

function teaGlass() {
  const outline = "M-38 -54C-30 -30 -24 -16 -28 4C-34 22 -34 34 -26 44H26C34 34 34 22 28 4C24 -16 30 -30 38 -54Z";
  return [
    ellipse(0, 56, 62, 15, { color: colors.cream, light: 5, shadow: 4 }), ellipse(0, 52, 40, 8, { color: colors.red, light: 2 }),
    shape(outline, { fill: white, opacity: 0.34 }), line(outline, 5, { color: white, opacity: 0.9 }), line("M-20 -40Q-12 -20 -14 0", 6, { color: white, opacity: 0.8 }),
    [-12, 10].map((x) => line(`M${x} -66q-9 -10 0 -20t0 -16`, 5, { color: white, opacity: 0.75 })),
  ];
}
