// The planets: a winter sky, engraved like a brass astrolabe, over the observatory of Maragheh.
//
//   sky                 960, 540     goes on to both sides; the planets' rings are drawn by the game
//   deep                960, 540     what the telescope shows, through its lens alone
//   lens, telescope                  the lens' form, and the brass round it
//   sun                              its middle is the middle of all rings
//   Mercury … Neptune                480 wide without their rings; "eyes-*" lie on them
//   dish                             a planet or a piece of one lies in it
//   photo-*                          on a card: what is told of the planet, as a picture
import {
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  circleOutline,
  closedCurve,
  colors,
  contactShadow,
  copyOf,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  icon,
  line,
  mascot,
  once,
  roundGradient,
  shape,
  sprite,
  star,
} from "#art";

/**
 * The radius of a planet. A ball is thus 480 wide and leaves 10 free on each side of a picture of
 * 500.
 */
const R = 240;
const brass = fourTones("#FFF3BE", "#EFC25A", "#B9812C", "#6E461A");
const gold = "#E8B95A";
/**
 * Shared by the shading of all balls as its clip. It must stand above pictures, because the
 * planets are drawn while that object is being built.
 */
const disc = circleOutline(0, 0, R);

// The same scattered places for every baking.
function scatter(count, seed = 1) {
  // A state of 0 would stay 0 for ever, so the seed must not be 0. Different seeds give different
  // skies, the same seed always the same one.
  let state = seed * 7919;
  // Multiplies and keeps the remainder, so every number follows from the one before and lies
  // between 0 and 1. Seed 1 starts at 7919, and 7919 * 48271 / 2147483647 gives 0.178 first. The
  // products stay far below 2 to the power of 53, so they are exact.
  const next = () => (state = (state * 48271) % 2147483647) / 2147483647;
  // Each entry takes three numbers in a row, used as x, y and size. A higher count only adds
  // entries at the end; those already there keep their places.
  return Array.from({ length: count }, () => [next(), next(), next()]);
}

/**
 * One number decides radius, colour and opacity together. Squaring it keeps most stars small: 0.5
 * gives a radius of 1.2 + 0.9 = 2.1, opacity 0.65, and colour 48 % 3 = 0, the first. Places count
 * from the upper left corner, not from the middle as in the sprites.
 */
const stars = (count, seed, colorsOf = ["#FFFFFF", "#FFE7B0", "#C9D8FF"]) =>
  scatter(count, seed).map(([x, y, size]) => circle(x * 1920, y * 1040, 1.2 + size * size * 3.6, { fill: colorsOf[Math.floor(size * 97) % colorsOf.length], opacity: 0.35 + size * 0.6 }));

/**
 * Built at once when the module loads. The drawing functions further down can be called already
 * because function declarations are hoisted; constants such as brass, gold and stars are not, and
 * have to stay above.
 */
const pictures = {
  sky: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#070A1C", "#0F1638", "#1D2A5C"]) }),
    stars(120, 3),
    once(group(astrolabe(), { at: [1180, 470] })),
    snow(),
  ], { scale: 0.75 }),
  deep: sprite(1920, 1080, group(deepSky(), { at: [-960, -540] }), { scale: 0.6, bleeds: true }),
  lens: sprite(440, 440, circle(0, 0, 216, { fill: "#FFFFFF" }), { scale: 0.5 }),
  telescope: sprite(620, 660, telescope(), { scale: 0.8 }),
  glimmer: sprite(170, 170, [glow(0, 0, 80, { color: "#FFFFFF", strength: 0.75 }), circle(0, 0, 9, { fill: "#FFFFFF" })], { scale: 0.6 }),
  sun: sprite(1120, 1120, sun(), { scale: 0.5 }),
  moon: sprite(74, 74, [
    circle(0, 0, 30, { color: fourTones("#FFFFFF", "#D9DCE8", "#A6ABC4", "#6A6F8E"), light: 5 }),
    [[-9, -8, 6], [10, 4, 7], [-6, 13, 4]].map(([x, y, r]) => circle(x, y, r, { fill: "#9DA2BC", opacity: 0.7 })),
  ]),
  dish: sprite(280, 290, dish()),
  tower: sprite(420, 250, tower(), { bleeds: true }),
  "eyes-awake": sprite(250, 170, eyes()),
  "eyes-asleep": sprite(250, 170, asleep()),
  "eyes-glad": sprite(250, 170, glad()),
  comet: sprite(520, 260, comet()),
  card: sprite(380, 470, [
    box(-166, -212, 332, 424, { corner: 22, fill: "#FFFBEF", light: 5, shadow: 12 }),
    box(-144, -190, 288, 270, { corner: 12, fill: "#141B42" }),
  ]),
  "to-telescope": sprite(250, 260, [
    circle(0, 0, 100, { color: brass, light: 10, shadow: 12 }),
    circle(0, 0, 82, { fill: roundGradient(["#33458E", "#121A44"]) }),
    icon("telescope", 0, 2, 128),
  ]),
  Mercury: sprite(500, 500, mercury()),
  Venus: sprite(500, 500, venus()),
  Earth: sprite(500, 500, earth()),
  Mars: sprite(500, 500, mars()),
  Jupiter: sprite(500, 500, jupiter()),
  Saturn: sprite(880, 500, saturn()),
  Uranus: sprite(500, 640, uranus()),
  Neptune: sprite(500, 500, neptune()),
};

// What a planet's fact is about.
const told = {
  Mercury: [["birthday-cake", 46, 56, 150]],
  Venus: [["shallow-pan-of-food", 30, 66, 150], ["fire", 96, 84, 74]],
  Earth: [["droplet", 70, 50, 110], ["house-with-garden", -60, 70, 120]],
  Mars: [["hammer", 66, 44, 110]],
  Jupiter: Array.from({ length: 9 }, (_, i) => ["globe-showing-asia-australia", -92 + (i % 5) * 46, 62 + Math.floor(i / 5) * 38, 42]),
  Saturn: [["ice", 60, 66, 120], ["ice", -56, 82, 84]],
  Uranus: [["bed", 40, 66, 150]],
  Neptune: [["airplane", 50, 66, 130], ["wind-face", -76, 70, 96]],
};
// Runs after pictures is complete, because each card copies the finished planet of the same name.
// A name in told that is no key of pictures would leave copyOf nothing to copy.
for (const [name, things] of Object.entries(told)) {
  // Painted from back to front and clipped to the rounded card, so stars and things may reach over
  // its edge. Every card has the same 16 stars, as the seed is the same. Saturn and Uranus get
  // sizes of their own, since their pictures aren't square; the others fall back to 170. Jupiter's
  // nine globes stand in a row of five at y 62 and a row of four at y 100. Only Mars gets nails;
  // for the others that entry is false.
  pictures[`photo-${name}`] = sprite(288, 270, group([
    box(-144, -135, 288, 270, { fill: gradient(["#121A44", "#33458E"]) }),
    scatter(16, 5).map(([x, y, size]) => circle(x * 288 - 144, y * 270 - 135, 1 + size * 2, { fill: "#FFFFFF", opacity: 0.8 })),
    copyOf(pictures[name], -10, -36, { Saturn: 264, Uranus: 160 }[name] ?? 170),
    things.map(([what, x, y, size]) => icon(what, x, y, size, { shadow: 5 })),
    name === "Mars" && [nail(-20, 74, 62), nail(-86, 88, 104)],
  ], { clip: boxOutline(-144, -135, 288, 270, 12) }), { scale: 0.8, bleeds: true });
}

// Added after the object is built, since an entry can't refer to pictures while its literal is
// still being evaluated. The banner follows for the same reason.
pictures.icon = sprite(150, 150, [copyOf(pictures.Saturn, 0, 0, 146)]);
// The sun sticks out at the left, so only a part of its disc shows. The two golden arcs bend round
// that side and reach x 248 and 389 at their widest; Earth and Mars lie near the first, Saturn
// near the second. The glad eyes are a picture of their own and must come after Saturn to lie on
// it.
pictures.banner = banner(
  [
    copyOf(pictures.sun, -10, 210, 330),
    line("M150 -30A320 320 0 0 1 150 430M330 -30A480 480 0 0 1 330 430", 4, { color: gold }),
    copyOf(pictures.Earth, 214, 120, 100),
    copyOf(pictures.Mars, 196, 300, 80),
    copyOf(pictures.Saturn, 372, 140, 250),
    copyOf(pictures["eyes-glad"], 372, 150, 84),
    mascot(548, 388, 270, { pose: "waving", outfit: "Sleep" }),
  ],
  { behind: [box(0, 0, 640, 400, { fill: gradient(["#0B1030", "#2A3A7C"]) }), scatter(40, 8).map(([x, y, size]) => circle(x * 640, y * 400, 1 + size * 2.4, { fill: "#FFF3D0" }))] },
);

export default pictures;

// Engraved for the eye alone: the plate of an astrolabe, with its degrees and its pointers like flames.
function astrolabe() {
  const look = { color: gold, opacity: 0.2 };
  // A stroke pointing away from the middle, between two distances from it. It returns bare path
  // text, so that many can be joined into one line.
  const ray = (angle, from, to) => {
    const [c, s] = [Math.cos(angle), Math.sin(angle)];
    return `M${c * from} ${s * from}L${c * to} ${s * to}`;
  };
  // A mark every 3 degrees. Every tenth starts at 446 instead of 470, which makes twelve long
  // ones, 30 degrees apart, all between the rings of 436 and 500.
  const marks = Array.from({ length: 120 }, (_, i) => ray((i / 60) * Math.PI, i % 10 ? 470 : 446, 492)).join("");
  const flames = Array.from({ length: 12 }, (_, i) => {
    // Scatters the distances without chance, between 150 and 359: the first four flames get 150,
    // 233, 316 and 189.
    const at = 150 + ((i * 83) % 210);
    // 0.5236 is a twelfth of a full turn in radians, while turn counts in degrees. Both advance by
    // 30 degrees for each flame, so all keep the same slant to their own direction; changing the
    // number of flames means changing both.
    return shape(`M0 0C18 -18 10 -44 30 -70C30 -40 44 -22 18 4Z`, { fill: gold, opacity: 0.12, turn: i * 30 + 12, at: [Math.cos(i * 0.5236) * at, Math.sin(i * 0.5236) * at] });
  });
  // The two circles off the middle still stay inside the ring of 436: the larger is moved by about
  // 98, and 98 + 330 = 428.
  return [
    line(circleOutline(0, 0, 500), 5, look),
    line(circleOutline(0, 0, 436), 3, look),
    line(circleOutline(0, 0, 300), 3, look),
    line(circleOutline(60, -80, 210), 6, look),
    line(circleOutline(-40, 90, 330), 2, look),
    line(marks, 3, look),
    line("M-500 0H500M0 -500V500", 2, look),
    flames,
  ];
}

// Old, bent and red with rust.
function nail(x, y, turn) {
  const rust = fourTones("#E08A58", "#A8512C", "#7C3620", "#4A2018");
  // The head comes second and overlaps the shank by 3, from y -44 to -41, so no gap opens between
  // them. Both are drawn about their own origin, and the group then turns and places them
  // together.
  return group([shape("M-8 -44H8L7 20Q14 40 26 48Q8 50 -6 26Z", { color: rust, light: 4 }), box(-20, -56, 40, 15, { corner: 6, color: rust, light: 4 })], { at: [x, y], turn, shadow: 5 });
}

// The round observatory; who studies the stars stands on its roof.
function tower() {
  const brick = fourTones("#F2C795", "#C98F5E", "#96603F", "#5E3A34");
  const tile = fourTones("#9DF0E6", "#2FB5B0", "#1B8488", "#12505E");
  // The sideways gradient, brightest at a third and darkest at the right, makes a flat box look
  // round. Odd rows of bricks are shifted by 18, so the joints don't stand above each other. The
  // tiled edge comes after the wall and hides its top, and the snow on the roof comes last.
  return [
    box(-176, -54, 352, 190, { fill: gradient([brick.base, brick.light, brick.base, brick.deep], [0, 0], [1, 0]) }),
    Array.from({ length: 4 }, (_, row) => Array.from({ length: 8 }, (_, i) => box(-166 + i * 40 + (row % 2) * 18, 4 + row * 30, 30, 5, { corner: 2, fill: brick.deep, opacity: 0.5 }))),
    shape("M-36 130V60Q-36 24 0 10Q36 24 36 60V130Z", { fill: gradient(["#FFE9A0", "#FFB64E"]), light: -6 }),
    [-110, 110].map((x) => shape(`M${x - 17} 84V52Q${x - 17} 34 ${x} 26Q${x + 17} 34 ${x + 17} 52V84Z`, { fill: "#FFD27A", light: -4 })),
    box(-188, -64, 376, 44, { corner: 12, color: tile, light: 7 }),
    Array.from({ length: 9 }, (_, i) => star(-160 + i * 40, -42, 12)),
    ellipse(0, -66, 186, 24, { color: fourTones("#FFFFFF", "#E4ECFF", "#B9C8EE", "#8A9CCC"), light: 4 }),
  ];
}

/**
 * Both drifts start at x -60 and end at 1980, beyond the 1920 of the sky, so their ends don't
 * show. The bluish one lies higher and is painted first; the white one covers its foot and seems
 * nearer.
 */
function snow() {
  return [
    shape("M-60 1080V968C200 900 420 930 700 950S1240 900 1500 926S1840 950 1980 920V1080Z", { fill: gradient(["#E4ECFF", "#9FB2E6"]) }),
    shape("M-60 1080V1004C260 960 560 1010 900 990S1500 980 1980 1000V1080Z", { fill: gradient(["#FFFFFF", "#BECBF2"]) }),
  ];
}

/**
 * Drawn from the upper left corner, like the stars it shares with the sky. The entry deep
 * therefore moves it by half its size, -960 and -540, to the middle of the sprite.
 */
function deepSky() {
  // Draws a constellation from points in small units of its own and pairs of indices into them.
  // The stars come after the lines and cover their ends.
  const figure = (points, links, at, scale) => {
    // Scales first, then moves: the lion's point 5, [170, -10], comes to [250 + 289, 640 - 17] =
    // [539, 623]. Only distances grow with the scale; lines and stars keep their thickness and
    // size.
    const place = ([x, y]) => [at[0] + x * scale, at[1] + y * scale];
    return [
      links.map(([from, to]) => {
        const [a, b] = [place(points[from]), place(points[to])];
        return line(`M${a[0]} ${a[1]}L${b[0]} ${b[1]}`, 3, { color: "#FFE2A0", opacity: 0.75 });
      }),
      points.map((point) => star(...place(point), 15)),
    ];
  };
  const lion = [[0, 0], [-26, -40], [4, -70], [50, -62], [64, -20], [170, -10], [206, 50], [60, 56], [150, 70]];
  // Pairs of indices into the list above, so a point put in between shifts all that follow, and
  // the links must be changed with it. The first five close a loop, the other four lead on from
  // it.
  const lionLinks = [[0, 1], [1, 2], [2, 3], [3, 4], [4, 0], [4, 5], [5, 6], [0, 7], [5, 8]];
  const fish = [[0, 0], [50, -34], [110, -30], [160, 0], [110, 30], [50, 34], [206, -36], [206, 36]];
  // The first six links go once round the body; the last three make the tail, a triangle that
  // hangs on point 3.
  const fishLinks = [[0, 1], [1, 2], [2, 3], [3, 4], [4, 5], [5, 0], [3, 6], [6, 7], [7, 3]];
  const swan = [[0, 0], [60, 0], [120, 4], [180, 40], [96, -80], [60, -140], [96, 90], [50, 150]];
  // Point 2 is the crossing: the long line passes through it, and both wings start there.
  const swanLinks = [[0, 1], [1, 2], [2, 3], [2, 4], [4, 5], [2, 6], [6, 7]];
  return [
    box(0, 0, 1920, 1080, { fill: gradient(["#34246E", "#2F55A8", "#2E88B4"], [0, 0], [1, 1]) }),
    glow(420, 320, 460, { color: "#F48AC0", strength: 0.6 }),
    glow(1500, 720, 520, { color: "#7FE6D8", strength: 0.5 }),
    glow(1240, 200, 360, { color: "#FFC46E", strength: 0.45 }),
    glow(500, 900, 380, { color: "#9F84FF", strength: 0.6 }),
    stars(170, 11),
    figure(lion, lionLinks, [250, 640], 1.7),
    figure(fish, fishLinks, [1350, 250], 1.6),
    figure(swan, swanLinks, [820, 800], 1.2),
  ];
}

function telescope() {
  const ring = `${circleOutline(0, 0, 262)}${circleOutline(0, 0, 206)}`;
  // The hole goes through everything in the group. The gleam on the glass lies within those 206
  // and so has to stay outside the group, or it would be cut away. The disc of the entry lens has
  // a radius of 216, 10 more than the hole, so at the same size its edge lies beneath the brass.
  // The screws sit at 246, between the engraved line at 234 and the rim at 262.
  return [
    group(
      [
        box(-44, 236, 88, 66, { corner: 20, color: brass, light: 7 }),
        circle(0, 0, 262, { color: brass, light: 14 }),
        line(circleOutline(0, 0, 234), 5, { color: "#7A501E", opacity: 0.6 }),
        Array.from({ length: 12 }, (_, i) => circle(Math.cos(i * 0.5236) * 246, Math.sin(i * 0.5236) * 246, 7, { color: brass, light: 3 })),
      ],
      { hole: circleOutline(0, 0, 206), shadow: 10 },
    ),
    shape("M-150 -110C-110 -168 -50 -190 6 -190C-50 -168 -96 -130 -120 -84Z", { fill: "#FFFFFF", opacity: 0.28, blur: 3 }),
  ];
}

function sun() {
  // 18 rays, 20 degrees apart, make a full turn. Their number is even, so the two colours also
  // alternate where the last ray meets the first.
  const rays = Array.from({ length: 18 }, (_, i) => shape("M-40 -424C-22 -470 20 -476 6 -530C52 -490 44 -452 40 -424Z", { fill: i % 2 ? "#FFC24A" : "#FF9A3A", turn: i * 20 }));
  // The glow lies behind all and ends at 550, just within the half width of 560. The blurred spots
  // are clipped at 410, which keeps them off the outermost 10 of the disc.
  return [
    glow(0, 0, 550, { color: "#FFB23E", strength: 0.5 }),
    rays,
    circle(0, 0, 420, { color: fourTones("#FFF7BE", "#FFD24E", "#FF9E35", "#D9621E"), light: 22 }),
    group([[-150, -220, 90], [120, 240, 110], [-60, 60, 70], [240, -60, 80]].map(([x, y, r]) => circle(x, y, r, { fill: "#FFF3A6", opacity: 0.35, blur: 14 })), { clip: circleOutline(0, 0, 410) }),
  ];
}

function dish() {
  // The shadow is moved down by 10 and reaches y 134, which is why the picture is higher than
  // wide. The 16 studs stand an eighth of π apart at 113, in the middle of the brass between 104
  // and 122.
  return [
    ellipse(4, 10, 126, 124, { fill: "#050816", opacity: 0.5, blur: 6 }),
    circle(0, 0, 122, { color: brass, light: 8 }),
    circle(0, 0, 104, { fill: roundGradient(["#2B3870", "#141B42"]), light: -8 }),
    Array.from({ length: 16 }, (_, i) => circle(Math.cos(i * 0.3927) * 113, Math.sin(i * 0.3927) * 113, 3.4, { fill: "#8A5B22" })),
  ];
}

function eyes() {
  // Only the white is centred on x. Pupil and gleam are moved to the right in both eyes instead of
  // being mirrored, so that both look the same way.
  const eye = (x) => [
    ellipse(x, -16, 31, 38, { fill: "#FFFFFF", light: 3, shadow: 3 }),
    ellipse(x + 3, -12, 18, 23, { fill: "#2B2048" }),
    circle(x + 10, -22, 7, { fill: "#FFFFFF" }),
  ];
  return [eye(-52), eye(52), cheeks(), line("M-26 42Q0 68 26 42", 9, { color: "#3B2A4E" })];
}

function asleep() {
  // y grows downwards, so control points at 14 below ends at -14 let the lids sag as in sleep. In
  // glad they lie above the ends, and the same kind of curve becomes a laughing arch.
  return [line("M-80 -14Q-52 14 -24 -14M24 -14Q52 14 80 -14", 9, { color: "#3B2A4E" }), cheeks(), ellipse(0, 48, 13, 15, { fill: "#5B2A48" })];
}

/**
 * The tongue is painted after the mouth and shares its lowest point, y 78, so it seems to lie on
 * the bottom of it.
 */
function glad() {
  return [
    line("M-82 -4Q-52 -42 -22 -4M22 -4Q52 -42 82 -4", 10, { color: "#3B2A4E" }),
    cheeks(),
    shape("M-40 32H40Q36 78 0 78T-40 32Z", { fill: "#7A2444" }),
    shape("M-22 66Q0 50 22 66Q14 78 0 78T-22 66Z", { fill: "#FF7E92" }),
  ];
}

/**
 * Shared by all three faces, so the cheeks stay in place when one pair of eyes is exchanged for
 * another.
 */
function cheeks() {
  return [-96, 96].map((x) => ellipse(x, 28, 20, 13, { fill: "#FF7E92", opacity: 0.5, blur: 3 }));
}

function comet() {
  // The tail runs from fully transparent at its tips to opaque at the head. It ends at x 96, well
  // inside the head, which begins at 48 and is painted over it, so the seam is hidden. The waking
  // face is used again at about half its size.
  return [
    shape("M96 -46C-40 -70 -160 -40 -246 -96C-190 -30 -220 -10 -250 16C-170 14 -190 60 -236 96C-130 60 -20 82 96 50Z", { fill: gradient(["#7FD8FF00", "#7FD8FFAA", "#E8FBFF"], [0, 0], [1, 0]), blur: 2 }),
    circle(122, 0, 74, { color: fourTones("#FFFFFF", "#BFEFFF", "#6FB6E8", "#3B6AA8"), light: 11 }),
    group(eyes(), { at: [130, 4], scale: 0.52 }),
  ];
}

// A ball with all that is on it, lit from the upper left.
function ball(tones, marks = []) {
  // The order matters: body, marks, then shade and gleam, so that the marks are darkened towards
  // the edge as well. Marks are clipped 2 inside the radius, which leaves a thin rim of the body's
  // own tones; they may therefore be drawn far beyond the ball. The shade is transparent up to its
  // second stop and darkest on the side away from the upper left.
  return [
    circle(0, 0, R, { color: tones, light: 10 }),
    group(marks, { clip: circleOutline(0, 0, R - 2) }),
    group(
      [
        circle(0, 0, R, { fill: roundGradient(["#00000000", "#00000000", "#10083066"], [0.36, 0.32], 0.72) }),
        ellipse(-92, -118, 74, 46, { fill: "#FFFFFF", opacity: 0.34, blur: 22, turn: -38 }),
      ],
      { clip: disc },
    ),
  ];
}

/**
 * A wavy stripe whose upper edge is at y and whose lower edge is height further down. It reaches
 * from -250 to 250, 10 beyond the ball on each side, and relies on the clip in ball to cut off its
 * straight ends.
 */
function band(y, height, color, wave = 10, opacity = 1) {
  const edge = (at, w) => `C-130 ${at - w} -60 ${at + w} 20 ${at}S170 ${at - w} 250 ${at}`;
  // The upper edge runs to the right, the lower one back to the left with waves of its own, so the
  // stripe is thicker in some places than in others. With a wave of 0 both are straight.
  return shape(`M-250 ${y}${edge(y, wave)}V${y + height}C170 ${y + height + wave} 100 ${y + height - wave} 20 ${y + height}S-170 ${y + height + wave} -250 ${y + height}Z`, { fill: color, opacity });
}

function mercury() {
  const craters = [[-130, -60, 46], [-30, -150, 34], [90, -90, 54], [150, 40, 38], [20, 20, 28], [-90, 90, 50], [60, 140, 44], [-180, 40, 24], [-10, 190, 26], [10, -70, 18], [170, -130, 22], [130, 120, 18]];
  // Three circles for each crater, each smaller, lighter and further to the lower right, leave a
  // dark crescent at the upper left, as in a hollow lit from there. A radius of 50 gives circles
  // of 50, 42 and 31, moved by 0, then 6 and 7, then 10 and 12.
  return ball(fourTones("#D9CBBE", "#AE9A8C", "#80706A", "#544A50"), craters.map(([x, y, r]) => [
    circle(x, y, r, { fill: "#7C6C68" }),
    circle(x + r * 0.12, y + r * 0.14, r * 0.84, { fill: "#9C8A80" }),
    circle(x + r * 0.2, y + r * 0.24, r * 0.62, { fill: "#AE9C90" }),
  ]));
}

function venus() {
  // The bands are partly transparent, so the tones of the ball shine through and the edges look
  // like haze.
  return ball(fourTones("#FFF9DE", "#F6DFA4", "#DDB268", "#98703C"), [
    band(-190, 44, "#FFF6D8", 16, 0.7), band(-110, 40, "#E9C682", 18, 0.6), band(-30, 52, "#FFF3CE", 16, 0.75),
    band(64, 36, "#E3BC76", 18, 0.6), band(136, 44, "#FFF0C4", 14, 0.6),
  ]);
}

function mars() {
  // The white cap starts at y -260, above the ball, and is cut by its clip, so its upper edge
  // follows the curve exactly.
  return ball(fourTones("#FFC090", "#E2743A", "#B24A26", "#6E2A22"), [
    shape("M-190 -40C-120 -90 -60 -50 -10 -70S120 -90 170 -30C120 0 90 -20 40 10S-40 -10 -90 30S-200 20 -190 -40Z", { fill: "#9A3F24", opacity: 0.65 }),
    shape("M-60 110C0 80 70 120 150 96C160 150 70 170 20 160S-70 150 -60 110Z", { fill: "#A6482A", opacity: 0.6 }),
    circle(-120, 120, 20, { fill: "#B9532C" }), circle(70, -120, 16, { fill: "#B9532C" }),
    shape("M-80 -260H80C96 -214 50 -186 20 -196S-30 -182 -56 -194S-92 -220 -80 -260Z", { fill: "#FFFDF8" }),
  ]);
}

function jupiter() {
  // The spot comes after the bands and covers parts of two of them, from y 32 to 112. Its
  // innermost ellipse is moved 6 to the left and 4 up, towards the light.
  return ball(fourTones("#FFF2DA", "#F0CFA2", "#C98F5C", "#7E4E34"), [
    band(-210, 38, "#C98E62", 5, 0.8), band(-140, 52, "#B96F44", 9), band(-78, 30, "#FFF3DC", 8), band(-20, 30, "#E2A86E", 7),
    band(30, 56, "#B4663C", 10), band(104, 28, "#FFF0D6", 8), band(146, 26, "#D39A68", 6), band(196, 30, "#B97C54", 5, 0.8),
    ellipse(96, 72, 66, 40, { fill: "#FFE7C6" }), ellipse(96, 72, 52, 29, { fill: "#D2442E" }), ellipse(90, 68, 28, 13, { fill: "#EE7A52" }),
  ]);
}

function saturn() {
  // Half an ellipse from left to right. The sweep flag decides which half: 0 goes below the
  // middle, which is the front, and 1 above it, behind the ball.
  const arc = (rx, ry, front) => `M${-rx} 0A${rx} ${ry} 0 0 ${front ? 0 : 1} ${rx} 0`;
  // The second stroke follows the first at the same radius and leaves 11 of it on either side.
  // Both halves are turned by the same -12 degrees, or their ends wouldn't meet.
  const rings = (front) => group([
    line(arc(392, 92, front), 34, { color: "#E9CB8E" }),
    line(arc(392, 92, front), 12, { color: "#FFEFC6" }),
    line(arc(340, 78, front), 26, { color: "#D8AE6C" }),
    line(arc(304, 68, front), 12, { color: "#A98250" }),
  ], { turn: -12 });
  const tones = fourTones("#FFF6D6", "#F3D794", "#CF9F56", "#86602F");
  // Far half, ball, near half: this order alone makes the rings go round the planet. At 0.9 the
  // ball has a radius of 216, which leaves a gap up to the innermost ring at 298.
  return [
    rings(false),
    group(ball(tones, [band(-170, 30, "#E2BC74", 6, 0.7), band(-90, 36, "#FFF0C6", 8, 0.7), band(-10, 30, "#DDB36A", 8, 0.6), band(70, 40, "#FFF0C6", 8, 0.6), band(150, 30, "#D8AC62", 6, 0.7)]), { scale: 0.9 }),
    rings(true),
  ];
}

function uranus() {
  // The ring stands upright, so here the flag chooses between right and left: the right half
  // passes in front. It reaches 306 up and down, 66 beyond the ball, hence the picture's height of
  // 640.
  const half = (front) => group([line(`M0 -306A64 306 0 0 ${front ? 1 : 0} 0 306`, 9, { color: "#D7F4F2", opacity: 0.85 })], { turn: 8 });
  return [half(false), ball(fourTones("#EDFFFB", "#A9E6E2", "#6CBCC6", "#3B7C92"), [band(-120, 60, "#C6F3EE", 6, 0.5), band(60, 70, "#8FD6D8", 6, 0.4)]), half(true)];
}

function neptune() {
  // The three white clouds are a single path with three starts, so they share one stroke and one
  // opacity.
  return ball(fourTones("#A9CBFF", "#4677E6", "#2B4CB4", "#1A2C74"), [
    band(-130, 40, "#5F90F4", 10, 0.6), band(40, 60, "#355FCB", 10, 0.7),
    ellipse(-70, 40, 56, 28, { fill: "#24409A", opacity: 0.8 }),
    line("M-130 -30Q-60 -60 20 -40M40 92Q110 70 180 96M-60 -128Q0 -146 60 -130", 11, { color: "#F4F9FF", opacity: 0.85 }),
  ]);
}

// As it is seen from high over Iran: each place is where a globe shows it.
function earth() {
  const rad = Math.PI / 180;
  // The place in the middle of the ball, longitude before latitude as in all the lists below.
  // Another pair turns the whole globe.
  const [lon0, lat0] = [54 * rad, 27 * rad];
  // Looks at the globe from infinitely far away and returns where a place appears. The middle
  // itself gives 0, 0, and [32.5, 30] gives [-76, -19].
  const seen = ([lon, lat]) => {
    const [l, p] = [lon * rad - lon0, lat * rad];
    const x = Math.cos(p) * Math.sin(l);
    const y = Math.cos(lat0) * Math.sin(p) - Math.sin(lat0) * Math.cos(p) * Math.cos(l);
    // The height of the place towards the viewer: 1 in the middle, 0 on the rim, negative on the
    // far side.
    const depth = Math.sin(lat0) * Math.sin(p) + Math.cos(lat0) * Math.cos(p) * Math.cos(l);
    // A place on the far side would otherwise be folded back onto the visible half. It is pushed
    // outwards to 1.08 radii, about 259, where the clip of the ball removes it. The point exactly
    // opposite the middle has no direction to be pushed in, so an outline must keep off it.
    const far = depth < 0 ? 1.08 / Math.hypot(x, y) : 1;
    // Turned round in y, because north is up on the globe while y grows downwards in the picture.
    return [Math.round(x * far * R), Math.round(-y * far * R)];
  };
  // Joins the places by straight lines in the order given and closes the outline, so they have to
  // follow the coast round; a place out of order makes the outline cross itself.
  const land = (places, look) => shape(`M${places.map((place) => seen(place).join(" ")).join("L")}Z`, look);
  const africa = [[-6, 35.5], [10, 37], [11, 33], [20, 31], [25, 32], [32, 31], [34, 28], [37, 22], [39, 16], [43, 12], [51, 12], [47, 5], [42, -2], [39, -7], [40, -15], [35, -22], [33, -27], [27, -34], [18, -34], [14, -22], [12, -10], [9, 0], [9, 4], [0, 5], [-8, 4], [-13, 9], [-17, 15], [-16, 22], [-10, 30]];
  const eurasia = [[32.5, 30], [34.5, 28], [35, 29.5], [37, 25], [39, 21], [42, 16], [43.5, 12.7], [48, 14], [52, 16], [55, 17.5], [59, 21], [59.8, 22.5], [57, 24.5], [56.3, 26], [54, 24], [51.5, 24], [51.3, 26], [50, 26.7], [48.5, 29], [48.5, 30.4], [50.5, 30], [51.5, 28], [54.5, 26.7], [56.5, 27.2], [57.5, 25.7], [61.5, 25.1], [66.7, 25], [67.5, 23.7], [70, 21], [72.7, 21], [73, 17], [75, 12], [77.5, 8], [80, 13], [82, 17], [87, 21], [91, 22.5], [94, 17], [97.5, 16], [98.5, 8], [103, 1.3], [101, 6], [100, 13], [103, 11], [105, 8.7], [109, 12], [108, 18], [113, 22], [120, 26], [122, 31], [119, 36], [122, 40], [129, 36], [135, 44], [141, 52], [155, 59], [170, 66], [160, 70], [140, 73], [113, 74], [105, 78], [80, 73], [70, 73], [68, 68], [55, 68.5], [44, 66], [37, 64], [40, 67], [30, 70], [25, 71], [15, 68], [5, 62], [5, 58.5], [11, 59], [13, 56], [16, 56], [18, 60], [17, 62], [22, 65.5], [25, 65], [21, 62], [22, 60], [30, 60], [24, 57], [21, 55], [14, 54], [8, 57], [8, 54], [4, 52], [-2, 49], [-4, 48], [-1, 44], [-9, 43], [-9, 37], [-5, 36], [0, 39], [3, 42], [10, 43.5], [15, 39], [17, 40], [12, 45], [14, 45], [19, 41], [22, 37], [24, 38], [23, 40.5], [26, 41], [27, 37], [31, 36.5], [36, 36.5], [35.5, 33], [34, 31]];
  // Eurasia is one outline without holes, so this sea and the next are water painted on top of the
  // land.
  const caspian = [[47, 45], [51, 47], [53, 46], [51, 44.5], [53, 42], [54, 40], [54, 37], [51, 36.7], [49, 38], [49.5, 40.5], [47.5, 43]];
  const blackSea = [[28, 42], [31, 46], [36, 46], [38, 44.5], [41.5, 42], [38, 41], [33, 42], [29, 41]];
  const madagascar = [[49, -12], [50, -16], [47, -25], [44, -24], [44, -17]];
  const green = { fill: "#67B95A", light: 3 };
  const cloudy = { color: "#FFFFFF", opacity: 0.78, blur: 2 };
  // Land first, then sand and snow on it, then the seas, the polar ice and finally the clouds; a
  // patch moved before the land would vanish beneath it.
  return ball(fourTones("#A4DCFF", "#3E9BE8", "#246AC0", "#183C80"), [
    [africa, eurasia, madagascar].map((places) => land(places, green)),
    land([[-14, 30], [10, 34], [33, 29], [38, 18], [25, 15], [0, 16], [-15, 17]], { fill: "#EBD08A", opacity: 0.9 }),
    land([[36, 29], [46, 30], [50, 26], [55, 22], [52, 18], [44, 16]], { fill: "#EBD08A", opacity: 0.95 }),
    land([[52, 36], [59, 36], [62, 30], [58, 28], [53, 31]], { fill: "#DDB871", opacity: 0.9 }),
    land([[60, 44], [78, 46], [108, 45], [100, 38], [80, 37], [64, 40]], { fill: "#DDC183", opacity: 0.8 }),
    land([[72, 36], [96, 30], [88, 27.5], [76, 32]], { fill: "#FFFFFF", opacity: 0.9 }),
    [caspian, blackSea].map((places) => land(places, { fill: "#2F86DC" })),
    land([[-20, 76], [40, 80], [100, 82], [160, 80], [-140, 84], [-60, 82]], { fill: "#FFFFFF", opacity: 0.9 }),
    line("M-170 150Q-90 118 -20 150M20 196Q90 168 150 186M110 96Q160 74 214 96M-222 10Q-190 -6 -150 6", 17, cloudy),
  ]);
}
