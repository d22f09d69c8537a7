// Sixteen pages to colour, 1024 × 576. One road runs through all of them: it enters and leaves each page at the same height, so
// that they join side by side. Few areas are narrower than a small finger can aim: 70.
import { circle, curve, flowerOutline, group, heartOutline, line, shape, starOutline } from "#art";
import { around, both, inside, linesOnly, ovalOutline, pen } from "../common/lineart.js";

const { form, stroke, dot, round, oval, eyes, bean, lump, limb, joined } = pen(7);
const fine = pen(5).stroke;

/**
 * In pixels of the finished picture. linesOf scales by the width alone, 1600 / 1024 = 1.5625, and
 * 576 × 1.5625 is just 900; a height that isn't 9/16 of the width would leave a strip empty or cut
 * the foot off.
 */
const size = [1600, 900];
/**
 * The road's outline starts at x -20, ends at 1044 and goes down to 620, so that its side and
 * bottom edges fall outside the sheet. It has this height exactly at those outer ends; by x 0 and
 * 1024 a bend has moved it a little, not quite 4 in balloon. Keep the control points of a bend
 * near this height, or the road steps where two pages meet.
 */
const roadHeight = 474;

/** @param bend how its upper edge goes between the two sides of the page */
const road = (bend = "C300 440 700 500") => form(`M-20 ${roadHeight}${bend} 1044 ${roadHeight}V620H-20Z`);

/**
 * The three arcs end at x + 78 × scale, level with their start at x - 78 × scale, so Z draws a
 * flat base: cloud(150, 130, 1.1) rests on y 167.4 from x 64.2 to 235.8. The last arc's radius of
 * 40 is too small for its chord of about 99, so SVG enlarges it to half the chord.
 */
const cloud = (x, y, scale = 1) =>
  form(
    `M${x - 78 * scale} ${y + 34 * scale}a${36 * scale} ${36 * scale} 0 0 1 ${12 * scale} ${-70 * scale}a${50 * scale} ${50 * scale} 0 0 1 ${92 * scale} ${-14 * scale}a${40 * scale} ${40 * scale} 0 0 1 ${52 * scale} ${84 * scale}Z`,
  );

const tuft = (x, y) => fine(`M${x - 12} ${y}q-2 -10 -10 -18M${x} ${y}q0 -16 2 -26M${x + 12} ${y}q2 -10 10 -16`);

const flower = (x, y, radius = 40, petals = 5) => [form(flowerOutline(x, y, radius, petals)), dot(x, y, radius * 0.24)];

/**
 * It starts near the flower's middle, so it has to be drawn before the flower, whose petals then
 * hide the upper end. The control point is 8 aside, which bows the stalk by 4.
 */
const stalk = (x, y, ground) => stroke(`M${x} ${y}Q${x + 8} ${(y + ground) / 2} ${x} ${ground}`);

/**
 * A quadratic curve goes only half way to its control point: smile(724, 174, 26) sinks 13 in the
 * middle, not 26. A smaller deep keeps a wide mouth flat, as in waterfall with 78 and 66.
 */
const smile = (x, y, wide, deep = wide) => stroke(`M${x - wide} ${y}Q${x} ${y + deep} ${x + wide} ${y}`);

const face = (x, y, apart, wide) => [eyes(x, y, apart, wide * 0.5), smile(x, y + wide * 0.95, wide)];

/**
 * The foot is at 0, 0 and the tip at -long, so a turn leaves the foot at x, y. The curve reaches
 * only three quarters of the way to its control points: a wide of 42 makes a leaf 63 across.
 */
const leaf = (x, y, turn, long = 90, wide = 42) => group(form(`M0 0C${wide} ${-long * 0.3} ${wide} ${-long * 0.75} 0 ${-long}C${-wide} ${-long * 0.75} ${-wide} ${-long * 0.3} 0 0Z`), { at: [x, y], turn });

/**
 * Gives a point as text for a path, at the distance out from x, y. Here turn is in radians, as
 * Math.cos needs, unlike the turn that leaf hands to group. As y grows downwards, 0 points right
 * and a quarter turn points down.
 */
const spike = (x, y, out, turn) => `${x + Math.cos(turn) * out} ${y + Math.sin(turn) * out}`;

function damavand() {
  // Used as the area and again as the limit for the snow line, which starts and ends beyond the
  // slopes, at x 240 and 770. inside cuts it at the outline, so it needn't meet the edge exactly.
  const mountain = "M60 510C210 400 330 250 440 104Q500 36 560 104C670 250 800 400 940 510Z";
  // The order is from back to front, as on the other pages: the mountain covers part of the sun,
  // and the road covers the mountain's foot. The rays start 20 outside the sun's edge, at 108
  // against 88.
  return [
    around(16, (turn) => fine(`M${spike(712, 168, 108, turn)}L${spike(712, 168, 136, turn)}`)),
    round(712, 168, 88),
    eyes(724, 144, 26, 10),
    smile(724, 174, 26),
    cloud(150, 130, 1.1),
    cloud(920, 290, 0.9),
    form(mountain),
    inside(mountain, stroke("M240 300C276 340 300 270 336 270S380 350 420 340S450 250 490 262S540 360 580 344S610 262 650 268S700 340 770 290M512 352C470 420 550 450 520 530")),
    road(),
    [[110, 436, 46], [322, 458, 50], [716, 462, 50], [908, 436, 46]].map(([x, y, radius]) => [stalk(x, y, 560), flower(x, y, radius, 4)]),
    [230, 470, 590, 830].map((x) => tuft(x, 540)),
  ];
}

function goat() {
  // Legs and hooves are separate lists: the legs end at 402 and 392 by turns, and each hoof lies 8
  // below its leg, so they have to move together. The white glint comes after the bean, which
  // would otherwise cover it.
  return [
    cloud(840, 100),
    form("M800 490C760 420 810 370 860 394C870 340 960 340 976 392C1040 390 1060 450 1044 490Z"),
    road(),
    form("M290 530C290 450 340 424 430 424C540 412 640 416 720 424C790 434 800 490 800 530Z"),
    stroke("M560 420Q530 470 560 526M700 424Q716 456 700 480"),
    form("M716 240C760 230 776 196 766 160C730 166 700 190 694 226Z"),
    joined([
      lump(ovalOutline(566, 276, 142, 76)),
      limb("M468 320V402", 34),
      limb("M546 330V392", 34),
      limb("M614 330V402", 34),
      limb("M690 290V392", 34),
      limb("M470 270L410 214", 90),
    ]),
    [[468, 410], [546, 400], [614, 410], [690, 400]].map(([x, y]) => line(`M${x - 10} ${y}H${x + 10}`, 20, { color: "#000000" })),
    fine("M500 316q14 14 28 0q14 14 28 0M600 260q14 14 28 0q14 14 28 0M560 230q14 14 28 0"),
    group([
      form("M-76 0C-78 -124 78 -124 76 0Z"),
      stroke("M-72 -36Q0 -20 72 -36"),
      form("M-132 0C-132 -24 132 -24 132 0C132 10 116 18 100 20A15 15 0 0 0 72 25A15 15 0 0 0 44 29C-40 34 -132 24 -132 0Z"),
    ], { at: [172, 236], turn: 10 }),
    form("M330 258C330 300 318 326 290 344C340 350 392 318 396 262Z"),
    form("M352 124C342 70 376 28 440 20C404 50 394 84 400 124Z"),
    form("M384 128C384 66 436 24 500 42C458 58 438 92 438 140Z"),
    joined([lump(ovalOutline(378, 186, 70, 66)), lump(ovalOutline(310, 228, 54, 40)), limb("M350 210L330 220", 80)]),
    form("M420 166C464 146 520 166 534 204C494 226 444 218 416 196Z"),
    bean(354, 172, 11),
    circle(351, 166, 3.6, { fill: "#FFFFFF" }),
    dot(274, 216, 6),
    fine("M262 240Q300 262 340 240"),
    tuft(240, 520),
    form("M882 240H914V520H882Z"),
    form("M806 220H946L996 266L946 312H806Z"),
    fine("M836 252H900M836 280H920"),
  ];
}

function waterfall() {
  // The lower edge is scalloped, and its inner joints at x 672, 786 and 896 are the points where
  // the ribs below end. When the edge changes, the ribs must follow.
  const umbrella = "M552 226C580 110 690 62 790 62C890 62 1000 120 1016 232C976 208 930 210 896 236C862 206 822 206 786 232C748 204 706 206 672 234C636 208 592 204 552 226Z";
  // The handle is drawn before the umbrella, which hides its upper part, and starts at 914, 400,
  // where the raised arm ends. Head and ears are a joined figure of their own after the body, so
  // they lie over it.
  return [
    form("M150 92C186 76 226 76 258 92V500H150ZM258 92C296 76 336 76 370 92V500H258ZM370 92C406 76 446 76 480 92V500H370Z"),
    [[204, 150], [312, 210], [426, 140], [210, 300], [420, 320], [314, 360]].map(([x, y]) => fine(`M${x} ${y}v44`)),
    form("M-20 66C40 40 130 50 162 100C176 200 130 280 156 360C166 420 150 470 150 520H-20Z"),
    form("M1044 60C840 30 520 40 472 100C456 200 500 280 474 360C464 420 480 470 480 520H1044Z"),
    road("C240 430 780 430"),
    form("M120 500C90 470 120 434 156 446C164 414 214 410 228 436C250 408 300 410 312 438C334 410 384 412 398 438C416 412 464 418 470 448C508 436 530 474 500 500Z"),
    form("M52 540C56 500 180 496 190 540C192 572 52 572 52 540Z"),
    form("M330 552C336 512 470 506 482 552C484 580 330 580 330 552Z"),
    stroke("M914 400C910 320 850 300 790 66"),
    form(umbrella),
    inside(umbrella, fine("M790 62C740 100 690 160 672 234M790 62C790 120 790 180 786 232M790 62C840 100 880 160 896 236")),
    joined([
      lump(ovalOutline(770, 470, 84, 74)),
      lump(ovalOutline(676, 494, 52, 46)),
      lump(ovalOutline(864, 494, 52, 46)),
      limb("M640 540H690", 22),
      limb("M850 540H900", 22),
      limb("M836 440Q890 440 914 398", 26),
      limb("M712 440Q690 490 720 540", 26),
    ]),
    fine("M724 470Q770 520 816 470M912 388l-14 -8M922 392l8 -12"),
    joined([lump(ovalOutline(770, 370, 116, 70)), lump(ovalOutline(706, 312, 42, 42)), lump(ovalOutline(834, 312, 42, 42))]),
    eyes(770, 314, 62, 18),
    smile(770, 372, 78, 66),
    dot(758, 352, 4),
    dot(782, 352, 4),
  ];
}

function balloon() {
  const ball = "M512 14C680 14 744 130 718 214C700 270 640 296 604 336H420C384 296 324 270 306 214C280 130 344 14 512 14Z";
  // Both control points lie wide to the side, so the curve bulges by about three quarters of that:
  // 196 with end 64 passes some 155 beside the middle. Negative values give the mirrored seam.
  const seam = (wide, end) => `M512 14C${512 + wide} 80 ${512 + wide} 260 ${512 + end} 336`;
  return [
    cloud(150, 190, 1.1),
    cloud(880, 120, 1.1),
    road("C260 520 760 420"),
    tuft(250, 540),
    tuft(800, 530),
    form(ball),
    inside(ball, stroke([[0, 0], [96, 32], [-96, -32], [196, 64], [-196, -64]].map(([wide, end]) => seam(wide, end)).join(""))),
    stroke("M424 340L432 470M600 340L592 470"),
    both(512, form("M462 396C430 392 404 412 400 448C428 460 456 446 470 424Z")),
    joined([lump(flowerOutline(512, 410, 80, 9)), lump(ovalOutline(512, 480, 82, 46))]),
    form("M512 384C552 384 562 414 556 446C550 480 530 496 512 496S474 480 468 446C462 414 472 384 512 384Z"),
    eyes(512, 424, 20, 9),
    fine("M500 450L512 458L524 450M512 458V468"),
    form("M424 480H600L584 562H440Z"),
    stroke("M432 512H592"),
    [470, 554].map((x) => line(`M${x - 8} 480H${x + 8}`, 20, { color: "#000000" })),
  ];
}

function houseWithHen() {
  // Nine scallops of 66 start at x 200 and end at 794, past the roof's corner at 770; inside cuts
  // the rest. The door's arc has a radius of 69, half of its width, and so is a half circle. The
  // hen has coordinates of her own and comes after the roof, to sit over its ridge.
  return [
    cloud(130, 110),
    cloud(930, 80, 0.8),
    road(),
    form("M250 280H720V510H250Z"),
    form("M200 300L290 172H680L770 300Z"),
    inside("M200 300L290 172H680L770 300Z", stroke(`M200 236${"q33 34 66 0".repeat(9)}`)),
    form("M416 510V414A69 69 0 0 1 554 414V510Z"),
    dot(528, 440, 8),
    [335, 636].map((x) => [round(x, 396, 52), stroke(`M${x} 344V448`)]),
    group([
      form("M40 66C-20 70 -60 44 -66 10C-30 -4 20 10 60 40Z"),
      form("M30 52C-10 30 -24 -8 -8 -40C30 -36 64 -10 84 30Z"),
      form("M196 -26C180 -54 204 -72 220 -56C226 -82 254 -78 254 -54C272 -66 290 -44 270 -20Z"),
      form("M264 -10L346 22L262 54Z"),
      joined([lump("M20 30C60 50 120 50 150 20C170 -10 186 -40 230 -40C280 -40 290 10 270 50C256 130 200 160 130 154C50 150 0 100 20 30Z")]),
      form("M70 74C110 50 180 60 190 84C180 118 130 128 96 112C80 104 76 90 70 74Z"),
      fine("M104 88q14 14 28 2q12 12 26 0"),
      bean(238, -4, 9),
      circle(235, -9, 3, { fill: "#FFFFFF" }),
    ], { at: [370, 82], scale: 0.9 }),
    stalk(884, 260, 530),
    leaf(888, 470, 66, 96, 46),
    leaf(888, 420, -62, 96, 46),
    form(flowerOutline(884, 236, 104, 10)),
    round(884, 236, 52),
    face(884, 228, 18, 17),
    tuft(170, 540),
    tuft(800, 548),
  ];
}

function pomegranates() {
  // The crown is a zigzag of fixed offsets, up to 30 above the radius, so a larger fruit keeps a
  // crown of the same size. The large-arc flag sends the closing arc round the whole body; with 0
  // only a short arc would join x + 12 to x - 12.
  const fruit = (x, y, radius = 42) =>
    form(`M${x - 12} ${y - radius + 3}L${x - 24} ${y - radius - 22}L${x - 8} ${y - radius - 12}L${x} ${y - radius - 30}L${x + 8} ${y - radius - 12}L${x + 24} ${y - radius - 22}L${x + 12} ${y - radius + 3}A${radius} ${radius} 0 1 1 ${x - 12} ${y - radius + 3}Z`);
  // Odd points lie 140 and even ones 112 from 830, 510, which makes eleven quills. The angles run
  // from 1.02π to 1.02π + 22 × 0.0436π, about 1.98π, which is the upper half. With 23 points both
  // ends are low ones, and the closing line forms the flat belly.
  const back = Array.from({ length: 23 }, (_, i) => spike(830, 510, i % 2 ? 140 : 112, Math.PI * (1.02 + i * 0.0436))).join("L");
  return [
    cloud(890, 110, 1.1),
    road(),
    form("M250 520C300 440 300 350 280 260H400C380 350 390 440 440 520Z"),
    form("M110 250C40 210 70 100 166 104C190 20 330 6 380 60C450 6 590 40 590 124C670 140 670 246 590 274C560 334 440 334 396 300C340 344 170 334 110 250Z"),
    [[182, 206], [306, 130], [446, 140], [552, 214], [372, 250]].map(([x, y]) => fruit(x, y)),
    fine("M320 420q10 30 -4 60M360 380q-6 40 6 80"),
    tuft(130, 540),
    fruit(584, 480, 56),
    line("M796 522H812M900 516H916", 26, { color: "#000000" }),
    form(`M${back}Z`),
    fine("M800 440l8 -24M850 430l4 -26M900 452l12 -22M826 480l6 -24M880 486l8 -22M924 492l12 -18"),
    round(746, 408, 30),
    form("M800 524C740 530 668 520 646 492C668 470 700 420 752 418C800 420 820 480 800 524Z"),
    dot(648, 490, 13),
    bean(724, 462, 10),
    circle(721, 457, 3.4, { fill: "#FFFFFF" }),
    smile(712, 492, 18),
    line("M648 516L684 522", 20, { color: "#000000" }),
  ];
}

function quilt() {
  const cloth = "M140 116Q512 170 884 116V420Q512 464 140 420Z";
  // The middles of the squares, upper row first. The seams at 326, 512 and 698 lie half way
  // between the columns, and the two inner columns stand 20 or 22 lower, to follow the sagging
  // cloth.
  const at = [[233, 204], [419, 224], [605, 224], [791, 204], [233, 352], [419, 374], [605, 374], [791, 352]];
  const signs = [(x, y) => flowerOutline(x, y, 46, 5), (x, y) => heartOutline(x, y, 44), (x, y) => starOutline(x, y, 46), (x, y) => ovalOutline(x, y, 42, 42)];
  // The lower row starts two signs later, so that no column shows one twice: squares 0 to 3 take
  // signs 0, 1, 2, 3, and squares 4 to 7 take 2, 3, 0, 1. The limbs are drawn before the cloth,
  // which hides their upper ends.
  return [
    cloud(500, 56, 0.8),
    road("C300 500 700 450"),
    form("M50 50H94V520H50ZM930 50H974V520H930Z"),
    stroke("M72 86Q512 170 952 86"),
    joined([limb("M690 400C704 476 800 484 846 440", 26)]),
    joined([limb("M420 400V500", 44), lump(ovalOutline(416, 512, 44, 26))]),
    joined([limb("M560 400V500", 44), lump(ovalOutline(556, 512, 44, 26))]),
    [416, 556].map((x) => fine(`M${x - 14} 520v14M${x + 10} 520v14`)),
    form(cloth),
    inside(cloth, stroke("M326 100V480M512 100V480M698 100V480M120 272Q512 322 904 272")),
    at.map(([x, y], i) => form(signs[(i + (i > 3 ? 2 : 0)) % 4](x, y))),
    [196, 828].map((x) => form(`M${x - 15} 80H${x + 15}V158H${x - 15}Z`)),
    tuft(180, 546),
    tuft(880, 556),
  ];
}

function bus() {
  const body = "M116 220Q116 160 176 160H790Q884 160 904 296L930 396Q936 466 900 466H146Q116 466 116 436Z";
  const pane = (x) => `M${x} 206H${x + 138}V346H${x}Z`;
  // A head of radius 54 at y 316 reaches down to 370, below the window's edge at 346. So inside
  // cuts it there, and the frame is stroked once more over the cut. Ears and crest come before the
  // head, the hair after it. For the other passengers such a line yields false, which then stands
  // in the list in place of a drawing.
  return [
    cloud(130, 76, 0.9),
    cloud(900, 66, 0.9),
    [[40, 180], [70, 290], [960, 170], [990, 300], [240, 60], [780, 50]].map(([x, y]) => fine(`M${x} ${y}l-12 36`)),
    road("C300 474 700 474"),
    stroke("M480 110V162"),
    form("M262 130C282 44 410 12 480 12S678 44 698 130Q625 96 552 130Q480 96 408 130Q335 96 262 130Z"),
    fine("M480 12Q420 60 408 130M480 12Q540 60 552 130"),
    form(body),
    inside(body, stroke("M100 384H940")),
    [[164, "cat"], [332, "child"], [500, "chick"]].map(([x, who]) => [
      form(pane(x)),
      inside(pane(x), [
        who === "cat" && both(x + 69, form(`M${x + 20} 290L${x + 18} 226L${x + 62} 258Z`)),
        who === "chick" && fine(`M${x + 69} 262q-14 -14 -8 -30M${x + 69} 262q6 -14 18 -22`),
        round(x + 69, 316, 54),
        who === "child" && shape(`M${x + 16} 304Q${x + 50} 300 ${x + 74} 278Q${x + 92} 300 ${x + 122} 304A54 54 0 0 0 ${x + 16} 304Z`, { fill: "#000000" }),
        eyes(x + 69, 312, 20, 8),
        who === "chick" ? shape(`M${x + 55} 322H${x + 83}L${x + 69} 344Z`, { fill: "#000000" }) : smile(x + 69, 326, 14),
      ]),
      stroke(pane(x)),
    ]),
    form("M690 206H790Q846 216 866 346H690Z"),
    form("M924 380C890 376 884 424 930 428Z"),
    fine("M160 424H230M440 424H600"),
    [290, 760].map((x) => [round(x, 470, 66), round(x, 470, 28)]),
    stroke("M30 560Q60 548 90 560M480 556Q520 542 560 556M900 560Q930 548 960 560"),
  ];
}

function samovar() {
  const body = "M292 224H528C572 268 566 372 476 420H344C254 372 248 268 292 224Z";
  // The side handles come first, so that the body covers their ends. For the figure at 138 only
  // one ear is written, at 84; both sets the other across the middle, at 192.
  return [
    road("C300 474 700 474"),
    stroke("M296 250C212 232 212 356 284 350M524 250C608 232 608 356 536 350"),
    form("M350 416H470V474H350Z"),
    form("M300 466H520L548 522H272Z"),
    form(body),
    inside(body, stroke("M240 278Q410 306 580 278")),
    form(heartOutline(410, 340, 40)),
    line("M410 404V446M396 404H424", 15, { color: "#000000" }),
    form("M346 180H474V226H346Z"),
    stroke("M490 88C572 64 572 162 490 152"),
    joined([lump(ovalOutline(410, 122, 92, 60)), limb("M330 134Q290 120 276 78", 28)]),
    form("M346 80C356 40 464 40 474 80Q410 96 346 80Z"),
    dot(410, 40, 13),
    fine("M262 50q-18 -16 0 -30M290 44q-16 -16 2 -32"),
    stroke("M180 420C230 440 250 410 240 384S262 350 274 376"),
    form("M60 436H216V540H60Z"),
    stroke("M138 436V540"),
    joined([lump(ovalOutline(138, 390, 58, 50))]),
    both(138, round(84, 306, 40)),
    joined([lump(ovalOutline(138, 342, 60, 50))]),
    eyes(138, 334, 24, 10),
    dot(138, 356, 8),
    smile(138, 368, 12),
    fine("M92 352L60 346M92 362L62 370M184 352L216 346M184 362L214 370"),
    form("M626 320H746L730 452H642Z"),
    stroke("M632 362H740"),
    fine("M664 296q-14 -18 0 -36M704 296q-14 -18 0 -36"),
    oval(686, 462, 98, 22),
    [[866, 430], [946, 430], [906, 364]].map(([x, y]) => [round(x, y, 42), fine(`M${x - 20} ${y - 8}q10 12 20 0q10 12 20 0`)]),
    form("M806 450H1006L980 506H832Z"),
  ];
}

function peacock() {
  const at = (turn, drawing) => group(drawing, { at: [512, 430], turn });
  // The upright feather goes without its eye, which would lie between y 104 and 216, where the
  // head and the crest stand.
  const feather = (turn) =>
    at(turn, [form("M0 0L-56 -170C-78 -260 -66 -340 0 -374C66 -340 78 -260 56 -170Z"), turn !== 0 && [form("M0 -326C30 -300 44 -276 40 -254A40 40 0 0 1 -40 -254C-44 -276 -30 -300 0 -326Z"), dot(0, -252, 13)], fine("M0 -196V-150")]);
  // It fills the one gap in the fan: the feathers stand 21 apart, and 42 is left out of their
  // list. It is 404 long against their 374, and so stands out.
  const brush = at(42, [form("M-24 0V-214H24V0Z"), form("M-36 -204H36V-268H-36Z"), form("M-36 -268H36C54 -326 24 -366 0 -404C-24 -366 -54 -326 -36 -268Z"), fine("M-12 -290V-320M12 -290V-330")]);
  // Each side goes from the outside in and the upright feather is last, so that the inner ones lie
  // on top.
  return [
    [-84, -63, -42, -21, 84, 63, 21, 0].map(feather),
    brush,
    road("C300 440 700 440"),
    stroke("M486 530V552M538 530V552M470 556H500M524 556H554"),
    stroke("M512 170V126M494 172L476 134M530 172L548 134"),
    [[512, 120], [472, 128], [552, 128]].map(([x, y]) => dot(x, y, 10)),
    joined([lump(ovalOutline(512, 430, 92, 104)), limb("M512 230V360", 84), lump(ovalOutline(512, 222, 62, 58))]),
    form("M454 400C420 430 424 490 462 512C476 480 476 436 454 400ZM570 400C604 430 600 490 562 512C548 480 548 436 570 400Z"),
    eyes(512, 212, 26, 11),
    shape("M494 232H530L512 262Z", { fill: "#000000" }),
    fine("M494 300q18 16 36 0M494 330q18 16 36 0M494 360q18 16 36 0"),
  ];
}

function camel() {
  return [
    around(14, (turn) => fine(`M${spike(880, 116, 84, turn)}L${spike(880, 116, 108, turn)}`)),
    round(880, 116, 66),
    form("M-20 400C120 280 240 280 420 350C620 290 860 290 1044 410V540H-20Z"),
    road(),
    fine("M90 380q40 -26 90 -24M850 380q50 -4 90 20M60 540q40 -16 90 0M820 540q50 -16 100 0"),
    line("M690 262Q780 262 770 346", 12, { color: "#000000" }),
    line("M770 350V370", 24, { color: "#000000" }),
    joined([
      lump(ovalOutline(550, 306, 160, 74)),
      lump(ovalOutline(548, 230, 86, 76)),
      limb("M436 320V518", 34),
      limb("M500 330V508", 34),
      limb("M612 330V518", 34),
      limb("M674 310V508", 34),
      limb("M424 306C336 340 326 250 318 160", 62),
    ]),
    [[436, 526], [500, 516], [612, 526], [674, 516]].map(([x, y]) => line(`M${x - 10} ${y}H${x + 10}`, 20, { color: "#000000" })),
    form("M448 226C478 104 618 104 648 226L662 334C590 352 506 352 434 334Z"),
    stroke("M500 150L488 346M548 134V348M596 150L608 346"),
    form("M336 96C326 50 366 26 386 44C396 74 380 104 358 112Z"),
    fine("M300 76q-8 -22 6 -34M316 74q4 -20 20 -26"),
    joined([lump(ovalOutline(306, 126, 72, 48)), lump(ovalOutline(238, 152, 52, 40))]),
    form("M226 100H290V132C286 160 232 160 226 132ZM304 100H368V132C362 160 310 160 304 132Z"),
    stroke("M290 110H304M368 108L384 104"),
    fine("M240 112L254 128M318 112L332 128"),
    dot(204, 142, 5),
    stroke("M202 168Q232 190 268 172"),
  ];
}

function windTowers() {
  // x is the left edge of the shaft, and its foot is fixed at 510. The cap is drawn last, from 40
  // above top to 8 below it, so that it covers the shaft's end.
  const tower = (x, top) => [
    form(`M${x} ${top}H${x + 150}V510H${x}Z`),
    stroke(`M${x + 75} ${top}V${top + 130}M${x} ${top + 130}H${x + 150}`),
    form(`M${x - 16} ${top - 40}H${x + 166}V${top + 8}H${x - 16}Z`),
    fine(`M${x + 38} ${top + 144}v22M${x + 112} ${top + 144}v22`),
  ];
  // The nest belongs to tower(90, 250), whose cap starts at y 210, and reaches down to 216;
  // whoever moves that tower must move the stork and its nest too. The road comes after the
  // buildings, to cover their feet at 510.
  return [
    form("M790 36C726 60 716 164 790 196C716 210 650 164 656 106C662 50 728 14 790 36Z"),
    [[600, 70], [900, 90]].map(([x, y]) => form(starOutline(x, y, 32))),
    tower(90, 250),
    form("M310 510V350H710V510Z"),
    form("M336 350C336 220 410 160 510 130C610 160 684 220 684 350Z"),
    stroke("M510 130C440 190 430 270 436 350M510 130C580 190 590 270 584 350"),
    dot(510, 112, 16),
    [350, 466, 582].map((x) => form(`M${x} 486V430C${x} 396 ${x + 30} 392 ${x + 44} 376C${x + 58} 392 ${x + 88} 396 ${x + 88} 430V486Z`)),
    tower(800, 290),
    // The stork at home.
    form("M120 124C100 90 60 84 44 100C56 130 90 146 124 148Z"),
    joined([lump(ovalOutline(166, 140, 74, 46)), limb("M206 140Q240 110 240 56", 28), lump(ovalOutline(240, 46, 34, 30))]),
    form("M270 34L372 52L268 62Z"),
    bean(246, 40, 7),
    form("M116 130C150 110 200 116 208 140C196 166 146 170 116 130Z"),
    form("M60 166C90 150 250 150 276 166L248 216H92Z"),
    fine("M70 180l60 16M100 168l70 30M150 200l70 -26M200 204l50 -22M56 162l-20 -10M276 166l22 -12"),
    road(),
    tuft(290, 548),
    tuft(740, 552),
  ];
}

function ship() {
  // The first wave is 160 long with its crest at 301. Each T then mirrors the control point before
  // it, so troughs and crests alternate, and six of them reach x 1100, past the sheet's edge.
  const waves = "M-20 316Q60 286 140 316T300 316T460 316T620 316T780 316T940 316T1100 316V620H-20Z";
  // The hull goes down to y 390, and the waves are drawn over it from about 316. Instead of a road
  // there are two short lines at roadHeight, one at each side, so that the road of a neighbouring
  // page still finds its match.
  return [
    round(110, 96, 60),
    cloud(930, 90, 0.9),
    form("M500 24H526V270H500Z"),
    form("M526 24L586 44L526 66Z"),
    form("M488 60C396 90 330 150 320 216Q400 236 488 216Z"),
    form("M538 76C650 100 700 160 700 216Q620 236 538 216Z"),
    stroke("M742 90V250"),
    form("M754 100C830 130 860 170 862 216Q810 232 754 216Z"),
    form("M236 246Q500 268 780 246L906 222C886 310 830 376 760 390H350C290 376 250 310 236 246Z"),
    stroke("M250 284Q560 304 884 274"),
    form(waves),
    form("M470 384C500 340 540 338 570 344C566 370 560 384 560 396Z"),
    joined([
      lump("M170 466C190 390 330 372 470 376C620 380 740 420 820 446C850 410 890 380 930 376C924 420 916 450 916 470C920 500 930 526 940 556C890 550 850 520 820 488C730 530 610 556 470 556C310 556 180 540 170 466Z"),
    ]),
    form("M470 520C480 560 520 580 570 576C580 550 570 526 550 510Z"),
    stroke("M182 490Q270 524 350 492"),
    bean(262, 446, 11),
    circle(259, 440, 3.6, { fill: "#FFFFFF" }),
    fine("M396 430q14 30 0 60M420 430q14 30 0 60"),
    [[480, 432], [560, 470], [600, 416], [664, 486], [706, 440], [350, 416]].map(([x, y]) => round(x, y, 22)),
    stroke(`M-20 ${roadHeight}H150M932 ${roadHeight}H1044`),
  ];
}

function octopus() {
  // Points from the body outwards. The first and third arm are mirrored by 1024 - x, which makes
  // five; the pair drawn with both makes seven. The second isn't mirrored, as its twin would lie
  // where the scarf passes.
  const arms = [
    [[470, 320], [360, 420], [270, 500], [180, 516], [124, 476], [140, 436]],
    [[480, 340], [416, 430], [370, 500], [306, 530]],
    [[450, 300], [340, 340], [210, 384], [126, 356], [104, 300], [140, 268]],
  ];
  // The scarf lies over the eighth.
  const all = [...arms, ...[arms[0], arms[2]].map((arm) => arm.map(([x, y]) => [1024 - x, y]))];
  // The control points of the scarf's middle line. The limb below writes the same numbers out as a
  // path, so a change belongs in both places, or the stripes leave the scarf.
  const way = [[512, 436], [512, 550], [690, 528], [920, 496]];
  // The formula of a cubic Bézier curve, once for x and once for y: t = 0 gives 512, 436, t = 1
  // gives 920, 496, and t = 0.5 gives 629.75, 520.75.
  const on = (t) => [0, 1].map((k) => (1 - t) ** 3 * way[0][k] + 3 * t * (1 - t) ** 2 * way[1][k] + 3 * t * t * (1 - t) * way[2][k] + t ** 3 * way[3][k]);
  const stripe = (t) => {
    // The points just before and after t give the direction of the curve there. The values used,
    // 0.16 to 0.92, keep both within 0 to 1.
    const [[x, y], [x1, y1], [x2, y2]] = [on(t), on(t - 0.01), on(t + 0.01)];
    // Brings the step between those two points to a length of 42. With x and y swapped and one
    // sign changed it stands square to the curve, so a stripe is 84 long, 3 more at each side than
    // the scarf's 78.
    const far = 42 / Math.hypot(x2 - x1, y2 - y1);
    return `M${x - (y2 - y1) * far} ${y + (x2 - x1) * far}L${x + (y2 - y1) * far} ${y - (x2 - x1) * far}`;
  };
  return [
    road("C300 520 700 520"),
    [[150, 110, 30], [884, 130, 30]].map(([x, y, radius]) => round(x, y, radius)),
    joined([lump(ovalOutline(512, 370, 150, 96)), ...all.map((arm) => limb(curve(arm), 36))]),
    joined([limb("M512 436C512 550 690 528 920 496", 78)]),
    stroke([0.16, 0.3, 0.43, 0.56, 0.68, 0.8, 0.92].map(stripe).join("")),
    line("M430 402H594", 15, { color: "#000000" }),
    both(512, joined([limb("M420 290C350 330 360 392 436 402", 34)])),
    fine("M958 462l22 -12M966 484l26 -4M966 508l26 6M956 530l20 14"),
    joined([lump("M512 30C632 30 676 120 660 210C648 300 604 346 512 346S376 300 364 210C348 120 392 30 512 30Z")]),
    eyes(512, 180, 56, 20),
    smile(512, 228, 36),
    fine("M420 226q10 10 22 6M604 226q-10 10 -22 6M470 70q30 -14 60 -8"),
  ];
}

function lighthouse() {
  // The tower widens from 176 at the top to 304 at the foot, but its stripes all run from x 220 to
  // 560; inside cuts each to the width at its height.
  const tower = "M300 136H476L540 510H236Z";
  return [
    cloud(110, 110),
    form("M470 74L1044 -30V190L470 112Z"),
    form("M-20 400Q60 366 140 400T300 400T460 400T620 400T780 400T940 400T1100 400V540H-20Z"),
    form(tower),
    inside(tower, stroke("M220 212Q388 232 560 212M220 290Q388 310 560 290M220 368Q388 388 560 368")),
    form("M346 510V440A42 42 0 0 1 430 440V510Z"),
    form("M318 56H458V136H318Z"),
    stroke("M388 56V136"),
    form("M296 60Q388 -50 480 60Z"),
    form("M280 128H496V150H280Z"),
    road("C260 430 760 430"),
    form("M690 426H880V560H690Z"),
    stroke("M690 480H880"),
    form("M870 340C930 330 960 350 980 390C940 424 880 430 830 416Z"),
    joined([lump(ovalOutline(790, 360, 96, 66)), limb("M740 330V270", 70), lump(ovalOutline(736, 246, 64, 58))]),
    form("M780 340C830 310 900 330 920 380C870 410 800 400 780 340Z"),
    fine("M816 364q16 14 32 2q14 12 30 0"),
    form("M676 244L606 268L682 284Z"),
    eyes(714, 240, 20, 9),
    form("M676 200C664 130 810 130 798 200Z"),
    form("M670 192H804V220H670Z"),
    stroke("M804 206l36 -12M804 210l34 18"),
  ];
}

function hammock() {
  // S mirrors the control point before it, so the lower edge passes 520, 500 without a kink. The
  // lines across the cloth run on to y 520, beyond that edge, and inside ends them there.
  const cloth = "M196 226C300 350 400 380 520 380S760 350 846 200C850 380 700 500 520 500S210 400 196 226Z";
  // The two ovals near y 306 come before the cloth, which covers their lower parts, and the arm at
  // 496, 352 comes after it, to hang over the edge. The head's numbers are 18 less in y than where
  // it ends up, because its group is moved.
  return [
    form("M876 30C790 50 770 170 860 226C760 240 690 170 706 100C722 36 800 0 876 30Z"),
    [[626, 60], [944, 110], [950, 300]].map(([x, y]) => form(starOutline(x, y, 32))),
    road(),
    form("M120 530C160 400 160 290 140 170H200C230 290 230 410 214 530Z"),
    fine("M160 250h34M166 320h38M164 390h42M154 460h50"),
    [[-100, 150], [-54, 160], [0, 130], [50, 160], [98, 150]].map(([turn, long]) => leaf(170, 172, turn, long, 46)),
    joined([limb("M700 400C780 470 800 520 870 500", 26)]),
    [[668, 306, -16], [738, 288, 6]].map(([x, y, turn]) => group([oval(0, 0, 38, 54), fine("M-12 -50v18M12 -50v18")], { at: [x, y], turn })),
    form(cloth),
    inside(cloth, stroke("M300 280L270 520M400 340L386 520M520 350V520M640 340L654 520M750 280L780 520")),
    joined([limb("M496 352Q590 340 588 430", 44)]),
    fine("M584 440v10M600 440v10"),
    group([
      both(446, [
        form("M376 196C346 156 342 106 352 68C396 86 430 120 444 170Z"),
        shape("M344 108C338 70 330 44 350 10C358 40 380 60 392 84C374 80 356 86 344 108Z", { fill: "#000000" }),
      ]),
      joined([lump("M446 150C520 150 566 190 566 250L600 268L572 290L590 316L552 320C530 350 490 366 446 366S362 350 340 320L302 316L320 290L292 268L326 250C326 190 372 150 446 150Z")]),
      fine("M446 162v30M420 166l4 24M472 166l-4 24"),
      stroke("M374 254Q396 276 420 254M472 254Q496 276 518 254"),
      form("M446 278C490 278 510 300 506 322C500 346 392 346 386 322C382 300 402 278 446 278Z"),
      line("M438 288H454L446 296Z", 8, { color: "#000000" }),
      fine("M424 312Q436 322 446 310Q456 322 468 312"),
    ], { at: [0, 18] }),
    dot(590, 164, 6),
    dot(602, 128, 9),
  ];
}

/**
 * Functions, not drawings: nothing is drawn until linesOf calls one. The order counts, as
 * drawings.js numbers the pictures by it.
 */
export const pages = [damavand, goat, waterfall, balloon, houseWithHen, pomegranates, quilt, bus, samovar, peacock, camel, windTowers, ship, octopus, lighthouse, hammock];

/**
 * Each call draws the page anew. The group enlarges the page by 1.5625, so the road's 474 lands at
 * about 741, while size is already in finished pixels and stays outside the group.
 */
export const linesOf = (page) => linesOnly(group(page(), { scale: size[0] / 1024 }), size);
export { size };
