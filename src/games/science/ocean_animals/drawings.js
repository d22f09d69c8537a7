// The ocean: a reef by night. The child's finger wakes the plankton, and whoever lives here flares up in its own colour.
//
// Animals look to the right; they are bent while they swim, so each is one picture. water lies behind all, four times as large
// as it is baked, and goes with the camera. wall-1 and wall-2 stand at both sides; cave is the end of the way.
import {
  banner,
  box,
  circle,
  circleOutline,
  closedCurve,
  colors,
  copyOf,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  line,
  mascot,
  piece,
  roundGradient,
  shape,
  sprite,
} from "#art";

/**
 * Calls make with the index alone, from 0 to count - 1, and gives the results back as a list; a
 * count of 0 gives an empty one. Patterns are worked out from that index and not by chance, so a
 * drawing comes out alike each time.
 */
const times = (count, make) => Array.from({ length: count }, (_, i) => make(i));

/**
 * The three circles are drawn around 0, 0 and only then put in place, so size changes the eye
 * without shifting it. They go from back to front: white, pupil, glint. The pupil sits 2 to the
 * right and 1 down, which turns the look slightly forward.
 */
const eye = (x, y, size = 1) =>
  group([circle(0, 0, 14, { fill: "#FFFFFF" }), circle(2, 1, 10, { fill: "#1B1533" }), circle(-1, -4, 4, { fill: "#FFFFFF" })], { at: [x, y], scale: size });
/**
 * x is the middle of the mouth, y the height of its left corner; the right corner lies 3 higher,
 * which makes it a little crooked. The curve only goes about halfway to its control point:
 * smile(2, 8) runs from -11, 8 to 15, 5 with the control point at 18.4, and passes 12.45 in the
 * middle.
 */
const smile = (x, y, width = 26, color = "#3B2A5E") => line(`M${x - width / 2} ${y}Q${x} ${y + width * 0.4} ${x + width / 2} ${y - 3}`, 5, { color });
/**
 * Half transparent and blurred, so the skin shows through and no rim is seen. It has to be listed
 * after the body or head it lies on.
 */
const cheek = (x, y) => ellipse(x, y, 13, 8, { fill: "#FF8FB0", opacity: 0.55, blur: 3 });

/**
 * Name to width, height and a function that draws. The order of the three counts: the loop below
 * unpacks them by place, and the icon takes the function as octopus[2]. Coordinates start from the
 * middle of the picture, so a width of 340 leaves -170 to 170. The names are also those by which
 * SeaKind.Picture asks for a picture, so a new name here needs the same one in the animals table.
 */
const animals = {
  dolphin: [340, 200, () => {
    // Tones go from the lightest to the darkest. Tail and back fin are listed before the body,
    // which hides where they begin; the flipper comes after the pale belly, since it lies over it.
    // The mouth repeats the darkest tone by hand and must be changed along with it.
    const grey = fourTones("#B9D6F2", "#7FA6CF", "#5478A8", "#2C4674");
    return [
      shape("M-118 4C-140 -8 -156 -20 -162 -34C-140 -34 -122 -24 -112 -8C-124 10 -140 24 -160 30C-150 14 -136 8 -118 4Z", { color: grey, light: 5 }),
      shape("M-10 -56C-14 -84 -34 -94 -50 -94C-40 -76 -44 -58 -50 -44Z", { color: grey, light: 5 }),
      shape("M-124 2C-80 -58 -10 -72 50 -52C92 -38 112 -16 154 -8Q160 2 150 8C120 12 108 22 84 30C20 52 -60 36 -124 2Z", { color: grey, light: 10 }),
      shape("M150 6C120 10 108 22 84 30C30 48 -40 40 -92 16C-20 24 60 10 152 4Z", { fill: "#FFE9EE", opacity: 0.92 }),
      shape("M20 30C6 58 -14 72 -36 74C-34 52 -26 38 -16 26Z", { color: grey, light: 5 }),
      eye(80, -16, 0.9),
      line("M150 2Q124 12 104 8", 5, { color: "#2C4674" }),
      cheek(68, 4),
    ];
  }],
  turtle: [290, 270, () => {
    // The turtle is seen from above, so it mirrors at the line y = 0: flippers, plates and eyes
    // have their counterpart at the opposite y. Flippers and head come before the shell, which
    // covers where they join.
    const skin = fourTones("#D6EFA4", "#9CC76A", "#6A9A4C", "#355C38");
    // The plates on this shell are seven six-cornered shapes whose corners lie 23 to the side and
    // up to about 16.5 up and down. In the middle row they stand 50 apart, which leaves 4 between
    // them: the one at -56 ends at -33, the one at -6 begins at -29.
    const shell = fourTones("#E9C98A", "#A98248", "#76592F", "#3F3320");
    // Only the upper flipper is written down; the lower one comes from negating the second number
    // of each pair, so that "M40 -50" becomes "M40 50". That works only with whole numbers, in
    // pairs parted by a single space, and with absolute commands that take x and y. An H, a V or a
    // decimal point would bend the mirrored one out of shape.
    const fin = "M40 -50C60 -110 20 -130 -30 -128C-10 -104 -14 -76 -4 -44Z";
    // Mirrored in the same way as the front flipper, so the same rules hold for how its path is
    // written.
    const back = "M-70 -40C-96 -66 -116 -66 -130 -58C-116 -44 -102 -30 -78 -18Z";
    return [
      shape(fin, { color: skin, light: 6 }),
      shape(fin.replace(/(-?\d+) (-?\d+)/g, (_, x, y) => `${x} ${-y}`), { color: skin, light: 6 }),
      shape(back, { color: skin, light: 5 }),
      shape(back.replace(/(-?\d+) (-?\d+)/g, (_, x, y) => `${x} ${-y}`), { color: skin, light: 5 }),
      ellipse(108, 0, 34, 27, { color: skin, light: 7 }),
      ellipse(-6, 0, 92, 74, { color: shell, light: 11 }),
      [[-6, 0], [-56, 0], [44, 0], [-32, -38], [20, -38], [-32, 38], [20, 38]].map(([x, y]) =>
        shape(closedCurve(times(6, (i) => [Math.cos((i * Math.PI) / 3) * 23, Math.sin((i * Math.PI) / 3) * 19])), { color: fourTones("#F6DDA4", "#C39A5A", "#8F6C3A", "#5A4426"), light: 4, at: [x, y] }),
      ),
      eye(118, -11, 0.7),
      eye(118, 11, 0.7),
    ];
  }],
  dugong: [370, 210, () => {
    // Tail and stalks go furthest out, to -172 and 172, where the width of 370 ends at 185 on both
    // sides: there is little room to make either longer. The pale muzzle is listed after the body,
    // and nostrils and stalks after the muzzle, or it would cover them.
    const grey = fourTones("#E2D3CC", "#AE9A98", "#7F6E76", "#4A3F50");
    return [
      shape("M-124 -2C-150 -26 -162 -30 -172 -44C-146 -46 -122 -30 -110 -10C-122 12 -146 32 -170 34C-162 18 -148 12 -124 -2Z", { color: grey, light: 6 }),
      shape("M-128 -4C-100 -56 -20 -82 60 -66C110 -56 148 -36 154 0C158 30 146 46 126 46C104 46 98 34 76 40C0 62 -90 46 -128 -4Z", { color: grey, light: 12 }),
      shape("M120 -18Q160 -16 158 20Q156 48 130 50Q106 46 110 16Z", { color: fourTones("#F6E6DE", "#CDB6B0", "#A08A90", "#5E5064"), light: 7 }),
      shape("M30 34C26 64 8 82 -14 84C-16 62 -10 44 0 34Z", { color: grey, light: 6 }),
      circle(136, 6, 5, { fill: "#5E5064" }),
      circle(150, 8, 5, { fill: "#5E5064" }),
      eye(92, -26, 0.72),
      cheek(96, -2),
      line("M140 44C150 66 166 70 172 88M132 46C136 66 140 78 138 92", 7, { color: "#5FC27A" }),
    ];
  }],
  "whale-shark": [600, 250, () => {
    // Tail and back fin lie behind the body, the side fin, the mouth and the gills before it.
    // Mouth and gills use the darkest tone, written out by hand.
    const blue = fourTones("#8FC0E6", "#4A7FB5", "#2F5A8C", "#173358");
    // Used twice, as the body and as the edge at which its pattern is cut off, so the two cannot
    // drift apart. The pattern relies on that: the pale belly reaches to x = 320, while the body
    // ends near 276. The 52 dots stand in 4 rows of 13, every second row shifted by 16, about half
    // a gap. Dot 14, for example, is in column 1 of row 1, at -196 + 33 + 16 = -147 and -74 + 27 =
    // -47.
    const body = "M-220 -6C-150 -66 -20 -92 120 -84C210 -78 268 -50 276 -14C282 18 240 42 170 56C40 78 -130 56 -220 -6Z";
    return [
      shape("M-210 -4C-240 -40 -256 -84 -286 -104C-284 -56 -272 -28 -252 -6C-268 12 -278 40 -276 64C-252 52 -230 28 -206 6Z", { color: blue, light: 7 }),
      shape("M-30 -84C-38 -112 -62 -120 -84 -120C-74 -102 -78 -86 -84 -72Z", { color: blue, light: 5 }),
      shape(body, { color: blue, light: 12 }),
      group(
        [
          ellipse(60, 62, 260, 34, { fill: "#EAF6FF", opacity: 0.9, blur: 6 }),
          times(52, (i) => circle(-196 + (i % 13) * 33 + (Math.floor(i / 13) % 2) * 16, -74 + Math.floor(i / 13) * 27, 5.5, { fill: "#F4FBFF", opacity: 0.9 })),
          times(11, (i) => line(`M${-170 + i * 34} -90Q${-160 + i * 34} -30 ${-176 + i * 34} 40`, 3, { color: "#DDF1FF", opacity: 0.4 })),
        ],
        { clip: body },
      ),
      shape("M90 40C70 84 30 108 -6 112C6 84 20 60 40 44Z", { color: blue, light: 6 }),
      line("M274 -14Q246 16 196 14", 8, { color: "#173358" }),
      eye(206, -16, 1),
      line("M134 -20V30M118 -18V30M102 -16V30", 5, { color: "#173358", opacity: 0.5 }),
    ];
  }],
  octopus: [270, 310, () => {
    // The arms take single tones out of this set, since a line has no shading of its own here;
    // head and arms thus keep the same red.
    const red = fourTones("#FFB79A", "#E0613F", "#B23C3A", "#6C1C34");
    // The same line twice, 27 wide in the dark tone and 19 wide in the base tone above it, leaves
    // a rim of 4 on both sides. It starts at half of x, so the arms fan out from under the head.
    // length is the height at which the tip ends, not how long the arm is: arm(-86, -24, 108) goes
    // from -43, 10 to -95.6, 108. The suckers stand at 50, 66, 82 and 98, so a length below 98
    // would leave the last one in the open water.
    const arm = (x, bend, length) => [
      line(`M${x * 0.5} 10C${x} 60 ${x + bend} 80 ${x + bend * 0.4} ${length}`, 27, { color: red.deep }),
      line(`M${x * 0.5} 10C${x} 60 ${x + bend} 80 ${x + bend * 0.4} ${length}`, 19, { color: red.base }),
      times(4, (i) => circle(x + bend * 0.45, 50 + i * 16, 4, { fill: "#FFD9C6", opacity: 0.9 })),
    ];
    // The left four mirror the right four: x and bend change their sign, the length stays. The
    // arms come first so that the head, which reaches down to 28, covers their beginnings at 10.
    // The longest tips end at 132, and with half the line's width at 145.5, inside the 155 that
    // the height of 310 allows.
    return [
      [[-86, -24, 108], [-62, 16, 124], [-38, -18, 128], [-13, 12, 132], [13, -12, 132], [38, 18, 128], [62, -16, 124], [86, 24, 108]].map((a) => arm(...a)),
      shape("M-74 -40C-86 -120 86 -120 74 -40C70 0 62 26 0 28S-70 0 -74 -40Z", { color: red, light: 12 }),
      [[-40, -78], [6, -92], [44, -70], [-8, -60]].map(([x, y]) => circle(x, y, 8, { fill: "#FFD9C6", opacity: 0.65 })),
      eye(-26, -20, 1.15),
      eye(28, -20, 1.15),
      smile(2, 8),
      cheek(-52, 2),
      cheek(54, 2),
    ];
  }],
  cuttlefish: [300, 190, () => {
    // The fringe is a pale, larger ellipse under the brown one: 118 by 68 against 100 by 50 leaves
    // 18 showing all around. The arms begin at x = 70 and are listed before the head, which hides
    // that end. The pupils are wavy lines rather than circles, so eye is not used here.
    const brown = fourTones("#F3D0A8", "#B98058", "#8A5640", "#4C2C34");
    return [
      ellipse(-26, 0, 118, 68, { color: fourTones("#FFFFFF", "#D9F2F6", "#A6CFE0", "#6A93B8"), opacity: 0.75, light: 5 }),
      times(5, (i) => line(`M70 ${-26 + i * 13}C100 ${-30 + i * 15} 120 ${-22 + i * 13} 140 ${-28 + i * 16}`, 13, { color: i % 2 ? brown.deep : brown.base })),
      ellipse(-26, 0, 100, 50, { color: brown, light: 10 }),
      times(7, (i) => line(`M${-104 + i * 25} -40Q${-92 + i * 25} 0 ${-104 + i * 25} 40`, 8, { color: brown.edge, opacity: 0.45 })),
      ellipse(62, 0, 38, 42, { color: brown, light: 8 }),
      [-22, 22].map((y) => [ellipse(70, y, 15, 13, { fill: "#FFF6D8" }), line(`M61 ${y - 3}q4 9 8 1q4 9 9 -1`, 5, { color: "#1B1533" })]),
    ];
  }],
  clownfish: [230, 180, () => {
    const dark = fourTones("#8C5A44", "#4A2C30", "#2E1A26", "#160A16");
    // Tail and side fin take the whole set, the two patches on the body only its flat base tone,
    // so they match without a shading of their own.
    const yellow = fourTones("#FFF3A0", "#FFC82E", "#F39A1E", "#B0601A");
    // Body and clip in one, as with the whale shark. The white bands are simply drawn from -70 to
    // 70, higher than the fish, and the clip trims them to the curve of its back and belly.
    const body = "M-66 0C-50 -56 20 -66 62 -34C84 -18 92 -6 92 4C88 24 70 44 40 52C-6 62 -50 44 -66 0Z";
    return [
      shape("M-54 0C-70 -40 -92 -48 -108 -46C-100 -20 -100 18 -108 44C-90 46 -68 36 -54 0Z", { color: yellow, light: 6 }),
      shape("M-20 -48C-4 -78 40 -76 58 -42Z", { color: dark, light: 4 }),
      shape(body, { color: dark, light: 10 }),
      group(
        [
          ellipse(70, 26, 60, 44, { fill: yellow.base }),
          ellipse(10, 56, 70, 18, { fill: yellow.base }),
          shape("M28 -70C12 -20 12 24 30 70H52C34 24 34 -20 50 -70Z", { fill: "#FFFFFF" }),
          shape("M-30 -70C-44 -20 -44 24 -28 70H-8C-24 24 -24 -20 -10 -70Z", { fill: "#FFFFFF" }),
        ],
        { clip: body },
      ),
      shape("M2 12C-14 30 -16 44 -8 54C8 48 18 34 18 18Z", { color: yellow, light: 4 }),
      eye(64, -6, 0.95),
      smile(80, 18, 18),
    ];
  }],
  seahorse: [190, 290, () => {
    // The curled tail is one path drawn twice, 22 and 14 wide, which gives it a rim of 4; both
    // copies must be changed together. It is listed before the body, which covers its upper end.
    // The five stripes on the back follow 18 below one another, from -24 to 48.
    const gold = fourTones("#FFF0A6", "#F5BE3C", "#D98A28", "#8A4A22");
    return [
      shape("M-44 -20C-86 -34 -92 10 -52 22Z", { color: fourTones("#FFFFFF", "#FFE9B0", "#F0BE6A", "#B07A38"), light: 4 }),
      line("M-10 56C-18 96 20 108 24 82C26 66 2 66 4 82", 22, { color: gold.deep }),
      line("M-10 56C-18 96 20 108 24 82C26 66 2 66 4 82", 14, { color: gold.base }),
      shape("M-24 -70C-54 -40 -58 20 -30 68C-16 82 8 74 12 50C50 40 48 -10 20 -34Z", { color: gold, light: 10 }),
      ellipse(20, 10, 30, 38, { color: fourTones("#FFF9D8", "#FFDE82", "#EFAE4A", "#A5622A"), light: 8 }),
      times(5, (i) => line(`M${-42 + i * 3} ${-24 + i * 18}Q-22 ${-16 + i * 18} -6 ${-24 + i * 18}`, 5, { color: gold.deep, opacity: 0.7 })),
      shape("M-34 -84C-34 -124 26 -128 32 -92L78 -84Q88 -74 78 -66L30 -62C10 -40 -34 -48 -34 -84Z", { color: gold, light: 9 }),
      shape("M-20 -112L-26 -134L-6 -122L4 -140L14 -118Z", { color: gold, light: 3 }),
      eye(10, -90, 0.95),
      cheek(24, -70),
    ];
  }],
  ray: [340, 250, () => {
    // The spots look scattered but are reckoned: multiplying by 47 and 31 and taking the remainder
    // by 110 and 120 jumps about without hitting a place twice. Spot 3 has 141 % 110 = 31 and 93 %
    // 120 = 93, and so lies at 1, 33. No clip holds them here, so a wider range could put some
    // beside the body.
    const sand = fourTones("#FFEBC2", "#D9B27C", "#A88058", "#5E4440");
    return [
      line("M-70 0C-110 6 -130 -14 -160 -6", 11, { color: sand.deep }),
      shape("M128 0C100 -30 60 -96 -10 -112C-34 -80 -58 -40 -78 0C-58 40 -34 80 -10 112C60 96 100 30 128 0Z", { color: sand, light: 12 }),
      times(13, (i) => circle(-30 + ((i * 47) % 110), -60 + ((i * 31) % 120), 6, { fill: sand.edge, opacity: 0.35 })),
      eye(84, -20, 0.9),
      eye(84, 20, 0.9),
      line("M104 -8Q112 0 104 8", 5, { color: "#5E4440" }),
    ];
  }],
  puffer: [240, 210, () => {
    // 18 spikes at 20 degrees make the full circle; with another count the angle has to change
    // too. They reach from 72 to 92, and the body with its radius of 78, listed later, covers
    // their feet, so 14 of them stick out. The spots have a y of at most -58 + 69 = 11, which
    // keeps the lower belly plain.
    const pale = fourTones("#FFFFFF", "#E6E4D8", "#B8B6B8", "#6E6A80");
    return [
      times(18, (i) => shape("M-7 -72L0 -92L7 -72Z", { color: pale, turn: i * 20 })),
      shape("M-66 0C-86 -26 -100 -28 -108 -24C-102 -8 -102 8 -108 24C-98 28 -84 24 -66 0Z", { color: fourTones("#FFF3A0", "#FFD24E", "#E9A02E", "#A5661A"), light: 4 }),
      circle(0, 0, 78, { color: pale, light: 12 }),
      times(16, (i) => circle(-50 + ((i * 37) % 100), -58 + ((i * 53) % 70), 6, { fill: "#4C4666", opacity: 0.75 })),
      shape("M-4 18C-26 28 -34 44 -26 58C-8 54 8 42 10 26Z", { color: fourTones("#FFF3A0", "#FFD24E", "#E9A02E", "#A5661A"), light: 4 }),
      eye(40, -18, 1.3),
      ellipse(74, 12, 12, 10, { color: "#FFC9B4", light: 3 }),
      cheek(48, 16),
    ];
  }],
  seal: [330, 200, () => {
    // The eye is drawn by hand, large and dark with no white around it, in place of the shared
    // one. Whiskers come after muzzle and nose so that they lie on top.
    const silver = fourTones("#F6F8FF", "#BFC8D8", "#8C96AE", "#48506E");
    // The spots are strewn by remainders and may cross the outline, for they are cut off at this
    // same path.
    const body = "M-116 14C-90 -40 0 -62 60 -58C110 -56 134 -30 132 -2C130 28 104 40 74 42C0 62 -70 52 -116 14Z";
    return [
      shape("M-104 12C-130 -14 -150 -16 -162 -10C-152 4 -150 10 -142 16C-152 26 -156 38 -150 48C-132 48 -114 36 -104 12Z", { color: silver, light: 5 }),
      shape(body, { color: silver, light: 12 }),
      group(times(15, (i) => ellipse(-84 + ((i * 41) % 140), -46 + ((i * 29) % 60), 9, 7, { fill: "#48506E", opacity: 0.5 })), { clip: body }),
      shape("M20 36C10 62 -8 76 -28 78C-28 58 -20 44 -10 36Z", { color: silver, light: 5 }),
      ellipse(118, 6, 24, 18, { color: "#F4F6FF", light: 5 }),
      ellipse(128, -4, 9, 6, { fill: "#2A2444" }),
      circle(94, -16, 15, { fill: "#1B1533" }),
      circle(90, -21, 5, { fill: "#FFFFFF" }),
      line("M120 10L158 4M120 14L158 18M118 18L150 32", 3, { color: "#48506E" }),
      cheek(92, 12),
    ];
  }],
  beluga: [460, 190, () => {
    // The upper row of plates follows the arch of the back: its height is lowered by 2 for each
    // step away from plate 7, so plate 0 sits at -30, plate 7 at -44 and plate 10 at -38. The row
    // along the side is level, and closer together, at 24 instead of 26.
    const grey = fourTones("#C9D2DC", "#8590A2", "#5A6478", "#2C3346");
    // Also the clip for the white belly, which would otherwise run on to x = 260, past the snout
    // at 214.
    const body = "M-176 -4C-120 -44 0 -56 110 -44C160 -38 200 -22 214 0C190 16 150 26 110 30C0 44 -110 32 -176 -4Z";
    return [
      shape("M-164 -4C-190 -34 -206 -66 -226 -76C-222 -40 -210 -16 -196 2C-204 18 -204 28 -200 38C-184 30 -172 18 -160 4Z", { color: grey, light: 5 }),
      shape("M-110 -38C-114 -60 -130 -66 -144 -64C-138 -50 -140 -40 -144 -26Z", { color: grey, light: 4 }),
      shape(body, { color: grey, light: 11 }),
      group(ellipse(40, 34, 220, 22, { fill: "#FFFFFF", opacity: 0.85, blur: 4 }), { clip: body }),
      times(11, (i) => shape("M-10 5L0 -9L10 5Z", { color: "#F4F0E4", light: 2, at: [-128 + i * 26, -44 + Math.abs(i - 7) * 2] })),
      times(11, (i) => shape("M-8 5L0 -7L8 5Z", { color: "#F4F0E4", light: 2, at: [-128 + i * 24, -4] })),
      shape("M90 26C78 48 60 58 40 58C44 42 54 32 66 26Z", { color: grey, light: 4 }),
      line("M178 16L174 44M186 14L186 42M194 12L198 38M202 8L210 32", 4, { color: "#F4F0E4" }),
      eye(160, -14, 0.75),
    ];
  }],
  kutum: [290, 150, () => {
    const silver = fourTones("#FFFFFF", "#C9D6DE", "#8AA2AE", "#3E5A66");
    // Clips the dark back and the scales. The scales are 30 small arcs in rows of 8, the last row
    // having 6, and every second row is shifted by 9, half a gap. Scale 9 begins at -66 + 18 + 9 =
    // -39 and -22 + 15 = -7. The arcs are 14 high and the rows 15 apart, so they almost touch.
    const body = "M-92 0C-60 -44 20 -54 80 -34C104 -26 122 -8 126 2C118 18 96 32 70 38C10 50 -56 38 -92 0Z";
    return [
      shape("M-82 0C-104 -40 -122 -48 -136 -48C-126 -24 -126 22 -136 46C-120 46 -102 38 -82 0Z", { color: fourTones("#C9D6DE", "#8AA2AE", "#5A7480", "#2C444E"), light: 5 }),
      shape("M-10 -46C-4 -70 26 -70 40 -44Z", { color: silver, light: 4 }),
      shape(body, { color: silver, light: 10 }),
      group([ellipse(0, -50, 130, 26, { fill: "#3E6A62", opacity: 0.7, blur: 6 }), times(30, (i) => line(`M${-66 + (i % 8) * 18 + (Math.floor(i / 8) % 2) * 9} ${-22 + Math.floor(i / 8) * 15}q9 7 0 14`, 3, { color: "#5A7480", opacity: 0.6 }))], { clip: body }),
      eye(88, -6, 0.8),
      smile(114, 10, 16),
    ];
  }],
  kilka: [340, 230, () => {
    // A whole shoal in one picture: 13 fish, so small that a dot has to do for an eye.
    const silver = fourTones("#FFFFFF", "#D4ECF8", "#8FBAD4", "#3E6C94");
    return times(13, (i) => {
      // Four to a row, 70 apart, odd rows shifted by 34, and up to 18 of extra depth so that it
      // does not look like a grid. Fish 5 lands at -122 + 70 + 34 = -18 and -78 + 50 + 18 = -10;
      // fish 12 is alone in the last row. With tail and nose they span -166 to 156, so the width
      // of 340 has hardly any room left on the left.
      const [x, y] = [-122 + (i % 4) * 70 + (Math.floor(i / 4) % 2) * 34, -78 + Math.floor(i / 4) * 50 + (i % 3) * 9];
      return group(
        [
          shape("M-26 0L-44 -13L-40 0L-44 13Z", { color: silver, light: 2 }),
          shape("M-30 0C-16 -14 16 -14 34 0C16 13 -16 13 -30 0Z", { color: silver, light: 4 }),
          line("M-24 -5Q4 -14 26 -5", 4, { color: "#3E8C9C", opacity: 0.8 }),
          circle(22, -2, 4, { fill: "#1B1533" }),
        ],
        { at: [x, y], scale: 1 },
      );
    });
  }],
};

/**
 * Shared by both walls, the first rock and the cave, so that they look like the same stone; a
 * change here recolours them together.
 */
const reef = fourTones("#7A6BC0", "#4A3F8C", "#322A68", "#1A153E");
/**
 * x and y are its foot; it grows upwards from there to about -124 before scale and turn. The walls
 * turn it by 40 to 66 degrees so that it stands out from the rock sideways. The branches are drawn
 * twice, 20 and 13 wide, for a rim of 3.5, so both paths must stay the same, and the dots have to
 * follow if the ends of the branches move.
 */
const coral = (x, y, size, color, turn = 0) =>
  group(
    [
      line("M0 0C-4 -40 2 -70 -6 -110M-2 -36C-30 -50 -40 -70 -42 -96M0 -56C26 -66 40 -86 40 -112M-4 -84C-20 -92 -24 -104 -24 -122", 20, { color: color.edge }),
      line("M0 0C-4 -40 2 -70 -6 -110M-2 -36C-30 -50 -40 -70 -42 -96M0 -56C26 -66 40 -86 40 -112M-4 -84C-20 -92 -24 -104 -24 -122", 13, { color: color.base }),
      [[-6, -112], [-42, -98], [40, -114], [-24, -124]].map(([dx, dy]) => circle(dx, dy, 8, { fill: color.light })),
    ],
    { at: [x, y], scale: size, turn },
  );
/**
 * Coral wants a whole set and not a single colour: edge and base for the branches, light for their
 * tips.
 */
const pink = fourTones("#FFC4F0", "#E268C4", "#A53E9C", "#5A1E6C");
const aqua = fourTones("#B8FFF2", "#35D6C4", "#1C9AA0", "#0E5474");
const violet = fourTones("#E2C8FF", "#A06CF0", "#6C46C1", "#3A2480");
/**
 * Three blades, 26 apart at the foot and 14 higher from one to the next: the last goes from 26, 0
 * to 22, -208. On the rocks it is listed before the stone, which hides the foot.
 */
const weed = (x, y, size) =>
  group(
    [0, 1, 2].map((i) => line(`M${i * 26 - 26} 0C${i * 26 - 56} -60 ${i * 26 + 10} -110 ${i * 26 - 30} ${-180 - i * 14}`, 15, { color: ["#1C8A7A", "#2FB28C", "#157068"][i] })),
    { at: [x, y], scale: size },
  );

/**
 * Water counts from its upper left corner, as its area is given as 0, 0, 480, 480; the sprites
 * count from their middle. Its three shafts of light widen fourfold on the way down and drift to
 * the left: the first is 120 to 150 at the top and 30 to 150 at the bottom. Ground that has to
 * join the edge of its picture is drawn right up to it, such as the floor from -1300 to 1300 at a
 * width of 2600. The ring of the slot is a disc of 82 with a hole of 76.
 */
const pictures = {
  water: piece([0, 0, 480, 480], [
    box(0, 0, 480, 480, { fill: gradient([[0, "#20559A"], [0.35, "#173C7E"], [1, "#0A1B4A"]]) }),
    [[120, 30], [250, 44], [370, 26]].map(([x, width]) => shape(`M${x} -10L${x - 90} 420H${x - 90 + width * 4}L${x + width} -10Z`, { fill: gradient([[0, "#9FE6FF", 0.3], [1, "#9FE6FF", 0]]), blur: 14 })),
  ], { bleeds: true }),
  "wall-1": sprite(420, 640, [
    shape("M-210 -300C-120 -320 -60 -250 -40 -170C-20 -90 50 -60 40 20C30 100 -40 120 -30 200C-24 270 -110 310 -210 300Z", { color: reef, light: 16 }),
    coral(-10, -150, 0.9, pink, 40),
    coral(36, 30, 1, aqua, 66),
    coral(-30, 190, 0.8, violet, 50),
    [[-110, -200], [-60, -40], [-120, 90], [-70, 230]].map(([x, y]) => ellipse(x, y, 22, 15, { fill: "#241D52", opacity: 0.6 })),
  ], { bleeds: true }),
  "wall-2": sprite(420, 640, [
    shape("M-210 -300C-130 -300 -70 -270 -80 -190C-90 -110 10 -110 20 -20C30 60 -50 70 -40 150C-30 220 -90 300 -210 300Z", { color: reef, light: 16 }),
    weed(-60, -160, 0.7),
    coral(18, -30, 0.9, violet, 58),
    coral(-44, 130, 1, pink, 48),
    [[-130, -140], [-70, 20], [-130, 190]].map(([x, y]) => ellipse(x, y, 26, 16, { fill: "#241D52", opacity: 0.6 })),
  ], { bleeds: true }),
  "rock-1": sprite(420, 400, [
    weed(-70, -50, 0.6),
    coral(70, -70, 0.75, aqua),
    shape("M-170 60C-176 -20 -120 -88 -30 -96C60 -104 150 -70 170 10C180 80 110 120 0 122S-164 120 -170 60Z", { color: reef, light: 16 }),
    eye(-36, -6, 1.5),
    eye(40, -6, 1.5),
    line("M-18 42Q2 56 24 42", 7, { color: "#1A153E" }),
    [[-110, 50], [104, 66], [90, -46]].map(([x, y]) => ellipse(x, y, 22, 13, { fill: "#241D52", opacity: 0.6 })),
  ]),
  "rock-2": sprite(420, 420, [
    coral(-60, -70, 0.8, pink),
    coral(40, -84, 0.65, violet),
    shape("M-176 40C-160 -40 -80 -60 -40 -92C10 -120 70 -80 110 -50C170 -20 190 50 150 96C90 130 -60 128 -120 112C-160 100 -180 80 -176 40Z", { color: fourTones("#5C8CC0", "#37608F", "#24426C", "#101F40"), light: 16 }),
    eye(-30, 6, 1.4),
    eye(36, 6, 1.4),
    line("M-14 52Q4 42 24 52", 7, { color: "#101F40" }),
  ]),
  seagrass: sprite(260, 330, [0, 1, 2, 3].map((i) => line(`M${i * 44 - 66} 150C${i * 44 - 100} 60 ${i * 44 - 30} -10 ${i * 44 - 74} ${-120 + i * 12}`, 17, { color: ["#2FB28C", "#1C8A7A", "#52D69A", "#1F9C80"][i], light: 4 }))),
  wreck: sprite(620, 430, [
    shape("M-280 -20L280 -70C270 60 220 150 120 164H-130C-220 150 -270 80 -280 -20Z", { color: fourTones("#9C7A86", "#6C4E66", "#4A3450", "#261A34"), light: 14 }),
    times(5, (i) => line(`M${-262 + i * 10} ${14 + i * 30}L${268 - i * 26} ${-30 + i * 32}`, 6, { color: "#261A34", opacity: 0.6 })),
    [[-150, 50], [0, 40], [150, 24]].map(([x, y]) => circle(x, y, 34, { color: fourTones("#FFE9A0", "#B98A4A", "#7A5634", "#3C2A22"), light: 5, hole: circleOutline(0, 0, 20) })),
    line("M-60 -44L-100 -190M60 -54L80 -150", 20, { color: "#4A3450" }),
  ]),
  cave: sprite(2600, 620, [
    shape("M-1300 310C-1200 300 -1150 180 -1060 206C-1000 222 -960 240 -920 190C-850 80 -760 130 -700 20C-650 -90 -590 -60 -540 -120C-480 -190 -420 -150 -360 -240C-250 -330 -90 -250 0 -290C110 -330 260 -260 350 -230C450 -190 500 -170 560 -90C620 -20 680 -60 740 50C790 130 860 90 920 180C960 232 1010 196 1070 200C1150 204 1190 300 1300 310Z", { color: reef, light: 18 }),
    shape("M-470 310C-500 60 -330 -130 0 -136C330 -130 500 60 470 310Z", { fill: gradient(["#2F7FC0", "#1C5A9C", "#12366E"]), light: -14 }),
    glow(0, -10, 330, { color: "#9FF6FF", strength: 0.5 }),
    coral(-600, -50, 1, pink, -10),
    coral(610, -20, 1.1, aqua, 12),
    coral(-330, -190, 0.8, violet),
    coral(340, -190, 0.8, pink),
  ], { bleeds: true }),
  floor: sprite(2600, 360, [
    shape("M-1300 -66C-1080 -108 -860 -40 -560 -62C-260 -84 -60 -52 240 -70C560 -90 760 -44 1000 -66C1120 -78 1200 -92 1300 -80V180H-1300Z", { fill: gradient(["#7C6CC4", "#4A3F92", "#2B2560"]) }),
    times(26, (i) => ellipse(-1240 + i * 99, -22 + ((i * 37) % 60), 16 + (i % 3) * 9, 6 + (i % 3) * 3, { fill: i % 2 ? "#9C8BE0" : "#3C3280", opacity: 0.5 })),
    coral(-470, -56, 0.45, aqua, -8),
    coral(520, -60, 0.5, pink, 10),
    coral(860, -40, 0.6, violet),
  ], { bleeds: true }),
  halo: sprite(300, 300, circle(0, 0, 140, { fill: roundGradient([[0, "#FFFFFF", 0.9], [0.3, "#FFFFFF", 0.45], [1, "#FFFFFF", 0]]) }), { bleeds: true }),
  plankton: sprite(40, 40, circle(0, 0, 18, { fill: roundGradient([[0, "#F4FFFF"], [0.3, "#8FFFF0", 0.9], [1, "#35D6C4", 0]]) })),
  bubble: sprite(50, 50, [circle(0, 0, 20, { fill: roundGradient([[0, "#FFFFFF", 0.1], [0.8, "#CFF6FF", 0.4], [1, "#FFFFFF", 0.9]]) }), circle(-7, -7, 4, { fill: "#FFFFFF" })]),
  slot: sprite(180, 180, [circle(0, 0, 82, { fill: "#0E2458", opacity: 0.65 }), circle(0, 0, 82, { fill: "#8FFFF0", opacity: 0.5, hole: circleOutline(0, 0, 76) })]),
  "slot-lit": sprite(200, 200, circle(0, 0, 92, { fill: roundGradient([[0, "#FFF6B0", 0.95], [0.75, "#FFD95F", 0.9], [0.92, "#FFB92B"], [1, "#FFB92B", 0]]) })),
};

// Has to run before the banner, which copies three of these pictures. An animal named like a piece
// of scenery above would replace it without a word.
for (const [name, [width, height, draw]] of Object.entries(animals)) {
  pictures[name] = sprite(width, height, draw());
}

// Draws the octopus anew, as a group that can be made smaller. It reaches from about -100 to
// 145.5; times 0.52 and moved up by 8 that is -60 to 68, inside the 75 that the icon has above and
// below its middle.
pictures.icon = sprite(150, 150, group(animals.octopus[2](), { scale: 0.52, at: [0, -8] }));
// Takes the finished pictures, so a change to the dolphin, the clownfish, the turtle or the water
// shows here as well.
pictures.banner = banner(
  [
    copyOf(pictures.dolphin, 170, 120, 250, { turn: -14 }),
    copyOf(pictures.clownfish, 120, 290, 150),
    copyOf(pictures.turtle, 330, 270, 170, { turn: 20 }),
    mascot(510, 380, 320, { pose: "waving", outfit: "Swim" }),
  ],
  { behind: copyOf(pictures.water, 320, 240, 900) },
);

export default pictures;
