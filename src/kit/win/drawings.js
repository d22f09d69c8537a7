// What a celebration is made of.
//
//   balloon-COLOUR   220 × 420   the balloon's middle is 90 above the picture's
//   balloon-COLOUR-piece 60 × 60 flies off when it pops
//   rainbow         1500 × 780   stands on its lower edge
//   cloud            520 × 280   where a rainbow ends
//   star-halo        480 × 480   behind the star just won
import {
  circle,
  circleOutline,
  cloud,
  colors,
  fourTones,
  glow,
  group,
  line,
  shape,
  sprite,
} from "#art";

const { red, saffron, green, turquoise, blue, violet } = colors;
const pink = fourTones("#FFC3DA", "#F7709F", "#D94C86", "#A3306A");
const balloons = { red, saffron, green, turquoise, blue, violet, pink };

const pictures = {
  rainbow: sprite(1500, 780, rainbow(), { bleeds: true }),
  cloud: sprite(520, 280, cloud(0, 40, 1.25, { shadow: 10 })),
  "star-halo": sprite(480, 480, glow(0, 0, 228, { color: "#FFD95F", strength: 0.95 })),
};

for (const [name, color] of Object.entries(balloons)) {
  pictures[`balloon-${name}`] = sprite(220, 420, balloon(color));
  const scrap = "M-18 -14Q0 -24 18 -10Q24 6 8 16Q-12 22 -20 6Z";
  pictures[`balloon-${name}-piece`] = sprite(60, 60, shape(scrap, { color, light: 3 }));
}

export default pictures;

function balloon(color) {
  const body = "M0 -86C58 -86 88 -42 88 4C88 56 40 98 6 108H-6C-40 98 -88 56 -88 4C-88 -42 -58 -86 0 -86Z";
  const string = "M0 34C14 64 -14 92 2 124S-8 170 4 196";
  return [
    line(string, 4, { color: "#FFFEFA", opacity: 0.8 }),
    shape("M-13 36L0 14L13 36Q0 42 -13 36Z", { color, light: 3 }),
    shape(body, { color, light: { depth: 18, shade: 0.3 }, at: [0, -90] }),
    group(circle(0, 0, 20, { fill: "#FFFFFF", opacity: 0.55, blur: 3 }), {
      at: [-36, -132],
      turn: 35,
      scale: [0.75, 1.5],
    }),
  ];
}

function rainbow() {
  const bands = [red, saffron, fourTones("#FFF3A0", "#FFE057", "#F7C02E", "#D2921E"), green, blue, violet];
  const width = 50;
  return bands.map((color, i) => {
    const outer = circleOutline(0, 390, 730 - i * width);
    const inner = circleOutline(0, 390, 730 - (i + 1) * width - 1);
    return shape(outer, { fill: color.base, hole: inner, light: { depth: 6, shade: 0.12 }, opacity: 0.95 });
  });
}
