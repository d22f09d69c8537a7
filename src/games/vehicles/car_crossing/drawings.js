// Gorges full of fog in a wood of copper beeches, on an October morning.
//
//   sky               64 × 1080   stretched; above is its upper colour, for high windows
//   hills           1920 × 620    endless, as wood and fog
//   wood            1920 × 900    beeches in the mist, behind the road
//   fog             1920 × 420    the sea of fog before the rocks; under is its colour
//   land            1240 × 760    between two gorges; the road lies 110 below its upper edge
//   deep            1240 × 560    the rock below it
//   valley          1920 × 900    the ground under the fog, endless
//   turf rock        154 × 170, 154 × 600   what fills a gorge that isn't so wide
//   plank            156 × 130    a piece of the bridge; its surface is the middle
//   tortoise        1000 × 500    her shell is flat above; head 260 × 300, and asleep
//   beam             300 × 160    of the headlight, its left end at the lamp
//   deer bear whale  260 × 260    whoever lives in the fog
import {
  backdrop,
  banner,
  box,
  boxOutline,
  bush,
  circle,
  closedCurve,
  cloud,
  colors,
  copyOf,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  icon,
  line,
  path,
  piece,
  prop,
  roundGradient,
  shape,
  sprite,
  tones,
} from "#art";
import { carStill } from "../common/cars/cast.js";
import { front } from "../common/crossing/drawings.js";

/**
 * Each palette runs from pale to dark. The drawings read the tones as light, base, deep and edge.
 */
const moss = fourTones("#C6CF6A", "#8FA548", "#5F7C3C", "#3F5A36");
const copper = fourTones("#F6B878", "#DB8146", "#B1532F", "#75362B");
const rust = fourTones("#F0A071", "#C96A3E", "#96452F", "#5E2C2A");
const stone = fourTones("#EBD0BC", "#C9A48E", "#9C7767", "#674C4C");
const road = fourTones("#F8E4C4", "#E4C398", "#BE9570", "#86634F");
const shell = fourTones("#D7B878", "#A8834C", "#775A3C", "#4C3A33");
const skin = fourTones("#DCE59A", "#A9C06A", "#779350", "#4C6640");
/**
 * Hills, wood and fog fade into this tint, the sky ends in it and under is filled with it, so the
 * layers run into one another without a visible border. A different tint in just one of them would
 * show as a band.
 */
const milk = "#F5F0EB";
const ink = "#43305F";
/**
 * Width of the endless layers. wave, hills, wood, fog and endless reckon with it, while valley
 * writes 1920 and 1820 out, so those numbers have to change along with it.
 */
const wide = 1920;

/**
 * The drawing functions further down are hoisted and can be called here already, but the palettes
 * and milk are constants and have to stay above. land is drawn twice and cut into two pieces: the
 * upper runs from -110 for 760, to 650, and deep starts at 650, so the rock goes on across the
 * joint, though deep is kept at a smaller scale.
 */
const pictures = {
  sky: backdrop(box(0, 0, 64, 1080, { fill: gradient(["#A9CBD6", [0.35, "#E4DCCB"], [0.6, "#FBE7CB"], milk]) }), { size: [64, 1080] }),
  above: backdrop(box(0, 0, 16, 16, { fill: "#A9CBD6" }), { size: [16, 16] }),
  sun: sprite(520, 520, [glow(0, 0, 250, { color: "#FFF0C4", strength: 1 }), circle(0, 0, 62, { fill: roundGradient(["#FFFDF0", "#FFEFB8"]) })]),
  hills: piece([0, 0, wide, 620], hills(), { bleeds: true, scale: 0.5 }),
  wood: piece([0, 0, wide, 900], wood(), { bleeds: true, scale: 0.6 }),
  fog: piece([0, 0, wide, 420], fog(), { bleeds: true, scale: 0.5 }),
  under: backdrop(box(0, 0, 16, 16, { fill: milk }), { size: [16, 16] }),
  land: piece([-20, -110, 1240, 760], land(), { bleeds: true, scale: 0.8 }),
  deep: piece([-20, 650, 1240, 560], land(), { bleeds: true, scale: 0.5 }),
  valley: piece([0, 0, wide, 900], valley(), { bleeds: true, scale: 0.5 }),
  turf: sprite(154, 170, turf(), { bleeds: true }),
  rock: sprite(154, 600, column(), { bleeds: true, scale: 0.6 }),
  plank: sprite(160, 130, plank()),
  tortoise: piece([-500, -40, 1000, 500], tortoise(), { scale: 0.8 }),
  head: sprite(280, 300, head(false)),
  "head-asleep": sprite(280, 300, head(true)),
  beam: sprite(300, 170, shape("M-146 -10L140 -80Q150 0 140 80L-146 10Z", { fill: gradient([["0", "#FFF6C4", 0.85], [1, "#FFF6C4", 0]], [0, 0], [1, 0]) })),
  deer: sprite(260, 260, icon("deer", 0, 0, 230)),
  bear: sprite(300, 320, [icon("umbrella", 30, -62, 190), icon("bear", -10, 62, 190)]),
  whale: sprite(260, 260, icon("spouting-whale", 0, 0, 230)),
  mushroom: sprite(110, 110, icon("mushroom", 0, 0, 100)),
  bush: sprite(190, 140, bush(0, 50, 0.86, { color: copper })),
  leaf: sprite(44, 44, icon("fallen-leaf", 0, 0, 40)),
  cloud: sprite(340, 170, cloud(0, 30, 0.84, { opacity: 0.85 })),
};

// A plank is 158 wide, which at 0.43 makes about 68, and the two centres are 68 apart, so they
// meet as one bridge.
pictures.icon = sprite(150, 150, [
  group(plank(), { at: [-34, 50], scale: 0.43 }),
  group(plank(), { at: [34, 50], scale: 0.43 }),
  group(front("limoo", { mouth: "open" }), { at: [0, -16], scale: 0.74 }),
]);
// Set after the object is complete, because its background copies pictures.wood. The planks stand
// 150 apart and are about 155 wide, so they overlap a little; together they reach from about 95 to
// 549 and rest on the rocks, which end at 98 and begin again at 546.
pictures.banner = banner(
  [
    [172, 322, 472].map((x, i) => group(front(["pahlavoon", "barfi", "nokhodi"][i], { mouth: "open" }), { at: [x, 292], scale: 0.96 })),
    [172, 322, 472].map((x) => group(plank(), { at: [x, 206], scale: 0.98 })),
    carStill(318, 204, "limoo", { size: 0.8, pose: { mouth: "open" } }),
  ],
  {
    behind: [
      box(0, 0, 640, 400, { fill: gradient(["#A9CBD6", "#FBE7CB", milk]) }),
      copyOf(pictures.wood, 320, 160, 960),
      box(0, 180, 640, 220, { fill: gradient([[0, milk, 0], [0.6, milk, 0.9]]) }),
      box(-20, 206, 118, 240, { corner: 18, color: stone, light: 8 }),
      box(546, 206, 118, 240, { corner: 18, color: stone, light: 8 }),
      box(-20, 198, 122, 34, { corner: 14, color: moss, light: 6 }),
      box(542, 198, 122, 34, { corner: 14, color: moss, light: 6 }),
    ],
  },
);

export default pictures;

/**
 * Closed outline with a wavy upper edge. Heights count downwards, so a smaller one is a higher
 * crest, and bottom has to lie below them.
 */
function wave(heights, bottom) {
  const step = wide / heights.length;
  // The first height comes again at the right edge, so that the picture joins itself when
  // repeated. Six heights give steps of 320 and seven points, from 0 to 1920.
  const points = [...heights, heights[0]].map((y, i) => [i * step, y]);
  // Because of the slice, points[i] is the point before this one. Both handles lie halfway across,
  // each level with its own end, so the line is flat at each point and has no kink there, nor at
  // the seam. From 170 to 90 the first piece is C160 170 160 90 320 90.
  const way = points.slice(1).map(([x, y], i) => {
    const [from, above] = points[i];
    return path`C${from + step / 2} ${above} ${x - step / 2} ${y} ${x} ${y}`;
  });
  // Goes down at the right edge, back along the bottom and closes on the left.
  return path`M0 ${heights[0]}${way.join("")}V${bottom}H0Z`;
}

function hills() {
  // Scatters circles by remainders instead of chance, so the picture comes out the same each time
  // it is drawn.
  const crowns = (count, top, spread, radius, paints) => Array.from({ length: count }, (_, i) => {
    // Keeps x from 60 to below 1860. The radius is at most 34 + 25 = 59 for the crowns below, so
    // none is cut at the seam; a larger radius needs a wider margin. For i = 6, 1870.2 leaves
    // 70.2, and x is 130.2.
    const x = 60 + ((i * 311.7) % (wide - 120));
    return circle(x, top + ((i * 83) % spread), radius + ((i * 29) % 26), { fill: paints[i % paints.length] });
  });
  // From far to near: two ridges, the crowns, then mist over them. The mist starts at 330 and is
  // solid from 540 on, which hides the lower ends of the hills.
  return [
    shape(wave([170, 90, 150, 60, 140, 110], 640), { fill: gradient(["#DDB9A0", "#F3DDC8"]) }),
    shape(wave([300, 220, 280, 200, 300, 240], 640), { fill: gradient(["#CF9270", "#F0D3BA"]) }),
    group(crowns(46, 290, 60, 34, ["#D59A76", "#C98861", "#DDAA80"]), { opacity: 0.8 }),
    box(0, 330, wide, 300, { fill: gradient([["0", milk, 0], [0.7, milk, 1]]) }),
  ];
}

function wood() {
  const paints = [copper, rust, fourTones("#FFDB98", "#F2AE5A", "#CF7A3E", "#8F4C32")];
  // A crown of many leafy clouds, the lit ones above and on the left.
  const beech = (x, ground, size, i) => {
    // The far row passes i + 1 and the near row i, so the two rows begin with different colours.
    const color = paints[i % 3];
    // Places the clouds on a spiral. A turn of 2.4 radians, close to the golden angle, keeps
    // neighbours from lining up, and the square root spreads them evenly instead of crowding the
    // middle.
    const clouds = Array.from({ length: 22 }, (_, k) => {
      const [turn, far] = [k * 2.4, Math.sqrt(k / 22)];
      // The crown is an oval around a point 400 above the foot. Clouds shrink outwards, from 62 in
      // the middle to about 40 at the rim. Sorting puts the lowest first, so that higher ones are
      // painted over them.
      return [Math.cos(turn) * far * 150, Math.sin(turn) * far * 118 - 400, 62 - far * 22];
    }).sort(([, a], [, b]) => b - a);
    // Leaves follow the same spiral, but start one radian further on and reach 176 instead of 150,
    // so some stick out beyond the clouds and break up the outline.
    const leaf = (k) => {
      const [turn, far] = [k * 2.4 + 1, Math.sqrt(k / 60)];
      return ellipse(Math.cos(turn) * far * 176, Math.sin(turn) * far * 140 - 404, 9, 6, { fill: k % 3 ? color.light : "#FFE3AE", opacity: 0.75, turn: k * 50 });
    };
    // Drawn around the foot of the trunk, so that the group can be placed on the ground and scaled
    // from there. After the sort, k is a cloud's rank from below: the lowest nine are deep, the
    // next seven base and the top six light.
    return group([
      shape("M-18 0Q-8 -160 -12 -300L-56 -380H-40L-2 -320L6 -400H20L16 -320L54 -372H68L18 -290Q12 -150 22 0Z", { fill: gradient(["#9C7672", "#B8978C", "#DCC9BE"]) }),
      group(clouds.map(([dx, dy, r], k) => circle(dx, dy, r, { fill: k < 9 ? color.deep : k < 16 ? color.base : color.light })), { light: { depth: 12, shade: 0.22, tint: color.edge } }),
      Array.from({ length: 60 }, (_, k) => leaf(k)),
    ], { at: [x, ground], scale: size });
  };
  // The small, faint row stands at 640, the near one at 790, and the mist comes last to swallow
  // the trunks: none at 330, 80 per cent at 678. The near row keeps clear of both sides, as trees
  // aren't repeated across the seam.
  return [
    group([120, 330, 520, 760, 930, 1180, 1400, 1600, 1790].map((x, i) => beech(x, 640, 0.62 + (i % 3) * 0.05, i + 1)), { opacity: 0.45 }),
    [250, 640, 1060, 1330, 1690].map((x, i) => beech(x, 790, 0.98 + (i % 3) * 0.1, i)),
    box(0, 330, wide, 580, { fill: gradient([["0", milk, 0], [0.6, milk, 0.8], [1, milk, 1]]) }),
  ];
}

/** What reaches over an edge, 200 at the most, comes in again at the other one. */
function endless(x, draw) {
  // Tries the place itself and one picture width to either side, and keeps those near enough to be
  // seen. For x = 60 that is 60 and 1980, so what hangs over the left edge is completed at the
  // right one.
  return [x - wide, x, x + wide].filter((at) => at > -200 && at < wide + 200).map(draw);
}

function fog() {
  // Each puff is [x, y, radius], again by remainders. The largest radius is 97, and the widest
  // ellipse made of it reaches about 175, within the 200 that endless allows.
  const puffs = Array.from({ length: 26 }, (_, i) => [100 + ((i * 271.3) % (wide - 200)), 92 + ((i * 47) % 60), 58 + ((i * 31) % 40)]);
  // Each puff is used twice, high and faint, then lower, flatter and denser. The second is moved
  // along so that it doesn't lie right under the first: one at 371.3 comes again at 851.3.
  return [
    box(0, 110, wide, 320, { fill: gradient([["0", milk, 0], [0.32, milk, 0.94], [1, milk, 1]]) }),
    group(puffs.map(([x, y, r]) => endless(x, (at) => ellipse(at, y + 30, r * 1.5, r * 0.62, { fill: "#FFFFFF", opacity: 0.34 }))), { blur: 12 }),
    group(puffs.map(([x, y, r]) => endless((x + 330) % (wide - 300) + 150, (at) => ellipse(at, y + 96, r * 1.8, r * 0.5, { fill: "#FFFFFF", opacity: 0.5 }))), { blur: 10 }),
  ];
}

// From 0 to 1200; the road is its upper edge.
function land() {
  // Goes down to 1300, past the 1210 where deep is cut off, so the rock's lower edge is never in
  // the picture.
  const rock = "M0 30Q0 0 34 0H1166Q1200 0 1200 30L1192 360L1200 700L1190 1300H10L0 700L10 360Z";
  // The bands start and end 10 outside the rock and are clipped to it below, so their round ends
  // don't show.
  const layers = [150, 290, 470, 640, 830, 1010].map((y, i) => line(path`M-10 ${y}C300 ${y + 34 - (i % 2) * 60} 800 ${y - 30 + (i % 3) * 26} 1210 ${y + 8}`, 26, { color: i % 2 ? stone.light : stone.deep, opacity: 0.32 }));
  // Cracks start above 370 and go down by 160, so they stay in the upper piece and don't cross the
  // cut at 650.
  const cracks = Array.from({ length: 14 }, (_, i) => line(path`M${70 + i * 82} ${110 + ((i * 97) % 260)}l${(i % 3) * 9 - 9} 90l${10 - (i % 2) * 22} 70`, 5, { color: stone.edge, opacity: 0.32 }));
  const snail = (x, y, size) => group([circle(0, 0, 34, { color: stone, light: -5 }), line("M0 0C8 -12 20 0 10 12C-6 24 -26 8 -20 -12C-10 -34 26 -30 30 2", 6, { color: stone.edge, opacity: 0.5 })], { at: [x, y], scale: size });
  const cushion = (x, y, size) => group([ellipse(0, 0, 60, 22, { color: moss, light: 6 }), ellipse(-30, 14, 34, 15, { color: moss, light: 5 }), ellipse(34, 12, 30, 13, { color: moss, light: 5 })], { at: [x, y], scale: size });
  // The moss overhangs the rock by 14 on both sides; the piece leaves 20 there. Its lower edge
  // goes up and down to look like hanging tufts.
  const turfEdge = closedCurve([[-14, 22], [20, -6], [300, -10], [600, -6], [900, -10], [1180, -6], [1214, 22], [1190, 70], [1110, 52], [1020, 84], [900, 56], [760, 90], [640, 58], [500, 86], [380, 56], [250, 88], [130, 56], [50, 82]]);
  // Later items cover earlier ones: the road has to follow the moss, which rises a little above
  // it, and the leaves follow both.
  return [
    group([shape(rock, { color: stone }), group([layers, cracks], { clip: rock })], { light: { depth: 20, shade: 0.4, rim: 0.5, tint: stone.edge } }),
    [[180, 230, 0.9], [560, 330, 1.2], [930, 200, 0.8], [1060, 410, 1]].map(([x, y, size]) => snail(x, y, size)),
    [[330, 250, 0.8], [760, 280, 1], [70, 400, 0.9], [1130, 300, 0.7], [450, 470, 1]].map(([x, y, size]) => cushion(x, y, size)),
    shape(turfEdge, { color: moss, light: 9 }),
    box(-6, -4, 1212, 20, { corner: 9, color: road, light: 5 }),
    Array.from({ length: 16 }, (_, i) => icon(i % 3 ? "fallen-leaf" : "maple-leaf", 50 + i * 74, 34 + ((i * 31) % 20), 26, { turn: i * 47 })),
    [[150, 0.8], [1010, 0.7]].map(([x, size]) => group([line("M0 0Q-10 -26 -22 -34M0 0Q0 -30 4 -42M0 0Q12 -22 24 -30", 5, { color: moss.deep })], { at: [x, -2], scale: size })),
  ];
}

function valley() {
  // The box begins at 316, 4 above the bottom of the wave, so no gap opens between them. The
  // wave's gradient ends in the same deep tone, which hides the joint. Mushrooms stand upright,
  // while leaves lie at different angles.
  return [
    box(0, 316, 1920, 600, { fill: moss.deep }),
    shape(wave([60, 34, 56, 30, 62, 40], 320), { fill: gradient([moss.light, moss.base, moss.deep]) }),
    Array.from({ length: 30 }, (_, i) => icon(i % 3 ? "fallen-leaf" : "mushroom", 50 + ((i * 233) % 1820), 90 + ((i * 67) % 150), 34, { turn: i % 3 ? i * 47 : 0 })),
  ];
}

function column() {
  // The box is taller than the sprite, so the ends are cut straight. Each stripe leaves at the
  // height where it came in, so columns side by side carry it on.
  return [
    box(-77, -310, 154, 620, { fill: gradient([stone.light, [0.3, "#D2AF9B"], "#C59F8A"], [0, 0], [1, 0]) }),
    [-220, -60, 90, 240].map((y, i) => line(path`M-80 ${y}Q0 ${y + 16 - i * 9} 80 ${y}`, 16, { color: i % 2 ? stone.light : stone.edge, opacity: 0.25 })),
    box(-77, -310, 8, 620, { fill: "#FFFFFF", opacity: 0.3 }),
  ];
}

function turf() {
  // The rock has the same sideways gradient and width as in column, so that the turf fits on top
  // of it.
  return [
    box(-77, -8, 154, 100, { fill: gradient([stone.light, [0.3, "#D2AF9B"], "#C59F8A"], [0, 0], [1, 0]) }),
    shape(closedCurve([[-78, -16], [-60, -28], [60, -28], [78, -16], [76, 34], [40, 22], [4, 44], [-36, 24], [-74, 40]]), { color: moss, light: 8 }),
    box(-77, -29, 154, 20, { corner: 8, color: road, light: 5 }),
    icon("fallen-leaf", -30, 4, 26),
    icon("maple-leaf", 34, 8, 26, { turn: 40 }),
  ];
}

function plank() {
  // Within this function the name means the colour and hides the function wood.
  const { wood } = colors;
  // The ropes end at the same height on both sides, so they run on from one piece to the next.
  // Boards are 38 wide at steps of 40, which leaves a gap of 2.
  return [
    [-70, 70].map((x) => box(x - 6, -56, 12, 60, { corner: 5, color: wood, light: 3 })),
    line("M-72 -46Q0 -22 72 -46M-72 -26Q0 -6 72 -26", 6, { color: "#E7C9A0", light: 2 }),
    box(-79, 4, 158, 16, { corner: 6, fill: wood.edge }),
    [-60, -20, 20, 60].map((x) => box(x - 19, -2, 38, 18, { corner: 6, color: x % 40 ? wood : tones("#D79E63"), light: 4 })),
  ];
}

function tortoise() {
  const dome = "M-380 20Q-376 0 -350 0H350Q376 0 380 20C410 90 440 170 440 224Q440 262 396 262H-396Q-440 262 -440 224C-440 170 -410 90 -380 20Z";
  // Drawn from its top at 0 down to 206. Set at 236, it starts behind the rim of the shell, which
  // covers the upper end, and stops at 442, inside the picture's 460.
  const leg = (x, size) => group([
    shape("M-56 0H56L66 170Q68 206 30 206H-40Q-70 206 -66 170Z", { color: skin, light: 14 }),
    [-34, -2, 30].map((dx) => ellipse(dx, 194, 13, 10, { fill: "#F3EBC4" })),
  ], { at: [x, 236], scale: size });
  // Each plate is [x, y, radius], a hexagon flattened to 0.74 of its height. In the middle row the
  // radius is 88 and the centres are 174 apart, so the points just overlap. Plates that stick out
  // are clipped to the dome.
  const plates = [[-330, 150, 70], [-166, 130, 88], [8, 130, 88], [182, 130, 88], [346, 150, 70], [-250, 236, 56], [-80, 240, 62], [94, 240, 62], [268, 236, 56]].map(([x, y, r]) => {
    const corners = Array.from({ length: 6 }, (_, i) => [x + Math.cos((i * Math.PI) / 3) * r, y + Math.sin((i * Math.PI) / 3) * r * 0.74]);
    return shape(path`M${corners[0]}L${corners[1]}L${corners[2]}L${corners[3]}L${corners[4]}L${corners[5]}Z`, { color: shell, light: 9 });
  });
  // The legs and tail come first, so that the shell covers where they join it. The head is a
  // picture of its own, because the game moves it and swaps it when she wakes.
  return [
    leg(-290, 1),
    leg(290, 1),
    shape("M-420 200Q-490 240 -458 268Q-410 280 -370 250Z", { color: skin, light: 6 }),
    group([shape(dome, { color: tones("#8C6A42") }), group(plates, { clip: dome })], { light: { depth: 24, shade: 0.4, rim: 0.6, tint: shell.edge } }),
    box(-446, 224, 892, 42, { corner: 20, color: shell, light: 8 }),
    shape(closedCurve([[-392, 26], [-360, -10], [0, -16], [360, -10], [392, 26], [350, 58], [280, 40], [190, 70], [80, 42], [-40, 72], [-150, 42], [-250, 68], [-346, 44]]), { color: moss, light: 10 }),
  ];
}

/**
 * Both versions differ in the eyes alone, so the outline doesn't jump when one replaces the other.
 */
function head(isAsleep) {
  return [
    shape("M-130 120C-120 40 -80 -10 -40 -50C-30 -130 130 -130 128 -20C126 60 60 70 10 66C-30 70 -50 110 -60 146Z", { color: skin, light: 16 }),
    isAsleep
      ? line("M14 -34q14 12 30 0M66 -34q12 10 26 0", 7, { color: ink })
      : [[28, 17], [80, 15]].map(([x, r]) => [ellipse(x, -38, r, r * 1.25, { fill: roundGradient(["#54407A", ink]) }), ellipse(x - 5, -46, 6.5, 7.5, { fill: "#FFFFFF" }), circle(x + 5, -30, 3, { fill: "#FFFFFF" })]),
    [[6, 0], [104, -4]].map(([x, y]) => ellipse(x, y, 13, 8, { fill: "#FF9C8E", opacity: 0.6 })),
    line("M30 10Q60 36 94 8", 7, { color: ink }),
    [[-62, 40], [-40, 64], [-84, 74]].map(([x, y]) => circle(x, y, 7, { fill: skin.deep, opacity: 0.6 })),
  ];
}
