import { fourTones, mix, roundGradient, tones } from "../colors.js";
import { circle, ellipse, group, line, shape } from "../forms.js";
import { path } from "../svg.js";

// A head about [0, 0], 340 wide and 315 high, and what is in its face. Turned
// heads have the same face, moved round as on a ball.

export const skins = {
  rose: fourTones("#FFEEDD", "#FFD9BC", "#F3B08D", "#B7664E"),
  honey: fourTones("#FFE6C2", "#FBCB9C", "#E59E6B", "#A65A3B"),
  olive: fourTones("#F6D3A6", "#E6B080", "#C58252", "#85482F"),
  brown: fourTones("#D9A072", "#BC7E51", "#945632", "#5E3021"),
};

const radius = 170;
const turnOf = { front: 0, side: 30 };
const dark = "#5B2C2B";
const lash = "#3A1F22";

// How old eyes look: width, height and how far apart.
const eyesOf = {
  small: [33, 44, 74, 18],
  young: [31, 42, 73, 14],
  grown: [27, 36, 68, 8],
  old: [23, 29, 66, 8],
};

export const headOutline = `M0 -165C100 -165 166 -98 170 -12C173 36 160 78 128 108
  C96 138 50 152 0 152C-50 152 -96 138 -128 108C-160 78 -173 36 -170 -12
  C-166 -98 -100 -165 0 -165Z`;

// Where something in the middle of the face, or beside it, is seen.
export function onFace(view, x, y) {
  const turn = ((turnOf[view] ?? 0) * Math.PI) / 180;
  const angle = Math.asin(x / radius);
  const width = Math.cos(angle + turn) / Math.cos(angle);
  return {
    at: [radius * Math.sin(angle + turn) * (turn ? 0.94 : 1), y],
    scale: [Math.min(1, width), 1],
  };
}

export function bareHead(view, { skin, age, ears = true }) {
  const { light, base, deep, edge } = tones(skin);
  const fill = roundGradient(
    [light, [0.45, mix(light, base, 0.7)], [0.8, base], mix(base, deep, 0.55)],
    [0.36, 0.34],
    0.78,
  );
  const ear = (x) => [
    ellipse(x, 22, 27, 33, { color: skin, light: 4 }),
    ellipse(x + Math.sign(x) * 2, 25, 14, 19, { fill: deep, opacity: 0.5 }),
  ];
  const blush = (x) =>
    group(ellipse(0, 0, 38, 26, { fill: "#F4806A", opacity: 0.36, blur: 9 }), {
      ...onFace(view, x, 66),
    });
  const isBehind = view === "back" || view === "three-quarter-back";
  return [
    ears && view !== "side" && [ear(-170), ear(170)],
    shape(headOutline, {
      fill,
      light: { depth: 10, tint: edge, rim: 0.45, shade: 0.3 },
    }),
    !isBehind &&
      group([blush(-106), blush(106), age === "old" && wrinkles(view, deep)], {
        clip: headOutline,
      }),
    ears && view === "side" && ear(-62),
  ];
}

function wrinkles(view, color) {
  const fold = (x, outline) =>
    group(line(outline, 5, { color, opacity: 0.55 }), onFace(view, x, 0));
  return [
    fold(-64, "M-26 46Q-6 56 18 50"),
    fold(64, "M26 46Q6 56 -18 50"),
    fold(0, "M-44 -82Q0 -92 44 -82"),
  ];
}

export function nose(view, { skin, age }) {
  const { light, base, deep } = tones(skin);
  const [width, height] = age === "grown" || age === "old" ? [21, 16] : [15, 11];
  return group(
    [
      ellipse(0, 48, width, height, { fill: mix(base, deep, 0.72) }),
      ellipse(-1, 45, width * 0.92, height * 0.86, { fill: mix(base, deep, 0.32) }),
      ellipse(-width * 0.3, 41, width * 0.42, height * 0.36, { fill: light }),
    ],
    onFace(view, 0, 0),
  );
}

// Each eye and what moves in it; `at` is where it sits.
export function eye(view, side, options) {
  const place = placeOfEye(view, side, options);
  const [ball, pupil] = openEye(side, options);
  return { at: place.at, eye: group(ball, place), pupil: group(pupil, place) };
}

function placeOfEye(view, side, { age }) {
  const [, , apart, y] = eyesOf[age];
  return onFace(view, side === "left" ? -apart : apart, y);
}

function openEye(side, { age, iris = "#B8702F", lashes }) {
  const [wide, high] = eyesOf[age];
  const out = side === "left" ? -1 : 1;
  const glow = roundGradient([[0, mix(iris, "#FFD27A", 0.6)], [0.6, iris, 0.95], [1, lash, 0]], [0.5, 0.7], 0.6);
  const wing = path`M${out * wide * 0.72} ${high * -0.66}Q${out * wide * 1.12} ${high * -0.52} ${out * wide * 1.38} ${high * -0.72}`;
  return [
    [
      ellipse(0, 0, wide, high, { fill: roundGradient(["#4A2A2C", "#331A1F"]) }),
      lashes && line(wing, 8, { color: lash }),
    ],
    [
      ellipse(0, high * 0.32, wide * 0.82, high * 0.62, { fill: glow }),
      ellipse(0, high * -0.06, wide * 0.46, high * 0.46, { fill: "#2A1418" }),
      ellipse(wide * -0.33, high * -0.38, wide * 0.34, high * 0.3, { fill: "#FFFFFF" }),
      ellipse(wide * 0.34, high * 0.44, wide * 0.17, high * 0.15, { fill: "#FFFFFF" }),
    ],
  ];
}

// Eyes that are not just open, by the name of their lids. They stand for the open ones.
export const lids = {
  // A soft bow, as Zumi sleeps and blinks.
  "": ({ wide }) => line(path`M${-wide} 4Q0 ${wide * 0.82} ${wide} 4`, 9, { color: dark }),
  joy: ({ wide }) => line(path`M${wide * -1.1} 12Q0 ${wide * -1.35} ${wide * 1.1} 12`, 10, { color: dark }),
  half: (eye) => under(eye, [-2, 6, -2]),
  sad: (eye) => [under(eye, eye.out < 0 ? [6, -18, -30] : [-30, -18, 6]), group(tear(eye.out < 0 ? 17 : 13), { at: [eye.out * 14, eye.high + (eye.out < 0 ? 26 : 40)] })],
  angry: (eye) => under(eye, eye.out < 0 ? [-32, -12, 10] : [10, -12, -32]),
  sleepy: (eye) => under(eye, [10, 24, 10]),
  wide: (eye) => startled(eye, 1.24, 0.66),
  afraid: (eye) => startled(eye, 1.3, 0.36),
};

export function lid(name, view, side, options) {
  const [wide, high] = eyesOf[options.age];
  const out = side === "left" ? -1 : 1;
  const drawing = lids[name]({ wide, high, out, open: openEye(side, options) });
  return group(drawing, placeOfEye(view, side, options));
}

// The open eye below a lid that hangs from left over middle to right.
function under({ wide, open }, [left, middle, right]) {
  const edge = path`${-wide - 4} ${left}Q0 ${middle} ${wide + 4} ${right}`;
  return [
    group(open, { clip: `M${edge}V99H-99Z` }),
    line(`M${edge}`, 9, { color: dark }),
  ];
}

// The white shows all around: nobody looks like that who is at ease.
function startled({ wide, high }, size, pupil) {
  const [across, down] = [wide * size, high * size * 0.96];
  return [
    ellipse(0, 0, across, down, { fill: "#8A5A52" }),
    ellipse(0, 1, across - 4, down - 4, { fill: "#FFFDF8" }),
    circle(0, 2, wide * pupil * 1.3, { fill: lash }),
    circle(wide * pupil * -0.42, wide * pupil * -0.4, wide * pupil * 0.42, { fill: "#FFFFFF" }),
  ];
}

export function brow(view, side, { age, hair }) {
  const [wide, high, apart, y] = eyesOf[age];
  const out = side === "left" ? -1 : 1;
  const thick = age === "grown" || age === "old" ? 12 : 10;
  const { base, deep } = tones(hair);
  const place = onFace(view, out * apart, y - high - 24);
  const bow = path`M${-wide * 0.8} 5Q0 ${-15} ${wide * 0.8} 5`;
  return { at: place.at, drawing: group(line(bow, thick, { color: mix(base, deep, 0.1) }), place) };
}

const tongue = "#F0807C";
const inside = "#7A2B33";

// Mouths about [0, 92]; the first four are Zumi's own names.
export const mouths = {
  smile: () => line("M-36 -6Q0 32 36 -6", 9, { color: dark }),
  open: () => smiling(48, 52),
  round: () => [
    ellipse(0, 6, 20, 24, { fill: inside }),
    ellipse(0, 18, 12, 8, { fill: tongue }),
  ],
  sad: () => [
    line("M-34 18Q0 -20 34 18", 9, { color: dark }),
    line("M-12 28Q0 22 12 28", 6, { color: dark, opacity: 0.35 }),
  ],
  angry: () => {
    const lips = "M-46 20C-44 -14 -20 -20 0 -20S44 -14 46 20C40 30 24 24 0 24S-40 30 -46 20Z";
    return [
      shape(lips, { fill: dark }),
      group(
        [
          shape("M-38 16C-36 -8 -18 -13 0 -13S36 -8 38 16C30 20 20 17 0 17S-30 20 -38 16Z", { fill: "#FFFDF8" }),
          line("M-38 3Q0 -1 38 3M-18 -16V22M0 -16V22M18 -16V22", 4, { color: "#C9A7A0" }),
        ],
      ),
    ];
  },
  afraid: () => {
    const lips = "M-44 14C-44 -6 -30 -12 -18 -6S4 -12 16 -7S44 -8 44 14C44 28 30 30 18 24S-4 32 -16 26S-44 32 -44 14Z";
    return [
      shape(lips, { fill: inside }),
      group(line("M-40 -5Q0 3 40 -5", 13, { color: "#FFFDF8" }), { clip: lips }),
    ];
  },
  wide: () => [
    ellipse(0, 14, 29, 36, { fill: inside }),
    ellipse(0, 34, 18, 12, { fill: tongue }),
  ],
  yawn: () => [
    ellipse(0, 12, 33, 31, { fill: inside }),
    group(ellipse(0, 36, 26, 18, { fill: tongue }), {
      clip: path`M-33 12A33 31 0 1 1 33 12A33 31 0 1 1 -33 12Z`,
    }),
  ],
  // Lips that are licked, a cheek that is full: eating.
  chewing: () => [
    line("M-22 8Q-8 -4 4 6T26 4", 9, { color: dark }),
    ellipse(44, 2, 22, 19, { fill: "#F4806A", opacity: 0.35, blur: 5 }),
  ],
};

function smiling(wide, deep) {
  const lips = path`M${-wide} -10Q0 8 ${wide} -10C${wide} ${deep * 0.5} ${wide * 0.55} ${deep * 0.82} 0 ${deep * 0.82}S${-wide} ${deep * 0.5} ${-wide} -10Z`;
  return [
    shape(lips, { fill: inside }),
    group(
      [
        ellipse(0, deep * 0.88, wide * 0.62, deep * 0.42, { fill: tongue }),
        line(path`M${-wide} -9Q0 9 ${wide} -9`, 17, { color: "#FFFDF8" }),
      ],
      { clip: lips },
    ),
  ];
}

export function mouth(name, view) {
  return group(mouths[name](), onFace(view, 0, 92));
}

// The colour that a feeling gives to the face.
export const moods = {
  glad: () => flush("#FF7F78", 0.42, 40, 9),
  angry: () => [
    ellipse(0, -70, 190, 130, { fill: "#F0444B", opacity: 0.42, blur: 42 }),
    flush("#F0444B", 0.55, 60, 18),
  ],
  afraid: (view) => [
    ellipse(0, -110, 190, 110, { fill: "#7FA6F2", opacity: 0.62, blur: 34 }),
    group(tear(14), { ...onFace(view, 130, -40), turn: -14 }),
  ],
};

function flush(color, opacity, size, blur) {
  const cheek = (x) => ellipse(x, 68, size, size * 0.7, { fill: color, opacity, blur });
  return [cheek(-106), cheek(106)];
}

function tear(size) {
  const drop = path`M0 ${-size * 1.7}C${size * 0.5} ${-size * 0.7} ${size} ${-size * 0.2} ${size} ${size * 0.35}A${size} ${size} 0 1 1 ${-size} ${size * 0.35}C${-size} ${-size * 0.2} ${-size * 0.5} ${-size * 0.7} 0 ${-size * 1.7}Z`;
  return [
    shape(drop, { fill: "#6FC3F5" }),
    ellipse(-size * 0.3, size * 0.35, size * 0.28, size * 0.4, { fill: "#EAFBFF" }),
  ];
}
