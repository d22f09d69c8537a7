// A song for the bathroom: mint tiles, soap bubbles, and crumbs who think that a tooth is a sofa.
import {
  backdrop, banner, box, boxOutline, circle, circleOutline, colors, contactShadow, copyOf, ellipse, fourTones, glow, gradient, group, icon, line, mascot, prop, shape, sprite, starOutline,
} from "#art";

const mint = fourTones("#E9FFF4", "#BFF0DC", "#86CDB8", "#4C8F86");
/**
 * The basin, teeth, cup rim and every second bristle share this set, so a change here shows in
 * several sprites at once.
 */
const white = fourTones("#FFFFFF", "#F4FBFF", "#CFE0EE", "#8FA6C0");
/**
 * The smile of the living tooth repeats the third tone as the literal "#C4506F".
 */
const gum = fourTones("#FFB7C0", "#F27F92", "#C4506F", "#82304F");
const paste = fourTones("#D9F6FF", "#8FDDF4", "#4FB0DA", "#2F7CA8");

/**
 * Tiles are 124 by 84 on a grid of 132 by 92, which leaves joints of 8. The diamonds stand at 66 +
 * i * 132, the middle of each column, and at y 552, the middle of the joint between the sixth and
 * seventh rows, so a change to the grid must move them too. In the mouth, two minus signs make the
 * upper row drop by 14 per place from the middle, from 300 to 342 at the ends, while the lower row
 * rises from 772 to 758. Lower places 2, 3 and 4 stay empty.
 */
const pictures = {
  bath: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#DDFBEF", "#B5EBD8", "#93D6C6"]) }),
    Array.from({ length: 9 }, (_, row) => Array.from({ length: 15 }, (_, i) => box(i * 132 + 4, row * 92 + 4, 124, 84, { corner: 14, color: mint, light: 3, opacity: 0.55 + ((i * 5 + row * 3) % 4) * 0.12 }))),
    Array.from({ length: 15 }, (_, i) => shape("M0 -20L18 0L0 20L-18 0Z", { color: i % 2 ? colors.turquoise : colors.saffron, light: 3, at: [66 + i * 132, 552] })),
    box(560, 70, 800, 460, { corner: 200, color: colors.wood, light: 8, shadow: 14 }),
    box(592, 102, 736, 396, { corner: 172, fill: gradient(["#F2FDFF", "#BFE8F4"], [0, 0], [1, 1]) }),
    line("M690 420L860 150M760 450L960 130", 26, { color: "#FFFFFF", opacity: 0.6 }),
    glow(300, 60, 900, { color: "#FFFBE0", strength: 0.6 }),
    box(0, 840, 1920, 240, { fill: gradient(["#7CC0C4", "#4F939F"]) }),
  ]),
  basin: sprite(1300, 480, [
    contactShadow(0, 176, 420, 16), shape("M-110 60H110L80 180H-80Z", { color: white, light: 10 }),
    shape("M-560 -70H560Q540 90 340 110H-340Q-540 90 -560 -70Z", { color: white, light: 18 }), ellipse(0, -72, 540, 52, { color: fourTones("#D6EDF6", "#EDF8FC", "#FFFFFF", "#8FA6C0"), light: { depth: -10, rim: 0.3, shade: 0.5 } }),
    line("M0 -96V-150Q0 -186 -46 -186T-88 -146", 30, { color: colors.saffron.base, light: 7 }),
    icon("soap", 390, -108, 130), icon("lotion-bottle", -400, -150, 170),
  ]),
  mouth: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#A8294F", "#7C1D45", "#561338"]) }),
    shape("M-20 -20H1940V250Q960 130 -20 250Z", { color: gum, light: 16 }), shape("M-20 1100H1940V850Q960 970 -20 850Z", { color: gum, light: 16 }),
    ellipse(960, 930, 620, 150, { color: fourTones("#FF9FA8", "#EE6F82", "#BC4565", "#7A2848"), light: 16 }),
    [0, 1, 2, 3, 4, 5, 6].map((i) => group(tooth(false), { at: [210 + i * 250, 300 - Math.abs(i - 3) * -14], turn: 180 })),
    [0, 1, 5, 6].map((i) => group(tooth(false), { at: [210 + i * 250, 800 + Math.abs(i - 3) * -14] })),
  ]),
  tooth: sprite(270, 300, tooth(true)),
  brush: sprite(760, 230, [
    box(-80, -26, 440, 52, { corner: 26, color: colors.turquoise, light: 9 }), box(-330, -24, 270, 46, { corner: 20, color: colors.turquoise, light: 6 }),
    Array.from({ length: 9 }, (_, i) => box(-318 + i * 27, 14, 22, 62, { corner: 8, color: i % 2 ? white : paste, light: 3 })),
    [60, 110].map((x) => [ellipse(x, -4, 10, 13, { fill: "#2B3B5A" }), circle(x + 3, -9, 4, { fill: "#FFFFFF" })]), line("M74 14q12 8 24 0", 5, { color: "#2B3B5A" }),
  ]),
  "crumb-1": sprite(170, 160, crumb(fourTones("#F7C98C", "#D48F50", "#9C5C3C", "#5F3430"), "M-58 20Q-66 -40 -20 -50T50 -40T60 30Q20 60 -58 20Z")),
  "crumb-2": sprite(170, 160, crumb(fourTones("#D9A6F0", "#A866CC", "#74409C", "#472864"), "M-56 30Q-60 -20 -30 -54Q0 -30 30 -56Q62 -10 54 34Q0 58 -56 30Z")),
  "crumb-3": sprite(170, 160, crumb(fourTones("#B8E27A", "#7FB74C", "#4F8440", "#2F5A38"), "M-50 34Q-70 -10 -34 -30Q-30 -60 6 -54Q40 -62 50 -26Q72 10 46 38Q0 56 -50 34Z")),
  foam: sprite(110, 110, [circle(0, 0, 46, { fill: "#FFFFFF", opacity: 0.72 }), circle(-14, -16, 12, { fill: "#FFFFFF" }), line(circleOutline(0, 0, 45), 4, { color: "#BFE8F4" })]),
  shine: sprite(120, 120, [shape(starOutline(0, 0, 44), { fill: "#FFFFFF" }), glow(0, 0, 56, { color: "#FFFFFF" })], { bleeds: true }),
  cup: sprite(180, 220, [contactShadow(0, 96, 52, 8), shape("M-60 -80H60L46 92H-46Z", { color: paste, light: 9 }), ellipse(0, -80, 60, 13, { color: white, light: 4 })]),
};
pictures.icon = prop("toothbrush", 150);
// The brush is tilted here on the copy, so the sprite itself stays level.
pictures.banner = banner([copyOf(pictures.brush, 220, 220, 420, { turn: -18 }), mascot(480, 384, 270, { face: "laughing" })], { behind: copyOf(pictures.bath, 320, 250, 900) });
export default pictures;

/**
 * Without a face it is one of the teeth in the mouth; with one it is the `tooth` sprite. The
 * notched edge points up, which is why the upper row is turned by 180 degrees: then both rows face
 * each other.
 */
function tooth(isAlive) {
  // The highlight belongs to the drawing and turns with it, so on the upper teeth it ends up at
  // the lower right. For a plain tooth the last entry is `false`, not a shape, and the list has to
  // accept that.
  return [
    shape("M-100 -60Q-100 -122 -46 -122Q-14 -122 0 -106Q14 -122 46 -122Q100 -122 100 -60Q100 30 82 126H-82Q-100 30 -100 -60Z", { color: white, light: 16 }),
    ellipse(-48, -66, 18, 30, { fill: "#FFFFFF", opacity: 0.9, turn: 14 }),
    isAlive && [[-32, 32].map((x) => [ellipse(x, 0, 13, 17, { fill: "#3A3A5E" }), circle(x + 4, -6, 5, { fill: "#FFFFFF" })]), line("M-18 34Q0 50 18 34", 7, { color: "#C4506F" }), [-58, 58].map((x) => ellipse(x, 24, 14, 9, { fill: "#FFB0B8", opacity: 0.7 }))],
  ];
}

/** It lounges and grins. */
function crumb(color, outline) {
  // The face has fixed places whatever the outline, so a new crumb must enclose the eyes, from x
  // -31 to 33 and y -23 to 3, and the mouth beneath them. The brows slope down towards the middle,
  // from -30 to -22 on the left, which gives the cheeky look. They read `color.edge`, so `color`
  // must be a tone set.
  return [shape(outline, { color, light: 10 }), [-18, 20].map((x) => [circle(x, -10, 13, { fill: "#FFFFFF" }), circle(x + 3, -8, 7, { fill: "#2C2038" })]), shape("M-22 14Q0 20 24 12Q16 36 0 36T-22 14Z", { fill: "#5E1B36" }), line("M-34 -30l22 8M36 -32l-22 8", 6, { color: color.edge })];
}
