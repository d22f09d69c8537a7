// The balloon journey to Zumi's town, past the little cloud that has no friend.
//
//   meadow         1920 × 1080  where the balloon is made ready
//   sky            1920 × 1080  behind the flight
//   land           2160 × 460   far below; goes on at both ends
//   clouds         2160 × 380   before it; goes on at both ends
//   skin basket     340 × 560   the balloon before and behind whoever flies: both have the same middle
//   flat half                   while it is being made ready
//   bread water blanket         what goes along
//   cloud           640 × 460   the little cloud; its faces lie on it
//   star-1 star-2   150 × 150   what it is given
//   dusk             96 × 54    the light in which it lives, stretched
//   dark           1920 × 1080  within its hug
import { backdrop, boxOutline, box, bush, circle, circleOutline, cloud, colors, contactShadow, cypress, daisy, ellipse, fourTones, glow, gradient, group, hill, hillOutline, icon, leaves, line, prop, roundGradient, shape, sprite, starOutline, tree, tulip } from "#art";
import { basket, envelope, lines, rope, wicker } from "../balloon.js";

/**
 * Colours the given stars, the star on flat and every second ring of the pump, from the lowest up;
 * saffron takes the rings between.
 */
const honey = fourTones("#FFF3B8", "#FFD35C", "#F0A038", "#B56A2A");
/**
 * Fills the little cloud. Its deepest tone, #6A5FA4, is also the middle of dusk, and the brows in
 * face are darker still, #5A4E92, so that they show on it.
 */
const lilac = fourTones("#E9E4FA", "#C3BBE6", "#958CC8", "#6A5FA4");

/**
 * The entries are built while the module loads, so honey and lilac must be set above, whereas
 * endless, face, star and bolt are hoisted and may stand below. Lists are painted from back to
 * front. Sprites are drawn around their middle: land and clouds are laid out from a left edge at 0
 * and then moved by half their size, 2160 / 2 = 1080 and 460 / 2 = 230 for land. The trees of land
 * keep away from its ends, because nothing repeats them there.
 */
export default {
  meadow: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#FFC9A8", "#FFE3B4", "#FFF6D8", "#E9F7DF"]) }),
    glow(1560, 330, 620, { color: "#FFF4C4", strength: 0.95 }),
    circle(1560, 330, 62, { fill: roundGradient(["#FFFBE0", "#FFE07A", "#FFC04A"], [0.4, 0.35], 0.8) }),
    cloud(420, 230, 1.1, { opacity: 0.85 }),
    cloud(1130, 150, 0.7, { opacity: 0.7 }),
    hill([560, 480, 540, 470, 560], 1120, { color: fourTones("#CFE6C8", "#A9D3B4", "#86B8A4", "#5F9088") }),
    hill([650, 610, 690, 620, 660], 1120, { color: leaves.lime }),
    cypress(180, 690, 1.3),
    cypress(290, 700, 1),
    tree(1730, 760, 1.7, { fruit: "#F0654B" }),
    hill([760, 790, 760, 800, 770], 1120, { color: leaves.fresh }),
    bush(90, 900, 1.2),
    [[240, 960], [420, 1020], [1380, 1010], [1640, 950], [1810, 1030], [900, 1040]].map(([x, y], i) => daisy(x, y, 15 + (i % 3) * 3)),
    tulip(560, 1040, 0.9),
    tulip(1240, 1050, 0.8, { color: colors.saffron }),
  ]),
  sky: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#5CB6EA", "#9BD7F4", "#D9F1F6", "#FFF1D6"]) }),
    glow(300, 200, 700, { color: "#FFF8D8", strength: 0.9 }),
    circle(300, 200, 58, { fill: roundGradient(["#FFFBE0", "#FFE07A", "#FFC04A"], [0.4, 0.35], 0.8) }),
    cloud(1080, 300, 0.55, { opacity: 0.6 }),
    cloud(1620, 170, 0.75, { opacity: 0.65 }),
    cloud(640, 470, 0.45, { opacity: 0.5 }),
  ]),
  land: sprite(2160, 460, group([
    endless([150, 70, 170, 60, 130], ["#BFE3D2", "#93CBB8", "#6FAFA6"]),
    endless([230, 190, 260, 200, 270], ["#D6E86C", "#A3CE4E", "#6AA84C"]),
    [[260, 262], [330, 272], [980, 292], [1660, 300], [1740, 306]].map(([x, y]) => tree(x, y, 0.42, { shadow: false })),
    [[620, 262], [680, 268], [1300, 262]].map(([x, y]) => cypress(x, y, 0.4)),
    group([box(-58, -52, 116, 58, { corner: 8, fill: "#FFE9C8" }), shape("M-74 -48L0 -104L74 -48Z", { color: colors.red, light: 5 }), box(-12, -28, 26, 34, { corner: 6, fill: "#9C6238" })], { at: [1480, 290], scale: 0.8 }),
    endless([330, 310, 350, 300, 340], ["#B9E36A", "#7CC653", "#46A05A"]),
  ], { at: [-1080, -230] }), { bleeds: true }),
  clouds: sprite(2160, 380, group([[250, 240, 1.15], [700, 290, 0.9], [1060, 250, 1.3], [1480, 300, 0.9], [1900, 250, 1.1]].map(([x, y, size]) => cloud(x, y, size)), { at: [-1080, -190] })),
  skin: sprite(340, 560, [envelope(), lines], { scale: 1.5 }),
  basket: sprite(340, 560, basket(), { scale: 1.5 }),
  flat: sprite(760, 300, [
    contactShadow(0, 96, 340, 26),
    shape("M-330 90C-360 20 -250 -40 -130 -34C-40 -78 90 -70 170 -22C270 -30 350 30 330 90C200 120 -200 120 -330 90Z", { color: colors.red, light: 16 }),
    line("M-250 6C-200 40 -190 70 -200 98M-60 -46C-30 0 -20 50 -30 100M130 -34C130 10 140 60 150 98", 26, { color: "#FFF3D6" }),
    shape(starOutline(60, 30, 38), { color: honey, light: 5 }),
  ]),
  half: sprite(620, 620, [
    contactShadow(0, 262, 250, 24),
    group(envelope(), { matrix: [1.2, -0.2, 0.14, 0.74, 0, 40] }),
    line("M-40 130L-60 220M50 130L60 220", 5, { color: rope }),
    group(basket(), { at: [0, 4] }),
  ]),
  pump: sprite(520, 380, [
    contactShadow(0, 130, 150, 20),
    line("M110 96C190 100 180 40 230 40", 18, { color: "#5C4B86" }),
    box(-130, 84, 250, 44, { corner: 20, color: colors.blue, light: 7 }),
    [0, 1, 2, 3].map((i) => ellipse(-10, 70 - i * 26, 92 - i * 2, 22, { color: i % 2 ? colors.saffron : honey, light: 5 })),
    box(-116, -66, 212, 40, { corner: 20, color: colors.red, light: 7 }),
  ]),
  bread: prop("flatbread", 190),
  water: sprite(150, 220, [
    box(-26, -98, 52, 40, { corner: 10, color: colors.red, light: 5 }),
    shape("M-30 -62H30V-40C52 -24 56 0 56 20V78Q56 98 36 98H-36Q-56 98 -56 78V20C-56 0 -52 -24 -30 -40Z", { color: colors.blue, light: 9, opacity: 0.92 }),
    box(-40, 6, 80, 50, { corner: 14, fill: "#FFFFFF", opacity: 0.85 }),
    icon("droplet", 0, 31, 42),
  ]),
  blanket: sprite(240, 220, [
    contactShadow(0, 76, 96, 12),
    [0, 1, 2].map((i) => box(-96 + i * 4, 24 - i * 46, 192 - i * 8, 54, { corner: 26, color: i === 1 ? colors.cream : colors.violet, light: 8 })),
    line("M-60 -56V64M60 -56V64", 8, { color: "#FFD35C", opacity: 0.8 }),
  ]),
  tied: sprite(130, 160, [
    shape("M-14 10L0 62L14 10Z", { color: wicker, light: 4 }),
    line("M-30 0C-30 -40 30 -40 30 0C30 34 -30 34 -30 0Z", 17, { color: "#C98A4B" }),
    line("M-26 -14C0 10 10 20 34 10", 15, { color: "#E6B06C" }),
    circle(2, 0, 17, { color: wicker, light: 5 }),
  ]),
  untied: sprite(130, 160, [
    shape("M-14 10L0 62L14 10Z", { color: wicker, light: 4 }),
    line("M-50 58C-20 40 0 64 44 50", 13, { color: "#C98A4B" }),
  ]),
  dusk: sprite(96, 54, box(-48, -27, 96, 54, { fill: gradient(["#5D5298", "#6A5FA4", "#544889"]) }), { bleeds: true }),
  drop: prop("droplet", 40),
  bell: prop("bell", 190),
  cloud: sprite(640, 460, shape([
    circleOutline(-190, 40, 96), circleOutline(-96, -44, 118), circleOutline(40, -84, 132), circleOutline(160, -14, 112), circleOutline(214, 62, 78),
    boxOutline(-270, 30, 550, 116, 58),
  ].join(""), { color: lilac, light: 22 })),
  grumpy: face("M-64 -34L-24 -22M64 -34L24 -22", "M-26 52Q0 30 26 52"),
  crying: face("M-62 -22L-22 -36M62 -22L22 -36", "M-24 56Q0 32 24 56", [icon("droplet", -66, 44, 40), icon("droplet", 66, 60, 34)]),
  smiling: face("M-62 -40Q-44 -50 -26 -40M62 -40Q44 -50 26 -40", "M-36 36Q0 74 36 36", [circle(-72, 32, 18, { fill: "#F7A9C0", opacity: 0.7 }), circle(72, 32, 18, { fill: "#F7A9C0", opacity: 0.7 })]),
  "star-1": star("M-13 16Q0 30 13 16"),
  "star-2": star("M-14 14Q0 38 14 14Z"),
  bolt: bolt(),
  dark: backdrop([
    box(0, 0, 1920, 1080, { fill: roundGradient(["#7E74B8", "#5D5298", "#443A78"], [0.5, 0.5], 0.75) }),
    [[60, 130, 330], [380, -60, 300], [820, -140, 340], [1290, -110, 330], [1640, -10, 300], [1880, 240, 330], [1900, 690, 350], [1620, 1060, 340], [1180, 1180, 350], [700, 1190, 340], [270, 1080, 330], [20, 730, 340], [-20, 430, 260]]
      .map(([x, y, radius]) => circle(x, y, radius, { fill: "#CFC6F2", opacity: 0.13 })),
  ], { scale: 0.5 }),
};

// Goes on where it began.
function endless(heights, [light, base, deep]) {
  // The heights run three times from x -2160 to 4320, and the first one closes the last round.
  // Five heights make 16 points and 15 steps; evenly spread, a step is 6480 / 15 = 432 and a round
  // 5 × 432 = 2160, just the width of land. So the picture shows the middle round and its right
  // end meets its left. Another number of heights keeps this, another width of land does not.
  const outline = hillOutline([...heights, ...heights, ...heights, heights[0]], 560, -2160, 4320);
  return shape(outline, { fill: gradient([light, base, deep]), light: { depth: 12, shade: 0 } });
}

/**
 * The three moods share size and eyes, so one can take the place of another on the cloud. Brows
 * and mouth make the mood, with y growing downwards: grumpy's brows drop towards the middle,
 * crying's rise. A mouth with ends at 52 and its pull at 30 is at 41 in the middle, a frown; 36
 * and 74 give 55, a smile.
 */
function face(brows, mouth, more) {
  // The glint sits 5 to the right of the middle and 6 above it in both eyes, not mirrored, so the
  // light comes from one side.
  const eye = (x) => [circle(x, 4, 15, { fill: "#3B2A5E" }), circle(x + 5, -2, 5, { fill: "#FFFFFF" })];
  // Tears or cheeks come last and lie on top; grumpy has neither and leaves more undefined.
  return sprite(240, 180, [line(brows, 9, { color: "#5A4E92" }), eye(-44), eye(44), line(mouth, 9, { color: "#3B2A5E" }), more]);
}

/**
 * The two stars differ in the mouth alone. The Z in star-2 closes the curve with a straight upper
 * edge, which makes an open laugh of it.
 */
function star(mouth) {
  // The size follows the glow, not the star: a radius of 100 needs 200 and leaves 5 free on each
  // side.
  return sprite(210, 210, [
    glow(0, 0, 100, { color: "#FFF0A0", strength: 0.75 }),
    shape(starOutline(0, 0, 66), { color: honey, light: 9 }),
    circle(-15, -4, 6, { fill: "#6B3F2A" }),
    circle(15, -4, 6, { fill: "#6B3F2A" }),
    line(mouth, 5, { color: "#6B3F2A" }),
  ]);
}

// Round, golden and soft: more a tickle than a flash.
function bolt() {
  // One path for all three strokes keeps them on the same middle; a bend changed here moves glow
  // and core together.
  const way = "M20 -250L-60 -40L30 -50L-40 130L60 120L-10 250";
  // From wide and pale to narrow and bright, so each stroke leaves a rim of the one before. The
  // widest reaches 250 + 30 = 280 of the 300 above and below, which leaves 20 for its blur.
  return sprite(300, 600, [
    line(way, 60, { color: "#FFF2B0", opacity: 0.35, blur: 16 }),
    line(way, 26, { color: "#FFE27A" }),
    line(way, 10, { color: "#FFFBE6" }),
  ], { scale: 0.5 });
}
