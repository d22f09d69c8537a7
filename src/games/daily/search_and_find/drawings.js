// The mouse home under the floorboards, cut open like a doll's house: candle amber, moss, lilac. All furniture is lost small things.
//
//   home           1920 × 1080   floorboards down to 190, then four floors of rulers, at 408, 630, 852 and 1074
//   thing-NAME      170 × 170    forty lost things, about 150 of them
//   cover-NAME      200 × 190    stands before a thing; only a little of it looks out above
//   mouse-NAME      190 × 230    feet at the lower edge
//   eye             330 × 130    somebody looks through the crack in the floorboards
import {
  backdrop, banner, box, boxOutline, circle, colors, contactShadow, copyOf, ellipse, fourTones, glow, gradient, group, icon, line, path, piece, roundGradient, shape, sprite, star,
} from "#art";

/**
 * Each palette runs from its lightest tone to its darkest. The drawings hand over the whole
 * palette as color where a body is to be shaded, or pick a single tone such as edge, deep or base
 * for a line or a flat fill. The palettes have to stand above the pictures table, which already
 * reads them while this module loads.
 */
const amber = fourTones("#FFF0B8", "#FFCB66", "#EE9A3F", "#9A5428");
const moss = fourTones("#D5E3A0", "#9DB866", "#6C8D4C", "#3F5C3E");
const lilac = fourTones("#EFDDFA", "#C6A6E2", "#9674BC", "#5E4684");
const rose = fourTones("#FFD9D6", "#F39C9C", "#CC6A78", "#83405C");
const wood = fourTones("#EBC292", "#C08A5C", "#8E5E48", "#573737");
const tin = fourTones("#FFFFFF", "#DDE3EE", "#A6B0C8", "#646C8C");
const blue = fourTones("#C9E9FF", "#6DB6EC", "#3F82C4", "#294F88");
const cream = fourTones("#FFFDF2", "#FFF0D4", "#E6C9A4", "#A07C66");
const cork = fourTones("#F3CFA0", "#D6A06C", "#AC7448", "#6E4634");
const black = fourTones("#77718F", "#45405C", "#2C2840", "#1B182A");
/**
 * Ink and white are plain colour strings, not palettes, so they have no edge or base to pick.
 */
const ink = "#3A2C52";
const white = "#FFFFFF";

/**
 * The keys become the picture names mouse-grey, mouse-brown and mouse-white. Icon and banner look
 * these three up, so a renamed key has to be renamed there as well.
 */
const furs = { grey: fourTones("#E4E2F0", "#B9B4CE", "#8C86A8", "#575074"), brown: fourTones("#F0CFA8", "#CC9A70", "#9C6C50", "#644238"), white: fourTones("#FFFFFF", "#F6EEF0", "#D6C6D2", "#8F7A94") };
/**
 * Needs the same keys as the furs: each mouse looks up its dress by the name of its fur.
 */
const clothes = { grey: rose, brown: moss, white: blue };

// From the icon set, and how they lean.
const known = {
  pencil: ["pencil", 0], feather: ["feather", 0], ribbon: ["ribbon", 0], spoon: ["spoon", 0], toothbrush: ["toothbrush", 0], comb: ["hair-pick", 0], crayon: ["crayon", 0],
  paintbrush: ["paintbrush", 0], key: ["old-key", 0], lollipop: ["lollipop", 0], coin: ["coin", 0], ring: ["ring", 0], die: ["game-die", 0], shell: ["spiral-shell", 0],
  bell: ["bell", 0], puzzle: ["puzzle-piece", 0], chocolate: ["chocolate-bar", 0], watch: ["watch", 0], lock: ["locked", 0], glasses: ["glasses", 0], star: ["star", 0], tooth: ["tooth", 0],
  ticket: ["ticket", 0], car: ["automobile", 0], sock: ["socks", 0], umbrella: ["umbrella-on-ground", 0], clip: ["paperclip", 0], pawn: ["chess-pawn", 0],
};

/**
 * Things drawn by hand around the middle of their picture, at 0, 0; with a side of 170 they have
 * 85 each way. Later parts lie on earlier ones. An entry is a list of parts, or a group where the
 * whole thing leans, like the domino. The rim of the cap closes because 14 steps of 0.449 make
 * 6.286, nearly one full turn in radians.
 */
const own = {
  button: [circle(0, 0, 68, { color: rose, light: 8 }), circle(0, 0, 48, { color: cream, light: -5 }), [[-16, -16], [16, -16], [-16, 16], [16, 16]].map(([x, y]) => circle(x, y, 9, { fill: rose.edge }))],
  marble: [circle(0, 0, 66, { fill: roundGradient(["#FFFFFF", "#D6F2FF", "#8CCBEE"], [0.4, 0.35], 0.7), light: 8 }), shape("M-52 20C-20 -50 14 50 52 -24C44 44 -14 4 -30 44Z", { color: blue, light: 4 }), ellipse(-24, -34, 17, 10, { fill: white, opacity: 0.9, turn: -35 })],
  stamp: [group([box(-58, -68, 116, 136, { color: cream, light: 3 }), [-1, 1].map((side) => [-54, -27, 0, 27, 54].map((y) => circle(side * 58, y, 8, { fill: "#B79A86" })))]), box(-43, -54, 86, 108, { color: moss, light: 3 }), icon("bird", 0, 4, 78)],
  domino: group([box(-38, -70, 76, 140, { corner: 14, color: black, light: 7 }), box(-30, -2, 60, 4, { fill: white }), [[-18, -52], [0, -35], [18, -18], [-17, 18], [17, 18], [-17, 52], [17, 52]].map(([x, y]) => circle(x, y, 8, { fill: white }))], { turn: 12 }),
  pearl: [circle(0, 0, 58, { fill: roundGradient(["#FFFFFF", "#FFF3F6", "#E3CFE4", "#B79CC6"], [0.4, 0.35], 0.7), light: 8 }), ellipse(-20, -24, 16, 11, { fill: white, turn: -35 }), star(44, -44, 18)],
  whistle: [circle(-14, 16, 48, { color: colors.red, light: 9 }), box(-20, -34, 90, 38, { corner: 8, color: colors.red, light: 6 }), circle(-14, 16, 20, { fill: colors.red.edge }), circle(-10, 22, 11, { color: amber, light: 3 }), line("M-52 -26a18 18 0 1 1 18 -18", 8, { color: tin.deep })],
  cap: [Array.from({ length: 14 }, (_, i) => ellipse(Math.cos(i * 0.449) * 60, Math.sin(i * 0.449) * 60, 13, 13, { color: blue, light: 3 })), circle(0, 0, 60, { color: blue, light: 6 }), circle(0, 0, 42, { color: cream, light: 4 }), star(0, 2, 28)],
  thimble: [shape("M-38 -30Q-36 -66 0 -66T38 -30L50 54Q0 74 -50 54Z", { color: tin, light: 9 }), [[-20, -34], [0, -38], [20, -34], [-26, -10], [-9, -12], [9, -12], [26, -10], [-30, 14], [-10, 14], [10, 14], [30, 14]].map(([x, y]) => circle(x, y, 5, { fill: tin.edge, opacity: 0.6 })), line("M-50 46Q0 66 50 46", 12, { color: amber.base })],
  teabag: [line("M0 -30Q46 -70 54 -24", 4, { color: cream.edge }), shape("M-40 -22L-20 -40H20L40 -22V66H-40Z", { color: cream, light: 6 }), shape("M-32 8Q0 -6 32 8V58H-32Z", { fill: "#A86842", opacity: 0.75 }), box(36, -32, 36, 40, { corner: 4, color: moss, light: 3 }), icon("leafy-green", 54, -12, 26)],
  cork: [shape("M-44 -46L-36 62Q0 76 36 62L44 -46Z", { color: cork, light: 8 }), ellipse(0, -46, 44, 17, { color: cork, light: 3 }), ellipse(0, -46, 32, 11, { fill: "#8E3A56", opacity: 0.7 }), [[-18, 0], [12, -12], [20, 24], [-8, 38]].map(([x, y]) => ellipse(x, y, 6, 4, { fill: cork.edge, opacity: 0.5 }))],
  eraser: group([box(-66, -36, 132, 72, { corner: 18, color: fourTones("#FFD3E2", "#FF9CBD", "#DE6A96", "#953F70"), light: 8 }), box(-14, -38, 80, 76, { corner: 8, color: blue, light: 5 }), box(6, -38, 14, 76, { fill: white })], { turn: -14 }),
  walnut: [shape("M-64 18C-66 -34 -30 -58 0 -58S66 -34 64 18Q58 52 0 52T-64 18Z", { color: cork, light: 9 }), line("M0 -56V48M-20 -46Q-38 -10 -22 44M20 -46Q38 -10 22 44M-42 -30Q-56 4 -42 36M42 -30Q56 4 42 36", 6, { color: cork.edge, opacity: 0.55 })],
};

/**
 * Drawn around the middle, like the things. The curtain has eight strips 23 apart, from -90 to 71,
 * amber and lilac in turn, which end just within its rod at 94. Reel, fence and cheese begin near
 * the middle line, so the upper half of what is behind them stays in view.
 */
const covers = {
  drawer: [box(-92, -46, 184, 132, { corner: 12, color: colors.red, light: 6 }), box(-78, -34, 156, 108, { corner: 6, color: amber, light: 4 }), icon("fire", -34, 20, 56), circle(46, 20, 17, { color: tin, light: 5 })],
  lid: [ellipse(0, 66, 92, 18, { color: tin, light: 3 }), shape("M-88 62Q-92 -40 0 -44T88 62Z", { color: rose, light: 9 }), [[-46, 10], [0, -14], [44, 12], [-18, 38], [22, 42]].map(([x, y]) => circle(x, y, 9, { fill: white, opacity: 0.8 })), circle(0, -50, 16, { color: tin, light: 5 })],
  curtain: [box(-94, -62, 188, 14, { corner: 7, color: wood, light: 4 }), Array.from({ length: 8 }, (_, i) => shape(path`M${-90 + i * 23} -50h21q6 70 -2 134h-17q-8 -60 -2 -134Z`, { color: i % 2 ? lilac : amber, light: 4 }))],
  pocket: [shape("M-86 -44H86L80 60Q70 86 0 86T-80 60Z", { color: blue, light: 8 }), line("M-74 -28H74M-70 -28L-64 54Q-56 70 0 72T64 54L70 -28", 4, { color: cream.base }), circle(0, 14, 20, { color: cream, light: 4 }), [[-6, 14], [6, 14]].map(([x, y]) => circle(x, y, 4, { fill: ink }))],
  cupboard: [box(-90, -72, 180, 158, { corner: 12, color: moss, light: 7 }), box(-74, -56, 148, 126, { corner: 8, color: cream, light: -4 }), circle(0, 8, 44, { color: moss, light: 7 }), [[-12, -4], [12, -4], [-12, 20], [12, 20]].map(([x, y]) => circle(x, y, 7, { fill: moss.edge }))],
  tent: [shape("M-94 84V-14L0 -78L94 -14V84Z", { color: cream, light: 7 }), line("M-90 82L0 4L90 82M-90 -12L0 42L90 -12", 5, { color: cream.edge, opacity: 0.55 }), circle(0, 30, 23, { color: colors.red, light: 6 }), icon("red-heart", 0, 31, 25)],
  suitcase: [line("M-28 -44V-66Q-28 -76 -16 -76H16Q28 -76 28 -66V-44", 10, { color: wood.deep }), box(-92, -50, 184, 136, { corner: 26, color: tin, light: 8 }), box(-72, -28, 144, 92, { corner: 16, color: blue, light: 3 }), icon("fish", 0, 18, 92)],
  hanky: [shape("M-84 -30Q-50 -50 -10 -38T84 -32L76 72L40 60L10 84L-24 62L-66 80Z", { color: rose, light: 6 }), [[-50, 0], [-10, -10], [36, 0], [-34, 36], [10, 28], [52, 38]].map(([x, y]) => circle(x, y, 9, { fill: white, opacity: 0.85 }))],
  // They stand there for good.
  reel: [ellipse(0, 72, 62, 13, { color: wood, light: 4 }), box(-42, 12, 84, 62, { corner: 8, color: rose, light: 5 }), [24, 38, 52, 66].map((y) => line(path`M-40 ${y}Q0 ${y + 8} 40 ${y}`, 4, { color: rose.edge, opacity: 0.45 })), ellipse(0, 12, 60, 13, { color: wood, light: 4 })],
  fence: [[-72, -36, 0, 36, 72].map((x, i) => [box(x - 8, 14 + (i % 2) * 8, 16, 66, { corner: 3, color: cream, light: 3 }), ellipse(x, 16 + (i % 2) * 8, 12, 15, { color: colors.red, light: 4 })]), box(-88, 52, 176, 11, { corner: 4, color: cream, light: 3 })],
  cheese: icon("cheese-wedge", 0, 44, 104),
};

/**
 * home(), eye() and paw() may be called before they are written down, since function declarations
 * are hoisted, but the palettes they use may not come later. The dark is clear in its middle,
 * where the alpha is 00, and reaches A0 outside, 160 of 255 or about 63 percent. The ruler has 147
 * marks, 20 apart, from -1460 to 1460, each fifth one longer. Without the four holes nobody would
 * see the round wheel turn.
 */
const pictures = {
  home: backdrop(home()),
  eye: sprite(350, 150, eye()),
  paw: sprite(270, 610, paw()),
  candle: sprite(190, 290, [glow(0, -62, 78, { color: "#FFE08A", strength: 0.95 }), icon("candle", 0, 18, 170)]),
  dark: piece([-1920, -1920, 3840, 3840], shape("M-1920 -1920H1920V1920H-1920Z", { fill: roundGradient(["#2A174400", "#2A174400", "#2A1744A0", "#2A1744A0"], [0.5, 0.5], 0.28) }), { bleeds: true, scale: 0.125 }),
  wagon: sprite(280, 110, [line("M92 4H122", 10, { color: wood.edge }), box(-104, -26, 208, 40, { corner: 12, color: amber, light: 7 }), [-70, -24, 24, 70].map((x) => star(x, -6, 12))]),
  // What the mouse train rolls on, and where it is going.
  ruler: sprite(3000, 64, [box(-1490, -24, 2980, 48, { corner: 10, color: amber, light: 5 }), Array.from({ length: 147 }, (_, i) => line(path`M${(i - 73) * 20} -23v${i % 5 ? 12 : 22}`, 4, { color: wood.edge }))]),
  station: sprite(300, 280, icon("cheese-wedge", 0, 0, 250, { shadow: 6 })),
  wheel: sprite(76, 76, [circle(0, 0, 34, { color: lilac, light: 5 }), circle(0, 0, 22, { color: lilac, light: -3 }), [[-7, -7], [7, -7], [-7, 7], [7, 7]].map(([x, y]) => circle(x, y, 4.5, { fill: ink }))]),
};
// Each entry holds the name of the icon and its lean. At 148 in a picture of 170, the icon keeps
// 11 free on each side.
for (const [name, [drawn, turn]] of Object.entries(known)) pictures[`thing-${name}`] = sprite(170, 170, icon(drawn, 0, 0, 148, { turn, shadow: 5 }));
// The group takes a list of parts as well as a finished group, and gives them one shadow together.
// Both loops write to thing- names, so a key that stood in both tables would keep only the drawing
// from here.
for (const [name, drawn] of Object.entries(own)) pictures[`thing-${name}`] = sprite(170, 170, group(drawn, { shadow: 5 }));
for (const [name, drawn] of Object.entries(covers)) pictures[`cover-${name}`] = sprite(210, 200, group(drawn, { shadow: 6 }));
// One mouse for each fur, called with the fur and the dress of the same key.
for (const name of Object.keys(furs)) pictures[`mouse-${name}`] = sprite(190, 240, mouse(furs[name], clothes[name]));

// Copies a finished mouse, so it has to come after the loop that draws the mice; the banner needs
// the loops for the things, too.
pictures.icon = sprite(150, 150, copyOf(pictures["mouse-grey"], 0, 0, 112));
// Further down means a larger y: the cap at 128 sits above the brown mouse at 250, and the
// umbrella at 120 above the white one.
pictures.banner = banner(
  [copyOf(pictures["mouse-brown"], 130, 250, 200), copyOf(pictures["thing-cap"], 130, 128, 120), copyOf(pictures["mouse-grey"], 330, 262, 200), copyOf(pictures["thing-key"], 400, 300, 130), copyOf(pictures["mouse-white"], 530, 250, 200), copyOf(pictures["thing-umbrella"], 540, 120, 140)],
  { behind: copyOf(pictures.home, 330, 60, 1500) },
);

export default pictures;

/**
 * Draws from back to front around the middle: shadow, tail, dress, feet, ears, head, face, and the
 * paws last, so that they lie on the dress. The feet end at 113 (104 + 9), close to the lower edge
 * at 120.
 */
function mouse(fur, cloth) {
  // A side of -1 or 1 mirrors ears, eyes, cheeks and paws. The glint in the eye adds its 3 after
  // the mirroring, so it sits to the right in both eyes, at -23 and 29, as if from one light.
  return [
    contactShadow(0, 102, 58, 6),
    line("M44 84Q92 92 80 46", 9, { color: rose.base }),
    shape("M-50 106Q-56 22 0 18T50 106Z", { color: cloth, light: 9 }),
    [-26, 26].map((x) => ellipse(x, 104, 20, 9, { color: rose, light: 3 })),
    [-1, 1].map((side) => [circle(side * 52, -66, 34, { color: fur, light: 7 }), circle(side * 52, -63, 21, { color: rose, light: 3 })]),
    ellipse(0, -20, 66, 54, { color: fur, light: 11 }),
    [-1, 1].map((side) => [ellipse(side * 26, -28, 10, 13, { fill: ink }), circle(side * 26 + 3, -33, 4, { fill: white }), ellipse(side * 44, -4, 11, 7, { fill: "#FF9DB0", opacity: 0.75 })]),
    line("M-30 2L-70 -4M-30 8L-66 14M30 2L70 -4M30 8L66 14", 3, { color: fur.edge, opacity: 0.6 }),
    line("M-13 8Q-6 17 0 8Q6 17 13 8", 4, { color: ink }),
    ellipse(0, -3, 11, 8, { color: rose, light: 3 }),
    [-1, 1].map((side) => ellipse(side * 36, 54, 13, 18, { color: fur, light: 5, turn: side * -30 })),
  ];
}

// A cat's arm from above, pads towards the child.
function paw() {
  const fur = fourTones("#D6D6EA", "#A6A6C6", "#7A7AA2", "#4C4A74");
  // Kept once because it is used twice, as the arm itself and as the edge that cuts its stripes.
  const arm = "M-62 -290H62Q72 -60 84 70Q112 110 104 170Q92 246 0 250T-104 170Q-112 110 -84 70Q-72 -60 -62 -290Z";
  // The stripes run from -110 to 110, wider than the arm, which is only 124 across at its top; the
  // clip trims them to its outline. The pads come after that group and so lie on the fur. Each toe
  // is x, y and radius, and a little taller than wide.
  return [
    shape(arm, { color: fur, light: 18 }),
    group([-250, -170, -90, -10].map((y) => line(path`M-110 ${y}Q0 ${y + 44} 110 ${y}`, 20, { color: fur.deep, opacity: 0.55 })), { clip: arm }),
    ellipse(0, 128, 44, 36, { color: rose, light: 8 }), [[-64, 150, 20], [-28, 196, 22], [28, 196, 22], [64, 150, 20]].map(([x, y, r]) => ellipse(x, y, r, r * 1.15, { color: rose, light: 6 })),
  ];
}

/**
 * The eyeball is 74 high each way, more than the crack is open, so the crack cuts it like eyelids.
 * The outline is drawn last and outside the clip, where it covers the cut edges at its full width.
 */
function eye() {
  const crack = "M-166 6L-120 -30L-84 -22L-40 -56L14 -48L58 -58L96 -28L132 -30L166 4L120 30L78 26L40 56L-22 48L-66 54L-108 24Z";
  return [shape(crack, { fill: "#3B2236" }), group([ellipse(0, 0, 150, 74, { color: colors.turquoise, light: 6 }), ellipse(0, 2, 78, 50, { color: fourTones("#FFFFFF", "#FFFFFF", "#E6E0F2", "#A79DB8"), light: 5 }), circle(4, 4, 39, { color: amber, light: 5 }), circle(4, 4, 24, { fill: ink }), circle(14, -8, 9, { fill: white })], { clip: crack }), line(crack, 7, { color: wood.edge })];
}

/**
 * Measured from the upper left corner, unlike the sprites, which are measured from their middle.
 */
function home() {
  // Pairs of wallpaper colours: the light one for the wall, the deep one for its upper end and the
  // pattern.
  const papers = [["#F3D9A4", "#E7C184"], ["#CFD9A0", "#B9C786"], ["#DCC8EA", "#C8AFDC"], ["#F4C9B2", "#E7B197"], ["#BFD8D6", "#A5C5C6"]];
  // One row for each floor, with the edges of its rooms from left to right: five numbers make four
  // rooms. The rows have to match the floors below in number and order.
  const walls = [[0, 430, 900, 1290, 1920], [0, 580, 1010, 1530, 1920], [0, 390, 840, 1380, 1920], [0, 620, 1160, 1570, 1920]];
  // Where the ground of each floor is, 222 apart. A room is 226 high and so overlaps its
  // neighbours slightly; the rulers hide the seams.
  const floors = [408, 630, 852, 1074];
  // The paper is an index into the papers; the pattern is 0 for stripes, 1 for dots and 2 for
  // little roofs.
  const room = (left, right, ground, paper, pattern) => {
    const [light, deep] = papers[paper];
    const marks = [];
    // Stops 10 before the right edge, where the wall post stands. A room from 0 to 430 gets nine
    // columns, from 30 to 414.
    for (let x = left + 30; x < right - 10; x += 48) {
      // Stripes need one box for each column, the other patterns five rows, from 190 above the
      // ground to 6 above it. Since the rows are 46 apart, y % 4 changes between 0 and 2, which
      // shifts every second row of dots by 10.
      if (pattern === 0) marks.push(box(x - 9, ground - 222, 18, 222, { fill: deep, opacity: 0.6 }));
      else for (let y = ground - 190; y < ground; y += 46) marks.push(pattern === 1 ? circle(x + (y % 4) * 5, y, 7, { fill: deep }) : line(path`M${x - 9} ${y}l9 -9l9 9`, 5, { color: deep }));
    }
    // The post is centred on the right edge. The next room is painted later and covers its right
    // half, so the order from left to right matters.
    return [
      box(left, ground - 224, right - left, 226, { fill: gradient([deep, light, light]) }), marks,
      glow((left + right) / 2, ground - 130, 190, { color: "#FFF1B8", strength: 0.6 }),
      box(right - 9, ground - 224, 18, 226, { color: cork, light: 3 }),
      line(path`M${left + 12} ${ground - 200}Q${(left + right) / 2} ${ground - 150} ${right - 12} ${ground - 200}`, 4, { color: wood.deep }),
      Array.from({ length: Math.floor((right - left) / 62) }, (_, i) => {
        // Lamps hang 62 apart and begin 0.7 of a step from the left. A room 430 wide has six, at
        // about 43 to 353, so the share stays below 1.
        const share = (i + 0.7) / ((right - left) / 62);
        // Follows the sagging cord: its control point is 50 lower, which makes 2 * 50 * share * (1
        // - share), or 25 in the middle. Whoever changes the sag of the cord has to change the 100
        // here, too.
        const y = ground - 200 + 100 * share * (1 - share);
        // The paper shifts the row of colours, so it doesn't start with the same one in each room.
        return [glow(left + share * (right - left), y + 12, 24, { color: "#FFE27A", strength: 0.9 }), circle(left + share * (right - left), y + 10, 8, { color: [amber, rose, moss, lilac][(i + paper) % 4], light: 3 })];
      }),
    ];
  };
  // Overhangs the picture by 10 on both sides, which keeps its ends out of sight. Its upper edge
  // is 10 above the ground.
  const ruler = (ground) => [
    box(-10, ground - 10, 1940, 22, { color: amber, light: 4 }),
    Array.from({ length: 97 }, (_, i) => box(i * 20 + 2, ground - 8, 3, i % 5 ? 7 : 13, { fill: wood.edge, opacity: 0.7 })),
  ];
  // The order hides the joints: floorboards reach down to 186 and cover the top of the first rooms
  // at 184, and the rulers come last. As slice(1) drops the first edge, row[i] is the left edge
  // that belongs to right. On floor 1, room 2 gets paper 4 and pattern 0; neighbours beside and
  // above each other get different papers.
  return [
    box(0, 0, 1920, 1080, { fill: "#6C4638" }),
    walls.map((row, floor) => row.slice(1).map((right, i) => room(row[i], right, floors[floor], (floor * 2 + i) % 5, (floor + i) % 3))),
    [0, 1, 2, 3].map((i) => [box(i * 520 - 160, -20, 516, 206, { corner: 10, color: wood, light: 7 }), line(path`M${i * 520 - 130} 50q180 -22 440 6M${i * 520 - 140} 110q220 30 460 -4`, 5, { color: wood.deep, opacity: 0.45 }), circle(i * 520 - 130, 160, 8, { color: tin, light: 3 })]),
    floors.map(ruler),
  ];
}
