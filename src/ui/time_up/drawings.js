// What one can do away from the screen.
import { prop } from "#art";

export default {
  doll: prop("teddy-bear", 180),
  book: prop("books", 180),
  drawing: prop("crayon", 180),
};
