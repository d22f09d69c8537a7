import { fourTones, tones } from "../colors.js";
import { circle, ellipse, group, line, shape } from "../forms.js";

export const hairs = {
  black: fourTones("#6E5A6E", "#43303D", "#2F1F2C", "#1E1320"),
  brown: fourTones("#9A6748", "#6B4232", "#4C2B26", "#331B1C"),
  chestnut: fourTones("#D08A52", "#A45F38", "#7A4029", "#532820"),
  honey: fourTones("#F2C277", "#D2944B", "#A56A34", "#744427"),
  grey: fourTones("#E3DEE8", "#BDB5C8", "#9389A6", "#6C6184"),
  white: fourTones("#FFFFFF", "#F0ECF3", "#CFC7DC", "#9A90B0"),
};

// A bright rim would look like dust on dark hair.
const sheen = (depth) => ({ depth, rim: 0.22 });

// All about the head's middle. A style has what lies behind the head, what lies
// on it, and what hangs loosely at its sides.

// From the left temple over the top to the right one, a little outside the head.
const over = "M-174 14C-182 -104 -108 -184 0 -184S182 -104 174 14";
const round = `${over}C168 96 100 140 0 140S-168 96 -174 14Z`;
const turned = "M-150 96C-196 40 -186 -182 -4 -184C104 -184 166 -110 166 -40";

function strands(color, ...outlines) {
  return outlines.map((outline) =>
    line(outline, 5, { color: tones(color).deep, opacity: 0.4 }),
  );
}

function cap(color, outline, ...lines) {
  return group([shape(outline, { color, light: sheen(9) }), strands(color, ...lines)]);
}

const curlsAlong = (places, radius, color) =>
  places.map(([x, y, size = 1]) =>
    circle(x, y, radius * size, { color, light: sheen(6) }),
  );

export const styles = {
  bald: { front: () => [], side: () => [], back: () => [] },

  short: {
    front: (c) =>
      cap(
        c,
        `${over}C164 -22 158 -58 136 -84C100 -66 52 -66 6 -92C-18 -74 -62 -62 -104 -76
         C-140 -62 -160 -24 -174 14Z`,
        "M6 -92C20 -110 26 -130 24 -150",
        "M-104 -76C-96 -100 -78 -126 -54 -142",
      ),
    side: (c) =>
      cap(
        c,
        `${turned}C150 -66 134 -88 112 -96C80 -70 30 -66 -8 -80C-22 -48 -28 -24 -44 -12
         C-90 -22 -104 40 -84 70C-100 96 -124 104 -150 96Z`,
        "M112 -96C112 -116 104 -136 90 -150",
      ),
    back: (c) => cap(c, `${over}C170 70 130 112 92 118C40 128 -40 128 -92 118C-130 112 -170 70 -174 14Z`, "M-40 -150C-70 -90 -70 0 -56 80", "M50 -146C76 -80 72 0 52 80"),
  },

  tuft: {
    front: (c) => [
      shape("M-30 -170C-44 -214 -8 -232 14 -216C6 -208 8 -200 16 -196C34 -216 62 -206 58 -186C44 -192 34 -180 34 -168Z", { color: c, light: sheen(6) }),
      cap(
        c,
        `${over}C166 -18 160 -44 146 -66C118 -106 70 -112 34 -98C46 -110 44 -118 40 -124
         C0 -92 -64 -82 -116 -98C-150 -70 -164 -28 -174 14Z`,
        "M40 -124C30 -140 10 -150 -10 -152",
      ),
    ],
    side: (c) => [
      shape("M-10 -172C-24 -214 12 -232 34 -216C26 -208 28 -200 36 -196C54 -216 82 -206 78 -186C64 -192 54 -180 54 -168Z", { color: c, light: sheen(6) }),
      cap(
        c,
        `${turned}C150 -70 130 -96 100 -104C60 -84 20 -84 -10 -92C-18 -52 -28 -24 -44 -12
         C-90 -22 -104 40 -84 70C-100 96 -124 104 -150 96Z`,
      ),
    ],
    back: (c) => [
      shape("M-30 -170C-44 -214 -8 -232 14 -216C6 -208 8 -200 16 -196C34 -216 62 -206 58 -186C44 -192 34 -180 34 -168Z", { color: c, light: sheen(6) }),
      styles.short.back(c),
    ],
  },

  curls: {
    front: (c) => [
      shape(`${over}C164 -30 150 -60 130 -80H-130C-150 -60 -164 -30 -174 14Z`, { color: c }),
      curlsAlong(
        [[-164, -8, 0.8], [-160, -60], [-136, -112], [-92, -152], [-36, -174], [24, -176], [82, -158], [130, -118], [158, -66], [164, -10, 0.8], [-104, -92, 0.9], [-52, -112], [4, -116, 1.05], [58, -110], [108, -88, 0.9]],
        40,
        c,
      ),
    ],
    side: (c) => [
      shape(`${turned}C130 -90 60 -96 0 -90C-30 -40 -90 -20 -84 70C-100 96 -124 104 -150 96Z`, { color: c }),
      curlsAlong(
        [[-128, 84, 0.9], [-152, 36], [-166, -20], [-158, -76], [-124, -126], [-74, -160], [-16, -176], [42, -172], [96, -146], [134, -104, 0.85], [-100, 20], [-96, -44], [-56, -88], [0, -112], [56, -110, 0.95], [98, -94, 0.8]],
        40,
        c,
      ),
    ],
    back: (c) => [
      shape(round, { color: c }),
      curlsAlong(
        [[-150, 40], [-160, -20], [-146, -80], [-108, -130], [-50, -164], [14, -172], [76, -152], [126, -108], [156, -50], [156, 10], [138, 64], [-112, 92], [-60, 116], [0, 120], [60, 116], [108, 94], [-90, 20], [-30, 50], [40, 46], [96, 12], [-90, -54], [-28, -24], [38, -30], [92, -60], [-40, -100], [30, -106]],
        42,
        c,
      ),
    ],
  },

  // A round fringe, as grandmothers cut it.
  bob: {
    behind: (c) => shape("M-178 -20C-200 60 -190 130 -150 158C-100 170 100 170 150 158C190 130 200 60 178 -20Z", { color: c, light: sheen(6) }),
    front: (c) => [
      shape("M-174 -40C-196 20 -196 90 -168 128C-150 132 -142 118 -144 96C-152 50 -150 6 -134 -40Z", { color: c, light: sheen(7) }),
      shape("M174 -40C196 20 196 90 168 128C150 132 142 118 144 96C152 50 150 6 134 -40Z", { color: c, light: sheen(7) }),
      cap(c, `${over}C166 -6 158 -30 148 -48C100 -70 50 -76 0 -76S-100 -70 -148 -48C-158 -30 -166 -6 -174 14Z`, "M-50 -74C-50 -100 -40 -130 -24 -150", "M60 -74C62 -100 54 -126 44 -146"),
    ],
    side: (c) => cap(c, `M-146 156C-206 130 -196 -184 -4 -184C104 -184 168 -110 166 -28C154 -58 130 -72 100 -76C50 -80 10 -70 -14 -50C-10 0 -14 70 -34 128C-60 164 -110 168 -146 156Z`, "M100 -76C104 -100 96 -126 84 -146", "M-14 -50C-6 -80 0 -100 10 -116"),
    back: (c) => cap(c, "M0 -184C108 -184 182 -104 178 14C196 70 190 130 150 158C100 172 -100 172 -150 158C-190 130 -196 70 -178 14C-182 -104 -108 -184 0 -184Z", "M-50 -130C-80 -40 -80 60 -64 140", "M0 -140C4 -40 4 60 0 146", "M54 -130C84 -40 80 60 64 140"),
  },

  // Two bunches with bands.
  bunches: {
    front: (c) =>
      cap(c, `${over}C168 -10 160 -42 138 -70C104 -96 50 -104 4 -112C-42 -104 -104 -96 -138 -70C-160 -42 -168 -10 -174 14Z`, "M4 -112V-160"),
    side: (c) => cap(c, `${turned}C150 -78 120 -98 76 -106C30 -104 -8 -90 -26 -62C-34 -30 -40 -20 -50 -12C-92 -18 -104 40 -86 72C-104 96 -126 104 -150 96Z`),
    back: (c) => cap(c, round, "M0 -176V130"),
    loose: (c, out) => [
      shape(`M0 0C${out * 30} -34 ${out * 92} -20 ${out * 96} 36C${out * 100} 88 ${out * 72} 128 ${out * 50} 142C${out * 46} 120 ${out * 20} 116 ${out * 10} 80C${out * 2} 50 ${out * -6} 20 0 0Z`, { color: c, light: sheen(8) }),
      strands(c, `M${out * 24} 6C${out * 60} 30 ${out * 66} 70 ${out * 52} 112`),
    ],
    at: { front: [[-168, -24], [168, -24]], side: [[-118, -30]], back: [[-168, -24], [168, -24]] },
  },

  // One long tail, high behind.
  ponytail: {
    front: (c) =>
      cap(c, `${over}C168 -10 160 -40 140 -66C112 -96 76 -104 44 -106C0 -84 -70 -70 -136 -72C-158 -44 -166 -10 -174 14Z`, "M44 -106C40 -130 24 -150 4 -160"),
    side: (c) => cap(c, `${turned}C150 -76 126 -94 100 -100C60 -80 0 -76 -28 -62C-34 -30 -40 -20 -50 -12C-92 -18 -104 40 -86 72C-104 96 -126 104 -150 96Z`, "M100 -100C96 -126 80 -146 60 -158"),
    back: (c) => cap(c, round, "M-120 -100C-80 -120 -30 -124 0 -116", "M120 -100C80 -120 30 -124 0 -116"),
    loose: (c) => [
      shape("M-14 -4C10 -46 84 -34 98 26C110 84 92 150 56 186C56 150 28 130 14 96C2 60 -10 30 -14 -4Z", { color: c, light: sheen(8) }),
      strands(c, "M24 4C56 40 64 90 56 150"),
    ],
    at: { front: [[112, -122]], side: [[-166, -96]], back: [[-30, -116]] },
    sides: { side: "flipped" },
  },

  bun: {
    behind: (c) => circle(0, -190, 56, { color: c, light: sheen(9) }),
    front: (c) => cap(c, `${over}C168 -10 160 -40 140 -68C104 -100 50 -112 0 -104C-50 -112 -104 -100 -140 -68C-160 -40 -168 -10 -174 14Z`, "M0 -104C-4 -130 -20 -150 -44 -160"),
    side: (c) => [circle(-70, -186, 56, { color: c, light: sheen(9) }), styles.ponytail.side(c)],
    back: (c) => [cap(c, round), circle(0, -176, 56, { color: c, light: sheen(9) })],
  },

  // Only what is left over the ears.
  wreath: {
    front: (c) => [-1, 1].map((s) => shape(`M${s * 158} -62C${s * 196} -50 ${s * 204} 10 ${s * 182} 44C${s * 168} 40 ${s * 160} 26 ${s * 158} 6C${s * 150} -16 ${s * 148} -44 ${s * 158} -62Z`, { color: c, light: sheen(6) })),
    side: (c) => shape("M-150 96C-190 60 -194 -30 -160 -76C-110 -70 -60 -50 -44 -14C-92 -20 -104 40 -84 70C-100 96 -124 104 -150 96Z", { color: c, light: sheen(7) }),
    back: (c) => shape("M-172 -46C-196 20 -170 92 -92 118C-40 128 40 128 92 118C170 92 196 20 172 -46C120 -4 60 8 0 8S-120 -4 -172 -46Z", { color: c, light: sheen(8) }),
  },
};

// Beards and moustaches, about the head's middle, as seen from the front.
export const beards = {
  moustache: (c) =>
    shape("M0 64C22 54 52 60 66 84C76 96 92 94 98 86C96 112 66 120 42 110C24 102 10 94 0 92C-10 94 -24 102 -42 110C-66 120 -96 112 -98 86C-92 94 -76 96 -66 84C-52 60 -22 54 0 64Z", { color: c, light: { depth: 5, rim: 0.25 } }),
  short: (c) =>
    shape("M-168 14C-160 50 -140 62 -110 66C-76 70 -60 58 -34 62C-14 66 14 66 34 62C60 58 76 70 110 66C140 62 160 50 168 14C172 78 140 168 0 170C-140 168 -172 78 -168 14Z", { color: c, light: { depth: 5, rim: 0.2 } }),
  full: (c) =>
    shape("M-170 6C-164 46 -140 60 -110 64C-76 68 -60 54 -34 58C-14 62 14 62 34 58C60 54 76 68 110 64C140 60 164 46 170 6C182 90 150 170 96 196C70 222 -70 222 -96 196C-150 170 -182 90 -170 6Z", { color: c, light: { depth: 5, rim: 0.2 } }),
};

export function glasses(color = "#6C46C1") {
  const rim = (x) => [
    ellipse(x, 12, 50, 46, { fill: "#FFFFFF", opacity: 0.2 }),
    line(`M${x - 50} 12A50 46 0 1 1 ${x + 50} 12A50 46 0 1 1 ${x - 50} 12Z`, 8, { color }),
  ];
  return [rim(-68), rim(68), line("M-20 2Q0 -8 20 2", 8, { color })];
}

export function bow(color) {
  return group([
    shape("M0 0C-20 -34 -58 -40 -62 -14C-66 18 -26 26 0 0Z", { color, light: 5 }),
    shape("M0 0C20 -34 58 -40 62 -14C66 18 26 26 0 0Z", { color, light: 5 }),
    circle(0, -2, 13, { color, light: 4 }),
  ]);
}

export function band(color) {
  return ellipse(0, 0, 16, 20, { color, light: 4 });
}
