#!/usr/bin/env bash
# Bakes every picture whose drawing changed: ./dev art [feature…] [--sheet]
set -e
. "$(dirname "$0")/../setup.sh"
here=tools/art

need_programs "to draw pictures" node=nodejs npm
if [ ! $here/node_modules/.package-lock.json -nt $here/package-lock.json ]; then
    npm ci --prefix $here --no-audit --no-fund --loglevel error
    touch $here/node_modules/.package-lock.json
fi
exec node $here/art.js "$@"
