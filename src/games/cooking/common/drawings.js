// What every kitchen has: the light on a tray's next place, the recipe's card.
import { box, circle, colors, contactShadow, ellipse, glow, gradient, group, sprite } from "#art";

export default {
  slot: sprite(200, 200, slot()),
  // The shadow that a thing leaves behind when it is lifted.
  foot: sprite(170, 40, [contactShadow(6, 2, 60, 10, { opacity: 0.34 }), ellipse(0, 0, 34, 5, { fill: "#3B2A5E", opacity: 0.4, blur: 3 })]),
  // A thought; its small clouds lead down to the head on the right.
  wish: sprite(520, 370, wish()),
  recipe: sprite(500, 820, recipe()),
};

function slot() {
  return [
    glow(0, 0, 92, { color: "#FFE27A", strength: 1 }),
    ellipse(0, 0, 74, 30, { fill: "#FFF3B8", opacity: 0.95, blur: 2 }),
  ];
}

function recipe() {
  return [
    box(-214, -370, 428, 740, { corner: 48, color: colors.cream, light: 7, shadow: 16 }),
    box(-184, -338, 368, 330, { corner: 34, fill: gradient(["#CDEFF0", "#F2FBF0"]), light: { depth: -6 } }),
    [[-96, 100], [96, 100], [-96, 264], [96, 264]].map(([x, y]) =>
      box(x - 86, y - 76, 172, 150, { corner: 28, fill: "#FFFFFF", opacity: 0.85 }),
    ),
    box(-80, -392, 160, 46, { corner: 12, color: colors.saffron, light: 4, turn: -3 }),
  ];
}

function wish() {
  const puffs = [[-170, -20, 74], [-96, -56, 78], [0, -64, 84], [98, -54, 78], [170, -16, 74], [110, 30, 70], [0, 40, 76], [-110, 30, 70]];
  return [
    group([...puffs, [120, 116, 22], [150, 148, 13]].map(([x, y, r]) => circle(x, y, r, { fill: "#FFFFFF" })), { light: { depth: 12, tint: "#9FB6D8", rim: 0.3, shade: 0.4 }, shadow: 8 }),
    box(-180, -70, 360, 110, { corner: 50, fill: "#FFFFFF" }),
  ];
}
