// Where everything in the town is. Places are steps on the ground: x goes to the lower right, y to the lower left, and
// [0, 0] is the fountain in the garden. A block of the town with half of the streets around it is 620 wide.
import { onScreen } from "#art";

export const street = 620;
export const cell = 62;

// Cells on either side of the middle one.
export const reach = 41;

// What can be seen of all this, in design pixels from the fountain.
export const world = { left: -2100, top: -1750, width: 4200, height: 3000 };

export const at = (i, j, x = 0, y = 0) => [i * street + x, j * street + y];

// Houses with a name. The door's step leads from the left wall to the street: x is its middle.
export const houses = [
  { id: "Library", block: [-3, 0], door: 10, size: [270, 216] },
  { id: "School", block: [-2, -1], door: 0, size: [300, 250] },
  { id: "Mosque", block: [-1, -2], door: 0, size: [260, 260] },
  { id: "Hospital", block: [0, -3], door: 4, size: [280, 226] },
  { id: "Police", block: [-2, 0], door: 6, size: [290, 230] },
  { id: "Bazaar", block: [-1, -1], door: 0, size: [420, 206] },
  { id: "Cinema", block: [0, -2], door: 0, size: [280, 220] },
  { id: "FireStation", block: [-1, 0], door: -66, size: [300, 220] },
  { id: "IceCream", block: [0, -1], door: 74, size: [262, 226] },
  { id: "Garage", block: [1, -1], door: -46, size: [300, 230] },
  { id: "Home", block: [1, 0], door: 14, size: [240, 206] },
  { id: "Photo", block: [2, -1], door: 0, size: [260, 210] },
  { id: "Farm", block: [-1, 2], door: 0, size: [250, 210] },
].map((house) => ({ ...house, at: at(...house.block) }));

export const neighbours = [
  ["old-house", at(1, -2, -110, -70)],
  ["wind-tower", at(1, -2, 70, 60)],
  ["cottage-blue", at(3, 0, -100, -70)],
  ["cottage-yellow", at(3, 0, 110, 90)],
  ["cottage-green", at(1, -3, 0, 90)],
];

// Before his own door.
export const beginning = at(1, 0, 14, 262);

// The river goes along the blocks [i, 1]; this is its middle and half of its width.
export function river(x) {
  return [620 + 52 * Math.sin(x / 300 + 0.6), 96 + 20 * Math.sin(x / 190)];
}

export const bridges = [
  { x: -310, kind: "stone" },
  { x: 930, kind: "wood" },
];

// Here one can wade through.
export const ford = [200, 420];

const fieldBlocks = ["0 2"];
export const kindOf = (i, j) => {
  if (j === 1) return "river";
  if (i === 0 && j === 0) return "garden";
  if (i === 2 && j === 0) return "playground";
  if (i === 1 && j === 2) return "meadow";
  if (i === 0 && j === 3) return "orchard";
  if (fieldBlocks.includes(`${i} ${j}`)) return "field";
  if (i === -1 && (j === -1 || j === -2)) return "square";
  return "lawn";
};

// A bit of luck that is always the same.
export function dice(seed) {
  let state = seed * 2654435761 + 1;
  return () => {
    state = (state * 1103515245 + 12345) % 2147483648;
    return state / 2147483648;
  };
}

// Behind the last street begin the hills.
const hills = -1080;

export const isSeen = ([x, y], margin = 0) => {
  const [left, top] = onScreen(x, y);
  return left > world.left - margin && left < world.left + world.width + margin && top > hills && top < world.top + world.height + margin;
};

// Things that stand about: [picture, place, what they stop: 0 nothing, 1 their cell].
export function things() {
  const all = [];
  const add = (name, place, solid = 1) => all.push([name, place, solid]);
  const fill = (i, j, spots) => spots.forEach(([name, x, y, solid]) => add(name, at(i, j, x, y), solid));

  // Trees in the corners of every lawn, never before a door.
  const kinds = ["tree", "tree-lime", "tree-dark", "cypress", "tree", "cypress", "tree-lime"];
  for (let i = -6; i <= 6; i++) {
    for (let j = -6; j <= 6; j++) {
      const kind = kindOf(i, j);
      if (kind !== "lawn" || !isSeen(at(i, j), 420)) continue;
      const luck = dice(i * 31 + j * 17 + 400);
      const isHouse = houses.some(({ block }) => block[0] === i && block[1] === j) || neighbours.some(([, [x, y]]) => Math.hypot(x - i * street, y - j * street) < 200);
      const corners = [[-196, -196], [-190, 60], [60, -204], [200, -190], [-196, 196]];
      if (isHouse) {
        corners.forEach(([x, y], k) => {
          if (k === 4 && luck() < 0.5) return;
          add(kinds[Math.floor(luck() * kinds.length)], at(i, j, x + luck() * 16 - 8, y + luck() * 16 - 8));
        });
        add(luck() < 0.5 ? "bush-white" : "bush-pink", at(i, j, 150 + luck() * 40, 200));
        add(luck() < 0.5 ? "bush-white" : "cypress", at(i, j, 208, 150 + luck() * 50));
        add(["flowers-red", "flowers-yellow", "flowers-violet"][Math.floor(luck() * 3)], at(i, j, -150 + luck() * 20, 170 + luck() * 30), 0);
      } else {
        for (let k = 0; k < 11; k++) {
          const [x, y] = [luck() * 420 - 210, luck() * 420 - 210];
          add(kinds[Math.floor(luck() * kinds.length)], at(i, j, x, y));
        }
      }
    }
  }

  // The garden: cypresses along its channels, flowers between them, orange trees that bear fruit.
  for (const side of [-1, 1]) {
    for (const step of [110, 180]) {
      add("cypress", at(0, 0, step * side, -62));
      add("cypress", at(0, 0, -62, step * side));
    }
  }
  all.push(["fountain", at(0, 0), 0]);
  fill(0, 0, [
    ["flowers-red", -110, 96, 0], ["flowers-yellow", 110, -96, 0], ["flowers-violet", -96, -196, 0], ["flowers-red", 104, 104, 0],
    ["bush-pink", 150, 130], ["bush-white", -150, 136], ["bush-pink", -140, -140], ["bench", 62, 170, 1], ["bench", 180, 62, 1],
  ]);

  // The river's banks.
  for (let x = -2300; x < 2400; x += 124) {
    const [middle, half] = river(x);
    const luck = dice(x + 5000);
    if (bridges.some((bridge) => Math.abs(bridge.x - x) < 130) || (x > ford[0] - 130 && x < ford[1] + 130)) continue;
    if (!isSeen([x, middle], 200)) continue;
    // Behind the river runs a street: what stands high there would hide the light that leads along it.
    const isHigh = luck() < 0.35;
    add(isHigh || luck() < 0.5 ? "bush-white" : "reeds", [x, middle - half - 62]);
    add(isHigh ? "willow" : luck() < 0.6 ? "reeds" : luck() < 0.5 ? "bush-pink" : "tree-lime", [x + 60, middle + half + 52]);
  }

  fill(2, 0, [["slide", -70, -60], ["carousel", 110, -110], ["swing", -120, 120], ["sandbox", 90, 90], ["tree", -210, -210], ["tree-lime", 210, -200], ["bush-white", 206, 200]]);
  fill(-1, 2, [["hay", 176, -60], ["hay", 190, 30], ["fence", 196, 150], ["fence", 196, 212], ["tree", -206, -200], ["tree-lime", 60, -208]]);
  fill(1, 2, [["tree", -210, -200], ["tree-lime", 210, 190]]);
  const luck = dice(12);
  for (let a = -190; a <= 190; a += 54) {
    for (let b = -190; b <= 190; b += 54) {
      if (Math.hypot(a, b) < 225) add("tall-grass", at(1, 2, a + luck() * 24 - 12, b + luck() * 24 - 12), 0);
    }
  }
  for (let b = -190; b <= 190; b += 76) add("sunflowers", at(0, 3, 206, b));
  fill(-1, -1, [["pots", -224, 140], ["cypress", -226, -170], ["cypress", 226, -170]]);
  fill(-1, -2, [["cypress", -206, -190], ["cypress", -206, -60], ["cypress", 206, -190], ["cypress", 206, -60], ["bush-white", -196, 90], ["bush-white", 196, 90]]);

  add("boat", [-880, river(-880)[0] + 10], 0);
  add("boat", [620, river(620)[0] - 6], 0);

  // Lamps at the corners of the streets.
  for (let i = -5; i <= 5; i++) {
    for (let j = -5; j <= 5; j++) {
      const place = at(i, j, 244, 244);
      if ((i + j) % 2 === 0 && kindOf(i, j) !== "river" && isSeen(place, 40)) add("lamp", place);
    }
  }
  // Where the streets end.
  for (let left = -2080; left < 2100; left += 148) {
    const top = hills + 12 + (left % 3) * 5;
    all.push(["hedge", [(left / 0.82 + top / 0.5) / 2, (top / 0.5 - left / 0.82) / 2], 1]);
  }
  return all.filter(([, place]) => isSeen(place, 180));
}

export const bazaarPlaces = ["carpets", "copper", "fruit"].map((kind, i) => [kind, at(-1, -1, (i - 1) * 138)]);

export const fruitTrees = [
  ["orange-tree", at(0, 0, 196, 130)],
  ["orange-tree", at(0, 0, 190, -150)],
  ["apple-tree", at(0, 3, -120, -150)],
  ["apple-tree", at(0, 3, 90, -180)],
  ["apple-tree", at(0, 3, 30, 20)],
  ["apple-tree", at(1, 0, 190, -40)],
  ["orange-tree", at(-2, 0, 190, 130)],
];

// Who lives here, where, what they do (see Townsperson), and what some feel when they are touched. Nobody stands in a doorway.
export const people = [
  ["police", at(-2, 0, 196, 196), 'roam="0.6" hello="town/hello-man1 town/hello-man2"'],
  ["baker", at(-1, -1, -130, 170), 'roam="0" does="Hi Nod Give" hello="town/hello-man2 town/hello-man3"'],
  ["shopkeeper", at(0, -1, -118, 196), 'roam="0.5" does="Nod" hello="town/hello-man3 town/hello-man1"'],
  ["teacher", at(-2, -1, 190, 196), 'roam="0.6" does="Clap Nod" hello="town/hello2 town/hello3"', "Question"],
  ["farmer", at(-1, 2, 190, 190), 'roam="0.6" hello="town/hello-man1 town/hello-man3"'],
  ["grandmother", at(0, 0, 30, 140), 'roam="0.7" does="Nod" hello="town/hello1 town/hello2"', "Kisses"],
  ["girl", at(2, 0, -30, 30), 'roam="1.2" does="Happy Clap Hi" hello="town/hello-child1 town/hello-child2"', "Idea"],
  ["boy", at(2, 0, 10, -190), 'roam="1" does="Happy Hi" hello="town/hello-child2 town/hello-child1"', "Exclamation"],
];
export const animals = [
  ["sheep", at(1, 2, 0, 236), 'roam="1.4" does="Eat Eat Answer"'],
  ["cow", at(0, 3, 60, -60), 'roam="1.1" does="Eat Eat Answer"'],
  ["hen", at(-1, 2, -180, 150), 'roam="0.6" does="Eat Eat Answer"'],
  ["cat", at(1, 0, -150, 120), 'roam="1" does="Answer Sleep"'],
  ["dog", at(-1, 0, 120, 200), 'roam="1.3" does="Answer Happy"'],
];

// Beside Zumi, who is 205 high.
export const heights = { girl: 205, boy: 205, sheep: 130, cow: 190, hen: 76, cat: 88, dog: 108 };

export const cars = [
  ["red", at(0, 0, 310, 100)],
  ["taxi", at(-1, 0, -100, -310)],
  ["police", at(-2, 0, 310, 150)],
  ["blue", at(1, -1, 100, 310)],
];

// What lies under a foot, for each cell: r road, p paving, l grass, h high grass, b bridge, s shallow and w deep water,
// x something solid, a dot beyond the town.
export function letters() {
  const solid = new Set();
  const close = ([x, y]) => solid.add(`${Math.round(x / cell)} ${Math.round(y / cell)}`);
  for (const [, place, stops] of things()) if (stops) close(place);
  for (const [, place] of fruitTrees) close(place);
  const closeBox = ([x, y], [width, depth]) => {
    for (let a = -width / 2; a <= width / 2; a += 31) for (let b = -depth / 2; b <= depth / 2; b += 31) close([x + a, y + b]);
  };
  for (const house of houses) closeBox(house.at, house.size);
  for (const [, place] of neighbours) closeBox(place, [190, 180]);

  const rows = [];
  for (let row = -reach; row <= reach; row++) {
    let line = "";
    for (let column = -reach; column <= reach; column++) line += letterAt(column, row, solid);
    rows.push(line);
  }
  return rows;
}

function letterAt(column, row, solid) {
  const [x, y] = [column * cell, row * cell];
  const [left, top] = onScreen(x, y);
  if (Math.abs(left) > 2010 || top < -1090 || top > 1170) return ".";
  const isStreet = (n) => Math.abs(n) % 10 === 5;
  const [middle, half] = river(x);
  const bridge = bridges.some((one) => Math.abs(one.x - x) < 31);
  const inBand = y > 330 && y < 910;
  if (inBand && bridge) return Math.abs(y - middle) < half + 40 ? "b" : "r";
  if (inBand && Math.abs(y - middle) < half + 4) return x >= ford[0] && x <= ford[1] ? "s" : "w";
  if (isStreet(row) || (isStreet(column) && !inBand)) return "r";
  if (solid.has(`${column} ${row}`)) return "x";
  const [i, j] = [Math.round(x / street), Math.round(y / street)];
  const house = houses.find(({ block }) => block[0] === i && block[1] === j);
  const kind = kindOf(i, j);
  if (house && Math.abs(x - house.at[0] - house.door) < 45 && y > house.at[1]) return "p";
  if (kind === "garden") {
    const [a, b] = [column - i * 10, row - j * 10];
    if (Math.abs(a) <= 1 && Math.abs(b) <= 1) return "x";
    return a === 0 || b === 0 ? "p" : "l";
  }
  if (kind === "square") return "p";
  if (kind === "meadow") return "h";
  return "l";
}
