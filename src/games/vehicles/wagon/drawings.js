// Olive hills full of white wind wheels, on a windy August afternoon. It rains small animals with umbrellas.
//
//   sky              64 × 1080   stretched; above and under are its ends
//   hills           1920 × 560   endless, as grove and road
//   grove           1920 × 420   olive trees behind the road
//   road            1920 × 320   wheels roll 70 below its upper edge
//   tower blades     120 × 460, 360 × 360   of a wind wheel; the blades turn
//   garage           640 × 560   its gate is open; what stands behind it is seen through that
//   shutter          500 × 330   closes the gate
//   rack             440 × 90    on the roof
//   NAME             120 × 140   an animal, standing on its feet; umbrella-NAME 190 × 170 belongs to it
//   pillow ice magnet 150 × 150  what else falls
//   snore frost pull  what they do to the bus
//   lantern          150 × 150   in the dusk; evening lies over the land then, brightest at its middle, where the sun went down
//   dusk             the dark inside a garage
//   arrow            250 × 240   drives to the right
import {
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  closedCurve,
  colors,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  icon,
  line,
  path,
  piece,
  roundGradient,
  shape,
  sprite,
  starOutline,
  tones,
} from "#art";
import { carStill } from "../common/cars/cast.js";

const olive = fourTones("#D9DEC0", "#AFB98E", "#7F8F68", "#55654F");
const silver = fourTones("#EEF1E2", "#CDD4BA", "#A0AC8C", "#6C7B66");
const raspberry = fourTones("#FF9DBB", "#E34C7F", "#B32A60", "#76194A");
const white = fourTones("#FFFFFF", "#FBF8F2", "#DDD9DC", "#A79FB4");
const straw = fourTones("#FFF3CC", "#F5DDA0", "#D9B36C", "#94703F");
const sun = fourTones("#FFF0A8", "#FFD04E", "#F0A22E", "#A8651F");
const sky = fourTones("#C4EEFF", "#74C4EE", "#3F93CC", "#255F92");
const ink = "#43305F";
const wide = 1920;

// The face, the colour of body and feet, and the umbrella: two are always alike.
const animals = {
  mouse: { face: "mouse-face", fur: "#B9B3C4", feet: "#F6A6B4", paint: raspberry, print: "dots" },
  frog: { face: "frog", fur: "#7CC653", feet: "#4E9E3E", paint: raspberry, print: "stripes" },
  chick: { face: "front-facing-baby-chick", isWhole: true, fur: "#FFD65A", feet: "#F08A2C", paint: sun, print: "dots" },
  rabbit: { face: "rabbit-face", fur: "#F3EEF2", feet: "#FFFFFF", paint: sky, print: "stripes" },
  hedgehog: { face: "hedgehog", isWhole: true, fur: "#8A6248", feet: "#5A3B2E", paint: olive, print: "dots" },
  squirrel: { face: "chipmunk", isWhole: true, fur: "#C9783C", feet: "#8F4A22", paint: sun, print: "stripes" },
  kitten: { face: "cat-face", fur: "#F7B04A", feet: "#FFF3DC", paint: sky, print: "dots" },
};

const pictures = {
  sky: backdrop(box(0, 0, 64, 1080, { fill: gradient(["#6FB9E6", [0.45, "#BFE3EE"], [0.7, "#F8F1DC"], "#F8F1DC"]) }), { size: [64, 1080] }),
  above: backdrop(box(0, 0, 16, 16, { fill: "#6FB9E6" }), { size: [16, 16] }),
  under: backdrop(box(0, 0, 16, 16, { fill: straw.deep }), { size: [16, 16] }),
  dusk: backdrop(box(0, 0, 16, 16, { fill: "#2A2460" }), { size: [16, 16] }),
  evening: sprite(16, 240, box(-8, -120, 16, 240, { fill: gradient([[0, "#2B2A86", 0.62], [0.36, "#3A2E8C", 0.6], [0.44, "#A8478F", 0.5], [0.5, "#FF7E6B", 0.5], [0.55, "#8A3C86", 0.46], [0.64, "#2E2470", 0.56], [1, "#251E62", 0.6]]) }), { bleeds: true }),
  cloud: sprite(460, 150, [[-120, 20, 60], [-40, -4, 70], [50, 6, 62], [130, 26, 46]].map(([x, y, r]) => ellipse(x, y, r * 1.4, r * 0.62, { fill: "#FFFFFF", opacity: 0.85 }))),
  hills: piece([0, 0, wide, 560], hills(), { bleeds: true, scale: 0.6 }),
  grove: piece([0, 0, wide, 420], grove(), { bleeds: true, scale: 0.7 }),
  road: piece([0, 0, wide, 320], road(), { bleeds: true, scale: 0.7 }),
  tower: sprite(120, 470, [shape("M-10 -220H10L26 228H-26Z", { color: white, light: 8 }), circle(0, -220, 20, { color: white, light: 5 }), [[-30, 212, 22], [30, 214, 24], [0, 218, 26]].map(([x, y, wide]) => ellipse(x, y, wide, 14, { color: fourTones("#C9D4AE", "#AEBB94", "#8A9A74", "#5F6E50"), light: 4 }))], { bleeds: true }),
  blades: sprite(380, 380, [[0, 120, 240].map((turn) => group(shape("M-9 0C-20 -60 -14 -150 0 -182C20 -150 16 -60 9 0Z", { color: white, light: 5 }), { turn })), circle(0, 0, 18, { color: raspberry, light: 4 })]),
  garage: sprite(660, 620, garage(), { bleeds: true }),
  shutter: sprite(500, 340, shutter()),
  rack: sprite(440, 100, rack()),
  pillow: sprite(170, 130, [shape(closedCurve([[-70, -44], [0, -32], [70, -44], [60, 0], [70, 44], [0, 34], [-70, 44], [-60, 0]]), { color: white, light: 12, shadow: 6 }), [[-30, -6], [24, 10], [4, -16], [-14, 16]].map(([x, y]) => shape(starOutline(x, y, 9), { fill: sky.base }))]),
  ice: sprite(140, 140, icon("ice", 0, 0, 124)),
  magnet: sprite(140, 140, icon("magnet", 0, 0, 124)),
  parachute: sprite(190, 150, [line("M-70 -10L0 66L70 -10M0 -10V66", 3, { color: ink }), shape("M-80 -6C-80 -90 80 -90 80 -6Q52 -26 27 -6Q0 -26 -27 -6Q-52 -26 -80 -6Z", { color: white, light: 8 })]),
  snore: sprite(90, 90, line("M-22 -24H20L-22 24H22", 11, { color: "#FFFFFF" })),
  frost: sprite(480, 260, [box(-226, -112, 452, 224, { corner: 34, fill: "#BDF3FF", opacity: 0.5 }), line(boxOutline(-226, -112, 452, 224, 34), 7, { color: "#FFFFFF" }), line("M-180 60L-100 -80M-150 80L-40 -90M120 80L180 -20", 9, { color: "#FFFFFF", opacity: 0.75 }), [-190, -90, 30, 140].map((x, i) => shape(path`M${x} 108l14 ${34 + (i % 2) * 14}l14 ${-34 - (i % 2) * 14}Z`, { fill: "#E6FBFF" }))], { bleeds: true }),
  lantern: sprite(150, 150, [glow(0, 0, 74, { color: "#FFD65A", strength: 1 }), icon("red-paper-lantern", 0, 0, 56)]),
  arrow: sprite(260, 250, [shape(boxOutline(-104, -80, 208, 190, 56), { color: raspberry.edge, shadow: 8 }), shape(boxOutline(-104, -98, 208, 190, 56), { color: raspberry, light: 10 }), shape("M-50 -24H4V-62L62 -4L4 54V16H-50Z", { fill: "#FFFFFF" })]),
  leaf: sprite(50, 30, ellipse(0, 0, 19, 7, { fill: olive.base, turn: -20 })),
};
for (const [name, animal] of Object.entries(animals)) {
  pictures[name] = sprite(130, 150, creature(animal));
  pictures[`umbrella-${name}`] = sprite(200, 180, umbrella(animal));
  pictures[`face-${name}`] = sprite(96, 96, icon(animal.face, 0, 0, 88));
}

pictures.icon = sprite(150, 150, [group(umbrella(animals.mouse), { at: [0, -30], scale: 0.56 }), group(creature(animals.mouse), { at: [4, 6], scale: 0.5 }), carStill(0, 66, "bibi", { size: 0.26 })]);
pictures.banner = banner(
  [
    carStill(318, 342, "bibi", { size: 0.9, pose: { mouth: "open" } }),
    [["frog", 238, 138], ["chick", 330, 132]].map(([name, x, y]) => group(creature(animals[name]), { at: [x, y], scale: 0.8 })),
    [["mouse", 108, 120, -10], ["rabbit", 520, 104, 12]].map(([name, x, y, turn]) => group([group(umbrella(animals[name]), { at: [0, -52] }), creature(animals[name])], { at: [x, y], scale: 0.84, turn })),
  ],
  { behind: [box(0, 0, 640, 400, { fill: gradient(["#6FB9E6", "#F8F1DC"]) }), group(hills(), { at: [-200, 120], scale: 0.6 }), box(0, 330, 640, 80, { fill: straw.base })] },
);

export default pictures;

function creature({ face, fur, feet, isWhole }) {
  const coat = tones(fur);
  if (isWhole) {
    return [face.endsWith("chick") ? [] : [-1, 1].map((side) => ellipse(side * 21, 61, 17, 10, { color: tones(feet), light: 4 })), icon(face, 0, face.endsWith("chick") ? 14 : 2, 118)];
  }
  return [
    [-1, 1].map((side) => ellipse(side * 20, 62, 17, 10, { color: tones(feet), light: 4 })),
    ellipse(0, 34, 32, 32, { color: coat, light: 8 }),
    ellipse(0, 40, 18, 20, { fill: "#FFFFFF", opacity: 0.5 }),
    [-1, 1].map((side) => ellipse(side * 32, 24, 9, 14, { color: coat, light: 4, turn: side * 30 })),
    icon(face, 0, -24, 84),
  ];
}

function umbrella({ paint, print }) {
  const cap = "M-88 20C-88 -84 88 -84 88 20Q66 2 44 20Q22 2 0 20Q-22 2 -44 20Q-66 2 -88 20Z";
  const marks = print === "dots"
    ? [[-56, -8], [-24, -34], [14, -8], [28, -44], [58, -12], [-8, -54], [-20, 2]].map(([x, y]) => circle(x, y, 8, { fill: "#FFFFFF" }))
    : [[-88, -44], [0, 44]].map(([from, to]) => shape(path`M0 -62Q${from * 0.7} -40 ${from} 30H${to}Q${to * 0.7} -30 0 -62Z`, { fill: "#FFFFFF", opacity: 0.9 }));
  return [
    line("M0 -60V70Q0 84 12 82", 6, { color: ink }),
    group([shape(cap, { color: paint }), group(marks, { clip: cap })], { light: { depth: 10, shade: 0.3, rim: 0.7, tint: paint.edge } }),
    circle(0, -62, 5, { fill: ink }),
  ];
}

function wave(heights, bottom) {
  const step = wide / heights.length;
  const points = [...heights, heights[0]].map((y, i) => [i * step, y]);
  const way = points.slice(1).map(([x, y], i) => {
    const [from, above] = points[i];
    return path`C${from + step / 2} ${above} ${x - step / 2} ${y} ${x} ${y}`;
  });
  return path`M0 ${heights[0]}${way.join("")}V${bottom}H0Z`;
}

function hills() {
  const dots = (count, top, high, size, fill) => Array.from({ length: count }, (_, i) => ellipse(40 + ((i * 157) % (wide - 80)), top + ((i * 53) % high), size * 1.3, size, { fill }));
  return [
    shape(wave([150, 70, 130, 50, 120, 90], 580), { fill: gradient(["#C9D6C4", "#E2E4CC"]) }),
    dots(60, 170, 80, 10, "#A9BAA6"),
    shape(wave([280, 200, 270, 190, 290, 230, 210], 580), { fill: gradient([silver.base, "#D9DBBE"]) }),
    dots(70, 320, 90, 15, silver.deep),
    shape(wave([420, 370, 430, 360, 410], 580), { fill: gradient([olive.light, straw.light]) }),
  ];
}

function grove() {
  const tree = (x, size, i) => group([
    shape("M-20 0Q-6 -60 -26 -110L-8 -100L2 -150L16 -96L40 -120Q10 -60 22 0Z", { color: tones("#9A8676"), light: 6 }),
    group(Array.from({ length: 14 }, (_, k) => {
      const [turn, far] = [k * 2.4, Math.sqrt(k / 14)];
      return circle(Math.cos(turn) * far * 92, -170 + Math.sin(turn) * far * 56, 46 - far * 12, { fill: [olive.deep, olive.base, silver.base][(k + i) % 3] });
    }), { light: { depth: 10, shade: 0.25, tint: olive.edge } }),
    Array.from({ length: 24 }, (_, k) => ellipse(Math.cos(k * 2.4) * (20 + k * 4), -170 + Math.sin(k * 2.4) * (12 + k * 2.4), 9, 4, { fill: k % 4 ? silver.light : "#5B4A6B", opacity: 0.8, turn: k * 40 })),
  ], { at: [x, 370], scale: size });
  return [
    [150, 470, 800, 1130, 1460, 1760].map((x, i) => tree(x, 1.05 + (i % 3) * 0.14, i)),
    box(0, 356, wide, 80, { fill: gradient([olive.light, straw.base]) }),
  ];
}

function road() {
  return [
    box(0, 30, wide, 300, { fill: gradient([straw.light, straw.base, straw.deep]) }),
    Array.from({ length: 24 }, (_, i) => box(i * 80 + 2, 0 + (i % 2) * 4, 76, 42, { corner: 14, color: white, light: 6 })),
    box(0, 50, wide, 92, { fill: gradient(["#D8C9C2", "#BFAEAC"]) }),
    Array.from({ length: 12 }, (_, i) => box(i * 160 + 36, 92, 88, 11, { corner: 5, fill: "#FFFFFF", opacity: 0.85 })),
    Array.from({ length: 30 }, (_, i) => line(path`M${30 + ((i * 211) % 1860)} ${190 + ((i * 47) % 110)}q-6 -18 -14 -22m14 22q2 -20 8 -28`, 5, { color: olive.deep, opacity: 0.7 })),
  ];
}

function garage() {
  const gate = boxOutline(-236, -20, 472, 330, 40);
  return [
    group([
      box(-310, -120, 620, 430, { corner: 22, color: white, light: 12 }),
      box(-310, 250, 620, 60, { fill: straw.base }),
      shape("M-328 -104L-250 -220H250L328 -104Q330 -84 310 -84H-310Q-330 -84 -328 -104Z", { color: raspberry, light: 12 }),
      [-200, -100, 0, 100, 200].map((x) => line(path`M${x * 0.86} -214L${x} -92`, 6, { color: raspberry.deep, opacity: 0.6 })),
    ], { hole: gate }),
    line(gate, 12, { color: raspberry.base }),
    circle(0, -160, 56, { color: sun, light: 7 }),
    group(umbrella(animals.mouse), { at: [0, -158], scale: 0.46 }),
  ];
}

function shutter() {
  return [box(-240, -160, 480, 320, { corner: 12, color: sky, light: 6 }), Array.from({ length: 8 }, (_, i) => box(-240, i * 40 - 160, 480, 7, { fill: sky.edge, opacity: 0.35 })), box(-40, 118, 80, 20, { corner: 9, color: white, light: 4 })];
}

function rack() {
  return [
    [-190, -64, 64, 190].map((x) => box(x - 6, -26, 12, 56, { corner: 5, color: sun, light: 3 })),
    box(-204, -30, 408, 12, { corner: 6, color: sun, light: 4 }),
    box(-204, 18, 408, 16, { corner: 7, color: sun, light: 4 }),
  ];
}
