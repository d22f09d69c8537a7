// Rose fields of Kashan in the last dark hour before a May sunrise. All is drawn as by day; the night is a tint.
//
//   night dawn        64 × 1620   skies, stretched across the view
//   hills           1920 × 460    terraces of roses; side roads climb them
//   field           1920 × 420    both sides of the road, up to its crest
//   smooth gravel    512 × 512    repeat without a seam, with clear margins at both sides
//   van              420 × 430    Barfi from behind, Zumi at her rear window
//   bud rose         190 × 210    stand on their lower edge
//   pole             120 × 330    of the mirror, whose glass is 160 × 120 around 0 -92
import { backdrop, banner, box, boxOutline, circle, colors, copyOf, cypress, ellipse, fourTones, glow, gradient, group, hillOutline, icon, line, mascotHead, path, piece, shape, sprite, starOutline } from "#art";

const rose = fourTones("#FFC6D8", "#FF7FA6", "#DB4C7E", "#8C2A55");
const leafy = fourTones("#A8D8B0", "#5FA98A", "#38786C", "#1F4A4C");
const pink = fourTones("#FFD0DD", "#FF9DB8", "#EE6E96", "#B24478");
const white = "#FFFFFF";
const tile = (drawing) => piece([0, 0, 512, 512], drawing, { bleeds: true, scale: 0.6 });
const flower = (x, y, size, color = rose) => [circle(x, y, size, { fill: color.deep }), circle(x - size * 0.15, y - size * 0.2, size * 0.72, { fill: color.base }), circle(x - size * 0.1, y - size * 0.2, size * 0.34, { fill: color.light })];

const pictures = {
  night: backdrop([box(0, 0, 64, 1620, { fill: gradient(["#0B2436", [0.33, "#0B2436"], [0.67, "#0F3A4E"], [0.79, "#1C5868"], [0.88, "#4B8A8C"], "#4B8A8C"]) })], { size: [64, 1620] }),
  dawn: backdrop([box(0, 0, 64, 1620, { fill: gradient(["#7FB9E2", [0.33, "#7FB9E2"], [0.67, "#9FD0EC"], [0.79, "#FFD3D6"], [0.88, "#FFEEC0"], "#FFEEC0"]) })], { size: [64, 1620] }),
  stars: piece([0, 0, 1920, 420], Array.from({ length: 40 }, (_, i) => shape(starOutline(((i * 0.754877) % 1) * 1900 + 10, ((i * 0.56984) % 1) * 390 + 16, 4 + (i % 4) * 2), { fill: "#FFF6D8", opacity: 0.5 + (i % 3) * 0.2 })), { bleeds: true, scale: 0.6 }),
  sun: sprite(420, 420, [glow(0, 0, 200, { color: "#FFE9A0", strength: 0.9 }), circle(0, 0, 86, { color: fourTones("#FFFDE8", "#FFE58A", "#FFC24A", "#E8913A"), light: 9 })]),
  hills: piece([0, 0, 1920, 460], hills(), { bleeds: true, scale: 0.8 }),
  field: piece([0, 0, 1920, 420], field(), { bleeds: true, scale: 0.8 }),
  smooth: tile([box(10, 0, 492, 512, { fill: "#6C6A8E" }), box(26, 0, 16, 512, { fill: "#FFE3EC" }), box(470, 0, 16, 512, { fill: "#FFE3EC" }), [90, 346].map((y) => box(246, y, 20, 130, { corner: 9, fill: "#FFB9CF" }))]),
  gravel: tile([box(10, 0, 492, 512, { fill: "#B98F86" }), Array.from({ length: 60 }, (_, i) => ellipse(44 + ((i * 0.754877) % 1) * 424, 14 + ((i * 0.56984) % 1) * 484, 17 + (i % 3) * 6, 12 + (i % 3) * 4, { fill: ["#E3C3B4", "#9A746F", "#D2A89C"][i % 3] }))]),
  lane: tile([box(10, 0, 492, 512, { fill: "#C9A79A" }), box(236, 60, 40, 250, { corner: 18, fill: "#FFE9C9" })]),
  van: sprite(440, 530, van()),
  bud: sprite(190, 230, bush(false)),
  rose: sprite(190, 230, bush(true)),
  petal: sprite(40, 40, ellipse(0, 0, 15, 10, { fill: rose.base, turn: 30 })),
  pole: sprite(220, 400, [box(-8, -30, 16, 226, { corner: 7, color: colors.wood, light: 4 }), box(-98, -164, 196, 152, { corner: 40, color: colors.saffron, light: 7, shadow: 5 })]),
  "button-smooth": sprite(250, 280, [circle(0, 4, 112, { color: colors.turquoise, light: 12, shadow: 7 }), group([box(-80, -80, 160, 160, { fill: "#6C6A8E" }), [-46, 22].map((y) => box(-9, y, 18, 44, { corner: 8, fill: "#FFB9CF" }))], { clip: "M-74 4A74 74 0 1 1 74 4A74 74 0 1 1 -74 4Z" }), line("M-56 4Q-38 -24 -18 4T18 4T56 4", 11, { color: white })]),
  "button-gravel": sprite(250, 280, [circle(0, 4, 112, { color: rose, light: 12, shadow: 7 }), group([box(-80, -80, 160, 160, { fill: "#B98F86" }), [[-38, -30, 27], [18, -42, 22], [46, 4, 25], [-6, 10, 30], [-50, 36, 23], [26, 48, 26]].map(([x, y, r], i) => ellipse(x, y, r, r * 0.78, { color: fourTones("#FFF0E6", ["#E3C3B4", "#D2A89C"][i % 2], "#A98279", "#7A5A58"), light: 4 }))], { clip: "M-74 4A74 74 0 1 1 74 4A74 74 0 1 1 -74 4Z" })]),
};

pictures.icon = sprite(150, 150, [circle(0, 0, 70, { color: leafy, light: 6 }), group(bush(true), { scale: 0.62, at: [0, 4] })]);
pictures.banner = banner([copyOf(pictures.van, 320, 236, 250), copyOf(pictures.rose, 110, 300, 170), copyOf(pictures.rose, 540, 310, 160)], {
  behind: [box(0, 0, 640, 400, { fill: gradient(["#15485A", "#E79AA8", "#FFE3B0"]) }), box(0, 250, 640, 160, { fill: leafy.base }), shape("M250 250H390L560 400H80Z", { fill: "#6C6A8E" })],
});

export default pictures;

function hills() {
  const rows = (heights, count, color) => Array.from({ length: count }, (_, i) => {
    const share = (i * 0.754877) % 1, at = share * (heights.length - 1), low = Math.floor(at);
    const top = heights[low] + (heights[Math.min(low + 1, heights.length - 1)] - heights[low]) * (at - low);
    return flower(share * 1920, top + 30 + ((i * 0.56984) % 1) * 120, 9 + (i % 3) * 3, color);
  });
  const far = [130, 60, 110, 190, 150, 70, 120], near = [250, 200, 270, 330, 280, 210, 240];
  return [
    shape(hillOutline(far, 480), { color: fourTones("#C9DCC8", "#8FB8A6", "#5F8F86", "#2F5A5E"), light: { depth: 12, shade: 0.2 } }),
    rows(far, 50, fourTones("#FFE0E8", "#F3A5BC", "#C9748F", "#7A3A58")),
    [210, 470, 1500, 1740].map((x, i) => cypress(x, 190 + (i % 2) * 26, 0.42, { shadow: false })),
    shape(hillOutline(near, 480), { color: leafy, light: { depth: 12, shade: 0.2 } }),
    rows(near, 70),
  ];
}

function field() {
  return [
    shape(hillOutline([40, 18, 8, 4, 8, 18, 40], 440), { color: fourTones("#BFE0B4", "#79B58A", "#4A8A74", "#285452"), light: { depth: 10, shade: 0.15 } }),
    Array.from({ length: 7 }, (_, row) => Array.from({ length: 24 }, (_, i) => {
      const side = i % 2 ? 1 : -1, out = 0.32 + row * 0.05 + Math.floor(i / 2) * 0.075;
      const x = 960 + side * out * 1180, y = 34 + row * row * 7.4 + row * 8;
      return x > -30 && x < 1950 && [ellipse(x, y + 6, 16 + row * 5, 9 + row * 3, { fill: leafy.deep }), flower(x, y - 2, 6 + row * 2.3)];
    })),
  ];
}

function van() {
  const glass = fourTones("#EAFBFF", "#A9E0F5", "#74BCE6", "#4B86C4");
  const rubber = fourTones("#7A6C98", "#54476F", "#41355C", "#2F2547");
  return [
    ellipse(0, 196, 190, 20, { fill: "#2A1F3D", opacity: 0.35, blur: 6 }),
    [-146, 100].map((x) => box(x, 130, 46, 70, { corner: 18, color: rubber, light: 5 })),
    box(-178, -180, 356, 350, { corner: 58, color: pink, light: 16 }),
    group(box(-200, 44, 400, 90, { fill: gradient(["#FFFBF0", "#F8E2C8"]) }), { clip: boxOutline(-178, -180, 356, 350, 58) }),
    box(-126, -136, 252, 140, { corner: 30, color: glass, light: -5 }),
    group(mascotHead(0, -44, 92), { clip: boxOutline(-120, -130, 240, 128, 26) }),
    Array.from({ length: 8 }, (_, i) => shape("M0 0H38V26Q19 44 0 26Z", { fill: i % 2 ? white : colors.turquoise.base, at: [-152 + i * 38, -176] })),
    [-142, 142].map((x) => ellipse(x, 40, 16, 26, { color: colors.red, light: 4 })),
    [-30, 30].map((x) => circle(x, 76, 10, { fill: "#43305F" })),
    line("M-14 96Q0 110 14 96", 5, { color: "#43305F" }),
    [-56, 56].map((x) => ellipse(x, 92, 13, 8, { fill: "#FF8AA4", opacity: 0.8 })),
    box(-150, 140, 300, 28, { corner: 13, color: fourTones("#FFFFFF", "#F1ECF4", "#D3CADD", "#A79FBE"), light: 4 }),
    icon("soft-ice-cream", 0, -206, 76),
  ];
}

function bush(isOpen) {
  return [
    ellipse(0, 92, 70, 11, { fill: "#2A1F3D", opacity: 0.28, blur: 4 }),
    line("M0 92Q-6 40 0 0", 11, { color: leafy.deep }),
    [[-38, 52, -28], [40, 40, 30], [-30, 14, -40], [32, 4, 40]].map(([x, y, turn]) => ellipse(x, y, 34, 16, { color: leafy, light: 4, turn })),
    isOpen
      ? [circle(0, -34, 62, { color: rose, light: 10 }), ...[0, 72, 144, 216, 288].map((turn) => group(ellipse(0, -30, 31, 25, { color: rose, light: 7 }), { at: [0, -34], turn })), circle(0, -34, 25, { color: fourTones("#FFE3EC", "#FF9DB8", "#E8608E", "#A83A68"), light: -5 }), line(path`M-12 -36q12 -14 22 0q-8 16 -18 6`, 5, { color: rose.edge, opacity: 0.6 })]
      : [shape("M0 -84C26 -56 30 -20 0 -2C-30 -20 -26 -56 0 -84Z", { color: rose, light: 7 }), shape("M-26 -14Q0 -34 26 -14Q14 12 0 10Q-14 12 -26 -14Z", { color: leafy, light: 4 })],
  ];
}
