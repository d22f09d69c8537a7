// The train of games crosses the bridge of many arches; every wagon carries one.
//
// In design pixels from the upper left: the rails lie at 856. A wagon's middle is 780, its deck at 730; the engine's is 640.
import {
  archOutline, backdrop, box, circle, cloud, colors, contactShadow, cypress, ellipse, fourTones, glow, gradient, group, hill, line, prop, shape, sprite, starOutline, sun, beside, bush, leaves,
} from "#art";

/**
 * Shared by the town, the tunnels' posts and the bridge, which also takes the base, deep and edge
 * tones singly. The rails use the palette's colors.stone instead, so a change here doesn't reach
 * them.
 */
const stone = fourTones("#FFF0CF", "#F2CF98", "#D7A46C", "#9B6B4C");
const water = ["#4FC3DC", "#2E9CC6", "#2374A8"];
/**
 * Each key ends up in a picture's name, so red gives "wagon-red": renaming a key renames its
 * picture, and a new entry adds a wagon.
 */
const paint = { red: colors.red, saffron: colors.saffron, green: colors.green, turquoise: colors.turquoise, blue: colors.blue, violet: colors.violet };

/**
 * The drawing functions below are called while this object is built. Being declarations they are
 * hoisted, but stone and water are constants and must stay above. In the bridge, later entries
 * cover earlier ones: the water from 700 down hides the feet of houses and cypresses. The ripples
 * are placed by remainders, not by chance, so they fall alike on every run: i = 3 gives x 789 and
 * y 837.
 */
const pictures = {
  bridge: backdrop([
    box(-20, -20, 1960, 1120, { fill: gradient(["#3FB4EE", "#9EE0F6", "#F2FBEA"]) }),
    sun(1560, 170, 80),
    cloud(330, 190, 1.1), cloud(1130, 120, 0.75), cloud(1800, 300, 0.7),
    hill([560, 520, 570, 500, 560, 540, 570], 900, { color: fourTones("#C9E4F6", "#A2CBE8", "#7FAFD6", "#5580AC"), left: -40, right: 1960 }),
    town(),
    hill([706, 690, 700, 688, 704, 692, 706], 900, { color: fourTones("#CDE98C", "#93C85E", "#5F9F50", "#3B7546"), left: -40, right: 1960 }),
    [70, 150, 560, 1240, 1320, 1840].map((x, i) => cypress(x, 712, 0.9 + (i % 3) * 0.2)),
    box(-20, 700, 1960, 400, { fill: gradient(water) }),
    Array.from({ length: 16 }, (_, i) => line(`M${(i * 263) % 1900} ${726 + (i * 37) % 120}q30 -8 60 0`, 5, { color: "#DDF8FF", opacity: 0.55 })),
    beside([0, 1].map(tunnel)),
    arches(),
    rails(),
  ]),
  engine: sprite(780, 620, engine()),
  cab: sprite(260, 300, [box(-120, -130, 240, 260, { corner: 20, fill: gradient(["#6A2036", "#92304A"]) }), box(-92, -100, 184, 110, { corner: 16, fill: gradient(["#9EE0F6", "#E8FBF2"]) })]),
  steam: sprite(90, 90, circle(0, 0, 34, { fill: "#FFFFFF", opacity: 0.85, blur: 5 })),
};

for (const [name, color] of Object.entries(paint)) {
  // Drawn around zero, so 800 leaves 400 to each side; the couplings reach 384.
  pictures[`wagon-${name}`] = sprite(800, 270, wagon(color));
}

export default pictures;

function town() {
  // All parts scale with the radius and hang from the ground line. For 92 on 700 the tip is at
  // 479.2, and the walls end at 709.2, a little below the ground so that no gap shows.
  const dome = (x, ground, radius, color) => [
    box(x - radius, ground - radius * 0.7, radius * 2, radius * 0.8, { corner: 4, color: stone, light: 5 }),
    shape(`M${x - radius * 0.8} ${ground - radius * 0.7}C${x - radius} ${ground - radius * 1.7} ${x - radius * 0.3} ${ground - radius * 1.9} ${x} ${ground - radius * 2.4}C${x + radius * 0.3} ${ground - radius * 1.9} ${x + radius} ${ground - radius * 1.7} ${x + radius * 0.8} ${ground - radius * 0.7}Z`, { color, light: 9 }),
    shape(archOutline(x - radius * 0.28, ground - radius * 0.52, radius * 0.56, radius * 0.6), { fill: "#7A5068" }),
  ];
  // The cap's curve rises only halfway to its control point: on ground 700 that point is at 464,
  // but the tip is at 484.
  const tower = (x, ground) => [box(x - 13, ground - 190, 26, 190, { corner: 6, color: colors.turquoise, light: 5 }), box(x - 20, ground - 196, 40, 16, { corner: 6, color: stone, light: 3 }), shape(`M${x - 13} ${ground - 196}Q${x} ${ground - 236} ${x + 13} ${ground - 196}Z`, { color: colors.turquoise, light: 4 })];
  // The houses come last and stand before the domes. Their tops alternate between 640 and 656, so
  // they end at 710 and 726, both under the water's edge at 700.
  return [
    [tower(690, 700), tower(950, 700), dome(820, 700, 92, colors.turquoise)],
    [[390, 46], [1080, 54], [1480, 62], [1650, 44]].map(([x, radius], i) => dome(x, 704, radius, i % 2 ? colors.blue : colors.saffron)),
    [250, 470, 1180, 1390, 1570, 1760].map((x, i) => box(x - 46, 640 + (i % 2) * 16, 92, 70, { corner: 6, color: stone, light: 6 })),
  ];
}

/** Where the view ends, the train comes out of one rock and goes into the other. */
function tunnel(isRight) {
  const rock = fourTones("#E7CFA6", "#C79E74", "#9A7358", "#6B4C45");
  // Mirrors a single point, 130 to 1790 for instance, not a shape. Whatever has a width must be
  // centred on the result, or it would sit differently on the right.
  const at = (x) => (isRight ? 1920 - x : x);
  // Starts and ends at -40, outside the picture, so the closing edge is never seen. The bushes
  // below stand within about 10 of this outline and have to move along with it.
  const slope = [[-40, 190], [130, 206], [230, 250], [300, 330], [410, 440], [500, 640], [620, 1100], [-40, 1100]];
  // Cracks begin half their length before the mirrored point, and the post 50 before it, so both
  // stay centred: the post spans -30 to 70 on the left and 1850 to 1950 on the right.
  return [
    shape(`M${slope.map(([x, y]) => `${at(x)} ${y}`).join("L")}Z`, { color: rock, light: 26 }),
    [[120, 330, 34], [250, 440, 44], [150, 590, 40], [380, 620, 50], [260, 760, 44]].map(([x, y, half]) => line(`M${at(x) - half} ${y}q${half} -26 ${half * 2} 4`, 9, { color: rock.deep, opacity: 0.4 })),
    [[100, 206, 0.9], [240, 262, 0.8], [400, 440, 0.8], [500, 650, 0.9]].map(([x, y, size]) => bush(at(x), y, size, { color: leaves.fresh })),
    box(at(20) - 50, 150, 100, 960, { corner: 12, color: stone, light: 8, shadow: 8 }),
  ];
}

function arches() {
  return [
    box(-20, 872, 1960, 240, { fill: gradient([stone.base, stone.deep]), light: 8 }),
    Array.from({ length: 9 }, (_, i) => {
      // Nine steps of 240 run from -60 to 1860, so the first and last arches are cut by the
      // picture's edges. This x is the middle of a pier, not of an arch: the rings end 20 before
      // it and begin 20 after it, which leaves room for the star.
      const x = i * 240 - 60;
      // Serves as clip and as edge line, so the two always match. The clip is needed because the
      // glow reaches 120 to each side, while the opening is only 172 wide.
      const opening = archOutline(x + 34, 918, 172, 220);
      return [
        shape(archOutline(x + 20, 902, 200, 240), { color: stone, light: 6 }),
        group([box(x + 34, 900, 172, 240, { fill: gradient(["#1F6A9C", "#3FAFD0"]) }), glow(x + 120, 940, 120, { color: "#FFE9A8", strength: 0.7 })], { clip: opening }),
        line(opening, 5, { color: stone.edge, opacity: 0.5 }),
        shape(starOutline(x, 940, 14), { color: colors.turquoise, light: 3 }),
      ];
    }),
    box(-20, 868, 1960, 26, { color: stone, light: 6 }),
  ];
}

function rails() {
  // The sleepers come first, and the rail covers their upper edge. A wagon at 780 has its wheels'
  // lowest point at 857, within the rail's 850 to 860.
  return [
    Array.from({ length: 33 }, (_, i) => box(i * 60 - 10, 858, 34, 14, { corner: 4, color: colors.wood, light: 2 })),
    box(-20, 850, 1960, 10, { color: colors.stone, light: 3 }),
  ];
}

/**
 * Takes the centre, so a wheel touches the rail at y + radius. The rim's four tones are repeated
 * in coupling() and engine(); change all three together to keep the iron alike.
 */
function wheel(x, y, radius, color) {
  return [circle(x, y, radius, { color: fourTones("#8C7BA8", "#5B4A7C", "#41325E", "#2A1F42"), light: 6 }), circle(x, y, radius * 0.62, { color, light: 5 }), circle(x, y, radius * 0.2, { color: colors.cream, light: 2 })];
}

/**
 * Here x is the left end, not the middle: -384 and 294 therefore lie evenly on both sides of a
 * wagon. The default height suits wagons; the engine passes its own.
 */
function coupling(x, y = 8) {
  return box(x, y, 90, 14, { corner: 7, color: fourTones("#8C7BA8", "#5B4A7C", "#41325E", "#2A1F42"), light: 3 });
}

function wagon(color) {
  // The couplings come first, so the body hides their inner 24. The body's top at -50 is the deck,
  // 730 for a wagon at 780; moving it moves the floor for whatever stands there.
  return [
    coupling(-384), coupling(294),
    ellipse(0, 74, 300, 12, { fill: "#3B2A5E", opacity: 0.3, blur: 6 }),
    box(-318, -50, 636, 84, { corner: 26, color, light: 11 }),
    box(-300, -28, 600, 12, { corner: 6, fill: "#FFF6DC", opacity: 0.9 }),
    [-190, -64, 64, 190].map((x, i) => (i % 2 ? circle(x, 8, 10, { fill: "#FFF6DC" }) : shape(starOutline(x, 8, 15), { fill: "#FFF6DC" }))),
    [-220, -128, 128, 220].map((x) => wheel(x, 36, 41, color)),
  ];
}

function engine() {
  const iron = fourTones("#8C7BA8", "#5B4A7C", "#41325E", "#2A1F42");
  // Wheels of different size share one lowest point, 238 + 52 and 222 + 68 both being 290. Between
  // the posts, from 106 to 276, nothing is drawn from the roof's lower edge at -180 to the cab
  // wall at 30. The rod comes last, across the wheels.
  return [
    ellipse(0, 288, 320, 12, { fill: "#3B2A5E", opacity: 0.3, blur: 6 }),
    // Towards the left: the boiler, its chimney and its lamp.
    shape("M-250 60H-190L-150 -190H-234Z", { color: iron, light: 7 }), box(-252, -214, 120, 34, { corner: 15, color: colors.saffron, light: 6 }),
    box(-300, -30, 400, 200, { corner: 92, color: colors.turquoise, light: 18 }),
    [-180, -60].map((x) => box(x, -30, 18, 200, { color: colors.saffron, light: 4 })),
    shape("M-70 -30C-70 -90 10 -90 10 -30Z", { color: colors.saffron, light: 8 }),
    circle(-306, 40, 50, { color: colors.saffron, light: 9 }), circle(-312, 40, 31, { fill: "#FFFBE2" }),
    // The cab, open where the driver looks out.
    box(76, 30, 240, 184, { corner: 18, color: colors.red, light: 11 }),
    [92, 286].map((x) => box(x - 10, -190, 24, 250, { corner: 6, color: colors.red, light: 5 })),
    box(52, -226, 288, 46, { corner: 22, color: colors.saffron, light: 8 }),
    shape(starOutline(196, 122, 50), { color: colors.saffron, light: 7 }),
    box(-320, 164, 650, 48, { corner: 18, color: iron, light: 7 }),
    shape("M-318 176L-352 272H-236V176Z", { color: colors.red, light: 7 }),
    coupling(296, 226),
    wheel(-170, 238, 52, colors.red), wheel(-40, 238, 52, colors.red), wheel(190, 222, 68, colors.red),
    box(-170, 228, 366, 16, { corner: 8, color: colors.cream, light: 4 }),
  ];
}

