// Whole screens and props to learn from and to take pieces of.
// Bake them with ./dev art examples; nothing in the app uses them.
import { backdrop } from "../index.js";
import * as ghormehSabzi from "./ghormeh-sabzi.js";
import * as kitSheet from "./kit-sheet.js";
import * as map from "./map.js";
import * as parents from "./parents.js";
import * as sock from "./sock.js";

const whole = ({ size, draw }) => backdrop(draw(), { size });

export default {
  map: whole(map),
  parents: whole(parents),
  "kit-sheet": whole(kitSheet),
  "ghormeh-sabzi": whole(ghormehSabzi),
  sock: whole(sock),
};
