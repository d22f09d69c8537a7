// From a sheep's back to everybody's neck: violet hills, pots of colour, and a grandmother who knits too long.
import {
  backdrop, banner, box, boxOutline, bush, circle, circleOutline, cloud, colors, contactShadow, copyOf, cypress, ellipse, fourTones, glow, gradient, group, hill, icon, line, mascot, prop, shape, sprite, tree,
} from "#art";

const heather = fourTones("#F0D4F2", "#CFA3DC", "#A273BE", "#6F4B93");
const olive = fourTones("#EFE8A0", "#C9C76C", "#979C4E", "#66703F");
/**
 * The snowy trees and the middle hill share this set, while the nearest hill has a paler set of
 * its own, which keeps the two hills apart.
 */
const snow = fourTones("#FFFFFF", "#EDF2FC", "#C7D3EE", "#8A9BC8");
/**
 * Undyed wool: the fleece and the plain `ball` both use it, so they match.
 */
const wool = fourTones("#FFFFFF", "#F7F1E6", "#DACDBE", "#9C8A84");
const plum = fourTones("#B789C4", "#8B5BA2", "#643E82", "#43285F");
/**
 * `fourTones` gives an object with named tones. Boxes and shapes get the whole set, but a line has
 * one colour and must be given a single tone, such as `timber.base` for the legs of the stand.
 */
const timber = fourTones("#D9A577", "#AA7048", "#7C4A38", "#4F2E31");
/**
 * The yard, `piece` and `heap` pick from this list with a literal `% 4`. A fifth colour would not
 * be picked by them, and with three the index 3 would give undefined, on which reading `.edge` or
 * `.base` throws. The entries must be tone sets, not plain strings. In the yard, rope 3 carries
 * violet, red and saffron, since (3 + j) % 4 gives 3, 0 and 1.
 */
const stripes = [colors.red, colors.saffron, colors.turquoise, colors.violet];

/**
 * Scattered things use multiples and remainders instead of random numbers, so the picture is the
 * same on every load: cobble 8 lies at x 40 + 2104 % 1860 = 284 and y 800 + 728 % 250 = 1028. The
 * middle skein on each rope hangs 10 lower because the rope sags there. The wheel's rim is two
 * circles drawn in opposite directions, which leaves the inner one open; their ends lie one unit
 * apart because an arc that ends where it starts draws nothing. Six bars through the hub, 30
 * degrees apart, make twelve spokes, and their ends at 150 reach into the rim, whose inner radius
 * is 142.
 */
const pictures = {
  hills: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#8C9BD8", "#D4BFE4", "#FBDCCB"]) }),
    cloud(360, 180, 0.9, { opacity: 0.85 }), cloud(1500, 130, 0.7, { opacity: 0.85 }),
    hill([540, 460, 520, 430, 500, 470, 540], 900, { color: fourTones("#C4B6E4", "#A090CC", "#7E6DB0", "#594A88") }),
    hill([660, 600, 640, 580, 640, 610, 650], 1000, { color: heather }),
    [140, 260, 1640, 1800].map((x, i) => cypress(x, 690 - (i % 2) * 20, 0.7 + (i % 2) * 0.2)),
    hill([760, 730, 760, 720, 750, 740, 760], 1080, { color: olive }),
    [80, 1860].map((x) => bush(x, 860, 1.4, { flowers: "#E9A6E0" })),
  ]),
  yard: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#A7C7E2", "#E9DCE8", "#FFE7CF"]) }),
    hill([420, 380, 410, 360, 400, 390, 420], 800, { color: heather }),
    box(0, 430, 1920, 330, { color: fourTones("#FBE3C6", "#E9C29C", "#C7957A", "#8C6058"), light: 10 }),
    box(0, 410, 1920, 36, { corner: 12, color: timber, light: 5 }),
    [0, 1, 2, 3, 4, 5].map((i) => [line(`M${120 + i * 330} 470q80 60 160 0`, 5, { color: "#8C6058" }), [0, 1, 2].map((j) => group(skein(stripes[(i + j) % 4]), { at: [150 + i * 330 + j * 50, 540 + (j === 1 ? 10 : 0)], scale: 0.5 }))]),
    box(0, 750, 1920, 330, { fill: gradient(["#C9A9B4", "#94728C", "#6E5076"]) }),
    Array.from({ length: 30 }, (_, i) => ellipse(40 + ((i * 263) % 1860), 800 + ((i * 91) % 250), 46, 11, { fill: i % 2 ? "#E4C6CC" : "#5F4468", opacity: 0.25 })),
  ]),
  room: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#7C5A9C", "#9B6EAE", "#6B4588"]) }),
    Array.from({ length: 60 }, (_, i) => shape("M0 -12L9 0L0 12L-9 0Z", { fill: "#F0C9E8", opacity: 0.18, at: [80 + (i % 12) * 160, 80 + Math.floor(i / 12) * 150] })),
    box(240, 150, 420, 420, { corner: 30, color: timber, light: 8, shadow: 14 }),
    group([box(268, 178, 364, 364, { fill: gradient(["#2E3C78", "#7286C0"]) }), Array.from({ length: 22 }, (_, i) => circle(280 + ((i * 97) % 340), 190 + ((i * 61) % 330), 5 + (i % 3), { fill: "#FFFFFF", opacity: 0.9 }))], { clip: boxOutline(268, 178, 364, 364, 12) }),
    box(442, 178, 18, 364, { color: timber, light: 3 }),
    glow(1440, 380, 800, { color: "#FFD08A", strength: 0.85 }),
    shape("M1370 250H1530L1570 390H1330Z", { color: colors.saffron, light: 8 }), box(1444, 390, 14, 330, { fill: "#6A4433" }),
    box(0, 770, 1920, 310, { fill: gradient(["#A9694F", "#744238"]) }), box(0, 766, 1920, 10, { fill: "#FFD9A8", opacity: 0.6 }),
    ellipse(960, 950, 820, 110, { color: fourTones("#F27C7C", "#C8475C", "#983050", "#5F1F3C"), light: 6 }), ellipse(960, 948, 700, 84, { fill: "#F2C66A" }), ellipse(960, 948, 672, 78, { fill: "#3D8FA0" }),
    shape("M1010 830V560Q1010 470 1140 470T1270 560V830Z", { color: colors.turquoise, light: 16 }), box(970, 700, 340, 150, { corner: 50, color: colors.turquoise, light: 12 }),
  ]),
  snowy: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#6F7FC4", "#B7B8E4", "#F3D6DC"]) }),
    hill([560, 480, 540, 450, 520, 490, 560], 900, { color: fourTones("#E6E6FA", "#C3C7EC", "#9BA3D4", "#6C76AE") }),
    [200, 420, 1500, 1720].map((x, i) => tree(x, 730 - (i % 2) * 20, 1.1 + (i % 2) * 0.2, { color: snow })),
    hill([740, 710, 740, 700, 730, 720, 740], 1080, { color: snow }),
    hill([920, 900, 915, 900, 910, 905, 920], 1080, { color: fourTones("#FFFFFF", "#F8FAFF", "#DCE4F8", "#A5B2DA") }),
  ]),
  fleece: sprite(300, 230, [shape([[-80, 10, 60], [-20, -30, 70], [50, -20, 66], [86, 30, 50], [0, 40, 66], [-60, 44, 44]].map(([x, y, r]) => circleOutline(x, y, r)).join(""), { color: wool, light: 14 }), [[-50, 0], [10, -30], [50, 20], [-10, 30]].map(([x, y]) => line(`M${x - 16} ${y}a16 16 0 1 1 16 16`, 5, { color: wool.edge, opacity: 0.35 }))]),
  wheel: sprite(400, 400, [
    shape("M0 -170A170 170 0 1 1 -1 -170ZM0 -142A142 142 0 1 0 1 -142Z", { color: timber, light: 6 }),
    [0, 30, 60, 90, 120, 150].map((turn) => box(-150, -6, 300, 12, { corner: 6, color: timber, light: 2, turn })), circle(0, 0, 28, { color: colors.saffron, light: 5 }),
  ]),
  stand: sprite(460, 420, [contactShadow(0, 180, 190, 14), line("M-10 -10L-120 180M10 -10L120 180M-150 110H150", 20, { color: timber.base, light: 5 })]),
  ball: sprite(190, 190, yarn(wool)),
  "ball-red": sprite(190, 190, yarn(colors.red)), "ball-saffron": sprite(190, 190, yarn(colors.saffron)), "ball-turquoise": sprite(190, 190, yarn(colors.turquoise)), "ball-violet": sprite(190, 190, yarn(colors.violet)),
  scarf: sprite(1960, 220, scarf(1900), { bleeds: true }),
  piece: sprite(420, 330, [[0, 1, 2, 3, 4, 5, 6, 7].map((i) => shape(`M-150 ${-140 + i * 34}H150V${-104 + i * 34}H-150Z`, { color: stripes[i % 4], light: 4 })), line("M-190 -150L150 -132", 11, { color: timber.light }), line("M190 -156L-140 -126", 11, { color: timber.base })]),
  heap: sprite(760, 420, [0, 1, 2, 3, 4, 5, 6, 7].map((i) => line(`M${-330 + (i % 2) * 40} ${150 - i * 38}q${330 - (i % 2) * 30} ${-60 + (i % 3) * 30} ${620 - i * 30} 0`, 60, { color: stripes[i % 4].base, light: 9 }))),
  flake: sprite(40, 40, [circle(0, 0, 12, { fill: "#FFFFFF", opacity: 0.95 })]),
};
pictures.icon = prop("yarn", 150);
// The scarf is listed after the mascot so that it lies over it. The copies need finished pictures,
// so this cannot move into the literal above.
pictures.banner = banner([copyOf(pictures["ball-red"], 140, 290, 170), copyOf(pictures["ball-turquoise"], 290, 316, 130), mascot(470, 384, 270, { face: "laughing" }), copyOf(pictures.scarf, 450, 262, 330)], { behind: copyOf(pictures.snowy, 320, 176, 800) });
export default pictures;

/**
 * `color` must be a full tone set, because the threads read `color.edge`. The skein is 180 high
 * around its origin, which at the yard's scale of 0.5 becomes 90.
 */
function skein(color) {
  // The threads bulge with the outline: the control point lies at 1.6 times x, so the one at 18
  // bends towards 28.8 while the middle one stays straight.
  return [shape("M-34 -90Q-60 0 -34 90H34Q60 0 34 -90Z", { color, light: 8 }), [-18, 0, 18].map((x) => line(`M${x} -84Q${x * 1.6} 0 ${x} 84`, 4, { color: color.edge, opacity: 0.4 }))];
}

/**
 * The radius is fixed at 78 to suit the 190 sprites; only the colour varies.
 */
function yarn(color) {
  // The root gives half the width of a circle of radius about 75 at height y, so strands grow
  // shorter away from the middle: 73.5 at y 14, but 60.5 at y -44. A y beyond 74 either way would
  // make the root NaN and break the path. The 5600 does not follow the ball's radius, so change
  // both together.
  return [
    contactShadow(0, 78, 62, 9), circle(0, 0, 78, { color, light: 12 }),
    [-44, -16, 14, 42].map((y) => line(`M${-Math.sqrt(5600 - y * y)} ${y + 8}Q0 ${y - 34} ${Math.sqrt(5600 - y * y)} ${y + 8}`, 6, { color: color.edge, opacity: 0.4 })),
    line("M-40 62Q10 0 30 -66M-64 30Q-20 -10 -4 -74", 6, { color: color.light, opacity: 0.7 }),
  ];
}

/** So long that it hangs in waves from neck to neck. */
function scarf(width) {
  // Six relative curves join end to end, each a sixth of the width. For 1900 they start at -950,
  // advance about 317 at a time and end at 950. A curve sags half of its control offset, 31. Since
  // only the start depends on y, waves with different y stay parallel.
  const wave = (y) => `M${-width / 2} ${y}${Array.from({ length: 6 }, () => `q${width / 12} 62 ${width / 6} 0`).join("")}`;
  // The red band is 62 thick around y -30 and must come first. The stripes at -44, -28 and -12 are
  // 12 thick, so they stay within it. The fringe is measured inwards from each end: 944, 930, 916
  // and 902 for this width.
  return [
    line(wave(-30), 62, { color: colors.red.base, light: 9 }), line(wave(-44), 12, { color: colors.saffron.base }), line(wave(-28), 12, { color: "#FFFFFF", opacity: 0.85 }), line(wave(-12), 12, { color: colors.turquoise.base }),
    [-1, 1].map((side) => Array.from({ length: 4 }, (_, i) => line(`M${side * (width / 2 - 6 - i * 14)} -4v44`, 8, { color: colors.saffron.base }))),
  ];
}
