#!/bin/sh
# Bakes every picture whose drawing changed: art.sh [feature…] [--sheet]
set -e
here=$(cd "$(dirname "$0")" && pwd)
if [ ! "$here/node_modules/.package-lock.json" -nt "$here/package-lock.json" ]; then
  npm ci --prefix "$here" --no-audit --no-fund --loglevel error
  touch "$here/node_modules/.package-lock.json"
fi
exec node "$here/art.js" "$@"
