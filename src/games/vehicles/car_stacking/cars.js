// The cars of the stacking game, seen from the side. [0, 0] is the middle, and
// all stand on their wheels at y = 100, as large as they are on the screen.
import {
  box,
  circle,
  colors,
  ellipse,
  fourTones,
  gradient,
  group,
  icon,
  line,
  persianNumber,
  roundedPolygon,
  shape,
  text,
  tones,
} from "#art";

const rubber = fourTones("#7A6C98", "#54476F", "#41355C", "#2F2547");
const chrome = fourTones("#FFFFFF", "#F1ECF4", "#D3CADD", "#A79FBE");
const glass = fourTones("#EAFBFF", "#A9E0F5", "#74BCE6", "#4B86C4");
const white = fourTones("#FFFFFF", "#FAF7FB", "#DAD3E6", "#A79FBE");
const pink = fourTones("#FFD0DD", "#FF9DB8", "#EE6E96", "#B24478");
const { red, saffron, blue, green, turquoise, violet, cream, wood } = colors;

export default {
  bus: [
    body([-206, -104], [206, -104], [206, 70], [-206, 70], {
      color: red,
      corner: 34,
      paint: stripe(6, 14, "#FFF5E2"),
    }),
    ...[-176, -106, -36, 34].map((x) =>
      pane([x, -76], [x + 58, -76], [x + 58, -20], [x, -20]),
    ),
    pane([104, -76], [192, -76], [196, -20], [104, -20]),
    lamp(194, 42),
    face(-6, 38),
    wheel(-122, 66, 34, saffron),
    wheel(118, 66, 34, saffron),
  ],
  taxi: [
    body(
      [-116, -92],
      [104, -92],
      [146, -14],
      [200, 0],
      [204, 68],
      [-202, 68],
      [-202, -2],
      [-150, -14],
      {
        color: saffron,
        corner: [34, 34, 26, 26, 26, 26, 26, 26],
        paint: checks(2),
      },
    ),
    pane([-104, -70], [-12, -70], [-12, -16], [-130, -16]),
    pane([4, -70], [90, -70], [118, -16], [4, -16]),
    lamp(192, 32),
    tail(-194, 32),
    face(-4, 46),
    wheel(-120, 66, 34, white),
    wheel(122, 66, 34, white),
  ],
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
  pickup: [
    box(-202, -90, 232, 106, { corner: 6, fill: "#8B5A4B" }),
    melons(),
    rack(),
    body(
      [34, -96],
      [122, -96],
      [162, -12],
      [206, 0],
      [208, 68],
      [-206, 68],
      [-206, 8],
      [34, 8],
      {
        color: blue,
        corner: [26, 34, 26, 24, 26, 22, 10, 4],
        paint: box(-220, 20, 234, 10, { fill: "#FFF5E2" }),
      },
    ),
    pane([54, -74], [110, -74], [138, -12], [54, -12]),
    lamp(196, 34),
    face(50, 26, 0.85),
    wheel(-122, 66, 34, white),
    wheel(134, 66, 34, white),
  ],
  "ice-cream": [
    body(
      [-194, -104],
      [110, -104],
      [166, -14],
      [198, 0],
      [200, 68],
      [-196, 68],
      {
        color: pink,
        corner: [34, 40, 26, 24, 26, 26],
        paint: stripe(24, 60, gradient(["#FFFBF0", "#F8E2C8"])),
      },
    ),
    pane([62, -76], [98, -76], [134, -14], [62, -14]),
    box(-166, -64, 196, 74, { corner: 10, color: tones("#7A4468"), light: -6 }),
    icon("soft-ice-cream", -126, -26, 66),
    icon("ice-cream", -70, -22, 58),
    icon("soft-ice-cream", -12, -26, 66),
    box(-176, 6, 216, 16, { corner: 8, color: cream, light: 3 }),
    awning(-178, -78, 220),
    face(0, 46, 0.85),
    lamp(188, 40),
    wheel(-122, 66, 34, turquoise),
    wheel(122, 66, 34, turquoise),
  ],
  tractor: [
    box(112, -50, 18, 44, { corner: 8, color: chrome, light: 3 }),
    box(-150, -104, 206, 28, { corner: 12, color: saffron, light: 5 }),
    box(-134, -80, 14, 90, { corner: 4, color: saffron, light: 3 }),
    box(26, -80, 14, 90, { corner: 4, color: saffron, light: 3 }),
    pane([-118, -78], [24, -78], [24, 8], [-118, 8]),
    body(
      [-134, -4],
      [26, -4],
      [40, -26],
      [170, -18],
      [184, 2],
      [184, 54],
      [-134, 54],
      {
        color: green,
        corner: [10, 4, 14, 26, 20, 18, 20],
      },
    ),
    [64, 84, 104].map((x) =>
      box(x, 24, 8, 24, { corner: 4, fill: green.edge, opacity: 0.55 }),
    ),
    lamp(176, 14),
    face(100, -2, 0.8),
    wheel(-76, 32, 68, saffron),
    wheel(132, 60, 40, saffron),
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
  mini: [
    body(
      [-96, -98],
      [66, -98],
      [112, -18],
      [150, -4],
      [156, 66],
      [-156, 66],
      [-154, -10],
      [-128, -24],
      {
        color: turquoise,
        corner: [44, 48, 26, 30, 30, 30, 26, 22],
        paint: stripe(8, 10, "#FFF5E2"),
      },
    ),
    pane([-82, -74], [-18, -74], [-18, -18], [-108, -18]),
    pane([-2, -74], [54, -74], [84, -18], [-2, -18]),
    lamp(144, 28),
    tail(-146, 28),
    face(-4, 36),
    wheel(-92, 64, 36, red),
    wheel(92, 64, 36, red),
  ],
};

// Whatever is painted on it ends at its edge.
function body(...points) {
  const { color, corner, paint = [] } = points.pop();
  const outline = roundedPolygon(points, corner);
  const [left, top] = points[0];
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

function pane(...points) {
  const outline = roundedPolygon(points, 13);
  const [x, y] = points[0];
  const gleam = `M${x + 12} ${y + 60}L${x + 40} ${y - 4}H${x + 60}L${x + 32} ${y + 60}Z`;
  return [
    shape(outline, { color: glass, light: -5 }),
    group(shape(gleam, { fill: "#FFFFFF", opacity: 0.5 }), { clip: outline }),
  ];
}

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

function stripe(y, height, fill) {
  return box(-230, y, 460, height, { fill });
}

function checks(y) {
  const size = 13;
  return Array.from({ length: 33 }, (_, i) =>
    [0, 1]
      .filter((row) => (i + row) % 2)
      .map((row) =>
        box(i * size - 208, y + row * size, size, size, { fill: "#43305F" }),
      ),
  );
}

function crescent(x, y) {
  const moon = "M8 -30A31 31 0 1 0 8 30A25 25 0 1 1 8 -30Z";
  return shape(moon, { color: red, light: 3, at: [x, y], turn: 180 });
}

function ladder(x, y, length) {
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

function melons() {
  const places = [
    [-176, -28],
    [-128, -34],
    [-78, -30],
    [-28, -36],
    [12, -28],
    [-152, -62],
    [-102, -66],
    [-52, -64],
    [-6, -66],
  ];
  const dark = tones("#3F9A52");
  return places.map(([x, y]) =>
    group(
      [
        circle(0, 0, 28, { color: dark, light: 6 }),
        line("M-12 -22Q-20 0 -12 22M0 -26V26M12 -22Q20 0 12 22", 4, {
          color: "#2B6E47",
          opacity: 0.6,
        }),
      ],
      { at: [x, y] },
    ),
  );
}

function rack() {
  const posts = [-204, -126, -48, 14].map((x) =>
    box(x, -96, 16, 110, { corner: 6, color: wood, light: 3 }),
  );
  return [
    posts,
    box(-206, -96, 238, 18, { corner: 7, color: wood, light: 4 }),
    box(-206, -44, 238, 14, { corner: 6, color: wood, light: 3 }),
  ];
}

function awning(x, y, width) {
  const strip = width / 8;
  return Array.from({ length: 8 }, (_, i) => {
    const fill = gradient(
      i % 2 ? ["#FFFFFF", "#FFF0DC"] : [turquoise.light, turquoise.base],
    );
    return shape(`M0 0H${strip}V24Q${strip / 2} 38 0 24Z`, {
      fill,
      at: [x + i * strip, y],
    });
  });
}
