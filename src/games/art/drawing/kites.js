// Nine kites to paint, on a sheet of 1600 × 960: forms hide what lies behind them, and only their lines are baked.
import { flowerOutline, group, heartOutline } from "#art";
import { around, both as mirrored, inside, linesOnly, pen } from "../common/lineart.js";

const { form, stroke, dot, round, eye, eyes, limb, joined } = pen(11);
/**
 * Mirrors about x 800, the middle of the sheet, so only one half is written down: the owl's eye at
 * 680 comes again at 920. What lies across the middle is drawn once, outside of it.
 */
const both = (half) => mirrored(800, half);

/**
 * Fins and tail come first so that the body covers their roots. The scale lines run past the body
 * above and below, and `inside` cuts them off at the same outline; that is why the path is kept in
 * a constant.
 */
function fish() {
  const body = "M250 490C330 250 720 170 1010 330C1090 374 1130 430 1140 490C1130 550 1090 606 1010 650C720 810 330 730 250 490Z";
  return [
    form("M600 270C640 140 790 70 970 92C930 170 934 260 1000 340Z"),
    form("M640 700C680 810 790 884 930 880C890 790 890 720 950 656Z"),
    form("M1110 490C1200 400 1320 290 1470 256C1420 400 1420 580 1470 724C1320 690 1200 580 1110 490Z"),
    stroke("M1130 490H1436"),
    form(body),
    inside(body, stroke("M570 180C500 380 500 600 570 800M760 180C690 380 690 600 760 800M950 250C890 400 890 580 950 730")),
    eye(420, 430, 58),
    round(440, 590, 56),
    form("M610 520C700 470 820 510 860 600C770 640 670 620 610 520Z"),
    stroke("M262 524Q310 560 350 534"),
  ];
}

/**
 * Later forms cover earlier ones: the ears go behind the body, the wings, belly and feet before
 * it, and the beak comes after the eyes because it reaches over their inner edges.
 */
function owl() {
  const body = "M800 150C1010 150 1100 320 1100 540C1100 780 970 890 800 890S500 780 500 540C500 320 590 150 800 150Z";
  return [
    both(form("M600 250C500 230 470 130 480 60C580 80 660 130 720 190Z")),
    form(body),
    both(form("M516 430C380 470 320 640 360 800C470 790 560 700 580 560Z")),
    form("M800 500C920 500 980 590 980 690C980 810 900 890 800 890S620 810 620 690C620 590 680 500 800 500Z"),
    stroke("M636 690Q720 760 800 690Q880 760 964 690"),
    both(eye(680, 340, 108)),
    form("M800 370L858 440L800 520L742 440Z"),
    both(form("M640 880C630 830 680 810 710 850C740 820 780 840 770 890C740 920 670 920 640 880Z")),
  ];
}

/**
 * The wings and feelers reach nearly to the middle and end there unfinished; the body, from 732 to
 * 868, and the head are drawn afterwards and cover those ends.
 */
function butterfly() {
  return [
    both([
      stroke("M790 230C760 130 690 80 610 90"),
      round(590, 92, 34),
      form("M780 420C700 180 460 90 260 170C190 330 300 520 560 540C660 546 740 510 780 460Z"),
      form("M780 500C640 520 420 560 340 700C400 860 600 880 700 780C760 716 786 620 790 540Z"),
      round(450, 310, 92),
      round(560, 700, 78),
    ]),
    form("M800 260C850 260 868 330 868 420V700C868 790 840 860 800 880C760 860 732 790 732 700V420C732 330 750 260 800 260Z"),
    round(800, 262, 92),
    dot(768, 250, 13),
    dot(832, 250, 13),
    stroke("M766 292Q800 322 834 292"),
    stroke("M736 510H864M734 660H866"),
  ];
}

function sun() {
  // The angle comes in radians and `group` turns in degrees, hence the conversion. Odd rays are
  // slim flames and even ones broad, so the number of rays must be even for them to alternate all
  // the way round. Their lower corners lie about 268 and 266 from the middle, just under the disc
  // of 280 that is drawn after them.
  const ray = (turn, i) =>
    group(form(i % 2 ? "M-96 -250C-60 -330 -20 -370 0 -410C20 -370 60 -330 96 -250Z" : "M-100 -246Q-116 -340 0 -436Q116 -340 100 -246Z"), {
      at: [800, 480],
      turn: (turn * 180) / Math.PI,
    });
  return [
    around(8, ray),
    round(800, 480, 280),
    both([round(640, 556, 64), dot(700, 430, 24), stroke("M664 374Q700 344 736 370")]),
    stroke("M706 590Q800 690 894 590Z"),
  ];
}

/**
 * The mast goes down to 640 and the hull, drawn later, starts at 620, so the foot is hidden. Both
 * sails get the same long seam at 400, cut to each one's own outline.
 */
function boat() {
  const hull = "M300 620H1300C1270 780 1170 870 1030 870H570C430 870 330 780 300 620Z";
  return [
    form("M806 90L980 130L806 180Z"),
    form("M778 80H812V640H778Z"),
    ["M760 170C600 260 460 420 420 580H760Z", "M830 220C1010 290 1130 440 1160 580H830Z"].map((sail) => [form(sail), inside(sail, stroke("M400 400H1200"))]),
    form(hull),
    inside(hull, stroke("M280 700H1320M280 786H1320")),
    [560, 800, 1040].map((x) => round(x, 744, 58)),
  ];
}

/**
 * Crown and leaf come before the fruit, which covers where they grow out of it; the seeds come
 * after the opening they lie in.
 */
function pomegranate() {
  const fruit = "M800 230C1040 170 1230 330 1230 560C1230 770 1040 890 800 890S370 770 370 560C370 330 560 170 800 230Z";
  return [
    form("M700 250L640 70L740 130L800 50L860 130L960 70L900 250Z"),
    form("M930 190C1020 80 1180 60 1320 110C1270 240 1130 290 980 250Z"),
    stroke("M950 226Q1120 180 1310 114"),
    form(fruit),
    eyes(800, 380, 130, 26),
    stroke("M740 430Q800 490 860 430"),
    form("M800 530C980 530 1070 600 1050 690C1030 800 920 846 800 846S570 800 550 690C530 600 620 530 800 530Z"),
    [[660, 670], [800, 616], [940, 670], [730, 766], [870, 766]].map(([x, y]) => round(x, y, 54)),
  ];
}

// The body is a ribbon along a wave, cut into pieces that grow towards the head.
function dragon() {
  // The middle of the body, from the tail at t = 0 (x 1470) to the head at t = 1 (x 440). The wave
  // repeats after about 0.6 of t, as 2π / 0.6 is about 10.47, and swings wider towards the head.
  // At t = 0.2 the cosine is 1, which gives (1264, 670).
  const at = (t) => [1470 - t * 1030, 570 + Math.cos((t - 0.2) * 10.47) * (90 + 50 * t)];
  // Half the body's width: 34 at the tail, 104 at the head.
  const wide = (t) => 34 + t * 70;
  // A point on the body's edge, square to the wave. A tiny step along the curve gives the
  // direction; dividing it by `length` stretches it to half the width, and swapping x and y turns
  // it by a right angle. Side 1 is the upper edge, -1 the lower. At t = 0.2, where the half width
  // is 48, they lie at about y 622 and 718. The step can't have length 0, since x moves on with
  // every t.
  const edge = (t, side) => {
    const [[x, y], [nextX, nextY]] = [at(t), at(t + 0.001)];
    const length = Math.hypot(nextX - x, nextY - y) / wide(t);
    return [x - ((nextY - y) / length) * side, y + ((nextX - x) / length) * side].map((value) => value.toFixed(1)).join(" ");
  };
  // Goes along the upper edge in 13 points and back along the lower one, so that the outline
  // closes without crossing itself.
  const piece = (from, to) => {
    const steps = Array.from({ length: 13 }, (_, i) => from + ((to - from) * i) / 12);
    return `M${steps.map((t) => edge(t, 1)).join("L")}L${steps.toReversed().map((t) => edge(t, -1)).join("L")}Z`;
  };
  // From tail to head, each piece over the one before. The head comes after the body and hides its
  // blunt front end, near (440, 500).
  return [
    form("M1440 560C1410 470 1430 390 1500 330C1530 400 1590 440 1570 530C1550 610 1490 620 1440 560Z"),
    form("M900 470C830 300 900 130 1080 60C1080 130 1110 170 1180 190C1150 240 1160 290 1200 330C1130 350 1080 410 1070 500Z"),
    [0, 0.2, 0.4, 0.6, 0.8].map((from) => form(piece(from, from + 0.2))),
    form("M390 250C360 150 410 70 490 30C520 120 520 190 500 250ZM540 250C560 150 620 100 700 80C700 170 680 230 620 290Z"),
    form("M650 430C660 290 570 200 440 210C310 220 250 310 230 390C130 400 50 460 60 560C80 650 230 670 350 650C510 670 640 590 650 430Z"),
    eye(430, 350, 66),
    stroke("M90 580Q230 610 360 530"),
    dot(124, 480, 15),
    round(510, 520, 50),
  ];
}

function carpet() {
  // The fringes start at 310, 20 inside the carpet's side at 290, and the carpet drawn over them
  // hides that part.
  return [
    both([290, 375, 460, 545, 630, 715].map((y) => joined([limb(`M310 ${y}H190`, 34)]))),
    form("M290 250C460 190 630 320 800 260S1140 190 1310 250V750C1140 690 970 820 800 760S460 690 290 750Z"),
    form("M400 350C540 300 660 410 800 356S1060 300 1200 350V650C1060 600 940 710 800 656S540 600 400 650Z"),
    form("M800 376L960 506L800 636L640 506Z"),
    form(flowerOutline(800, 506, 74, 6)),
    both(form(heartOutline(516, 490, 66))),
  ];
}

/**
 * Handle, spout and foot go behind the pot, the lid before it. The first petal points straight up,
 * to (800, 564). Petals of 52 set 76 from the middle reach to 24 from it, and the round of 50
 * drawn last covers those inner parts.
 */
function teapot() {
  const pot = "M800 330C1020 330 1130 450 1130 600C1130 770 990 850 800 850S470 770 470 600C470 450 580 330 800 330Z";
  return [
    form("M1090 450C1250 370 1420 430 1400 590C1380 720 1240 760 1090 720L1110 640C1220 670 1300 650 1310 580C1320 500 1220 490 1110 540Z"),
    form("M530 640C380 620 330 500 300 380L210 330L330 270C400 400 440 460 560 470Z"),
    form("M600 846H1000L1040 910H560Z"),
    form(pot),
    inside(pot, stroke("M440 480Q800 560 1160 480M440 720Q800 800 1160 720")),
    around(5, (turn) => round(800 + 76 * Math.sin(turn), 640 - 76 * Math.cos(turn), 52)),
    round(800, 640, 50),
    form("M610 352C620 250 700 210 800 210S980 250 990 352Q800 400 610 352Z"),
    round(800, 160, 56),
  ];
}

/**
 * The keys are the functions' names and become part of the picture names, so renaming a function
 * renames its pictures.
 */
export const kites = { fish, owl, butterfly, sun, boat, pomegranate, dragon, carpet, teapot };

/**
 * Takes a kite's name, not its function, and draws it anew on each call. A name that isn't in
 * `kites` throws.
 */
export const linesOf = (kite) => linesOnly(kites[kite](), [1600, 960]);
