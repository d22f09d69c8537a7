// The ground of the town, from its river to the mountains behind it.
import {
  block,
  box,
  circle,
  closedCurve,
  colors,
  crossing,
  cypress,
  daisy,
  ellipse,
  fourTones,
  gradient,
  grass,
  group,
  hillOutline,
  lawn,
  leaves,
  onGround,
  onScreen,
  onWall,
  roadDashes,
  roundGradient,
  shape,
  tree,
} from "#art";
import { at, bridges, dice, ford, houses, kindOf, river, street, world } from "./layout.js";

const side = street - 104;
const blocks = [];
for (let i = -6; i <= 6; i++) for (let j = -6; j <= 6; j++) blocks.push([i, j]);

// Only what can be seen in a part of the picture: the painter would stumble over what lies far beside it.
export function ground([left, top, width, height]) {
  const isNear = ([x, y], radius) => {
    const [a, b] = onScreen(x, y);
    return a > left - radius && a < left + width + radius && b > top - radius && b < top + height + radius;
  };
  const near = blocks.filter(([i, j]) => isNear(at(i, j), 520));
  const isTown = top + height > -1200;
  return [
    box(world.left - 20, world.top - 20, world.width + 40, world.height + 40, {
      fill: gradient(["#D9D1EA", "#C3BAD8", "#ACA2C8"], [0.2, 0.3], [0.8, 1]),
    }),
    isTown && onGround(near.map(([i, j]) => marks(i, j))),
    isTown && onGround(near.map(([i, j]) => blockGround(i, j))),
    isTown && onGround(houses.filter((house) => isNear(house.at, 420)).map(doorstep)),
    isTown && near.map(([i, j]) => flowers(i, j, isNear)),
    isTown && riverGround(isNear),
    top < -1100 && horizon(left, left + width),
    sunlight(),
  ];
}

function marks(i, j) {
  const [x, y] = at(i, j);
  const half = street / 2;
  return [
    j !== 1 && roadDashes(x + half, y, { turn: 90 }),
    roadDashes(x, y + half),
    kindOf(i, j) !== "river" && (i + j) % 2 === 0 && j !== 0 && crossing(x + half - 92, y + half),
    kindOf(i, j) !== "river" && (i + j) % 2 !== 0 && j !== 1 && j !== 0 && crossing(x + half, y + half - 92, { turn: 90 }),
  ];
}

function square(inset, corner, fill, look) {
  const start = inset - side / 2;
  return box(start, start, side - inset * 2, side - inset * 2, { corner, fill, ...look });
}

function blockGround(i, j) {
  const kind = kindOf(i, j);
  const [x, y] = at(i, j);
  if (kind === "river") return null;
  if (kind === "lawn" || kind === "orchard" || kind === "meadow") return lawn(x, y, side);
  const base = [square(0, 92, "#9C90BC", { at: undefined }), square(0, 92, "#FFF3DC")];
  const parts = { garden, playground, field, square: paving }[kind]();
  return group([base, parts], { at: [x, y] });
}

// Four beds, four channels and the pool in the middle.
function garden() {
  const bed = (a, b) => {
    const flowersOf = ["#FF8FA8", "#FFD24A", "#FFFFFF", "#C08BF0"];
    const [x, y] = [a > 0 ? 52 : -232, b > 0 ? 52 : -232];
    const rows = Array.from({ length: 16 }, (_, k) =>
      circle(x + 24 + (k % 4) * 44, y + 24 + Math.floor(k / 4) * 44, 6, { fill: flowersOf[(k + a + b + 4) % 4], opacity: 0.9 }),
    );
    return [
      box(x, y, 180, 180, { corner: a * b > 0 ? 40 : 40, fill: "#7FBF62" }),
      box(x + 3, y + 3, 177, 177, { corner: 38, fill: gradient(["#C9EC84", "#A2DC6A", "#82CB62"], [0, 0], [0.9, 0.9]) }),
      rows,
    ];
  };
  const channel = (turn) => [
    box(-222, -13, 444, 26, { corner: 13, fill: "#2AA7B8", turn }),
    box(-218, -8, 436, 18, { corner: 9, fill: "#7FE0E6", turn }),
  ];
  const pool = [
    box(-82, -82, 164, 164, { corner: 34, fill: "#D9B48C" }),
    box(-84, -86, 164, 164, { corner: 34, fill: "#FFFBEF" }),
    box(-70, -70, 140, 140, { corner: 26, fill: "#1F8FA8" }),
    box(-66, -62, 132, 132, { corner: 24, fill: gradient(["#9BEDE8", "#4CC6DC", "#38A4D8"], [0, 0], [1, 1]) }),
  ];
  const paths = [box(-30, -240, 60, 480, { fill: "#FFE9C4" }), box(-240, -30, 480, 60, { fill: "#FFE9C4" })];
  return [square(16, 78, "#F8DDB0"), [-1, 1].map((a) => [-1, 1].map((b) => bed(a, b))), paths, channel(0), channel(90), pool];
}

// Stone with turquoise stars, before the mosque and the bazaar.
function paving() {
  const stars = [];
  for (let a = -3; a <= 3; a++) {
    for (let b = -3; b <= 3; b++) {
      const [x, y] = [a * 66, b * 66];
      stars.push(
        box(x - 15, y - 15, 30, 30, { corner: 3, fill: "#7CCFD0", opacity: 0.85 }),
        box(x - 15, y - 15, 30, 30, { corner: 3, fill: "#7CCFD0", opacity: 0.85, turn: 45 }),
        circle(x, y, 7, { fill: "#FFF3D6" }),
      );
    }
  }
  return [square(14, 80, gradient(["#FFF0D2", "#FBE0B6", "#F0CD9C"], [0, 0], [1, 1])), group(stars)];
}

function playground() {
  return [
    square(14, 80, gradient(["#C9EC84", "#A2DC6A", "#82CB62"], [0, 0], [0.9, 0.9])),
    box(-190, -180, 250, 220, { corner: 80, fill: "#FFB7A0" }),
    box(-184, -174, 238, 208, { corner: 76, fill: "#FFCDB6" }),
    box(-10, -10, 210, 200, { corner: 76, fill: "#8FD8DC" }),
    box(-4, -4, 198, 188, { corner: 72, fill: "#B4EAE8" }),
  ];
}

function field() {
  const luck = dice(7);
  const rows = Array.from({ length: 9 }, (_, k) => {
    const x = -204 + k * 50;
    const plants = Array.from({ length: 11 }, (_, m) => {
      const paint = k % 3 === 0 ? "#F08A3C" : k % 3 === 1 ? "#7CC653" : "#D65B8E";
      return [circle(x + 4, -196 + m * 39 + luck() * 6, 10, { fill: "#3E9457" }), circle(x + 2, -200 + m * 39, 7, { fill: paint })];
    });
    return [box(x - 18, -216, 36, 430, { corner: 16, fill: "#A9683F" }), box(x - 14, -214, 24, 424, { corner: 12, fill: "#C9875A" }), plants];
  });
  return [square(14, 80, "#D99C6A"), group(rows)];
}

function doorstep({ at: [x, y], door, size, id }) {
  const wide = id === "FireStation" ? 130 : id === "Garage" ? 120 : 72;
  const start = size[1] / 2 - 14;
  if (id === "Mosque" || id === "Bazaar") return null;
  const step = box(x + door - wide / 2, y + start, wide, 262 - start, { corner: 12, fill: "#FFEFD0" });
  const joints = Array.from({ length: 3 }, (_, k) => box(x + door - wide / 2 + 6, y + start + 34 + k * 36, wide - 12, 3, { fill: "#E7C79C", opacity: 0.7 }));
  return [step, joints];
}

function flowers(i, j, isNear) {
  const kind = kindOf(i, j);
  if (kind !== "lawn" && kind !== "orchard" && kind !== "meadow") return null;
  const paints = ["#FFFFFF", "#FFC7D6", "#FFE27A"];
  const luck = dice(i * 7 + j * 13 + 90);
  return Array.from({ length: kind === "meadow" ? 30 : 15 }, (_, k) => {
    const [x, y] = at(i, j, luck() * 440 - 220, luck() * 440 - 220);
    const place = onScreen(x, y);
    const house = houses.find(({ block }) => block[0] === i && block[1] === j);
    const isOnStep = house && Math.abs(x - house.at[0] - house.door) < 60 && y > house.at[1];
    if (isOnStep || !isNear([x, y], 60)) return null;
    return k % 3 ? grass(...place, 0.42) : daisy(...place, 6.5, { color: paints[(k / 3) % 3] });
  });
}

function riverGround(isNear) {
  const band = [];
  // A beach where one can wade in.
  const beach = (x) => (x > ford[0] - 90 && x < ford[1] + 90 ? 17 - 17 * Math.cos((2 * Math.PI * (x - ford[0] + 90)) / (ford[1] - ford[0] + 180)) : 0);
  const bankOf = (extra) => {
    const [far, close] = [[], []];
    for (let x = -2600; x <= 2600; x += 40) {
      const [middle, half] = river(x);
      const width = half + extra + (extra > 10 ? beach(x) : 0);
      far.push(onScreen(x, middle - width));
      close.push(onScreen(x, middle + width));
    }
    return closedCurve([...far, ...close.reverse()]);
  };
  const start = 310 + 52;
  const strip = (inset, fill, shift = 0) => box(-2700, start + inset + shift, 5400, side - inset * 2, { fill });
  band.push(
    onGround([
      strip(0, "#9C90BC", 8),
      strip(0, "#D9B48C", 5),
      strip(0, "#FFF3DC"),
      strip(18, "#7FBF62"),
      strip(20, gradient([[0, "#C4E97F"], [0.5, "#9AD868"], [1, "#86CE63"]]), 2),
    ]),
  );
  const water = fourTones("#8FE9E4", "#4CC6DC", "#38A4D8", "#2A9AB4");
  const shallow = [];
  for (let x = ford[0] - 60; x <= ford[1] + 60; x += 40) shallow.push(x);
  band.push(
    shape(bankOf(30), { fill: "#E9CF9C" }),
    shape(bankOf(26), { fill: "#FBE6BC" }),
    shape(bankOf(2), { fill: water.edge }),
    shape(bankOf(-6), { fill: gradient(["#7FE3E4", "#4CC6DC", "#3FB0DC"], [0, 0], [1, 1]), at: [0, 9] }),
  );
  // Light on the waves, and pale sand where the water is low.
  const glints = [];
  const luck = dice(21);
  for (let x = -2500; x < 2500; x += 34) {
    const [middle, half] = river(x);
    const y = middle + (luck() * 2 - 1) * (half - 30);
    const length = 26 + luck() * 46;
    // Drawn by lot also where it isn't seen, so that the pieces of the ground fit.
    const opacity = 0.28 + luck() * 0.3;
    if (isNear([x, y], 100)) {
      const [a, b] = onScreen(x, y);
      glints.push(box(a - length / 2, b + 6, length, 5, { corner: 2.5, fill: "#FFFFFF", opacity }));
    }
  }
  const low = closedCurve([
    ...shallow.map((x) => onScreen(x, river(x)[0] - river(x)[1] + 12)),
    ...shallow.toReversed().map((x) => onScreen(x, river(x)[0] + river(x)[1] - 2)),
  ]);
  band.push(isNear([310, 620], 500) && shape(low, { fill: "#D8F6E4", opacity: 0.62, blur: 14 }), glints);
  const stones = isNear([310, 620], 400) && Array.from({ length: 7 }, (_, k) => {
    const x = 310 + (k % 2 ? 16 : -14);
    const [middle, half] = river(310);
    const [a, b] = onScreen(x, middle - half + 4 + (k * (half * 2 - 8)) / 6);
    return [ellipse(a + 2, b + 7, 25, 13, { fill: "#2A7F9A", opacity: 0.4 }), ellipse(a, b, 24, 13, { color: colors.stone, light: 3 })];
  });
  band.push(stones);
  band.push(bridges.filter(({ x }) => isNear([x, 620], 480)).map(bridge));
  return band;
}

function bridge({ x, kind }) {
  const [middle, half] = river(x);
  const length = half * 2 + 96;
  const paint = kind === "stone" ? fourTones("#FFF0D0", "#F5D3A2", "#D9A877", "#9C6D58") : colors.wood;
  const body = { width: 124, depth: length, height: 30, x, y: middle, z: -30, corner: 6 };
  const count = 4;
  const arches = Array.from({ length: count }, (_, k) => {
    const [wide, a] = [length / count - 22, 12 + (k * (length - 6)) / count];
    return shape(`M${a} 34V18Q${a + wide / 2} -6 ${a + wide} 18V34Z`, { fill: "#23708F" });
  });
  const road = (from, to) => [
    box(x - 62, from, 124, to - from, { fill: "#FFF3DC" }),
    box(x - 52, from - 4, 104, to - from + 8, { fill: "#C9C0DC" }),
  ];
  const [far, close] = [middle - length / 2, middle + length / 2];
  const deck = Array.from({ length: Math.floor(length / 26) }, (_, k) => box(x - 52, far + 10 + k * 26, 104, 3, { fill: "#8E5436", opacity: 0.28 }));
  const rail = { width: 12, depth: length, height: 26, x: x - 60, y: middle, corner: 5 };
  return [
    onGround([road(358, far + 6), road(close - 6, 882)]),
    shape(closedCurve([onScreen(x + 62, far), onScreen(x + 122, far + 30), onScreen(x + 122, close), onScreen(x + 62, close)]), { fill: "#1B5A78", opacity: 0.3, blur: 6 }),
    block(body, { color: paint }),
    onWall(arches, body, "right"),
    onGround([box(x - 54, far, 108, length, { fill: kind === "stone" ? "#FBE2B8" : "#E9B478" }), deck]),
    block(rail, { color: paint }),
  ];
}

// Behind the last street the land rises to the mountains.
function horizon(start, end) {
  const { left, width } = world;
  const [from, to] = [left - 40, left + width + 40];
  const isNear = (x, radius) => x > start - radius && x < end + radius;
  const peak = `M-120 -1270C60 -1330 190 -1440 300 -1530C360 -1580 400 -1640 452 -1652C510 -1640 540 -1590 610 -1530
    C720 -1440 860 -1340 1060 -1270Z`;
  const snow = `M300 -1530C360 -1580 400 -1640 452 -1652C510 -1640 540 -1590 610 -1530C590 -1500 566 -1534 540 -1506
    C520 -1480 500 -1524 470 -1498C440 -1476 430 -1522 400 -1500C370 -1480 340 -1530 300 -1530Z`;
  const ranges = hillOutline([-1400, -1470, -1420, -1500, -1440, -1390, -1430, -1380, -1460, -1510, -1430, -1480, -1400], -1200, from, to);
  const far = hillOutline([-1330, -1372, -1320, -1366, -1340, -1300, -1352, -1310, -1360, -1322, -1380, -1330], -1150, from, to);
  const middle = hillOutline([-1262, -1240, -1290, -1250, -1232, -1284, -1246, -1226, -1276, -1240, -1290, -1252], -1120, from, to);
  const close = hillOutline([-1176, -1150, -1188, -1160, -1140, -1178, -1150, -1184, -1146, -1170, -1142, -1180, -1160], -1094, from, to);
  const luck = dice(3);
  const wood = (count, y, size, spread) =>
    Array.from({ length: count }, (_, i) => {
      const x = from + ((i + luck() * 0.8) * (to - from)) / count;
      const ground = y + luck() * spread;
      const isDark = luck() < 0.5;
      if (!isNear(x, 200)) return null;
      return i % 5 < 2 ? cypress(x, ground, size * 0.8, { shadow: false }) : tree(x, ground, size, { color: isDark ? leaves.dark : leaves.fresh, shadow: false });
    });
  return [
    box(from, world.top - 40, to - from, 520, { fill: gradient(["#79CBEF", "#A9DFF1", "#E4F1E2", "#FFF3D3"]) }),
    shape(ranges, { fill: gradient(["#BFD3EE", "#CFE3EC"]) }),
    isNear(470, 620) && shape(peak, { fill: gradient(["#A9BCE6", "#BCD3E8", "#CBE3E6"]), light: 8 }),
    isNear(470, 200) && shape(snow, { fill: "#FFFFFF", opacity: 0.95 }),
    shape(far, { fill: gradient(["#B7DDB4", "#A4D29A"]), light: 6 }),
    wood(34, -1290, 0.2, 30),
    shape(middle, { fill: gradient(["#A9DC82", "#8ACB72"]), light: 8 }),
    wood(30, -1200, 0.36, 30),
    shape(close, { fill: gradient(["#9FD66E", "#7CC25E"]), light: 8 }),
    wood(40, -1108, 0.52, 16),
  ];
}

// South of the town the woods begin; [0, 0] is the lower edge of the ground. Only a high window shows them, from above.
export const woodsFrame = [world.left, -130, world.width, 1030];
export function woods() {
  const [left, , width, height] = woodsFrame;
  const luck = dice(5);
  const kinds = [leaves.fresh, leaves.dark, leaves.fresh, leaves.lime];
  const rows = Array.from({ length: 14 }, (_, row) =>
    Array.from({ length: 32 }, (_, i) => {
      const x = left + ((i + (row % 2) / 2 + luck() * 0.6) * width) / 32;
      const y = 50 + row * 66 + luck() * 24;
      return luck() < 0.2 ? cypress(x, y, 0.52, { shadow: false }) : tree(x, y, 0.6 + luck() * 0.2, { color: kinds[Math.floor(luck() * kinds.length)], shadow: false });
    }),
  );
  return [box(left - 20, 0, width + 40, height, { fill: "#6DB45A" }), rows];
}

// What the sky is above the ground's upper edge: for the same windows.
export const skyFrame = [world.left, world.top - 2400, world.width, 2401];
export function sky() {
  const [left, top, width, height] = skyFrame;
  return [box(left - 20, top - 20, width + 40, height + 40, { fill: gradient([[0, "#57AEE2"], [0.85, "#76C7EB"], [1, "#84D0EF"]]) }), sunlight(3)];
}

// It may reach so many times as far.
function sunlight(far = 1) {
  const stops = [
    [0, "#FFF6D0", 0.55],
    [0.5, "#FFF6D0", 0.08],
    [0.8, "#3B2A8E", 0.06],
    [1, "#3B2A8E", 0.2],
  ];
  const more = (far - 1) / 2;
  const middle = (0.2 + more) / far;
  return box(world.left - more * world.width, world.top - more * world.height, world.width * far, world.height * far, {
    fill: roundGradient(stops, [middle, middle], 0.95 / far),
    blend: "soft-light",
  });
}
