// What stands about in the town.
import { block, box, bush, circle, circleOutline, colors, contactShadow, ellipse, flowerOutline, fourTones, glow, gradient, group, groundShadow, icon, leaves, line, onGround, onScreen, onWall, roundGradient, shape, tree, tulip } from "#art";

/**
 * The crown comes last because it hides where the strands begin; the trunk comes before them so
 * that they hang in front of it.
 */
export function willow() {
  const strands = Array.from({ length: 13 }, (_, i) => {
    const x = -84 + i * 14;
    // Longest in the middle: strand 6 drops 70 + 34 = 104 and ends at -16, while the outermost
    // drop about 63 and end near -57.
    const drop = 70 + 34 * Math.cos((i - 6) / 3.4);
    return line(`M${x * 0.7} -120Q${x * 1.1} -90 ${x} ${-120 + drop}`, 15, { color: i % 2 ? "#9CD45E" : "#7CC25A", opacity: 0.95 });
  });
  const crown = [circleOutline(0, -142, 52), circleOutline(-44, -120, 42), circleOutline(46, -118, 42)].join("");
  return [
    contactShadow(12, 0, 74, 14),
    shape("M-12 4Q-4 -40 -14 -90H14Q6 -40 16 4Q0 10 -12 4Z", { fill: gradient(["#C98A5C", "#8B5544"], [0, 0], [1, 0]) }),
    strands,
    shape(crown, { color: leaves.lime, light: 12 }),
  ];
}

export function reeds() {
  // The remainder by 3 lets the tips go up in turns to 58, 72 and 86, so the row doesn't look cut.
  const blades = [-40, -26, -12, 2, 16, 30, 42].map((x, i) =>
    line(`M${x * 0.6} 2Q${x * 0.7} -30 ${x} ${-58 - (i % 3) * 14}`, 6, { color: i % 2 ? "#5FAE52" : "#7CC653" }),
  );
  // These x are those of the second, fourth and sixth blade. Half the width is taken off to centre
  // each head on its blade.
  const heads = [-26, 2, 30].map((x, i) => box(x - 5, -92 - (i % 2) * 10, 10, 32, { corner: 5, color: colors.wood }));
  return [contactShadow(4, 0, 42, 9), blades, heads];
}

/**
 * The heights build on each other: legs of 18 carry the seat at z 18, and its 8 more put the back
 * at z 26. Change one and the next has to follow. The shadow takes the seat's size but starts from
 * the ground.
 */
export function bench() {
  const seat = { width: 84, depth: 30, height: 8, z: 18, corner: 4 };
  const back = { width: 84, depth: 7, height: 26, z: 26, y: -14, corner: 3 };
  const leg = (x) => block({ width: 8, depth: 26, height: 18, x, corner: 2 }, { color: colors.violet });
  return [groundShadow({ ...seat, height: 22, z: 0 }), leg(-32), leg(32), block(back, { color: colors.wood }), block(seat, { color: colors.wood })];
}

/**
 * Drawn from back to front, as nothing sorts the parts: the posts at y -26 go before the chute,
 * those at y 22 after it, and the roof over them all.
 */
export function slide() {
  const chute = [onScreen(-30, -24, 92), onScreen(-30, 18, 92), onScreen(110, 18, 4), onScreen(110, -24, 4)];
  const outline = `M${chute.map(([x, y]) => `${x} ${y}`).join("L")}Z`;
  // Runs 8 above the chute at both ends, 100 over 92 and 12 over 4, so the rail stays parallel to
  // it.
  const edge = (y) => line(`M${onScreen(-30, y, 100).join(" ")}L${onScreen(110, y, 12).join(" ")}`, 9, { color: colors.red.base });
  const post = (x, y) => block({ width: 10, depth: 10, height: 140, x, y, corner: 4 }, { color: colors.blue });
  return [
    contactShadow(20, 14, 108, 40),
    post(-72, -26),
    block({ width: 52, depth: 56, height: 8, x: -52, y: -3, z: 88, corner: 6 }, { color: colors.saffron }),
    post(-30, -26),
    shape(outline, { fill: gradient(["#FFE27A", "#FFB92B"]) }),
    edge(-26),
    edge(20),
    post(-72, 22),
    post(-30, 22),
    ...[20, 42, 64].map((z) => block({ width: 6, depth: 44, height: 5, x: -76, y: -2, z, corner: 2 }, { color: colors.cream })),
    roof(-51, -2, 138),
  ];
}

/**
 * A pyramid over the point x, y with its peak 52 above z. The wide side from left to right goes
 * first and the two front sides are painted over it; the fourth corner is never needed. The slide
 * passes -51, -2, the middle between its four posts.
 */
function roof(x, y, z) {
  const [left, right, front, top] = [onScreen(x - 36, y + 36, z), onScreen(x + 36, y - 36, z), onScreen(x + 36, y + 36, z), onScreen(x, y, z + 52)];
  const side = (a, b, paint) => shape(`M${a.join(" ")}L${b.join(" ")}L${top.join(" ")}Z`, { fill: paint });
  return [side(left, right, colors.green.deep), side(left, front, colors.green.base), side(front, right, colors.green.deep)];
}

export function swing() {
  const foot = (x, y) => onScreen(x, y).join(" ");
  const beam = [onScreen(-70, 0, 150), onScreen(70, 0, 150)].map((point) => point.join(" "));
  // Each leg is one line from foot to beam and down to the other foot, so it takes its top from
  // the beam and moves with it.
  const legs = [-70, 70].map((x, i) => line(`M${foot(x, -36)}L${beam[i]}L${foot(x, 36)}`, 10, { color: colors.violet.base }));
  // The ropes end at z 40, the top of a board 6 high at z 34. They hang 14 from its middle, within
  // its half width of 20, and y 8 swings it a little forward.
  const seat = (x, color) => [
    line(`M${onScreen(x - 14, 0, 150).join(" ")}L${onScreen(x - 14, 8, 40).join(" ")}M${onScreen(x + 14, 0, 150).join(" ")}L${onScreen(x + 14, 8, 40).join(" ")}`, 3, { color: "#8B7AA0" }),
    block({ width: 40, depth: 20, height: 6, x, y: 8, z: 34, corner: 3 }, { color }),
  ];
  // The left legs go behind the beam and seats, the right ones in front, as a larger x is nearer.
  return [contactShadow(8, 4, 92, 30), legs[0], line(`M${beam[0]}L${beam[1]}`, 11, { color: colors.violet.base }), seat(-30, colors.red), seat(30, colors.turquoise), legs[1]];
}

export function carousel() {
  // The foot of the rod is found on the platform first, and rod and animal are placed from there,
  // so a horse moves as a whole with x and y.
  const horse = (x, y, name) => {
    const [a, b] = onScreen(x, y, 22);
    return [box(a - 2.5, b - 90, 5, 90, { fill: "#FFD65A" }), icon(name, a, b - 34, 52)];
  };
  const [wide, low] = [92, 54];
  // Eight stripes share the front half of the roof's rim, from left to right. Angle 0 gives -92,
  // -104, a quarter turn gives 0, -71.6 and the half turn 92, -104. The back half is left out
  // because the cone itself covers it.
  const stripes = Array.from({ length: 8 }, (_, i) => {
    const [from, to] = [Math.PI * (i / 8), Math.PI * ((i + 1) / 8)];
    const point = (angle) => `${-Math.cos(angle) * wide} ${-104 + Math.sin(angle) * low * 0.6}`;
    return shape(`M0 -172L${point(from)}L${point(to)}Z`, { fill: i % 2 ? colors.cream.base : colors.red.base });
  });
  // The order makes the depth: the horse at -40, -40 goes behind the middle post, the other two
  // before it, and the roof covers the upper ends of the rods. Two ellipses 12 apart give the
  // platform its thickness.
  return [
    contactShadow(10, 8, 100, 46),
    ellipse(0, 0, wide, low, { fill: colors.violet.deep }),
    ellipse(0, -12, wide, low, { color: colors.saffron, light: 4 }),
    horse(-40, -40, "carousel-horse"),
    box(-7, -110, 14, 100, { corner: 6, color: colors.cream }),
    horse(46, -20, "unicorn"),
    horse(-20, 46, "carousel-horse"),
    group(stripes, { light: 4, shadow: 6 }),
    circle(0, -176, 9, { color: colors.saffron, light: 2 }),
  ];
}

export function sandbox() {
  const frame = { width: 120, depth: 110, height: 14, corner: 14 };
  // A point at z 14, level with the rim of the frame. Bucket and heaps are placed from it, so they
  // move together.
  const [a, b] = onScreen(10, -14, 14);
  return [
    groundShadow(frame),
    block(frame, { color: colors.wood, hollow: 10, top: ["#FFEFC2", "#FBD894"] }),
    ellipse(a, b, 30, 12, { fill: "#F2CC84" }),
    icon("bucket", a + 28, b + 6, 34),
    shape(`M${a - 28} ${b + 2}Q${a - 12} ${b - 38} ${a + 8} ${b + 2}Z`, { color: fourTones("#FFF3CE", "#FBDD9C", "#E6BC72", "#B98A4E"), light: 3 }),
  ];
}

/**
 * The strings are drawn flat and upright; onWall then lays them on the left wall of this same
 * body, which is why both calls need it.
 */
export function hay() {
  const body = { width: 76, depth: 58, height: 42, corner: 18 };
  const straw = fourTones("#FFF0A8", "#FBD25E", "#DDA23E", "#A9702C");
  const strings = [18, 52].map((x) => box(x, 0, 4, 60, { fill: "#C8862F", opacity: 0.6 }));
  return [groundShadow(body), block(body, { color: straw }), onWall(strings, body, "left")];
}

/**
 * The far post goes behind the rails, the two nearer ones before them. The rails are 64 long, a
 * little more than the 62 steps between the two fences in layout.js.
 */
export function fence() {
  const post = (y) => block({ width: 9, depth: 9, height: 40, y, corner: 3 }, { color: colors.cream });
  const rail = (z) => block({ width: 5, depth: 64, height: 6, z, corner: 2 }, { color: colors.cream });
  return [onGround(ellipse(4, 0, 12, 36, { fill: "#3B2A5E", opacity: 0.2 })), post(-28), rail(12), rail(26), post(2), post(30)];
}

export function pots() {
  // From the highest on the picture to the lowest, so that the nearer pot covers the one behind
  // it.
  return [
    contactShadow(6, 4, 56, 18),
    icon("amphora", -26, -34, 70),
    icon("amphora", 22, -24, 56),
    icon("potted-plant", 4, -8, 52),
  ];
}

/**
 * Each stem starts at 0.7 of its flower's x, so the three spread from a narrow foot. The tallest
 * flower is drawn last and its head stays whole.
 */
export function sunflowers() {
  const flower = (x, y, size) => {
    const head = flowerOutline(x, y, size, 9);
    return [
      line(`M${x * 0.7} 2Q${x} ${y * 0.5} ${x} ${y}`, 6, { color: "#4FA04E" }),
      shape(`M${x} ${y * 0.4}q24 -22 34 -4q-14 18 -34 4Z`, { fill: "#6FBE55" }),
      shape(head, { color: colors.saffron, light: 3 }),
      circle(x, y, size * 0.42, { fill: "#8E5436" }),
    ];
  };
  return [contactShadow(4, 0, 42, 9), flower(-32, -70, 22), flower(30, -78, 23), flower(0, -98, 25)];
}

/**
 * Lean and colour repeat after 3 blades, height after 4, so the whole pattern would return only
 * after 12. With 11 blades no two are alike in all of these. The tips spread wider than the feet
 * by a quarter.
 */
export function tallGrass() {
  return Array.from({ length: 11 }, (_, i) => {
    const x = -42 + i * 8.4;
    const tip = x * 1.25 + (i % 3) * 4 - 4;
    return line(`M${x} 0Q${x} -30 ${tip} ${-48 - (i % 4) * 6}`, 6.5, { color: ["#7CC653", "#9BD65E", "#5FB052"][i % 3] });
  });
}

// Closes the town against the hills.
export function hedge() {
  // The bush goes last to cover the gap between the two trunks, and without a shadow, which would
  // fall on the trees already drawn.
  return [tree(-44, 0, 0.5, { color: leaves.dark }), tree(46, -4, 0.56, { color: leaves.fresh }), bush(2, 8, 0.62, { shadow: false })];
}

/**
 * Sun and moon are drawn around 0, 0 as their middle, not up from a foot like the things above.
 * The glow must come first, or it would veil the disc.
 */
export function sun() {
  return [
    glow(0, 0, 305, { color: "#FFF3C4", strength: 0.85 }),
    circle(0, 0, 62, { fill: roundGradient(["#FFF7BE", "#FFD65A", "#FFB93A"], [0.35, 0.3], 0.8), light: { depth: 8, tint: "#F08A2C" } }),
  ];
}

export function moon() {
  // Two arcs between the same points, both the long way round but turning in opposite directions,
  // so the smaller one cuts the hollow out of the larger. The points are about 97 apart, so the
  // inner radius can't go below 49 without being stretched.
  const crescent = "M22 -62A66 66 0 1 0 62 26A52 52 0 1 1 22 -62Z";
  return [glow(0, 0, 250, { color: "#DCE4FF", strength: 0.6 }), shape(crescent, { color: fourTones("#FFFFFF", "#FFF6D8", "#E9DCB8", "#B9A98E"), light: 5 })];
}

export function taxiSign() {
  return [box(-17, -12, 34, 15, { corner: 6, color: colors.cream, light: 2 }), ...[-10, -2, 6].map((x) => box(x, -8, 5, 6, { fill: "#4A3866" }))];
}

/**
 * The two lamps meet at x 0, which keeps the pair centred: a change in width has to move the red
 * one's left edge too.
 */
export function beacons() {
  return [box(-18, -9, 18, 11, { corner: 5, fill: colors.red.base }), box(0, -9, 18, 11, { corner: 5, fill: colors.blue.base })];
}

/**
 * Hull and inside share the near rim, the curve from 96, -32 back to -92, -26. Change it in both,
 * or a gap opens between them.
 */
export function boat() {
  const hull = "M-92 -26Q-70 22 -8 24Q62 24 96 -32Q60 -16 0 -14Q-56 -14 -92 -26Z";
  const inside = "M-92 -26Q-52 -44 6 -44Q66 -44 96 -32Q60 -16 0 -14Q-56 -14 -92 -26Z";
  return [
    ellipse(4, 16, 92, 18, { fill: "#1B5A78", opacity: 0.3 }),
    shape(inside, { fill: gradient(["#8E5436", "#C98A5C"]) }),
    box(-34, -40, 14, 20, { corner: 4, color: colors.wood }),
    box(26, -42, 14, 20, { corner: 4, color: colors.wood }),
    shape(hull, { color: colors.red, light: 5 }),
    line("M-84 -16Q-56 0 0 0Q56 -2 86 -20", 5, { color: colors.cream.base }),
  ];
}

/**
 * The middle flower stands lowest and is drawn last, in front of the other two.
 */
export function tulips(color) {
  return [contactShadow(2, 0, 34, 7), tulip(-22, 0, 0.5, { color }), tulip(22, -4, 0.52, { color }), tulip(2, 4, 0.58, { color })];
}

export function basket() {
  const body = "M-112 -34Q-100 70 -70 78H70Q100 70 112 -34Z";
  // These lines run out to 108 on both sides although the basket narrows to 70 at its bottom. Only
  // the clip to the body below keeps them inside.
  const weave = Array.from({ length: 4 }, (_, i) => line(`M-108 ${-8 + i * 22}Q0 ${12 + i * 22} 108 ${-8 + i * 22}`, 5, { color: "#8E5436", opacity: 0.35 }));
  const ribs = [-72, -36, 0, 36, 72].map((x) => line(`M${x * 1.1} -28L${x * 0.8} 76`, 5, { color: "#8E5436", opacity: 0.25 }));
  // The handle goes first, so that its ends vanish behind the body. The dark opening is as wide as
  // the body's upper edge, 112 to each side, and the front rim closes over it at the end.
  return [
    line("M-98 -34C-90 -110 90 -110 98 -34", 15, { color: colors.wood.base }),
    shape(body, { color: colors.wood, light: 8 }),
    group([weave, ribs], { clip: body }),
    ellipse(0, -34, 112, 20, { fill: "#8E5436" }),
    line("M-112 -34Q0 0 112 -34", 13, { color: colors.wood.light }),
  ];
}
