// The fish feeding game: a coral reef in the warm sea, where hungry fish of three sizes wait.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   reef                960, 540     far and middle: light from above, rocks, corals, sand
//   fish-*              300, 720 or 1130, 380; they look to the left; -asleep and -full swap in place
//   shell               300, 720 or 1130, 900, with the food above it
//   weed               1390, 900     sways about its foot
//   whale               crosses the whole picture at the end
import {
  backdrop,
  banner,
  box,
  circle,
  colors,
  contactShadow,
  copyOf,
  ellipse,
  fish,
  fishMarks,
  fourTones,
  glow,
  gradient,
  group,
  hill,
  icon,
  line,
  mascot,
  once,
  prop,
  shape,
  sprite,
} from "#art";

const coral = fourTones("#FFB7A8", "#FF7F7A", "#DC4F6E", "#97305F");
const peach = fourTones("#FFE0B0", "#FFB673", "#EE8350", "#A9504A");
const lilac = fourTones("#E2C6FF", "#B58BEB", "#8559C4", "#553A8C");
const sand = fourTones("#FFF3CF", "#F6DDA4", "#DDB67F", "#A57F6C");
const deep = fourTones("#4FB7C4", "#23849F", "#155F84", "#0E3F66");
const whaleSkin = fourTones("#86BFE0", "#4C86BB", "#335F98", "#22406F");

// Each fish differs in form, not only in colour.
const kinds = {
  clown: { color: fourTones("#FFC07A", "#FF8A2B", "#E05A24", "#A33A2E"), fins: colors.saffron, marks: fishMarks.stripes },
  tang: { color: colors.blue, fins: colors.saffron, marks: fishMarks.mask, tall: 1.08 },
  lemon: { color: fourTones("#FFF7A6", "#FFE04A", "#F3B42B", "#B9762E"), fins: fourTones("#FFFFFF", "#FFF3C4", "#F2CE7C", "#B9762E"), marks: fishMarks.dots, tall: 1.16 },
  rose: { color: fourTones("#FFC6DC", "#F777A8", "#D0468A", "#8E2C68"), fins: lilac, marks: fishMarks.scales, tall: 0.94 },
  mint: { color: fourTones("#C8F7D2", "#62D39A", "#2FA084", "#1F6A68"), fins: coral, marks: fishMarks.stripes, tall: 1 },
  plum: { color: colors.violet, fins: fourTones("#B5F3EA", "#4FD0C4", "#2497A0", "#18647A"), marks: fishMarks.dots, tall: 1.02 },
};

const pictures = {
  reef: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#7FE3DC", "#2FB3BE", "#167F9E", "#0F5C86"], [0.2, 0], [0.5, 1]) }),
    glow(420, -80, 1150, { color: "#E8FFF0", strength: 0.75 }),
    [[200, 18], [460, 8], [760, -4], [1080, -14]].map(([x, turn], i) =>
      shape("M-50 -40H50L150 1000H-170Z", { fill: gradient([[0, "#FFFFFF", 0.26], [1, "#FFFFFF", 0]]), at: [x, 0], turn, opacity: 0.8 - i * 0.12 }),
    ),
    hill([760, 660, 720, 600, 700, 560, 640, 540], 1090, { color: fourTones("#48AFC0", "#2B8CA8", "#1F7396", "#155A80"), opacity: 0.75 }),
    [[140, 760, 1.1], [560, 770, 0.8], [1010, 748, 0.9], [1500, 700, 1.3], [1850, 690, 1]].map(([x, y, size], i) =>
      branch(x, y, size, [lilac, coral, peach][i % 3], { opacity: 0.62 }),
    ),
    hill([900, 830, 862, 840, 850, 800, 780, 800], 1090, { color: deep }),
    branch(60, 900, 1.5, coral),
    branch(1560, 860, 1.35, peach),
    branch(1850, 850, 1.7, lilac),
    brain(500, 872, 1, peach),
    brain(960, 880, 0.8, coral),
    hill([1010, 960, 980, 950, 970, 940, 960], 1090, { color: sand }),
    [[120, 1030], [560, 1046], [900, 1010], [1300, 1040], [1480, 1000]].map(([x, y]) => ellipse(x, y, 60, 8, { fill: sand.deep, opacity: 0.4, blur: 4 })),
    once(group(icon("spiral-shell", 0, 0, 74), { at: [92, 1024], turn: -14 })),
    starfish(1440, 1030, 0.8),
  ]),
  shell: sprite(300, 220, shell()),
  weed: sprite(160, 420, weed()),
  crab: sprite(170, 130, [contactShadow(2, 48, 64, 9), icon("crab", 0, 0, 126)]),
  bubble: sprite(250, 250, bubble(112)),
  "bubble-small": sprite(60, 60, bubble(24)),
  octopus: sprite(270, 270, [
    icon("octopus", 0, 0, 258),
    [-26, 26].map((x) => [ellipse(x, -14, 17, 21, { fill: "#FFFFFF" }), circle(x + 2, -10, 11, { fill: "#2E2144" }), circle(x + 6, -16, 4, { fill: "#FFFFFF" })]),
    line("M-16 20Q0 36 16 20", 6, { color: "#8E2C4E" }),
    [-48, 48].map((x) => ellipse(x, 14, 12, 8, { fill: "#FF6E8E", opacity: 0.6 })),
  ]),
  hat: sprite(130, 160, [
    shape("M0 -52L46 60Q0 76 -46 60Z", { color: colors.turquoise, light: 8 }),
    group([[-30, -6], [14, 16], [-14, 40], [30, 48], [4, -22]].map(([x, y], i) => circle(x, y, 9, { fill: ["#FFD935", "#FFFFFF", "#FF8FB4"][i % 3] })), { clip: "M0 -52L46 60Q0 76 -46 60Z" }),
    circle(0, -54, 17, { color: colors.saffron, light: 5 }),
  ]),
  shrimp: prop("shrimp", 200),
  star: sprite(230, 230, biscuit()),
  whale: sprite(1780, 760, whaleShark(), { scale: 0.8 }),
};

for (const [name, kind] of Object.entries(kinds)) {
  pictures[`fish-${name}`] = sprite(420, 340, fish(kind, "awake"));
  pictures[`fish-${name}-asleep`] = sprite(420, 340, fish(kind, "asleep"));
  pictures[`fish-${name}-full`] = sprite(420, 340, fish(kind, "full"));
}

pictures.icon = prop("tropical-fish", 150);
pictures.banner = banner(
  [
    copyOf(pictures["fish-clown"], 180, 160, 280),
    copyOf(pictures["fish-lemon"], 380, 250, 190),
    copyOf(pictures["fish-tang"], 340, 90, 120),
    mascot(552, 388, 270, { outfit: "Swim", face: "laughing" }),
  ],
  { behind: copyOf(pictures.reef, 380, 200, 980) },
);

export default pictures;

function branch(x, ground, size, color, look) {
  const arms = "M0 0Q-6 -60 -40 -96M-18 -56Q-60 -70 -76 -112M0 -30Q10 -80 6 -140M4 -76Q40 -100 44 -146M2 -44Q50 -60 76 -100";
  const tips = [[-40, -96], [-76, -112], [6, -140], [44, -146], [76, -100]];
  return group([line(arms, 24, { color: color.base, light: 7 }), tips.map(([a, b]) => circle(a, b, 15, { color, light: 4 }))], { at: [x, ground], scale: size, ...look });
}

function brain(x, ground, size, color) {
  return group(
    [
      contactShadow(0, 4, 96, 14, { opacity: 0.4 }),
      shape("M-92 0C-100 -70 -40 -100 4 -98C60 -98 104 -60 92 0Z", { color, light: 14 }),
      line("M-70 -20q10 -40 40 -30t30 -30M-20 -12q10 -30 36 -22t40 -30M40 -10q8 -20 34 -20", 7, { color: color.deep, opacity: 0.55 }),
    ],
    { at: [x, ground], scale: size },
  );
}

function starfish(x, y, size) {
  const arm = (turn) => group(shape("M-22 10C-20 -30 -10 -66 0 -74C10 -66 20 -30 22 10Z", { color: coral, light: 6 }), { turn });
  return group(
    [
      [0, 72, 144, 216, 288].map(arm),
      circle(0, 0, 26, { color: coral, light: 5 }),
      [0, 72, 144, 216, 288].map((turn) => group(circle(0, -42, 6, { fill: "#FFE3CC" }), { turn })),
      [-9, 9].map((eye) => circle(eye, -6, 5, { fill: "#3B2347" })),
      line("M-8 8q8 8 16 0", 4, { color: "#3B2347" }),
    ],
    { at: [x, y], scale: size },
  );
}

/** A star-shaped biscuit with icing and sprinkles; no face, for it is eaten. */
function biscuit() {
  const star = (radius) => {
    const tip = (i) => [Math.sin((i * Math.PI) / 5), -Math.cos((i * Math.PI) / 5)].map((part) => part * radius * (i % 2 ? 0.66 : 1.12));
    const between = (i) => tip(i).map((part, axis) => ((part + tip(i + 1)[axis]) / 2).toFixed(1));
    return `M${between(0)}${Array.from({ length: 10 }, (_, i) => `Q${tip(i + 1).map((part) => part.toFixed(1))} ${between(i + 1)}`).join("")}Z`;
  };
  const sprinkles = [[0, -52, 20, "#FFF3CF"], [44, -14, 80, "#4FD0C4"], [-44, -16, -50, "#FFE04A"], [26, 38, -30, "#FFF3CF"], [-28, 36, 40, "#4FD0C4"], [2, -6, -70, "#FFE04A"]];
  return [
    shape(star(106), { color: fourTones("#FFE0A3", "#F2B765", "#D08A45", "#8E5436"), light: 12 }),
    shape(star(82), { color: fourTones("#FFD3E4", "#F98DB8", "#DB5C95", "#97305F"), light: 7 }),
    sprinkles.map(([x, y, turn, fill]) => box(-10, -4, 20, 8, { fill, corner: 4, at: [x, y], turn })),
  ];
}

/** An open shell that holds the food. */
function shell() {
  const rib = (x) => line(`M0 66Q${x * 0.5} 20 ${x} -6`, 6, { color: "#E79BB2", opacity: 0.6 });
  return [
    contactShadow(6, 74, 118, 14, { opacity: 0.4 }),
    shape("M0 74C-70 74 -126 34 -132 -6C-112 -24 -92 -10 -78 -22C-60 -36 -40 -16 -22 -28C-8 -36 8 -36 22 -28C40 -16 60 -36 78 -22C92 -10 112 -24 132 -6C126 34 70 74 0 74Z", {
      color: fourTones("#FFF6F2", "#FFD3DA", "#F2A4B8", "#B56A8A"),
      light: 11,
    }),
    [-100, -60, -20, 20, 60, 100].map(rib),
    ellipse(0, -4, 104, 13, { fill: "#FFFFFF", opacity: 0.45, blur: 5 }),
  ];
}

function weed() {
  const green = fourTones("#B9F08A", "#5CC470", "#2E8C6C", "#1D5D5C");
  return [[-30, 150, 6], [26, 190, -5], [0, 130, 0]].map(([x, height, turn]) =>
    shape(`M${x - 15} 200C${x - 46} ${200 - height} ${x + 40} ${150 - height} ${x} ${-height}C${x + 46} ${60 - height} ${x - 10} ${200 - height / 2} ${x + 17} 200Z`, { color: green, light: 7, turn }),
  );
}

function bubble(radius) {
  return [
    circle(0, 0, radius, { fill: gradient([[0, "#FFFFFF", 0.35], [0.6, "#BFF6FF", 0.14], [1, "#FFFFFF", 0.4]]) }),
    line(`M${-radius * 0.94} 0a${radius * 0.94} ${radius * 0.94} 0 1 1 0 1`, Math.max(2, radius * 0.05), { color: "#FFFFFF", opacity: 0.75 }),
    ellipse(radius * -0.42, radius * -0.48, radius * 0.24, radius * 0.13, { fill: "#FFFFFF", opacity: 0.9, turn: -38 }),
  ];
}

/** The gentlest giant of the sea. It swims to the left; there is room on its back. */
function whaleShark() {
  const body = "M-820 40C-820 -70 -640 -150 -360 -160C-40 -170 300 -110 560 -20C600 -4 620 20 590 40C380 130 60 210 -280 210C-600 210 -820 150 -820 40Z";
  const spots = [];
  for (let row = 0; row < 5; row++) {
    for (let i = 0; i < 17; i++) spots.push([-640 + i * 72 + (row % 2) * 36, -126 + row * 44 + Math.abs(i - 5) * 6, 9 + ((i * 7 + row * 3) % 5) * 1.8]);
  }
  return [
    shape("M540 10C640 -40 760 -220 830 -250C850 -150 770 -60 720 10C770 80 800 170 770 240C690 200 620 90 540 50Z", { color: whaleSkin, light: 18 }),
    shape("M130 -120C170 -230 250 -270 300 -262C290 -200 300 -130 330 -90Z", { color: whaleSkin, light: 12 }),
    shape(body, { color: whaleSkin, light: 30 }),
    group([shape("M-840 70C-600 130 -200 150 620 40L600 260H-860Z", { fill: "#EAF6FA", opacity: 0.85, blur: 8 }), spots.map(([x, y, r]) => circle(x, y, r, { fill: "#E3F6FF", opacity: 0.75 }))], { clip: body }),
    shape(body, { fill: "none", light: { depth: 26, rim: 0.4, shade: 0.35 } }),
    shape("M-240 120C-180 190 -120 300 -30 330C20 270 -20 160 -90 110Z", { color: whaleSkin, light: 16 }),
    [-330, -300, -270].map((x) => line(`M${x} 10q20 50 0 96`, 8, { color: whaleSkin.edge, opacity: 0.45 })),
    circle(-650, 6, 30, { fill: "#FFFFFF" }),
    circle(-656, 8, 20, { fill: "#1F2A55" }),
    circle(-664, 0, 8, { fill: "#FFFFFF" }),
    ellipse(-616, 56, 36, 18, { fill: "#FF9FB4", opacity: 0.5, blur: 6 }),
    line("M-806 62Q-740 122 -620 104", 12, { color: "#2B4677" }),
  ];
}
