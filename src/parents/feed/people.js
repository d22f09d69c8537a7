// Whoever and whatever stands in the parents' pictures.
import { contactShadow, icon, portrait } from "#art";

// Wall from top to bottom, and floor
export const rooms = {
  warm: [["#FFF3D6", "#FFDFA6"], "#E9B877"],
  mint: [["#E3F7F0", "#B9E6D8"], "#8CC9B5"],
  cream: [["#FFF9EE", "#F7E6CC"], "#DDBE95"],
  rose: [["#FFEDEA", "#FBCFC8"], "#E5A79D"],
  sea: [["#DDF3FA", "#AEDDEB"], "#7FBDD0"],
  night: [["#3E3580", "#6C5BB4"], "#4A3F90"],
};

export const stand = (name, x, ground, size) => [contactShadow(x, ground, size * 0.4, size * 0.05), icon(name, x, ground - size * 0.46, size)];

export const who = (name, x, ground, size, feeling = "calm", pose = {}, shadow = true) => portrait(x, ground, name, { size: size * 1.3, feeling, pose, shadow });
