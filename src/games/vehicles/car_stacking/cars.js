// The cars of the stacking game, seen from the side: the six of all vehicle games,
// and those that only come here. [0, 0] is the middle, and all stand on their
// wheels at y = 100, as large as they are on the screen.
import {
  box,
  circle,
  colors,
  ellipse,
  fourTones,
  gradient,
  group,
  line,
  persianNumber,
  roundedPolygon,
  shape,
  text,
  tones,
} from "#art";
import { toy } from "../common/cars/cast.js";

const rubber = fourTones("#7A6C98", "#54476F", "#41355C", "#2F2547");
const chrome = fourTones("#FFFFFF", "#F1ECF4", "#D3CADD", "#A79FBE");
const glass = fourTones("#EAFBFF", "#A9E0F5", "#74BCE6", "#4B86C4");
const white = fourTones("#FFFFFF", "#FAF7FB", "#DAD3E6", "#A79FBE");
const { red, saffron, blue, violet, cream } = colors;

/**
 * The keys become the names of the sprites that drawings.js makes from these lists, and its
 * towers, icon and banner ask for cars by those names. What comes first in a list lies behind: the
 * police car's lights reach down to y = -78 and its body starts at -86, so the body hides their
 * lowest 8.
 */
export default {
  bus: toy("bibi"),
  taxi: toy("limoo"),
  pickup: toy("pahlavoon"),
  "ice-cream": toy("barfi"),
  tractor: toy("nokhodi"),
  mini: toy("fandogh"),
  police: [
    box(-76, -104, 76, 26, { corner: 9, color: red, light: 4 }),
    box(0, -104, 76, 26, { corner: 9, color: blue, light: 4 }),
    body(
      [-122, -86],
      [108, -86],
      [150, -12],
      [200, 0],
      [204, 68],
      [-204, 68],
      [-204, -6],
      [-156, -12],
      {
        color: white,
        corner: [30, 34, 26, 26, 26, 26, 26, 26],
        paint: stripe(12, 70, gradient([blue.base, blue.deep])),
      },
    ),
    pane([-110, -66], [-12, -66], [-12, -12], [-136, -12]),
    pane([4, -66], [94, -66], [122, -12], [4, -12]),
    text("پلیس", -48, 46, 34, { color: "#FFFFFF" }),
    face(40, 34, 0.82),
    lamp(192, 34),
    tail(-196, 34),
    wheel(-122, 66, 34, white),
    wheel(122, 66, 34, white),
  ],
  "fire-engine": [
    ladder(-212, -104, 330),
    body(
      [-214, -78],
      [110, -78],
      [110, -92],
      [190, -92],
      [214, -6],
      [214, 70],
      [-214, 70],
      {
        color: red,
        corner: [18, 3, 6, 26, 26, 26, 26],
        paint: stripe(20, 12, "#FFF5E2"),
      },
    ),
    pane([126, -74], [178, -74], [194, -14], [126, -14]),
    shutter(-190, -56, 96, 66),
    shutter(-84, -56, 96, 66),
    face(62, -30),
    text(persianNumber(125), -8, 62, 34, { color: "#FFFFFF" }),
    lamp(203, 44),
    wheel(-132, 66, 34, chrome),
    wheel(128, 66, 34, chrome),
  ],
  ambulance: [
    body(
      [-196, -104],
      [96, -104],
      [160, -16],
      [202, -2],
      [204, 68],
      [-198, 68],
      {
        color: white,
        corner: [30, 38, 26, 24, 26, 26],
        paint: stripe(12, 16, red.base),
      },
    ),
    pane([50, -76], [84, -76], [126, -16], [50, -16]),
    crescent(-120, -44),
    face(-16, -40),
    text(persianNumber(115), 0, 58, 34, { color: red.base }),
    lamp(192, 42),
    tail(-188, 42),
    wheel(-124, 66, 34, red),
    wheel(120, 66, 34, red),
  ],
  helicopter: [
    box(-14, -94, 20, 34, { corner: 6, color: chrome, light: 3 }),
    box(-152, -104, 296, 18, { corner: 9, color: violet, light: 4 }),
    circle(-4, -95, 13, { color: chrome, light: 3 }),
    shape(
      "M-40 -40L-196 -28Q-206 -66 -222 -66Q-234 -66 -232 -40L-226 6Q-222 14 -210 12L-40 30Z",
      { color: violet, light: 7 },
    ),
    circle(-214, -24, 22, { color: cream, light: 4 }),
    circle(-214, -24, 7, { color: red }),
    line("M-62 40L-74 86M66 40L78 86", 12, { color: chrome.deep }),
    box(-132, 84, 276, 16, { corner: 8, color: chrome, light: 4 }),
    shape(
      "M-100 0C-100 -50 -62 -70 -4 -70C78 -70 146 -34 146 10C146 42 112 54 60 54H-40C-80 54 -100 34 -100 0Z",
      {
        color: saffron,
        light: { depth: 13, rim: 0.7 },
      },
    ),
    shape("M40 -52C92 -46 128 -20 130 6Q130 12 122 12H50Q40 12 40 2Z", {
      color: glass,
      light: -5,
    }),
    shape("M56 -38Q80 -32 96 -20L70 6H58Z", { fill: "#FFFFFF", opacity: 0.5 }),
    face(-26, -4),
  ],
};

// Whatever is painted on it ends at its edge.
function body(...points) {
  // The last argument holds the options; it is taken off here so that only corners stay in
  // `points`. A list in `corner` has one radius for each corner in the same order, as the fire
  // engine has seven for its seven.
  const { color, corner, paint = [] } = points.pop();
  const outline = roundedPolygon(points, corner);
  // The gloss hangs on the first corner, so that has to be the upper left one. For the police car
  // [-122, -86] puts the middle of the gloss at [-32, -72].
  const [left, top] = points[0];
  // The light is on the group and not on the shape alone, so that stripes are shaded together with
  // the body under them.
  return group([
    group([shape(outline, { color }), group(paint, { clip: outline })], {
      light: { depth: 13, rim: 0.75, shade: 0.32, tint: tones(color).edge },
    }),
    group(
      ellipse(left + 90, top + 14, 80, 13, {
        fill: "#FFFFFF",
        opacity: 0.45,
        blur: 7,
      }),
      { clip: outline },
    ),
  ]);
}

/**
 * The corners start at the upper left, for the gleam is measured from there. It runs from 4 above
 * that corner to 60 below it, farther than the glass of the police car, which is 54 high, and the
 * clip cuts off the rest.
 */
function pane(...points) {
  const outline = roundedPolygon(points, 13);
  const [x, y] = points[0];
  const gleam = `M${x + 12} ${y + 60}L${x + 40} ${y - 4}H${x + 60}L${x + 32} ${y + 60}Z`;
  return [
    shape(outline, { color: glass, light: -5 }),
    group(shape(gleam, { fill: "#FFFFFF", opacity: 0.5 }), { clip: outline }),
  ];
}

/**
 * Drawn around its own middle and then moved. `y` and `radius` have to add up to 100, as 66 + 34
 * do, or the car won't stand on the common ground.
 */
function wheel(x, y, radius, hub) {
  return group(
    [
      circle(0, 0, radius, { color: rubber, light: 5 }),
      circle(0, 0, radius * 0.58, { color: chrome, light: 4 }),
      circle(0, 0, radius * 0.34, { color: hub, light: 3 }),
    ],
    { at: [x, y] },
  );
}

function face(x, y, size = 1) {
  // `side` is -1 or 1 and mirrors the eye and the cheek. The glint is 3 to the left in both eyes,
  // because the light comes from one side.
  const eye = (side) => [
    ellipse(side * 24, 0, 9.5, 12, { fill: "#43305F" }),
    circle(side * 24 - 3, -4.5, 4, { fill: "#FFFFFF" }),
    ellipse(side * 42, 13, 9, 6, { fill: "#FF6E8E", opacity: 0.5 }),
  ];
  const smile = line("M-10 8Q0 19 10 8", 4.5, { color: "#43305F" });
  return group([eye(-1), eye(1), smile], { at: [x, y], scale: size });
}

function lamp(x, y) {
  return ellipse(x, y, 10, 14, {
    color: fourTones("#FFFFF0", "#FFF3B0", "#FFD95A", "#E39A2E"),
    light: 2,
  });
}

function tail(x, y) {
  return ellipse(x, y, 7, 13, { color: red, light: 2 });
}

/**
 * Wider than every body here, from -230 to 230, so it only fits as `paint`, where the body's
 * outline cuts it.
 */
function stripe(y, height, fill) {
  return box(-230, y, 460, height, { fill });
}

function crescent(x, y) {
  // As written, the horns point to the right; the half turn makes them point to the left.
  const moon = "M8 -30A31 31 0 1 0 8 30A25 25 0 1 1 8 -30Z";
  return shape(moon, { color: red, light: 3, at: [x, y], turn: 180 });
}

function ladder(x, y, length) {
  // The ten rungs don't follow `length`: from -212 on, the last one ends at 105 and the rail of
  // 330 at 118. Another length needs another count.
  const rungs = Array.from({ length: 10 }, (_, i) =>
    box(x + 20 + i * 32, y + 4, 9, 22, { fill: chrome.deep }),
  );
  return [
    box(x, y + 16, length, 11, { corner: 5, color: chrome, light: 2 }),
    rungs,
    box(x, y, length, 11, { corner: 5, color: chrome, light: 3 }),
  ];
}

function shutter(x, y, width, height) {
  // The slats have fixed places and the lowest ends 60 below the top, so a shutter has to be
  // higher than that; both here are 66.
  const slats = [14, 28, 42, 56].map((down) =>
    box(x + 6, y + down, width - 12, 4, {
      corner: 2,
      fill: "#A79FBE",
      opacity: 0.6,
    }),
  );
  return [
    box(x, y, width, height, { corner: 9, color: chrome, light: 4 }),
    slats,
  ];
}
