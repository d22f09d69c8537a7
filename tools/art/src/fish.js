import { circle, ellipse, group, line, shape } from "./forms.js";

// What a fish wears on its side, by which one knows it without its colour.
export const fishMarks = {
  stripes: () =>
    [[-40, 34], [54, 30]].map(([x, width]) =>
      line(`M${x} -130Q${x + 34} 0 ${x} 130`, width, { color: "#FFF9EE" }),
    ),
  mask: () =>
    shape(
      "M-60 -60C0 -80 80 -60 150 -10L150 40C90 0 40 -10 -10 10C-40 20 -70 -20 -60 -60Z",
      { fill: "#20306F", opacity: 0.8 },
    ),
  dots: () =>
    [[-10, -50, 16], [40, -30, 13], [84, -50, 10], [20, 40, 12], [74, 30, 15], [100, 0, 9], [-30, 70, 11]].map(
      ([x, y, radius]) => circle(x, y, radius, { fill: "#FFFFFF", opacity: 0.75 }),
    ),
  scales: () =>
    [0, 1, 2, 3].flatMap((column) =>
      [-60, -20, 20, 60].map((y) =>
        line(`M${-14 + column * 38} ${y - 18 + (column % 2) * 18}q26 18 0 36`, 7, { color: "#FFFFFF", opacity: 0.55 }),
      ),
    ),
};

/** Some 340 by 250 large, looking to the left; its mood is "awake" and hungry, "asleep", or "full" and glad. */
export function fish({ color, fins, marks, tall = 1 }, mood) {
  const body = "M-150 10C-140 -70 -60 -110 20 -104C90 -98 128 -50 138 0C128 54 84 104 10 106C-70 108 -146 80 -150 10Z";
  const eye = {
    awake: [circle(-82, -26, 34, { fill: "#FFFFFF", light: 3 }), circle(-88, -24, 20, { fill: "#2B2347" }), circle(-96, -33, 8, { fill: "#FFFFFF" })],
    asleep: line("M-112 -22q30 22 58 0", 9, { color: "#2B2347" }),
    full: line("M-112 -18q30 -26 58 0", 9, { color: "#2B2347" }),
  }[mood];
  const mouth = {
    awake: ellipse(-138, 34, 13, 17, { fill: "#8C2F4A" }),
    asleep: ellipse(-138, 34, 7, 8, { fill: "#8C2F4A" }),
    full: line("M-142 24q18 24 44 14", 8, { color: "#8C2F4A" }),
  }[mood];
  return group(
    [
      shape("M108 0C150 -30 176 -90 196 -96C206 -60 190 -24 176 0C192 26 206 66 194 98C170 92 146 34 108 0Z", { color: fins, light: 10 }),
      shape("M-40 -92C-20 -146 50 -156 92 -130C84 -110 76 -90 60 -78Z", { color: fins, light: 9 }),
      shape("M-20 94C0 138 50 144 76 132C70 112 62 96 46 82Z", { color: fins, light: 8 }),
      shape(body, { color, light: 18 }),
      group(marks(), { clip: body }),
      shape(body, { fill: "none", light: { depth: 12, rim: 0.5, shade: 0.3 } }),
      ellipse(-20, -74, 70, 16, { fill: "#FFFFFF", opacity: 0.4, blur: 8, turn: -6 }),
      shape("M-8 14C36 0 62 16 70 44C46 66 10 58 -8 14Z", { color: fins, light: 8 }),
      ellipse(-98, 22, 19, 12, { fill: "#FF8FA0", opacity: 0.55, blur: 4 }),
      eye,
      mouth,
    ],
    { scale: [0.96, 0.96 * tall] },
  );
}
