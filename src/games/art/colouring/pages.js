// Sixteen pages to colour, 1024 × 576. One road runs through all of them: it enters and leaves each page at the same height, so
// that they join side by side. No area is narrower than a small finger can aim: 70.
import { flowerOutline, group, shape } from "#art";
import { around, both, inside, linesOnly, pen } from "../common/lineart.js";

const { form, stroke, dot, round, oval, eye } = pen(7);

const size = [1600, 900];
const roadHeight = 474;

/** @param bend how its upper edge goes between the two sides of the page */
const road = (bend = "C300 440 700 500") => form(`M-20 ${roadHeight}${bend} 1044 ${roadHeight}V620H-20Z`);

const cloud = (x, y, scale = 1) =>
  form(
    `M${x - 78 * scale} ${y + 34 * scale}a${36 * scale} ${36 * scale} 0 0 1 ${12 * scale} ${-70 * scale}a${50 * scale} ${50 * scale} 0 0 1 ${92 * scale} ${-14 * scale}a${40 * scale} ${40 * scale} 0 0 1 ${52 * scale} ${84 * scale}Z`,
  );

const flower = (x, y, radius = 40, petals = 5) => [form(flowerOutline(x, y, radius, petals)), dot(x, y, 9)];

const stalk = (x, y, ground) => stroke(`M${x} ${y}Q${x + 8} ${(y + ground) / 2} ${x} ${ground}`);

const smile = (x, y, wide) => stroke(`M${x - wide} ${y}Q${x} ${y + wide} ${x + wide} ${y}`);

const face = (x, y, apart, wide) => [dot(x - apart, y, 7), dot(x + apart, y, 7), smile(x, y + wide * 0.9, wide)];

const leaf = (x, y, turn, long = 90, wide = 42) => group(form(`M0 0C${wide} ${-long * 0.3} ${wide} ${-long * 0.75} 0 ${-long}C${-wide} ${-long * 0.75} ${-wide} ${-long * 0.3} 0 0Z`), { at: [x, y], turn });

function damavand() {
  const mountain = "M90 500L440 96Q500 40 560 96L910 500Z";
  return [
    round(704, 170, 92),
    cloud(150, 130, 1),
    cloud(900, 90, 0.9),
    form(mountain),
    inside(mountain, stroke("M230 236L350 292L410 232L460 306L512 232L560 306L612 232L660 292L770 236M512 236C480 400 540 440 520 520")),
    road(),
    [[120, 440], [330, 462], [700, 452], [890, 428]].map(([x, y]) => [stalk(x, y, y + 96), flower(x, y, 46)]),
  ];
}

function goat() {
  return [
    cloud(820, 110),
    form("M820 480C780 400 840 350 890 380C910 330 990 340 1000 390C1050 400 1050 470 1030 490Z"),
    road(),
    form("M190 500C200 400 280 360 380 372C460 340 640 350 690 410C740 430 760 480 750 520Z"),
    stroke("M470 364Q500 430 450 510"),
    form("M436 300H496V430H436ZM596 300H656V436H596Z"),
    form("M380 220C440 170 640 170 690 220C730 270 700 330 640 336H440C380 330 350 270 380 220Z"),
    form("M694 230C740 200 760 160 750 130C780 160 780 230 712 262Z"),
    form("M350 110C330 60 370 20 420 24C390 50 390 90 410 120Z"),
    form("M300 130C340 96 410 100 430 150C450 200 430 260 390 270C340 270 320 240 270 244C236 240 236 196 262 180Z"),
    form("M404 150C450 130 490 150 500 180C460 200 430 196 404 176Z"),
    dot(344, 160, 9),
    form("M348 262C366 310 350 350 330 380C300 350 284 310 290 258Z"),
    group([form("M-72 0C-72 -96 72 -96 72 0Z"), form("M-72 0C-74 -14 -74 -26 -68 -38C-20 -24 20 -24 68 -38C74 -26 74 -14 72 0Z"), form("M-128 0C-130 -22 130 -22 128 0C130 34 -130 34 -128 0Z")], { at: [176, 262], turn: 14 }),
    form("M868 210H900V500H868Z"),
    form("M800 200H940L986 244L940 288H800Z"),
  ];
}

function waterfall() {
  return [
    form("M-20 60C120 30 260 40 330 90V500H-20Z"),
    form("M700 90C780 40 920 30 1044 60V500H700Z"),
    form("M330 90C370 76 420 76 452 90V500H330ZM452 90C490 76 540 76 576 90V500H452ZM576 90C620 76 660 76 700 90V500H576Z"),
    road("C240 420 780 420"),
    form("M120 470C130 410 260 400 280 470C290 520 110 520 120 470Z"),
    form("M300 500C320 440 440 440 460 500C466 546 296 546 300 500Z"),
    stroke("M770 210V420"),
    form("M600 190C680 90 860 90 940 200C880 180 840 180 820 220C790 180 740 180 720 220C690 180 640 176 600 190Z"),
    form("M660 480C640 400 690 350 770 350S900 400 880 480C870 530 670 530 660 480Z"),
    both(770, [round(716, 340, 38), dot(722, 336, 13), form("M664 500C620 470 600 520 640 540C660 556 720 550 710 520Z")]),
    smile(770, 420, 52),
  ];
}

function balloon() {
  const ball = "M512 30C660 30 740 130 730 240C720 320 620 360 580 410H444C404 360 304 320 294 240C284 130 364 30 512 30Z";
  return [
    cloud(150, 200),
    cloud(880, 130, 1.1),
    road("C260 520 760 420"),
    form(ball),
    inside(ball, stroke("M512 20V420M440 20C350 120 380 320 470 420M584 20C674 120 644 320 554 420")),
    inside(ball, stroke("M270 250Q512 330 754 250")),
    stroke("M452 410L460 470M572 410L564 470"),
    form("M452 410C430 380 440 350 470 352C480 330 520 326 536 346C566 340 590 370 572 404C590 440 560 470 512 470S434 440 452 410Z"),
    face(512, 410, 20, 15),
    form("M430 450H594L578 548H446Z"),
    stroke("M438 500H586"),
  ];
}

function houseWithHen() {
  return [
    cloud(130, 120),
    road(),
    form("M250 250H720V500H250Z"),
    form("M210 262L300 140H670L760 262Z"),
    form("M420 500V390A65 65 0 0 1 550 390V500Z"),
    dot(526, 430, 7),
    round(335, 350, 50),
    stroke("M335 300V400"),
    round(640, 350, 50),
    stroke("M640 300V400"),
    group([
      form("M430 134C380 110 360 64 384 26C430 56 466 56 496 44C516 4 586 4 598 56C608 116 566 150 500 150C468 150 446 144 430 134Z"),
      form("M594 36L676 62L594 94Z"),
      form("M500 26C470 -30 530 -44 548 -14C566 -46 626 -26 594 30Q548 4 500 26Z"),
      dot(562, 54, 7),
      stroke("M440 84Q480 130 530 100"),
    ], { at: [0, 34] }),
    stalk(876, 260, 500),
    leaf(880, 440, 62),
    leaf(880, 400, -58),
    form(flowerOutline(876, 210, 98, 9)),
    round(876, 210, 44),
    face(876, 204, 15, 13),
  ];
}

function pomegranates() {
  const fruit = (x, y, radius = 44) => [round(x, y, radius), stroke(`M${x} ${y - radius}v-26M${x - 12} ${y - radius + 2}l-10 -20M${x + 12} ${y - radius + 2}l10 -20`)];
  return [
    cloud(880, 110),
    road(),
    form("M290 500C330 420 320 340 300 260H420C400 340 400 420 440 500Z"),
    form("M130 250C60 210 90 110 180 110C200 30 330 10 380 60C450 10 580 40 580 120C660 130 670 240 590 270C560 330 440 330 400 300C340 340 180 330 130 250Z"),
    [[200, 190], [320, 130], [450, 130], [540, 210], [360, 240]].map(([x, y]) => fruit(x, y)),
    fruit(610, 486, 50),
    form("M690 520C660 420 760 360 850 390C930 410 960 470 950 520Z"),
    around(7, (turn, i) => stroke(`M${760 + i * 26} ${404 + Math.abs(i - 3) * 5}l6 -34`)),
    form("M740 530C680 540 650 510 668 480C690 440 740 440 770 470C790 500 780 526 740 530Z"),
    dot(668, 490, 10),
    dot(716, 474, 7),
    smile(716, 498, 14),
  ];
}

function quilt() {
  const cloth = "M150 120Q512 170 874 120V420Q512 460 150 420Z";
  return [
    cloud(500, 60, 0.8),
    road("C300 500 700 450"),
    form("M60 60H100V500H60ZM924 60H964V500H924Z"),
    stroke("M80 90Q512 170 944 90"),
    form("M400 400H456V486C470 530 380 530 390 486ZM568 400H624V486C634 530 550 530 558 486Z"),
    form(cloth),
    inside(cloth, stroke("M331 100V480M512 100V480M693 100V480M120 276Q512 320 904 276")),
    [[240, 200], [602, 220]].map(([x, y]) => flower(x, y, 42)),
    [[422, 370], [784, 350]].map(([x, y]) => round(x, y, 40)),
    form("M200 90H232V164H200ZM792 90H824V164H792Z"),
  ];
}

function bus() {
  const body = "M150 210Q150 170 190 170H800Q880 170 900 300L916 400V460H150Z";
  return [
    cloud(140, 80, 0.9),
    cloud(880, 70, 0.9),
    [[60, 190], [80, 300], [960, 200], [980, 320]].map(([x, y]) => stroke(`M${x} ${y}l-14 40`)),
    road("C300 474 700 474"),
    stroke("M510 110V172"),
    form("M300 126C320 46 440 16 510 16S700 46 720 126Q650 96 580 126Q510 96 440 126Q370 96 300 126Z"),
    form(body),
    inside(body, stroke("M140 380H930")),
    [[200, 0], [370, 1], [540, 2]].map(([x]) => [form(`M${x} 220H${x + 130}V350H${x}Z`), inside(`M${x} 220H${x + 130}V350H${x}Z`, [round(x + 65, 316, 46), face(x + 65, 306, 16, 13)])]),
    form("M710 220H800Q840 230 850 350H710Z"),
    [300, 740].map((x) => [round(x, 462, 62), round(x, 462, 24)]),
  ];
}

function samovar() {
  const body = "M310 220H510C560 260 560 360 500 420H320C260 360 260 260 310 220Z";
  return [
    road("C300 474 700 474"),
    form("M350 420H470V470H350Z"),
    form("M300 466H520L540 520H280Z"),
    form(body),
    stroke("M282 300H538"),
    form("M260 250C200 240 200 330 262 330ZM560 250C620 240 620 330 558 330Z"),
    form("M374 336H446V420H374Z"),
    form("M340 176H480V222H340Z"),
    form("M320 170C300 100 350 70 410 70S520 100 500 170Z"),
    form("M500 130C550 130 560 90 580 70L606 90C590 140 560 176 500 172Z"),
    round(410, 50, 26),
    form("M640 330H730L716 440H654Z"),
    stroke("M650 376H722"),
    oval(685, 452, 80, 22),
    form("M770 450C760 380 800 340 850 340S940 380 930 450Z"),
    stroke("M770 410Q850 380 930 410"),
    round(850, 316, 28),
    form("M90 420H230V500H90Z"),
    form("M120 420C100 350 150 300 180 320C210 300 250 350 220 420Z"),
    both(170, round(128, 300, 36)),
    face(170, 350, 17, 14),
  ];
}

function peacock() {
  const at = (turn, drawing) => group(drawing, { at: [512, 420], turn });
  const feather = (turn) => at(turn, [form("M0 0L-56 -150C-72 -240 -66 -320 0 -350C66 -320 72 -240 56 -150Z"), turn !== 0 && round(0, -268, 38)]);
  const brush = at(42, [form("M-26 0V-210H26V0Z"), form("M-36 -200H36V-262H-36Z"), form("M-36 -262H36C50 -320 24 -352 0 -384C-24 -352 -50 -320 -36 -262Z")]);
  return [
    [-84, -63, -42, -21, 84, 63, 21, 0].map(feather),
    brush,
    road("C300 440 700 440"),
    form("M512 190C550 190 562 236 550 290C640 330 640 490 512 510C384 490 384 330 474 290C462 236 474 190 512 190Z"),
    stroke("M512 190V150M500 192L486 158M524 192L538 158"),
    dot(494, 230, 7),
    dot(530, 230, 7),
    shape("M494 242H530L512 270Z", { fill: "#000000" }),
    stroke("M440 360Q430 430 476 466M584 360Q594 430 548 466"),
  ];
}

function camel() {
  return [
    round(880, 110, 66),
    form("M-20 380C140 260 300 270 440 320C620 270 860 270 1044 400V500H-20Z"),
    road(),
    form("M330 340H390L384 530H336ZM430 340H490L486 530H438ZM600 340H660L656 530H608ZM700 330H760L756 530H708Z"),
    form("M300 300C300 220 380 200 430 220C460 110 580 100 620 200C700 190 800 230 790 320C780 380 340 390 300 300Z"),
    form("M320 300C250 300 200 240 210 150L290 130C290 200 330 220 360 230Z"),
    form("M130 130C140 70 240 50 290 90C320 130 290 180 240 180C190 190 130 190 130 130Z"),
    form("M244 70C236 16 300 6 314 56C320 90 300 104 284 100Z"),
    form("M156 98H208V138C200 158 164 158 156 138ZM218 98H270V138C262 158 226 158 218 138Z"),
    stroke("M206 110H220"),
    smile(168, 162, 15),
    form("M420 230C460 216 580 206 640 212L660 360C580 376 460 376 410 360Z"),
    stroke("M472 218L464 368M530 212V370M586 210L600 368"),
    stroke("M789 310Q824 326 816 384"),
  ];
}

function windTowers() {
  const tower = (x, top) => [form(`M${x} ${top}H${x + 130}V500H${x}Z`), form(`M${x - 14} ${top - 44}H${x + 144}V${top + 6}H${x - 14}Z`), stroke(`M${x + 65} ${top + 6}V${top + 150}M${x} ${top + 150}H${x + 130}`)];
  return [
    form("M800 40C740 60 730 160 800 186C730 200 670 150 680 100C690 50 750 20 800 40Z"),
    tower(110, 190),
    form("M330 500V330H700V500Z"),
    form("M350 330C350 200 430 150 515 130C600 150 680 200 680 330Z"),
    round(515, 96, 34),
    [390, 560].map((x) => form(`M${x} 470V410A40 40 0 0 1 ${x + 80} 410V470Z`)),
    tower(790, 260),
    form("M70 140H280L250 96H100Z"),
    form("M130 100C120 50 160 30 200 40C210 0 250 0 256 30C250 60 240 60 236 80C230 100 200 106 180 104Z"),
    form("M250 6L344 34L250 58Z"),
    dot(236, 24, 6),
    road(),
  ];
}

function ship() {
  const sea = "M-20 330Q60 300 140 330T300 330T460 330T620 330T780 330T940 330T1100 330V620H-20Z";
  const whale = "M250 440C330 380 620 370 740 430L840 380C850 430 850 470 840 510L740 470C620 540 330 530 250 440Z";
  return [
    round(130, 100, 60),
    form("M500 40H524V270H500Z"),
    form("M490 60C400 100 350 160 340 220H490Z"),
    form("M534 50C640 90 700 160 710 220H534Z"),
    form("M720 110C800 140 840 180 850 230H720Z"),
    stroke("M710 100V260"),
    form("M260 250H800L880 240C860 320 800 370 740 380H360C300 370 270 310 260 250Z"),
    stroke("M268 296H846"),
    form(sea),
    form(whale),
    [[400, 430], [480, 480], [540, 420], [620, 470], [680, 430], [450, 404]].slice(0, 5).map(([x, y]) => dot(x, y, 13)),
    dot(310, 430, 9),
    stroke("M262 456Q330 480 380 456"),
    stroke(`M-20 ${roadHeight}H292M832 ${roadHeight}H1044`),
  ];
}

function octopus() {
  const arm = (outline) => form(outline);
  return [
    road("C300 520 700 520"),
    [
      "M400 300C300 280 230 330 180 290C130 260 100 300 130 340C190 400 330 390 420 360Z",
      "M410 350C330 400 260 400 220 450C190 500 250 530 290 500C340 450 420 440 460 400Z",
      "M460 380C420 440 380 480 400 530C430 560 480 540 480 500C480 460 510 430 520 400Z",
    ].map(arm),
    both(512, []),
    [
      "M624 300C724 280 794 330 844 290C894 260 924 300 894 340C834 400 694 390 604 360Z",
      "M614 350C694 400 764 400 804 450C834 500 774 530 734 500C684 450 604 440 564 400Z",
      "M564 380C604 440 644 480 624 530C594 560 544 540 544 500C544 460 514 430 504 400Z",
    ].map(arm),
    form("M512 40C650 40 700 150 660 250C650 340 600 408 512 408S374 330 364 250C324 150 374 40 512 40Z"),
    both(512, [eye(452, 210, 42)]),
    smile(512, 280, 34),
    form("M150 250C130 160 190 90 290 100L300 170C230 170 210 200 220 260Z"),
    stroke("M176 150L226 190M232 108L250 170"),
    form("M734 100C834 90 894 160 874 250L804 260C814 200 794 170 724 170Z"),
    stroke("M848 150L798 190M792 108L774 170"),
    stroke("M250 300L330 60M774 300L694 60"),
  ];
}

function lighthouse() {
  const tower = "M420 130H600L660 500H360Z";
  return [
    cloud(170, 140),
    form("M600 70L1044 -20V170L600 110Z"),
    form("M-20 400Q60 360 140 400T300 400T460 400T620 400T780 400T940 400T1100 400V520H-20Z"),
    form(tower),
    inside(tower, stroke("M340 206H680M340 282H680M340 358H680M340 432H680")),
    form("M440 50H580V134H440Z"),
    form("M420 54Q510 -30 600 54Z"),
    road("C260 430 760 430"),
    form("M740 420C720 340 780 280 850 290C900 290 930 330 920 370L990 420C940 450 780 470 740 420Z"),
    form("M740 306L634 346L744 384Z"),
    round(786, 320, 56),
    dot(772, 314, 8),
    form("M730 284C740 240 830 236 844 280Z"),
    form("M724 282H850V306H724Z"),
    form("M820 380C860 350 920 370 950 420C900 430 850 430 820 380Z"),
  ];
}

function hammock() {
  const cloth = "M180 230C320 400 640 420 830 240C810 400 660 480 500 480S220 400 180 230Z";
  return [
    form("M860 60C800 80 790 180 860 206C790 220 730 170 740 120C750 70 810 40 860 60Z"),
    road(),
    form("M120 500C150 380 150 260 130 170H190C220 280 220 400 200 500Z"),
    [[-80, 130], [-30, 140], [20, 140], [74, 130]].map(([turn, long]) => leaf(160, 176, turn, long, 50)),
    form("M830 500C820 400 820 300 836 210H892C900 300 900 400 910 500Z"),
    form("M420 300C400 230 460 190 520 200C590 190 640 230 630 300C620 360 430 360 420 300Z"),
    form("M436 226L424 150L484 200ZM616 226L628 150L568 200Z"),
    stroke("M470 270Q486 286 502 270M552 270Q568 286 584 270"),
    smile(527, 300, 15),
    form(cloth),
    inside(cloth, stroke("M330 300L300 480M430 340L420 490M530 350V490M630 330L650 490M720 300L760 470")),
    form("M640 330C650 290 700 280 720 310C730 340 700 360 660 356Z"),
  ];
}

export const pages = [damavand, goat, waterfall, balloon, houseWithHen, pomegranates, quilt, bus, samovar, peacock, camel, windTowers, ship, octopus, lighthouse, hammock];

export const linesOf = (page) => linesOnly(group(page(), { scale: size[0] / 1024 }), size);
export { size };
