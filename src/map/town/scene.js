// Writes the parts of the scene that follow from layout.js: the ground with its cells, and all that stands on it.
import { onScreen } from "#art";
import { animals, bazaarPlaces, beginning, cars, cell, fruitTrees, heights, houses, letters, neighbours, people, things, world } from "./layout.js";

/**
 * Positions, pivots from tops and outlines are divided by this; the heights of people and animals
 * are written undivided.
 */
const unit = 108;
const round = (value) => String(Math.round(value * 1000) / 1000);
/**
 * Screen y grows downwards and the scene's upwards, hence the minus. Where y is 0 this makes -0,
 * which String still writes as 0.
 */
const place = (point) => {
  const [x, y] = onScreen(...point);
  return `${round(x / unit)} ${round(-y / unit)}`;
};

// For each picture the height of its foot, as a share, and how far its top lies above that.
export const standing = {};
/**
 * Both tables start empty and have to be filled before write is called. A picture without its
 * standing gets the pivot "0.5 NaN"; a house without its top falls back to its back corner or to
 * the copper stall.
 */
export const tops = {};


const written = "<!-- Written by drawings.js from layout.js: change it there. -->";
const sprite = (picture, more = "") => `<SpriteRenderer picture="town/${picture}" pivot="0.5 ${round(standing[picture])}" ${more}/>`;

// What is seen of a house: its walls with the roof, and what stands up there in the middle.
const [wall, middle] = [118, 60];
/**
 * Gives the outline around the house's own middle, starting at the left corner of the floor and
 * going along the two front walls, up to the roof and back. The corners must stay in this order,
 * or the outline crosses itself. For the Library, 270 by 216, right is 135 and front 108, so
 * beside lies at x -75 on the back edge and before at y -48 on the left one.
 */
function outline({ id, size }) {
  const [right, front] = size.map((length) => length / 2);
  const roof = (x, y) => [onScreen(x, y)[0], onScreen(x, y)[1] - wall];
  const [back, beside, before] = [roof(-right, -front), roof(middle - right, -front), roof(-right, middle - front)];
  // Up is negative here, so the smaller number is the higher one: the raised middle never sinks
  // below the back corner of the roof.
  const top = Math.min(back[1], -(tops[id] ?? 0));
  const corners = [onScreen(-right, front), onScreen(right, front), onScreen(right, -front), roof(right, -front), beside, [beside[0], top], [before[0], top], before, roof(-right, front)];
  return corners.map(([x, y]) => `${round(x / unit)} ${round(-y / unit)}`).join(" | ");
}

function groundPart(columns, rows) {
  const pieces = [];
  for (let column = 0; column < columns; column++) {
    for (let row = 0; row < rows; row++) {
      // The middle of the piece, not its corner: with 4 columns the first lies at -2100 + 0.5 *
      // 4200 / 4 = -1575. Columns and rows also name the pictures, so they must fit the way the
      // ground was cut.
      const x = world.left + ((column + 0.5) * world.width) / columns;
      const y = world.top + ((row + 0.5) * world.height) / rows;
      pieces.push(`    <Object at="${round(x / unit)} ${round(-y / unit)}" scale="1.3333" sprite="town/ground-${column}-${row}" sortingLayer="Background" />`);
    }
  }
  const all = letters();
  // Letters that are not wanted become dots instead of being left out, so all three maps keep 83
  // rows of 83 cells and lie exactly on each other. Paving goes into both Land and Roads.
  const only = (wanted) => all.map((row) => [...row].map((letter) => (wanted.includes(letter) ? letter : ".")).join("")).join("\n            ");
  // A cell is a slanted square, 1.64 times as wide on the screen as it is high: 62 steps give
  // 0.941 by 0.574 units.
  const size = `slanted="true" cellSize="${round((cell * 1.64) / unit)} ${round(cell / unit)}"`;
  const map = (name, wanted) => `  <Object name="${name}">
    <TileMap ${size} rows="
            ${only(wanted)}" />
    <Dis_Tilemaprender />
  </Object>`;
  // Everything one can stand on or not; the roads alone; the water alone.
  return `${written}
<Part>
  <Object name="Ground">
${pieces.join("\n")}
  </Object>
${map("Land", "lphx")}
${map("Roads", "rbp")}
${map("Water", "sw")}
</Part>
`;
}

const more = { "tall-grass": "<BendingGrass />", boat: '<WaterReactiveObject player="Player" idleYAmount="0.06" reactRadius="2.6" pushDistance="0.24" />' };

/**
 * What a thing stops is left out here, as only letters uses it. Both call things() anew and still
 * agree, because its dice have fixed seeds; real chance would part the closed cells from the
 * pictures.
 */
function thing([name, point]) {
  return `    <Object name="${name}" at="${place(point)}">${sprite(name)}${more[name] ?? ""}</Object>`;
}

function thingsPart() {
  const lines = things().map(thing);
  for (const [name, point] of neighbours) lines.push(`    <Object name="${name}" at="${place(point)}">${sprite(name)}</Object>`);
  for (const [kind, point] of bazaarPlaces) lines.push(`    <Object name="bazaar" at="${place(point)}">${sprite(`bazaar-${kind}`)}</Object>`);
  for (const [name, point] of fruitTrees) {
    const fruit = name === "apple-tree" ? "Apple" : "Orange";
    lines.push(`    <Use template="TownFruitTree" kind="${name}" fruit="${fruit}" at="${place(point)}" pivot="0.5 ${round(standing[name])}" />`);
  }
  for (const house of houses) {
    const { id, at, door, size } = house;
    // Counted from the middle of the house, not of the town. The Library is 216 deep, so its door
    // lies at 108 + 48 = 156 steps and its exit at 226, still short of the street's middle at 310.
    const step = (y) => place([door, y]);
    // The Bazaar is written without a picture, since its three stalls above already show it.
    const picture = id === "Bazaar" ? "" : ` picture="town/${id}" pivot="0.5 ${round(standing[id])}"`;
    // Its sign stands on its roof, and no higher than what is seen from its door.
    const sign = round(Math.min(tops[id] ?? tops["bazaar-copper"], 250) / unit);
    lines.push(`    <Use template="TownHouse" name="${id}" at="${place(at)}"${picture} door="${step(size[1] / 2 + 48)}" exit="${step(size[1] / 2 + 118)}" sign="0 ${sign}" outline="${outline(house)}" />`);
  }
  for (const [who, point, life, feeling] of people) lines.push(`    <Use template="Person" name="${who}" who="people/${who}" height="${heights[who] ?? 250}" at="${place(point)}" layer="8"><BoxCollider size="0.8 1.9" offset="0 1" isTrigger="true" /><Townsperson ${life} />${feeling ? `<Use template="Emote${feeling}" />` : ""}</Use>`);
  // Unlike people, who fall back to 250, animals have no height to fall back on: a new one needs
  // its entry in heights.
  for (const [who, point, life] of animals) lines.push(`    <Use template="Animal" name="${who}" who="animals/${who}" height="${heights[who]}" click="" at="${place(point)}" layer="8"><BoxCollider size="1 0.9" offset="0 0.45" isTrigger="true" /><Townsperson ${life} /></Use>`);
  for (const [kind, point] of cars) lines.push(`    <Object name="car-${kind}" at="${place(point)}" layer="8">${sprite(`car-${kind}-left`)}<BoxCollider size="1.1 0.7" offset="0 0.3" isTrigger="true" /><TownCar kind="${kind}" horn="effects/horn" /></Object>`);
  return `${written}
<Part>
  <Object name="Things">
    <TownLife />
    <TownScenery>
      <kinds>
        <SceneryKind names="tree tree-dark tree-lime willow" sound="town/leaves" effect="Leaves" effectHeight="1" />
        <SceneryKind names="cypress reeds" sound="town/leaves" />
        <SceneryKind names="bush-white bush-pink flowers-red flowers-yellow flowers-violet sunflowers" sound="town/petal" effect="Petals" effectHeight="0.4" punch="0.25" isFlower="true" />
        <SceneryKind names="slide swing carousel hay pots" sound="effects/boing" punch="0.06" />
        <SceneryKind names="fountain" sound="effects/splash" punch="0.05" />
      </kinds>
    </TownScenery>
    <Use template="TownZumi" at="${place(beginning)}" />
${lines.join("\n")}
  </Object>
</Part>
`;
}

export const write = (columns, rows) => ({ "TownGround.xml": groundPart(columns, rows), "TownThings.xml": thingsPart() });
