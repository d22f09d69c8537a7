// Digits with as many dots to count, for who can't read them yet: "numbers/0" to "numbers/9". They stand on something bright.
import { circle, persianNumber, sprite, text } from "#art";

export const number = (k) => {
  const rows = k > 5 ? [5, k - 5] : [k];
  return [
    text(persianNumber(k), 0, 22, 96, { color: "#3A2A78" }),
    rows.map((count, row) => Array.from({ length: count }, (_, i) => circle((i - (count - 1) / 2) * 19, 44 + row * 18, 7, { fill: "#E8486A" }))),
  ];
};

export default Object.fromEntries(Array.from({ length: 10 }, (_, k) => [k, sprite(150, 160, number(k))]));
