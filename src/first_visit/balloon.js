// Zumi's balloon: the same that hangs over his town.
import { box, colors, fourTones, group, line, shape, starOutline } from "#art";

const honey = fourTones("#FFE9A6", "#FFC652", "#E8963A", "#A55F2A");
export const wicker = fourTones("#F3C78C", "#CF9355", "#9C6238", "#67392B");
export const rope = "#8A5138";

// The skin alone; its mouth lies at [0, 92].
export function envelope() {
  const skin = "M0 -250C-112 -250 -150 -170 -146 -96C-142 -30 -76 40 -40 92H40C76 40 142 -30 146 -96C150 -170 112 -250 0 -250Z";
  const stripe = (x, wide, color) => shape(`M0 -252C${x - wide} -250 ${(x - wide) * 1.3} -40 ${(x - wide) * 0.3} 94H${(x + wide) * 0.3}C${(x + wide) * 1.3} -40 ${x + wide} -250 0 -252Z`, { fill: color });
  return [
    shape(skin, { color: colors.red, light: 18 }),
    group([stripe(-78, 18, "#FFF3D6"), stripe(0, 24, "#FFC83E"), stripe(78, 18, "#FFF3D6"), shape(starOutline(0, -110, 44), { color: honey, light: 6 })], { clip: skin }),
  ];
}

export const lines = line("M-38 90L-50 176M38 90L50 176", 5, { color: rope });

export function basket() {
  return [
    box(-64, 172, 128, 84, { corner: 22, color: wicker, light: 9 }),
    line("M-60 204H60M-60 228H60", 4, { color: "#A8693C", opacity: 0.6 }),
    box(-72, 164, 144, 22, { corner: 11, color: fourTones("#FFDFA8", "#E0A765", "#AF7041", "#6F3F2C"), light: 5 }),
  ];
}
