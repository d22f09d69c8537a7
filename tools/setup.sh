# Read by ./play, ./test and ./dev: gets what a fresh machine lacks and builds the program when something has changed.
# Everything is looked for first, so that it costs nothing on a machine that has it.

cd "$(dirname "${BASH_SOURCE[0]}")/.." || exit 1
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
app=out/app/Velundra

say() { printf '%s\n' "$*" >&2; }

# Runs a command as the administrator; fails at once where that would need a password that nobody can type.
as_root() {
    if [ "$(id -u)" = 0 ]; then
        "$@"
    elif command -v sudo >/dev/null && { [ -t 2 ] || sudo -n true 2>/dev/null; }; then
        sudo "$@"
    else
        return 1
    fi
}

# Whether this system offers a package; asks for its newest list once.
offers() {
    [ -n "${listed:-}" ] || as_root apt-get update -qq >/dev/null 2>&1 </dev/null
    listed=yes
    apt-cache madison "$1" 2>/dev/null | grep -q .
}

# install "what it is for" PACKAGE… ; of "a|b" it takes the first that this system offers. Fails where one can't be had.
install() {
    local why=$1 name names=() log lock code=0
    shift
    if ! command -v apt-get >/dev/null; then
        say "Missing for $why: $* – please install it with your system's own means."
        return 1
    fi
    # One at a time, as the system wants it.
    exec {lock}>"${TMPDIR:-/tmp}/velundra-install"
    flock "$lock" || true
    for name in "$@"; do
        while [[ $name == *'|'* ]] && ! offers "${name%%|*}"; do name=${name#*|}; done
        names+=("${name%%|*}")
    done
    say "Installing for $why: ${names[*]}"
    offers "${names[0]}" || true
    log=$(mktemp)
    if ! as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${names[@]}" >"$log" 2>&1 </dev/null; then
        say "That failed ($(grep -m1 '^E:' "$log" || echo "it needs the administrator")). By hand: apt-get install ${names[*]}"
        code=1
    fi
    rm -f "$log"
    exec {lock}>&-
    return $code
}

# need_programs "what it is for" PROGRAM[=PACKAGE]… : gets those that are missing, and nothing that is there already.
need_programs() {
    local why=$1 program missing=()
    shift
    for program in "$@"; do
        command -v "${program%%=*}" >/dev/null || missing+=("${program#*=}")
    done
    [ ${#missing[@]} != 0 ] || return 0
    install "$why" "${missing[@]}" || return 1
    for program in "$@"; do
        command -v "${program%%=*}" >/dev/null || { say "Still missing for $why: ${program%%=*}"; return 1; }
    done
}

# Libraries that the window, its drawing and the sound load when they start; where one is missing the program says
# what it does without.
need_libraries() {
    local known library package missing=()
    known=$(PATH=$PATH:/sbin:/usr/sbin ldconfig -p 2>/dev/null) || return 0
    while read -r library package; do
        [[ $known == *"$library"* ]] || missing+=("$package")
    done <<'LIST'
libGL.so.1 libgl1
libEGL.so.1 libegl1
libGLX_mesa.so.0 libglx-mesa0
libX11.so.6 libx11-6
libXext.so.6 libxext6
libXcursor.so.1 libxcursor1
libXi.so.6 libxi6
libXrandr.so.2 libxrandr2
libXfixes.so.3 libxfixes3
libxkbcommon.so.0 libxkbcommon0
libfontconfig.so.1 libfontconfig1
libpulse.so.0 libpulse0
libasound.so.2 libasound2t64|libasound2
libssl.so.3 libssl3t64|libssl3
LIST
    [ -e /etc/ssl/certs/ca-certificates.crt ] || ! command -v apt-get >/dev/null || missing+=(ca-certificates)
    [ ${#missing[@]} = 0 ] || install "the window, drawing, sound and safe connections" "${missing[@]}"
    need_programs "films" ffmpeg
    return 0
}

need_dotnet() {
    local place
    for place in "$HOME/.dotnet" /usr/share/dotnet /usr/lib/dotnet; do
        command -v dotnet >/dev/null || [ ! -x "$place/dotnet" ] || export PATH="$place:$PATH" DOTNET_ROOT="$place"
    done
    dotnet --list-sdks 2>/dev/null | grep -q '^10\.' && return 0
    if command -v apt-get >/dev/null && offers dotnet-sdk-10.0; then
        install "building" dotnet-sdk-10.0
        dotnet --list-sdks 2>/dev/null | grep -q '^10\.' && return 0
    fi
    say "This needs the .NET 10 SDK, which your system does not offer: see Microsoft's page \"Install .NET on Linux\"."
    exit 1
}

machine() {
    case "$(uname -s)-$(uname -m)" in
        Linux-x86_64) echo linux-x64 ;;
        Linux-aarch64) echo linux-arm64 ;;
        Darwin-arm64) echo osx-arm64 ;;
        Darwin-*) echo osx-x64 ;;
        *) echo win-x64 ;;
    esac
}

# What a failed build has written, without its noise.
tell_faults() {
    grep -E 'error|warn' "$1" | sort -u | head -n 30 >&2
    ! grep -q 'error IDE' "$1" || say "Faults named IDE are a matter of style: \"dotnet format --include FILE\" mends most of them."
}

# Whether no source is newer than this mark of a build.
is_built() {
    [ -e "$1" ] && [ -z "$(find Directory.Build.props src engine \( -name bin -o -name obj -o -name pictures -o -name sounds \) -prune \
        -o \( -type d -o -name '*.cs' -o -name '*.csproj' -o -name '*.props' \) -newer "$1" -print -quit 2>&1)" ]
}

# begin_build MARK : what changes from now on is newer than this mark. The folders that a first build makes come before it, or
# they would look like a change.
begin_build() {
    mkdir -p out {src,engine}/{bin,obj}
    touch "$1"
}

# Builds the program for the workbench, as the tests use it: soon built, a little slower to start. Questions of style are
# left to ./test, so that a changed line is on the screen within some five seconds.
build_tool() {
    local log quick=(-p:RunAnalyzers=false)
    app=src/bin/Release/net10.0/Velundra
    ! { [ -x $app ] && is_built out/tool.built; } || return 0
    need_dotnet
    [ -x $app ] || say "Building Velundra; the first time takes a minute."
    begin_build out/tool.begun
    log=$(mktemp)
    [ src/obj/project.assets.json -nt src/Velundra.csproj ] && [ engine/obj/project.assets.json -nt engine/Velundra.Engine.csproj ] && quick+=(--no-restore)
    if ! dotnet build src/Velundra.csproj -c Release "${quick[@]}" >"$log" 2>&1 </dev/null; then
        tell_faults "$log"
        say "The program could not be built."
        rm -f "$log"
        exit 1
    fi
    mv out/tool.begun out/tool.built
    rm -f "$log"
}

# Builds the program into out/app as families get it, compiled into the machine's own language.
build_app() {
    local log way
    ! { [ -x $app ] && is_built out/app.built; } || return 0
    need_dotnet
    command -v gcc >/dev/null || command -v clang >/dev/null || install "a program that starts at once" gcc libc6-dev
    say "Building Velundra$([ -x $app ] || printf '; the first time takes a minute')."
    begin_build out/app.begun
    log=$(mktemp)
    for way in "--self-contained -p:Native=true" --no-self-contained; do
        # shellcheck disable=SC2086 # These are several words.
        if dotnet publish src/Velundra.csproj -c Release -r "$(machine)" $way -p:PublishContent=false -o out/app >"$log" 2>&1 </dev/null; then
            mv out/app.begun out/app.built
            rm -f "$log"
            return 0
        fi
        # Only the compiler or the linker for it may be missing; faults of the source are told at once.
        grep -qiE 'ilcompiler|linker' "$log" || break
        say "Starts slowly: what a quick start needs cannot be had here."
    done
    tell_faults "$log"
    say "The program could not be built."
    rm -f "$log"
    exit 1
}
