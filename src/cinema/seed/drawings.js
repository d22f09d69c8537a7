// A small seed below the ground, from winter to summer: the picture is cut through the earth, so that one sees both worlds.
import {
  backdrop, banner, box, circle, circleOutline, cloud, colors, copyOf, daisy, ellipse, fourTones, glow, gradient, group, hill, icon, leaves, line, mascot, prop, shape, sprite, stone, sun,
} from "#art";

const earth = fourTones("#C08A66", "#8F5C48", "#653F3C", "#40282F");
/**
 * All three moods of the seed share this set, so its body keeps its colours when one sprite
 * replaces another.
 */
const kernel = fourTones("#FFF0C4", "#E9C584", "#B98A54", "#7A5440");
/**
 * The stems take only `green.base`, since a line has one colour; the leaves take the whole set.
 */
const green = fourTones("#D2F08C", "#8ECB55", "#529C4C", "#2F6E4A");
/**
 * Sixteen petals turned by 22.5 degrees each close the full 360. They begin about 80 from the
 * centre, beneath the disc of radius 98 painted after them, so a disc smaller than that would bare
 * their roots.
 */
const petal = fourTones("#FFF2A0", "#FFCC45", "#F09A2E", "#B3642A");

/**
 * Winter and spring come from the same `world`, so their hills coincide and one can take the
 * other's place. The pebbles are spread by remainders, the same on every load: pebble 7 lies at x
 * -950 + 2219 % 1900 = -631. The dots on the flower's face form a spiral: each turns 2.4 radians,
 * about 137.5 degrees, and moves 4.6 further out, so the last is 78.2 from the centre and still
 * inside the disc. Inside `cloud` and `sun`, the calls of the same name reach the imported
 * functions, as a key makes no variable.
 */
const pictures = {
  winter: backdrop(world(["#A9C2DC", "#D8E5EF", "#F5F7F8"], fourTones("#FFFFFF", "#EEF4FA", "#C8D8EA", "#8EA5C4"))),
  spring: backdrop(world(["#7CCDEB", "#C6EEE6", "#FFF4CF"], leaves.fresh)),
  earth: sprite(1960, 620, [
    shape("M-980 -250Q-700 -286 -420 -256T160 -262T980 -250V330H-980Z", { fill: gradient(["#A87053", "#7C4C41", "#4E3035"]), light: 10 }),
    Array.from({ length: 60 }, (_, i) => ellipse(-950 + ((i * 317) % 1900), -190 + ((i * 139) % 480), 10 + (i % 5) * 5, 7 + (i % 4) * 3, { fill: i % 3 ? "#5A3538" : "#C99772", opacity: 0.35 })),
    [[-760, 60, 120, 70], [610, -60, 150, 84], [820, 170, 110, 60], [-300, 240, 140, 70]].map(([x, y, w, h]) => stone(x, y, w, h)),
    line("M-640 -180q60 40 40 110t60 90", 7, { color: "#D8A47E", opacity: 0.4 }),
  ], { bleeds: true }),
  home: sprite(460, 330, [ellipse(0, 0, 214, 146, { color: fourTones("#E2AE84", "#B47A5C", "#845146", "#523338"), light: { depth: -18, rim: 0.3, shade: 0.6 } }), box(-120, 70, 240, 40, { corner: 20, color: leaves.autumn, light: 5 })]),
  asleep: sprite(200, 230, seed("asleep")),
  awake: sprite(200, 230, seed("awake")),
  glad: sprite(200, 230, seed("glad")),
  worm: sprite(330, 240, [
    line("M-140 50Q-110 -30 -60 30T40 30T120 -40", 46, { color: "#F19BA6", light: 8 }),
    circle(124, -48, 33, { color: fourTones("#FFC9CE", "#F19BA6", "#C96A84", "#8E4466"), light: 7 }),
    [112, 138].map((x) => [circle(x, -58, 10, { fill: "#FFFFFF" }), circle(x + 2, -57, 6, { fill: "#46305A" })]), line("M112 -34q12 10 26 0", 5, { color: "#8E4466" }),
    shape("M92 -84Q124 -116 158 -82Z", { color: colors.blue, light: 4 }),
  ]),
  shoot: sprite(160, 520, [line("M0 250Q-10 60 0 -170", 18, { color: green.base, light: 5 }), shape("M0 -170Q-70 -190 -74 -240Q-14 -236 0 -170ZM0 -170Q70 -190 74 -240Q14 -236 0 -170Z", { color: green, light: 6 })]),
  stalk: sprite(320, 760, [
    line("M0 350Q-16 40 0 -330", 24, { color: green.base, light: 6 }),
    shape("M-6 120Q-130 90 -146 -20Q-40 0 -6 120ZM4 -10Q130 -40 148 -146Q40 -130 4 -10ZM-4 -130Q-100 -160 -110 -240Q-30 -226 -4 -130Z", { color: green, light: 9 }),
  ]),
  flower: sprite(420, 420, [
    Array.from({ length: 16 }, (_, i) => group(shape("M-24 -80Q-34 -160 0 -196Q34 -160 24 -80Z", { color: petal, light: 6 }), { turn: i * 22.5 })),
    circle(0, 0, 98, { color: fourTones("#C98A58", "#95603F", "#684035", "#432A2E"), light: 12 }),
    Array.from({ length: 18 }, (_, i) => circle(Math.cos(i * 2.4) * i * 4.6, Math.sin(i * 2.4) * i * 4.6, 5, { fill: "#F0C27E", opacity: 0.5 })),
    [-32, 32].map((x) => [ellipse(x, -14, 13, 17, { fill: "#FFFFFF" }), ellipse(x + 2, -12, 8, 11, { fill: "#3B2436" })]),
    shape("M-30 26Q0 36 30 26Q26 58 0 58T-30 26Z", { fill: "#E2574F" }),
    [-60, 60].map((x) => ellipse(x, 20, 16, 10, { fill: "#FF9A7C", opacity: 0.6, blur: 3 })),
  ]),
  flake: sprite(40, 40, [circle(0, 0, 11, { fill: "#FFFFFF", opacity: 0.95 })]),
  drop: sprite(30, 60, [line("M0 -20V18", 8, { color: "#CDEEFF", opacity: 0.9 })]),
  sun: sprite(800, 800, [glow(0, 0, 390, { color: "#FFF0C0", strength: 0.9 }), sun(0, 0, 84, { clip: circleOutline(0, 0, 86) })], { bleeds: true }),
  cloud: sprite(480, 320, [cloud(0, 10, 1.25)]),
  bee: sprite(150, 150, [icon("honeybee", 0, 0, 120)]),
};
pictures.icon = prop("sunflower", 150);
// Stalk and flower share x 220, and the flower comes second so that it covers the stalk's tip.
pictures.banner = banner([copyOf(pictures.stalk, 220, 330, 150), copyOf(pictures.flower, 220, 180, 250), mascot(480, 384, 260, { face: "laughing" })], { behind: copyOf(pictures.spring, 320, 200, 800) });
export default pictures;

/**
 * `sky` is a list of gradient colours from top to bottom, and `ground` one tone set used for all
 * three hills.
 */
function world(sky, ground) {
  // The nearer hills cover the lower edges of those behind, so the order matters. Daisies grow
  // only if `ground` is the very object `leaves.fresh`; an equal set made anew would leave the
  // meadow bare. Otherwise the last entry is `false`, which the drawing list has to tolerate.
  // Colour and size both follow i % 3, so white daisies are 10, pink ones 13 and yellow ones 16.
  return [
    box(0, 0, 1920, 1080, { fill: gradient(sky) }),
    hill([380, 330, 370, 320, 370, 340, 380], 800, { color: ground, opacity: 0.6 }),
    hill([470, 440, 460, 430, 460, 440, 470], 900, { color: ground }),
    hill([560, 540, 550, 540, 548, 540, 556], 1080, { color: ground }),
    ground === leaves.fresh && Array.from({ length: 26 }, (_, i) => daisy(40 + i * 74, 566 + ((i * 31) % 30), 10 + (i % 3) * 3, { color: ["#FFFFFF", "#FFC4D6", "#FFF0A0"][i % 3] })),
  ];
}

/**
 * Only the face depends on `mood`; the body, seams and cheeks stay put, so the sprites can be
 * exchanged without a jump.
 */
function seed(mood) {
  // The eyes sag when asleep, are open when awake and arch upwards for any other value. The mouth
  // is tested apart and opens only for "glad", so a misspelt mood would get glad eyes above a
  // small closed mouth.
  return [
    shape("M0 -96C58 -60 74 40 40 80Q0 112 -40 80C-74 40 -58 -60 0 -96Z", { color: kernel, light: 14 }),
    [-26, 0, 26].map((x) => line(`M${x * 0.5} -78Q${x * 1.7} -10 ${x} 84`, 4, { color: kernel.edge, opacity: 0.3 })),
    mood === "asleep"
      ? [-22, 22].map((x) => line(`M${x - 12} 2q12 12 24 0`, 6, { color: "#5B3B3C" }))
      : mood === "awake"
        ? [-22, 22].map((x) => [ellipse(x, 0, 11, 14, { fill: "#4A3038" }), circle(x + 4, -5, 4, { fill: "#FFFFFF" })])
        : [-22, 22].map((x) => line(`M${x - 12} 6q12 -16 24 0`, 6, { color: "#5B3B3C" })),
    mood === "glad" ? shape("M-18 28Q0 34 18 28Q14 52 0 52T-18 28Z", { fill: "#B2414C" }) : line("M-9 34q9 6 18 0", 5, { color: "#8A4A48" }),
    [-40, 40].map((x) => ellipse(x, 24, 12, 8, { fill: "#FF9A7C", opacity: 0.5, blur: 3 })),
  ];
}
