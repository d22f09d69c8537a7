// The microscope: a round laboratory on a snowy evening. Its dome shows, huge, what lies under the lens.
//
//   lab              960, 540
//   dome             640, 400     the glass rim over the views, which are 330 in radius
//   microscope      1230, 1012    its foot; things lie under the lens at 1152, 774
//   wheel           1480, 800
//   things           200, 450, 700 on the table at 940
//   seen-NAME       640, 400      and seen-NAME-soft, the same out of focus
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
  piece,
  roundGradient,
  shape,
  sprite,
} from "#art";

/**
 * The shades run from lightest to darkest. Most shapes take the whole set as their color, but
 * lab() also reads single tones such as brass.base and brass.deep for its window frame.
 */
const bottle = fourTones("#7CC79A", "#2F7A5B", "#1C5A47", "#0D3A33");
const brass = fourTones("#FFF3C4", "#E9B552", "#B97B2C", "#71441C");
const steel = fourTones("#FFFFFF", "#D5DEE2", "#9AA9B0", "#5A6A74");

// The same scatter every time it is baked.
const random = (seed) => () => {
  // The seed lives in the closure, and each call moves it on, so the numbers depend on how many
  // were drawn before. A seed of 0 would stay 0 for ever; 7 becomes 117649 and gives about
  // 0.00005. Results lie between 0 and 1, without either end, and the product stays small enough
  // to be exact in a double.
  seed = (seed * 16807) % 2147483647;
  return seed / 2147483647;
};
/**
 * times(3, make) gives [make(0), make(1), make(2)]. Calls run in order, which matters wherever
 * make draws from a random generator.
 */
const times = (count, make) => Array.from({ length: count }, (_, i) => make(i));
/**
 * Reaches 20 further on each side than the 680 square cut out by the loop below, so no bare edge
 * shows behind the pattern.
 */
const ground = (...stops) => box(-360, -360, 720, 720, { fill: roundGradient(stops, [0.45, 0.4], 0.75) });

/**
 * Each entry is a function because the loop below calls it twice, for the sharp and the soft
 * picture. Those that scatter make their own generator inside, so both calls start from the same
 * seed and the two pictures match. Each name here needs a partner in things.
 */
const seen = {
  onion() {
    const luck = random(7);
    return [
      ground("#FBFFE9", "#E4F2C0", "#B9D68C"),
      times(9, (row) =>
        times(5, (i) => {
          // Cells are 199 wide and 205 apart, and odd rows move by 102, about half a cell, like
          // bricks. The luck of up to 16 varies the gaps and may push a cell a little over its
          // neighbour.
          const [x, y] = [-440 + i * 205 + (row % 2) * 102 + luck() * 16, -352 + row * 80];
          return [
            box(x, y, 199, 74, { corner: 22, color: fourTones("#FFFFF4", "#EAF5CF", "#CFE3A4", "#7E9A55"), light: 5 }),
            circle(x + 50 + luck() * 100, y + 22 + luck() * 28, 13, { fill: "#8CAF52", opacity: 0.85 }),
          ];
        }),
      ),
    ];
  },
  hair() {
    // Serves as the hair itself and as the clip for the marks on it. Those step 34 right and 22.6
    // up, the same slant as the rod's long edges, and run past them, so without the clip they
    // would stick out.
    const rod = "M-420 190L360 -330L450 -190L-330 330Z";
    return [
      ground("#FFFFFF", "#F1F4E4", "#CAD6B8"),
      shape(rod, { fill: gradient([[0, "#A8744B"], [0.3, "#7A4A2C"], [0.5, "#4A2A1A"], [0.72, "#7A4A2C"], [1, "#B07F55"]], [0.3, 0.24], [0.7, 0.76]), light: 10 }),
      group(times(26, (i) => line(`M${-410 + i * 34} ${210 - i * 22.6}q52 22 84 ${96 + (i % 3) * 8}`, 4, { color: "#2E180F", opacity: 0.4 })), { clip: rod }),
    ];
  },
  butterfly() {
    const luck = random(11);
    const scale = "M-36 -64H36V22L24 44L12 24L0 48L-12 24L-24 44L-36 22Z";
    // Rows are painted from the bottom upwards. They lie 70 apart but a scale is 112 high, so the
    // toothed end of each new row covers the straight top of the row below by 42, like roof tiles.
    // Painting downwards would hide the teeth.
    return [
      ground("#5A2B12", "#3B1A0E"),
      times(11, (row) =>
        times(11, (i) => {
          const [x, y] = [-372 + i * 74 + (row % 2) * 37, 330 - row * 70];
          // Two round spots of dark scales, one of radius 190 about 200, -190 and one of radius
          // 130 about -330, 300. The first scale, at -372, 330, is only 52 from the second centre
          // and so is dark.
          const dark = Math.hypot(x - 200, y + 190) < 190 || Math.hypot(x + 330, y - 300) < 130;
          // Luck is drawn only for scales outside the spots, and about one in five of those turns
          // yellow. Moving or resizing a spot therefore also changes which of the later scales are
          // yellow.
          const color = dark ? fourTones("#6C5A68", "#3A2C3C", "#241A2A", "#0E0814") : luck() < 0.2 ? fourTones("#FFE9A0", "#FFC23E", "#E8912A", "#A35316") : fourTones("#FFC07A", "#FF8B2C", "#DC601C", "#8E3410");
          return shape(scale, { color, light: 5, at: [x, y] });
        }),
      ),
    ];
  },
  salt() {
    const luck = random(5);
    // Drawn around 0, 0, so that scale and turn work about the middle of the grain and at alone
    // decides where it lies.
    const cube = (x, y, size, turn) =>
      group(
        [
          box(-50, -50, 100, 100, { corner: 9, fill: gradient(["#FFFFFF", "#D6EAF4", "#A9C9DC"], [0, 0], [1, 1]), opacity: 0.9, light: 8 }),
          box(-30, -30, 60, 60, { corner: 6, fill: "#F6FCFF", opacity: 0.55 }),
          line("M-50 -50L-30 -30M50 -50L30 -30M50 50L30 30M-50 50L-30 30", 4, { color: "#FFFFFF", opacity: 0.8 }),
        ],
        { at: [x, y], scale: size, turn },
      );
    // Thirty grains in six columns and five rows, each pushed up to 60 right and down. Grain 8 is
    // in column 2, row 1, and starts from -50, -160. Sizes run from 0.7 to 1.3, and a quarter turn
    // is enough, as a square's outline repeats after that.
    return [ground("#3E5A63", "#22363F"), times(30, (i) => cube(-300 + (i % 6) * 125 + luck() * 60, -300 + Math.floor(i / 6) * 140 + luck() * 60, 0.7 + luck() * 0.6, luck() * 90))];
  },
  leaf() {
    const luck = random(21);
    // The pore between two leaf cells: open sets how tall the dark gap is and how far the two
    // lines bend away from each other.
    const mouth = (x, y, turn, open) =>
      group(
        [
          ellipse(0, 0, 62, 46, { color: fourTones("#8FD06A", "#3F9A48", "#247A3C", "#0F4A28"), light: 8 }),
          ellipse(0, 0, 32, open, { fill: "#173D22" }),
          line(`M-46 0Q0 ${-open - 12} 46 0M-46 0Q0 ${open + 12} 46 0`, 5, { color: "#3F7E35" }),
        ],
        { at: [x, y], turn },
      );
    const cell = (x, y) => {
      const points = times(12, (i) => {
        // Twelve points, by turns 92 and 62 from the middle, give six lobes like a jigsaw piece.
        // The lobes are longer than half the 134 between columns, so neighbours reach into each
        // other.
        const reach = i % 2 ? 62 : 92;
        // The points are 30 degrees apart and luck adds at most about 11, so they keep their order
        // and the outline doesn't cross itself.
        const turn = (i * Math.PI) / 6 + luck() * 0.2;
        return [x + Math.cos(turn) * reach, y + Math.sin(turn) * reach * 0.85];
      });
      return shape(closedCurve(points), { color: fourTones("#F0FFD2", "#CBEB9B", "#A4D171", "#5F9440"), light: 5 });
    };
    // The list is built from left to right: 49 cells take twelve random numbers each before the
    // first mouth gets its turn. Adding or removing a cell turns the mouths differently. Mouths 0,
    // 3 and 6 are nearly shut with 4, the others stand open with 14.
    return [
      ground("#A9D67A", "#7DB356"),
      times(7, (row) => times(7, (i) => cell(-380 + i * 134 + (row % 2) * 67, -360 + row * 118))),
      [[-190, -170], [60, -220], [230, -60], [-60, 20], [-250, 110], [130, 170], [-80, 250], [280, 240]].map(([x, y], i) => mouth(x, y, luck() * 180, i % 3 ? 14 : 4)),
    ];
  },
  pond() {
    // The specks need no generator: multiplying by a fixed number and taking the remainder
    // scatters them. Speck 5 gets 685 % 640 = 45 and 1055 % 600 = 455, so it lies at -265, 165
    // with size 9. The slippers come last and swim in front.
    return [
      ground("#F2FFF6", "#CDF0DC", "#8CCBB4"),
      [["M-360 -200C-180 -90 -160 -330 20 -240S260 -90 380 -210", 15], ["M-320 300C-130 160 40 340 180 230S330 190 380 270", 13]].map(([d, width]) => [
        line(d, width, { color: "#4E9E4A", opacity: 0.8 }),
        line(d, 4, { color: "#C9F08C" }),
      ]),
      times(14, (i) => circle(-310 + ((i * 137) % 640), -290 + ((i * 211) % 600), 6 + (i % 4) * 3, { fill: "#73B98C", opacity: 0.45 })),
      slipper(-130, 60, 1.5, 28),
      slipper(190, -20, 1.2, -50),
    ];
  },
  fly() {
    return [
      ground("#8E2A26", "#4E1218"),
      times(13, (row) =>
        times(13, (i) => {
          const [x, y] = [-372 + i * 62 + (row % 2) * 31, -330 + row * 54];
          // Sine for x and cosine for y puts the first corner straight below the middle, so
          // corners point up and down and the flat sides stand next to each other. A facet is
          // about 57 wide in columns of 62, and the half-column shift of odd rows lets the points
          // fit between those of the row before.
          const hexagon = times(6, (k) => [Math.sin((k * Math.PI) / 3) * 33, Math.cos((k * Math.PI) / 3) * 33]);
          // Joins the corners to a closed path, beginning M0.0 33.0L28.6 16.5.
          const d = `M${hexagon.map((point) => point.map((value) => value.toFixed(1)).join(" ")).join("L")}Z`;
          return [
            shape(d, { color: fourTones("#FF9A7C", "#C93A34", "#8C1E2A", "#43070F"), light: 6, at: [x, y] }),
            ellipse(x - 8, y - 10, 8, 6, { fill: "#FFE6DA", opacity: 0.75 }),
          ];
        }),
      ),
      circle(60, 90, 420, { fill: roundGradient([[0, "#3A0610", 0], [0.65, "#3A0610", 0], [1, "#2A0410", 0.6]], [0.4, 0.35], 0.6) }),
    ];
  },
  pollen() {
    // The spikes are painted first and start 74 from the middle, inside the ball of 82, which then
    // hides their feet. Their tips reach 112.
    const ball = (x, y, size, turn) =>
      group(
        [
          times(14, (i) => shape("M-12 -74L0 -112L12 -74Z", { color: fourTones("#FFF3A0", "#FFD23E", "#EFA11F", "#A9620F"), turn: (i * 360) / 14 })),
          circle(0, 0, 82, { color: fourTones("#FFF0A0", "#FFC52E", "#EE951C", "#A4590F"), light: 11 }),
          [[-34, -30], [22, -44], [46, 6], [-6, 4], [-44, 24], [14, 46]].map(([dx, dy]) => shape("M-9 10L0 -16L9 10Z", { color: "#FFE06A", light: 2, at: [dx, dy] })),
        ],
        { at: [x, y], scale: size, turn },
      );
    return [ground("#FFFDF2", "#F2EFC9", "#D2CB8C"), [[-190, -180], [90, -230], [290, -60], [-20, 10], [-280, 70], [150, 190], [-130, 250]].map(([x, y], i) => ball(x, y, 1.05, i * 23))];
  },
  sock() {
    // One knitted stitch: two mirrored strokes that share a foot and part towards the top. Both
    // wide edge strokes come before both narrower ones, which leaves a rim of 4 on each side but
    // no dark line across the foot where they meet.
    const loop = (x, y, color) => [
      line(`M${x} ${y + 46}C${x - 8} ${y + 10} ${x - 46} ${y + 6} ${x - 44} ${y - 44}`, 34, { color: color.edge }),
      line(`M${x} ${y + 46}C${x + 8} ${y + 10} ${x + 46} ${y + 6} ${x + 44} ${y - 44}`, 34, { color: color.edge }),
      line(`M${x} ${y + 46}C${x - 8} ${y + 10} ${x - 46} ${y + 6} ${x - 44} ${y - 44}`, 26, { color: color.base }),
      line(`M${x} ${y + 46}C${x + 8} ${y + 10} ${x + 46} ${y + 6} ${x + 44} ${y - 44}`, 26, { color: color.base }),
      line(`M${x - 6} ${y + 34}C${x - 14} ${y + 6} ${x - 48} ${y} ${x - 50} ${y - 38}M${x + 4} ${y + 34}C${x + 10} ${y + 6} ${x + 40} ${y} ${x + 38} ${y - 38}`, 6, { color: color.light, opacity: 0.8 }),
    ];
    const white = fourTones("#FFFFFF", "#F7F0EA", "#DDD0CC", "#A79A9E");
    // Stripes are two rows high: rows 0 and 1 at the bottom are red, 2 and 3 white, 4 and 5 red
    // again. Rows go upwards, so each lies over the tops of the one below.
    return [
      ground("#8C2A3A", "#5E1828"),
      times(10, (row) => times(9, (i) => loop(-368 + i * 92, 370 - row * 80, Math.floor(row / 2) % 2 ? white : colors.red))),
      [[-200, -120, 30], [120, 60, -24], [240, -240, 50]].map(([x, y, turn]) => line("M0 0Q40 -60 110 -54", 3, { color: "#FFFFFF", at: [x, y], turn })),
    ];
  },
  feather() {
    // One slanting barb with its fine hooks. The hooks step 24 right and 10 up, nearly the slant
    // of the barb, and are painted before it so that its thick line covers their feet.
    const barb = (i) => {
      const y = -560 + i * 112;
      return [
        times(34, (k) => line(`M${-390 + k * 24} ${y + 300 - k * 10}l20 -62q10 -18 18 -4`, 5, { color: "#5C6A7C", opacity: 0.85 })),
        line(`M-400 ${y + 304}L400 ${y - 36}`, 24, { color: "#6E7C90" }),
        line(`M-400 ${y + 300}L400 ${y - 40}`, 14, { color: "#B9C6D6" }),
      ];
    };
    return [ground("#FFFFFF", "#E6EDF2", "#BFCCD6"), times(10, barb)];
  },
};

/**
 * Used three times in the sock below: as its body, as the clip that trims the straight stripes to
 * its form, and as an almost invisible shape on top, whose light lies over the stripes too.
 */
const sock = "M-34 -70H34V8Q36 30 58 36Q82 44 76 62Q68 80 34 78H-6Q-36 76 -34 44Z";

/**
 * What lies on the table, under the same names as in seen. The loop below looks entries up by
 * those names, so one that is only here is not painted. An entry may be a single drawing, a list
 * or a group, as the loop wraps it in a group of its own.
 */
const things = {
  onion: [icon("onion", -14, 6, 128), shape("M22 -64Q74 -40 66 22Q46 -6 18 -20Z", { fill: "#F6E9F4", opacity: 0.8, light: 3 })],
  hair: [
    box(-66, -50, 132, 100, { corner: 12, color: "#FFFDF6", light: 5 }),
    line("M-48 26C-20 -50 10 46 50 -28", 4, { color: "#4A2A1A" }),
  ],
  butterfly: icon("butterfly", 0, 0, 140),
  salt: icon("salt", 0, 0, 138),
  leaf: group(
    [
      shape("M0 76C-66 30 -58 -44 0 -84C58 -44 66 30 0 76Z", { color: colors.green, light: 8 }),
      line("M0 82V-62M0 -26L-28 -44M0 -26L28 -44M0 6L-36 -14M0 6L36 -14M0 38L-30 20M0 38L30 20", 5, { color: "#D8F5A4" }),
    ],
    { turn: 32 },
  ),
  pond: [
    box(-48, -54, 96, 124, { corner: 24, fill: gradient([[0, "#E4FFF6", 0.75], [0.3, "#8FD6B4", 0.95], [1, "#4E9E7A"]]), light: 7 }),
    box(-40, -76, 80, 24, { corner: 9, color: brass, light: 4 }),
    line("M-24 40C-10 10 6 50 24 10", 6, { color: "#2F7A4B" }),
    shape("M66 28Q86 56 66 70Q46 56 66 28Z", { color: fourTones("#E9FFF8", "#9FE3D2", "#63BDB4", "#2F7F83"), light: 4 }),
  ],
  fly: icon("fly", 0, 0, 132),
  pollen: icon("sunflower", 0, 0, 140),
  sock: [
    shape(sock, { color: "#FFF7F2", light: 8 }),
    group(times(5, (i) => box(-80, -64 + i * 30, 170, 15, { fill: colors.red.base })), { clip: sock }),
    shape(sock, { fill: "#FFFFFF", opacity: 0.01, light: 8 }),
    box(-38, -86, 76, 22, { corner: 8, color: colors.red, light: 4 }),
  ],
  // A quill with a bare end, down above it, and a vane that the wind has parted twice.
  feather: group(
    [
      line("M0 88V40", 9, { color: "#E9D9BE" }),
      [-1, 1].map((side) => line(`M0 48q${side * 16} 2 ${side * 24} 18M0 40q${side * 20} -2 ${side * 34} 10M0 32q${side * 20} -8 ${side * 38} -2`, 6, { color: "#F7FAFD" })),
      shape("M0 34C-16 30 -30 22 -35 8L-20 2L-37 -6C-39 -22 -36 -36 -31 -48L-16 -44L-26 -58C-20 -76 -10 -88 4 -94C24 -78 32 -52 31 -26L14 -20L30 -12C28 10 16 28 0 34Z", { color: fourTones("#F4F8FC", "#B9C6D6", "#8595AC", "#4E5C72"), light: 7 }),
      shape("M-31 -48L-16 -44L-26 -58C-20 -76 -10 -88 4 -94C18 -82 26 -66 29 -48Q0 -34 -31 -48Z", { fill: "#3E4B60", opacity: 0.55 }),
      line("M0 84Q2 0 3 -88", 5, { color: "#FFFDF6" }),
      line("M0 20L-22 4M0 -4L-28 -20M1 -28L-22 -42M2 -52L-14 -66M0 20L18 4M0 -4L22 -22M1 -28L24 -46M2 -52L18 -68", 3, { color: "#5C6A7C", opacity: 0.7 }),
    ],
    { turn: 32 },
  ),
};

/**
 * Calling lab(), gear() and the others here works although they stand further down, because
 * function declarations exist from the start. The constants bottle, brass and steel don't, so they
 * have to stay above. The pictures that depend on a specimen's name are added afterwards.
 */
const pictures = {
  lab: backdrop(lab()),
  dome: sprite(800, 800, [
    circle(0, 0, 372, { color: brass, light: 12, shadow: 12, hole: circleOutline(0, 0, 326) }),
    circle(0, 0, 348, { color: bottle, light: 5, hole: circleOutline(0, 0, 332) }),
    times(12, (i) => circle(Math.cos((i * Math.PI) / 6) * 360, Math.sin((i * Math.PI) / 6) * 360, 7, { color: steel, light: 2 })),
    shape("M-270 -120A296 296 0 0 1 -60 -290A330 330 0 0 0 -270 -120Z", { fill: "#FFFFFF", opacity: 0.5, blur: 5 }),
  ]),
  "dome-glass": sprite(660, 660, circle(0, 0, 328, { fill: "#FFFFFF" }), { bleeds: true, scale: 0.5 }),
  "dome-dark": sprite(664, 664, [circle(0, 0, 331, { fill: roundGradient(["#2E6B56", "#163F38", "#0A2528"]) }), glow(0, 0, 300, { color: "#C9F06A", strength: 0.22 })], { bleeds: true, scale: 0.5 }),
  microscope: sprite(520, 760, microscope()),
  wheel: sprite(330, 330, [
    shape(gear(150, 134, 24), { color: brass, light: 10, shadow: 10 }),
    circle(0, 0, 112, { color: bottle, light: -7 }),
    times(6, (i) => group(box(-12, -112, 24, 90, { corner: 8, color: brass, light: 4 }), { turn: i * 60 })),
    circle(0, 0, 44, { color: brass, light: 8 }),
    group(circle(0, -92, 22, { color: colors.red, light: 7 }), {}),
  ]),
  bubble: sprite(190, 190, bubble()),
  tissue: sprite(300, 250, [
    shape("M-112 -70Q-60 -104 -8 -84Q56 -108 118 -72Q136 -8 110 66Q50 100 -6 80Q-66 104 -122 66Q-136 -4 -112 -70Z", { color: fourTones("#FFFFFF", "#CFF0E2", "#93D3BE", "#4C9C8A"), light: 10, shadow: 9 }),
    line("M-96 -44Q-20 -10 -30 62M-6 -76Q34 -20 10 66M96 -56Q52 0 86 54", 7, { color: "#6FBDA6", opacity: 0.6 }),
    [[-66, 20], [48, -34], [62, 44], [-50, -50]].map(([x, y]) => circle(x, y, 11, { color: colors.saffron, light: 3 })),
  ]),
  slipper: sprite(280, 170, slipper(0, 0, 1, 0)),
  foam: sprite(40, 40, circle(0, 0, 16, { fill: "#FFFFFF", opacity: 0.85, light: 3 })),
  flake: sprite(24, 24, circle(0, 0, 8, { fill: "#FFFFFF" })),
};

// Each name gives three pictures: for onion they are seen-onion, seen-onion-soft and onion.
for (const [name, draw] of Object.entries(seen)) {
  pictures[`seen-${name}`] = piece([-340, -340, 680, 680], draw(), { bleeds: true });
  // Drawn anew and blurred as a whole. A blur of 26 leaves no fine detail that the small scale
  // could lose.
  pictures[`seen-${name}-soft`] = piece([-340, -340, 680, 680], group(draw(), { blur: 26 }), { bleeds: true, scale: 0.2 });
  pictures[name] = sprite(190, 190, group(things[name], { shadow: 6 }));
}

pictures.icon = sprite(150, 150, icon("microscope", 0, 0, 136), { bleeds: true });
// Has to come after the loop, because the butterfly view it copies is only made there. The view is
// clipped to a circle, and the dome is laid over it about the same point, 190, 190.
pictures.banner = banner(
  [
    group(copyOf(pictures["seen-butterfly"], 0, 0, 300), { at: [190, 190], clip: circleOutline(0, 0, 138) }),
    copyOf(pictures.dome, 190, 190, 340),
    copyOf(pictures.microscope, 410, 210, 250),
    mascot(550, 384, 280, { pose: "pointing", outfit: "Blue" }),
  ],
  { behind: copyOf(pictures.lab, 330, 84, 1180) },
);

export default pictures;

/**
 * Drawn around 0, 0 and placed by the group, so the same animal serves as a picture of its own
 * and, larger and turned, twice in the pond.
 */
function slipper(x, y, scale, turn) {
  const body = "M-104 6C-100 -44 -30 -52 20 -42C80 -30 112 -12 108 14C100 42 50 50 -10 46C-60 44 -104 40 -104 6Z";
  return group(
    [
      times(40, (i) => {
        // Forty hairs, 9 degrees apart, go once round. Each runs from an inner ellipse of 100 by
        // 42 to an outer one of 122 by 60; the body is painted afterwards and covers the roots.
        const angle = (i * Math.PI) / 20;
        return line(`M${Math.cos(angle) * 100} ${Math.sin(angle) * 42}L${Math.cos(angle) * 122} ${Math.sin(angle) * 60}`, 4, { color: "#5FA58C", opacity: 0.8 });
      }),
      shape(body, { fill: gradient([[0, "#F4FFF4", 0.95], [1, "#A5DCC0", 0.95]]), light: 8 }),
      ellipse(-6, 4, 32, 18, { fill: "#6DB58E", opacity: 0.7 }),
      [[56, -6], [-62, 8]].map(([dx, dy]) => circle(dx, dy, 13, { fill: "#FFFFFF", opacity: 0.85, light: 3 })),
      line("M14 40Q34 14 66 22", 7, { color: "#4C9C7A", opacity: 0.7 }),
    ],
    { at: [x, y], scale, turn },
  );
}

function gear(outer, inner, teeth) {
  return closedCurve(
    times(teeth * 2, (i) => {
      // Even points lie on the outer radius and odd ones on the inner, so each tooth takes two.
      // The wheel's 24 teeth make 48 points, 7.5 degrees apart.
      const radius = i % 2 ? inner : outer;
      return [Math.cos((i * Math.PI) / teeth) * radius, Math.sin((i * Math.PI) / teeth) * radius];
    }),
  );
}

function bubble() {
  // Each stop is a place, a color and an opacity. From 0.12 in the middle it rises to 0.95 at the
  // rim, so what lies behind shows through the bubble while its edge stays clear to see.
  const rainbow = roundGradient([[0, "#FFFFFF", 0.12], [0.62, "#D9FFF2", 0.3], [0.78, "#FFD9F2", 0.65], [0.9, "#B8F0FF", 0.85], [1, "#FFFFFF", 0.95]]);
  return [
    circle(0, 0, 86, { fill: rainbow }),
    ellipse(-30, -38, 24, 14, { fill: "#FFFFFF", opacity: 0.95, turn: -38 }),
    ellipse(38, 44, 11, 6, { fill: "#FFFFFF", opacity: 0.8, turn: -38 }),
  ];
}

// Its foot stands at 0, 338.
function microscope() {
  // The parts are measured from the foot, with height as negative y, and the group then moves them
  // all down by 338. The top at -690 comes to -352, which fits into a picture 760 high around its
  // middle. Later parts cover earlier ones, so the curved arm stays behind the stage and the tube.
  return group(
    [
      contactShadow(10, 0, 210, 20, { opacity: 0.5 }),
      shape("M60 -40C170 -150 176 -430 66 -560L10 -520C92 -410 88 -190 -10 -40Z", { color: bottle, light: 12 }),
      box(-70, -570, 130, 46, { corner: 16, color: bottle, light: 8 }),
      circle(36, -542, 25, { color: brass, light: 5 }),
      box(-190, -56, 390, 58, { corner: 26, color: bottle, light: 10 }),
      box(-150, -66, 300, 16, { corner: 8, color: brass, light: 4 }),
      glow(-78, -170, 110, { color: "#D8FF7A", strength: 0.9 }),
      shape("M-122 -66H-34L-50 -150H-106Z", { color: brass, light: 6 }),
      ellipse(-78, -150, 30, 9, { fill: "#F4FFC4" }),
      box(-200, -232, 262, 28, { corner: 10, color: steel, light: 6 }),
      box(-150, -240, 144, 12, { corner: 5, fill: "#E9FFF6", opacity: 0.85 }),
      shape("M-112 -390H-44L-60 -296H-96Z", { color: steel, light: 6 }),
      box(-122, -420, 88, 36, { corner: 9, color: brass, light: 5 }),
      box(-116, -610, 76, 194, { corner: 12, color: brass, light: 9 }),
      box(-126, -560, 96, 22, { corner: 8, color: bottle, light: 4 }),
      box(-126, -470, 96, 22, { corner: 8, color: bottle, light: 4 }),
      shape("M-122 -610H-34L-44 -672H-112Z", { color: bottle, light: 6 }),
      box(-118, -690, 80, 22, { corner: 10, color: brass, light: 4 }),
    ],
    { at: [0, 338] },
  );
}

function lab() {
  // Here y is the line the bottles stand on, and they grow upwards from it. With 20, 332 the
  // second one starts at x 78 and its body reaches up to 236. Its neck goes from 214 to 240, so it
  // overlaps the body by 4 and leaves no gap.
  const bottles = (x, y) => [
    [0, colors.turquoise, 70], [58, colors.saffron, 96], [118, colors.violet, 60], [176, colors.red, 84],
  ].map(([dx, color, high]) => [
    box(x + dx, y - high, 44, high, { corner: 13, color, light: 6 }),
    box(x + dx + 12, y - high - 22, 20, 26, { corner: 5, color: brass }),
  ]);
  // The one outline fills the sky, clips snow, hills and trees, and is drawn twice as a frame, so
  // a change of the window's size has to be made only here for all of these.
  const pane = boxOutline(1330, 60, 420, 430, 200);
  // Remainders keep the flakes' middles between 1340 and 1739 across and 80 and 459 down, inside
  // the window's box. Flake 10 lies at 1510, 310 with size 6.
  const snow = times(30, (i) => circle(1340 + ((i * 97) % 400), 80 + ((i * 61) % 380), 4 + (i % 3) * 2, { fill: "#FFFFFF", opacity: 0.85 }));
  return [
    box(0, 0, 1920, 1080, { fill: gradient(["#174A40", "#236350", "#2D7A5E"], [0, 0], [0.3, 1]) }),
    times(13, (i) => line(`M${i * 160} -20Q${960 + (i * 160 - 960) * 0.94} 420 ${960 + (i * 160 - 960) * 1.06} 870`, 5, { color: "#0F3A34", opacity: 0.4 })),
    glow(640, 400, 760, { color: "#B8E86A", strength: 0.4 }),
    once([
      shape(pane, { fill: gradient(["#243A66", "#4A5E92", "#A98FB2"]) }),
      group(
        [
          snow,
          shape("M1320 430Q1400 380 1500 420T1760 400V500H1320Z", { fill: "#EAF2FF" }),
          [[1420, 414, 1], [1660, 400, 1.2]].map(([x, y, size]) => shape("M-40 0L0 -92L40 0Z", { color: "#3E7A6A", light: 4, at: [x, y], scale: size })),
        ],
        { clip: pane },
      ),
      line(pane, 26, { color: brass.deep }),
      line(pane, 14, { color: brass.base }),
      line("M1540 62V490M1332 280H1748", 12, { color: brass.base }),
      shape("M1152 330L930 160L1000 640Z", { fill: "#E4FF9C", opacity: 0.16, blur: 10 }),
      box(14, 330, 232, 18, { corner: 8, color: brass, light: 4 }),
      bottles(20, 332),
    ]),
    box(0, 850, 1920, 230, { fill: gradient(["#9A6A3E", "#754A30", "#4E2F26"]) }),
    box(0, 838, 1920, 22, { fill: "#E0AA68", opacity: 0.9 }),
    [910, 985].map((y) => line(`M0 ${y}q480 -8 960 2t960 -2`, 5, { color: "#3C2327", opacity: 0.4 })),
  ];
}
