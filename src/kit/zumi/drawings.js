// Zumi. The puppet's parts are zumi/VIEW/PART, put together by puppet.json and
// moved by poses.json and walk.json; the drawings themselves and their joints
// stand in tools/art/zumi.
//
// Clothes are VIEW/PART-OUTFIT (side/coat-Police), put on by outfits.json.
//
//   shirt-OUTFIT     300 × 300   the outfit on a hanger, for gifts and wardrobes
//
// Whole pictures, for buttons and pages where nothing moves:
//   head-happy -laughing -surprised -sad -curious -asleep    400 × 360
//   figure-standing -waving -pointing -thinking …            440 × 600, 482 high
import {
  eyelids,
  faces,
  mascot,
  mascotHead,
  onHanger,
  outfitParts,
  outfits,
  poses,
  puppetParts,
  sprite,
  viewNames,
} from "#art";

/**
 * Parts, clothes and whole pictures share this one record, so a name used twice would keep the
 * later drawing alone.
 */
const pictures = {};
const views = {};

// Cutting a view gives two things: the drawings, which go out as pictures, and the account of its
// parts, which goes into puppet.json.
for (const view of viewNames) {
  const cut = puppetParts(view);
  for (const [part, picture] of Object.entries(cut.pictures)) {
    pictures[`${view}/${part}`] = picture;
  }
  views[view] = cut.parts;
}
const wardrobe = {};
for (const outfit of Object.keys(outfits)) {
  wardrobe[outfit] = {};
  for (const view of viewNames) {
    const cut = outfitParts(outfit, view);
    for (const [part, picture] of Object.entries(cut.pictures)) {
      // Here the view alone is put in front, so the part's name must bring its outfit along, as in
      // coat-Police. Otherwise one outfit would replace the pictures of another, or those of the
      // bare puppet.
      pictures[`${view}/${part}`] = picture;
    }
    wardrobe[outfit][view] = cut.parts;
  }
  pictures[`shirt-${outfit}`] = sprite(300, 300, onHanger(outfit));
}
// Faces and poses are used twice: drawn here as whole pictures, and written to poses.json for the
// puppet that moves. A new entry in either record shows up in both places.
for (const face of Object.keys(faces)) {
  pictures[`head-${face}`] = sprite(400, 360, mascotHead(0, 68, 210, { face }));
}
for (const pose of Object.keys(poses)) {
  const figure = mascot(0, 270, 482, { pose });
  pictures[`figure-${pose}`] = sprite(440, 600, figure);
}

export default pictures;

export const texts = {
  "puppet.json": written({
    notes: {
      units: "of the drawing, from its upper left; Zumi is 1100 high",
      feet: [450, 1162],
      picture:
        "zumi/VIEW/PART, which fills `box`: x, y, width, height. A part without a box only carries others",
      order: "1 is drawn first",
      parent:
        "a part is carried by its parent: place = parent's place × own turn about `pivot`. Without one it stands on the ground, so that the feet stay when the body leans",
      turn: "least and most degrees, positive = clockwise",
      slide:
        "how far the part may be moved, x and y. Moving muzzle, eyes and brows together turns the face, the nose a little further",
      grip: "the middle of the paw, for things held",
      sides: "left and right are the viewer's",
      facing:
        "turned views look right; to look left, mirror the whole figure. The front view is never mirrored",
      mouth: "one at a time: mouth-smile, mouth-open, mouth-round, mouth-sad",
      lids: "one at a time or none: lids, lids-half, lids-joy, lids-sad",
      blink: ["lids-half", "lids", "lids-half", "none"],
      clothes: "outfits.json says which are worn over which part",
    },
    views,
  }),
  "outfits.json": written({
    notes: {
      names: "zumi/VIEW/PART-OUTFIT; they fill `box` as the parts do",
      parent: "the part that carries them; they do not turn on their own",
      after:
        "they are drawn right after this part, also when a pose draws it in front",
      own: "what Zumi wears with Default only",
    },
    own: ["neckerchief", "bib", "ends"],
    outfits: wardrobe,
  }),
  "poses.json": written({
    notes: {
      joints:
        "of the front view, as in walk.json; what is not named stays as drawn",
      bob: "the whole figure moved down by so much (negative = up)",
      inFront: "these parts are drawn last",
      faces: "may be laid over any pose",
    },
    poses: mapped(poses, posed),
    faces: mapped(faces, posed),
  }),
};

/**
 * Takes out what concerns the whole figure and leaves the rest as joints. Rise counts upward and
 * bob downward, so a rise of 12 becomes a bob of -12. What a pose doesn't name stays undefined
 * instead of turning into NaN or "mouth-undefined", and is then left out of the text.
 */
function posed({ rise, mouth, lids, front, ...joints }) {
  return {
    bob: rise && -rise,
    mouth: mouth && `mouth-${mouth}`,
    lids: lids && eyelids[lids],
    inFront: front,
    joints,
  };
}

/**
 * Keeps the names and their order, and changes the values alone.
 */
function mapped(record, change) {
  const entries = Object.entries(record);
  return Object.fromEntries(
    entries.map(([name, value]) => [name, change(value)]),
  );
}

// One line for each part or pose.
function written(value, depth = 0) {
  // Lists don't count as depth: a record of numbers, words and lists still fits on one line.
  const isDeep = Object.values(value).some(
    (inner) => inner && typeof inner === "object" && !Array.isArray(inner),
  );
  // The outermost record is always spread out. Below it, flat records take one line, and so does a
  // pose, known by its joints, which posed always sets, even when empty. In outfits.json the
  // outfits stand at depth 1, an outfit at 2, a view at 3 and a part at 4, so a part stays on one
  // line whatever it holds.
  if (depth > 0 && (!isDeep || depth > 3 || value.joints)) return inLine(value);
  const indent = " ".repeat(depth + 1);
  const lines = Object.entries(value)
    .filter(([, inner]) => inner !== undefined)
    .map(([key, inner]) => {
      const isRecord = typeof inner === "object" && !Array.isArray(inner);
      const text = isRecord ? written(inner, depth + 1) : inLine(inner);
      return `${indent}${JSON.stringify(key)}: ${text}`;
    });
  // The closing brace stands under the key that opened it, since the level above indents its keys
  // by just this depth. The outermost one ends the text with a line break.
  const end = depth === 0 ? "}\n" : `${" ".repeat(depth)}}`;
  return `{\n${lines.join(",\n")}\n${end}`;
}

/**
 * The counterpart of written for whatever stays on one line; it calls itself for lists and records
 * within.
 */
function inLine(value) {
  if (Array.isArray(value)) return `[${value.map(inLine).join(", ")}]`;
  // One decimal is kept, and going back through Number drops an idle zero: 12.34 gives 12.3, and
  // 5.04 gives 5 rather than 5.0.
  if (typeof value === "number") return String(Number(value.toFixed(1)));
  if (typeof value !== "object") return JSON.stringify(value);
  // Keys without a value vanish, so a pose that names no mouth has no mouth entry at all. Zero,
  // false and empty lists are values and stay.
  const entries = Object.entries(value)
    .filter(([, inner]) => inner !== undefined && inner !== null)
    .map(([key, inner]) => `${JSON.stringify(key)}: ${inLine(inner)}`);
  return `{${entries.join(", ")}}`;
}
