// The parents' home: banners with their words, the articles' pictures, the small round ones of the stories.
import { box, circle, circleOutline, colors, contactShadow, cypress, fourTones, glow, glyph, gradient, group, hill, icon, leaves, line, mascot, mix, portrait, shape, shelf, sprite, star, text, tones } from "#art";
import { rooms, stand, who } from "./people.js";

/**
 * Goes with the drawings that reach or pass the edge of their sprite; ring spells out the same
 * option itself. Banners and articles all share this one object, so an option added here reaches
 * each of them.
 */
const full = { bleeds: true };
/**
 * Must stay above signs and banners, as must full: both tables are drawn while the module loads.
 * The functions further down are hoisted and can be called early, but a const read before its line
 * throws.
 */
const white = "#FFFFFF";
const teal = "#0B6774";

const signs = {
  ring: sprite(144, 144, line(circleOutline(0, 0, 68), 7, { color: white }), { bleeds: true }),
  round: sprite(122, 122, circle(0, 0, 61, { fill: "#E6DDE6" }), full),
  plain: sprite(60, 40, box(-30, -20, 60, 40, { fill: "#E6DDE6" }), full),
  seen: sprite(44, 44, [circle(0, 0, 21, { fill: white }), glyph("check", 0, 0, 28, { color: teal })]),
  message: sprite(88, 88, [box(-44, -44, 88, 88, { corner: 29, fill: mix(tones(colors.saffron).light, white, 0.62) }), icon("teacup-without-handle", 0, 0, 60)], full),
};

// 1080 × 540: the thing shown stands left, its words right.
const banners = {
  "banner-message": banner(["#1B7F8C", "#8FD9CF"], "پیامِ امروز", "برای شما", [
    box(-540, 150, 1080, 130, { fill: "#F5E2C4" }),
    box(-540, 150, 1080, 14, { fill: "#E3C79E" }),
    glow(-270, -60, 330, { color: "#FFF6D8", strength: 0.7 }),
    stand("love-letter", -300, 150, 270),
    stand("teacup-without-handle", -90, 160, 130),
    stand("potted-plant", -470, 150, 150),
  ]),
  "banner-books": banner(["#3E3580", "#6C5BB4"], "یک کتاب،", "کنار هم", [
    glow(-300, -90, 330, { color: "#FFE9A8", strength: 0.5 }),
    hill([200, 180, 206, 186, 200], 290, { left: -560, right: 560, color: fourTones("#7C6CC8", "#5B4BA3", "#443787", "#33296B") }),
    box(-466, -60, 350, 260, { corner: 70, color: colors.red, light: 14 }),
    box(-500, 50, 96, 170, { corner: 42, color: colors.red, light: 12 }),
    box(-178, 50, 96, 170, { corner: 42, color: colors.red, light: 12 }),
    mascot(-340, 196, 330, { pose: "sleeping", face: "happy" }),
    icon("open-book", -334, 128, 130),
  ]),
  "banner-gym": banner(["#FF9D5C", "#FFD596"], "بلند شوید،", "با زومی بپرید!", [
    box(-540, 176, 1080, 110, { color: colors.wood, light: 4 }),
    contactShadow(-290, 200, 120, 14),
    mascot(-290, 120, 350, { pose: "jumping", face: "laughing" }),
    stand("soccer-ball", -470, 206, 96),
    stand("couch-and-lamp", -96, 196, 150),
  ]),
  "banner-cinema": banner(["#5A1F4A", "#B23A63"], "یک فیلم کوتاه،", "دو نفره", [
    box(-470, -196, 400, 260, { corner: 24, fill: "#FFF4DA", light: { depth: 6, shade: 0.1 } }),
    icon("sunrise-over-mountains", -270, -66, 200),
    box(-500, -220, 70, 310, { corner: 20, color: colors.red, light: 12 }),
    box(-110, -220, 70, 310, { corner: 20, color: colors.red, light: 12 }),
    box(-540, 186, 1080, 100, { fill: "#7A2A52" }),
    mascot(-360, 226, 210, { pose: "sleeping", face: "happy" }),
    portrait(-190, 230, "girl", { size: 0.44, feeling: "glad" }),
    stand("red-apple", -60, 222, 80),
  ]),
  "banner-map": banner(["#2E8C6A", "#A9DDA8"], "شهر شما", "کجای نقشه است؟", [
    box(-490, -190, 440, 330, { corner: 30, fill: "#FFF7E6", light: { depth: 8, shade: 0.1 }, shadow: 10 }),
    icon("world-map", -270, -40, 300),
    icon("puzzle-piece", -96, 60, 130, { turn: 16 }),
    hill([206, 190, 212, 196, 206], 290, { left: -560, right: 560, color: leaves.fresh }),
    mascot(-420, 244, 260, { pose: "pointing" }),
  ]),
  "banner-breakfast": banner(["#F7B733", "#FFE7B5"], "صبحانهٔ زومی", "با شما", [
    box(-540, 120, 1080, 170, { color: colors.wood, light: 4 }),
    mascot(-300, 150, 340, { pose: "standing", face: "laughing" }),
    box(-520, 120, 460, 170, { fill: "#E9574E" }),
    [[-470, "flatbread", 110], [-360, "cheese-wedge", 92], [-250, "cucumber", 100], [-140, "cooking", 108]].map(([x, name, size]) => stand(name, x, 206, size)),
  ]),
};

// 840 × 560, without words
const articles = {
  "article-01": scene(rooms.warm, [stand("pot-of-food", 170, 96, 150), stand("flatbread", 310, 100, 110), table(240, 104, 340), stand("television", -220, 196, 250), who("boy", -30, 220, 0.78, "glad", { "arm-right": -64 })]),
  "article-02": scene(rooms.mint, [shelf(-60, -80, 440), stand("chocolate-bar", 60, -84, 84), stand("cookie", 200, -84, 78), stand("cheese-wedge", 320, -84, 80), who("father", -180, 236, 0.86, "calm", { "arm-left": 30 }), who("girl", 60, 236, 0.62, "sad")]),
  "article-03": scene(rooms.night, [glow(250, -170, 170, { color: "#FFE9A8", strength: 0.6 }), icon("crescent-moon", 250, -170, 110), stand("bed", -80, 210, 400), who("boy", -60, 176, 0.5, "glad", { "arm-right": -120 }, false), box(-136, 96, 196, 96, { corner: 26, color: colors.blue, light: 8 }), icon("ticket", 8, -104, 96, { turn: -10 }), stand("teddy-bear", 210, 220, 140)]),
  "article-04": scene(rooms.cream, [scribble(), who("girl", -180, 230, 0.7, "surprised"), icon("crayon", -262, 74, 90, { turn: 30 }), who("mother", 130, 234, 0.92, "calm", { "arm-left": 40 }), stand("sponge", 300, 226, 100)]),
  "article-05": scene(rooms.rose, [who("mother", -130, 232, 0.94, "glad"), who("girl", 24, 236, 0.64, "glad", { "arm-left": 30 }), box(120, 120, 250, 120, { corner: 60, color: colors.turquoise, light: 12 }), who("baby", 240, 170, 0.42, "sleepy", {}, false), box(120, 150, 250, 90, { corner: 40, color: colors.turquoise, light: 10 })]),
  "article-06": scene(rooms.night, [circle(-130, -70, 190, { fill: "#FFF0B8", opacity: 0.9 }), icon("rabbit", -130, -70, 230, { silhouette: "#3B2F6E" }), who("brother", 150, 240, 0.72, "glad", { "arm-left": 80 }), icon("flashlight", 60, 110, 110, { turn: -40 })]),
  "article-07": scene(rooms.sea, [box(-390, 130, 480, 110, { corner: 52, fill: "#FFFFFF", light: { depth: 10, shade: 0.12 }, shadow: 8 }), icon("crocodile", -170, 40, 300, { turn: 90 }), who("girl", 210, 236, 0.76, "glad", { "arm-left": 70 }), icon("toothbrush", 94, 40, 120)]),
  "article-08": scene(rooms.warm, [who("boy", 150, 200, 0.74, "calm"), box(-420, 130, 840, 160, { color: colors.red, light: 6 }), stand("cooked-rice", -90, 190, 190), stand("flatbread", -270, 186, 140), stand("leafy-green", 60, 190, 90)]),
  "article-09": scene(rooms.mint, [who("boy", -250, 234, 0.7, "calm", { "arm-right": -40 }), who("girl", 250, 234, 0.7, "calm", { "arm-left": 40 }), stand("delivery-truck", -20, 226, 210), stand("hourglass-done", 20, -20, 130)]),
  "article-10": scene(rooms.cream, [who("father", 260, 180, 0.66, "calm"), stand("pot-of-food", 350, 92, 90), who("brother", -120, 236, 0.72, "glad"), ...[[-320, "blue"], [-250, "red"], [20, "saffron"], [88, "green"]].map(([x, color]) => box(x, 166, 64, 64, { corner: 14, color: colors[color], light: 8, shadow: 4 })), box(-286, 104, 64, 64, { corner: 14, color: colors.violet, light: 8 })]),
  "article-11": scene(rooms.rose, [who("grandmother", -150, 234, 0.9, "glad"), who("baby", 130, 234, 0.62, "glad", { "arm-left": 40 }), icon("open-book", 0, 120, 210)]),
  "article-12": scene(rooms.sea, [
    [0, 1, 2].map((i) => [box(-20 + i * 130, 130 - i * 76, 480, 160 + i * 76, { corner: 8, fill: ["#F3DDB8", "#E9CFA3", "#DFC08E"][i], light: { depth: 4, shade: 0.1 } }), icon("tangerine", 84 + i * 130, 104 - i * 76, 56)]),
    who("girl", 330, -20, 0.5, "surprised", { "arm-right": -140 }),
    who("mother", -190, 250, 0.86, "calm"),
    stand("shopping-bags", -340, 250, 130),
  ]),
  "article-13": scene(rooms.cream, [circle(-60, -120, 100, { fill: "#8FD6F3", opacity: 0.75 }), circle(60, -120, 100, { fill: "#FFB9A8", opacity: 0.75 }), who("grandmother", -220, 236, 0.84, "glad"), who("girl", 210, 236, 0.66, "glad"), stand("glass-of-milk", 70, 236, 90)]),
  "article-14": scene(rooms.warm, [box(-400, -190, 230, 430, { corner: 20, color: colors.wood, light: 8 }), who("grandmother", -190, 236, 0.84, "glad", { "arm-right": -50 }), who("boy", 20, 236, 0.6, "glad", { "arm-left": 60 }), icon("cookie", -80, 60, 70), who("father", 250, 238, 0.9, "sleepy"), icon("key", 350, 90, 70)]),
  "article-15": scene(rooms.mint, [who("sister", -60, 236, 0.94, "glad"), stand("backpack", 210, 232, 220), stand("running-shoe", -280, 232, 110)]),
  "article-16": scene(rooms.rose, [who("boy", -210, 236, 0.74, "glad"), who("girl", 210, 236, 0.74, "glad"), icon("screwdriver", 130, 110, 90, { turn: 20 }), box(-90, 90, 190, 100, { corner: 40, color: colors.violet, light: 12 }), icon("nesting-dolls", 0, 70, 110), box(-90, 120, 190, 80, { corner: 34, color: colors.violet, light: 10 }), ...[-56, 66].map((x) => circle(x, 214, 28, { color: colors.saffron, light: 6 }))]),
};

/**
 * The keys become the names of the drawings. With spreads a later table silently replaces an equal
 * key of an earlier one, so a new name must be unique across all three; the prefixes banner- and
 * article- keep the large ones apart from the signs.
 */
export default { ...signs, ...banners, ...articles };

/**
 * Layers are painted in the order of the list: the ground first, then the things, the words last
 * so that nothing covers them. The ground is the list of colours for the gradient. The things may
 * hold lists within the list, as the breakfast's mapped row does.
 */
function banner(ground, first, second, things) {
  // The width runs from -540 to 540 and the height from -270 to 270. Both lines of words are set
  // at x 480, which is 60 short of the right edge, and lie 92 apart at size 66. Their size is
  // fixed, so longer words need a look at the things on the left.
  return sprite(1080, 540, [
    box(-540, -270, 1080, 540, { fill: gradient(ground) }),
    things,
    text(first, 480, -30, 66, { color: white, weight: 800, align: "right", shadow: 3 }),
    text(second, 480, 62, 66, { color: white, weight: 800, align: "right", shadow: 3 }),
  ], full);
}

/**
 * Takes a room apart by position: the wall comes first and goes into a gradient, the ground second
 * as a plain fill. A room with the two swapped would hand each to the wrong kind of fill.
 */
function scene([wall, ground], things) {
  // The floor begins at 196 and is 90 high, so it ends at 286, 6 below the sprite's edge at 280,
  // and no strip of wall shows under it. Things come last and may cover it, as the red cloth of
  // article-08 does from 130 down.
  return sprite(840, 560, [box(-420, -280, 840, 560, { fill: gradient(wall) }), box(-420, 196, 840, 90, { fill: ground }), things], full);
}

/**
 * The x is the table's middle and y the upper edge of its top. For x 240, y 104 and width 340 the
 * top spans 70 to 410. Each leg is centred 40 in from an end, at 110 and 370. Below a width of 100
 * the two legs run into each other.
 */
function table(x, y, width) {
  // Legs start at y + 24 while the top is 26 thick, so they overlap by 2 and leave no gap. With y
  // at 104 they reach from 128 to 278, just inside the article's lower edge at 280; a lower table
  // has its feet cut off.
  return [box(x - width / 2, y, width, 26, { corner: 10, color: colors.wood, light: 6 }), ...[-1, 1].map((side) => box(x + side * (width / 2 - 40) - 10, y + 24, 20, 150, { color: colors.wood, light: 4 }))];
}

/**
 * Made for article-04 alone, in that scene's own coordinates. It stands first among the things
 * there, so it lies on the wall and the figures are painted over it.
 */
function scribble() {
  // Two strokes, each begun by an M. An S mirrors the control point before it: -260 -60 around
  // -180 -140 gives -100 -220, so moving one point also bends the piece that follows. The curves
  // stay between -240 and 0 in height, well above the floor at 196.
  return line("M-380 -150C-300 -230 -260 -60 -180 -140S-60 -220 20 -140S120 -60 200 -150S300 -190 370 -130M-340 -60C-280 -110 -220 0 -150 -60S0 -110 60 -50", 12, { color: "#4F7FE0" });
}
