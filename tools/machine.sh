# Shared by the scripts in the top folder: reports progress, and makes sure that the machine has what the game needs.

export DOTNET_CLI_UI_LANGUAGE=en DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1
# Build servers that keep running would hold a CI run's output open.
if [ "${CI:-}" = true ]; then export MSBUILDDISABLENODEREUSE=1 UseSharedCompilation=false; fi

say() { printf '\033[1m%s\033[0m\n' "$*"; }

stop() {
    printf '%s\n' "$*" >&2
    exit 1
}

# The packages for these purposes that are not installed, one per line.
missing_packages() {
    local purpose name others
    while read -r purpose name others; do
        case " $* " in *" $purpose "*) ;; *) continue ;; esac
        if ! grep -qx installed < <(dpkg-query -W -f '${db:Status-Status}\n' "${name/\*/[0-9]*}" $others 2>/dev/null); then
            printf '%s\n' "$name"
        fi
    done < tools/packages.txt
}

# The names to install for these packages: for those ending in *, the newest of the kind.
newest() {
    local name
    for name in "$@"; do
        case $name in
            *\*) apt-cache pkgnames "${name%\*}" | grep -Ex "${name%\*}[0-9]+" | sort -V | tail -n 1 ;;
            *) printf '%s\n' "$name" ;;
        esac
    done
}

# need PURPOSE…: installs what is missing, or says what to install. With retries=0 it gives up at once if there is no network.
need() {
    command -v dotnet > /dev/null || stop "The game needs the .NET 10 SDK: https://dotnet.microsoft.com/download"
    command -v dpkg-query > /dev/null || return 0 # Other systems include these parts or name them differently.
    local missing install=(apt-get -o "Acquire::Retries=${retries:-3}")
    missing=$(missing_packages "$@")
    [ -n "$missing" ] || return 0
    set -f # The names may contain a *.
    if [ "$(id -u)" != 0 ]; then
        if sudo -n true 2> /dev/null; then install=(sudo "${install[@]}")
        else stop "Please install what the game needs, then try again:"$'\n'"  sudo apt-get install $(echo $(newest $missing))"
        fi
    fi
    say "Installing" $missing
    "${install[@]}" update -q > /dev/null || true
    DEBIAN_FRONTEND=noninteractive "${install[@]}" install -qy --no-install-recommends \
        $(newest $missing) > /dev/null || stop "The installation failed. Please install them by hand."
    set +f
}

build() {
    say "Building… (the first time takes a minute or two)"
    dotnet msbuild "$1" -restore -verbosity:quiet -nologo -terminalLogger:off || stop "The build failed."
}

# Builds the game as users start it, in artifacts/play. Compiled ahead, so that it doesn't stall when something is first shown.
publish() {
    say "Building… (the first time takes a minute or two)"
    dotnet publish src/Vesk.Desktop -c Debug -o artifacts/play -v quiet -nologo -tl:off || stop "The build failed."
}

# The path of the built game.
game() { ls -t artifacts/bin/Vesk.Desktop/debug*/Vesk.Desktop | head -n 1; }

# Runs a command on a virtual X screen of its own.
on_virtual_screen() {
    local number status=0 server
    number=$(mktemp)
    Xvfb -displayfd 3 -screen 0 1280x1024x24 -nolisten tcp 3> "$number" 2> /dev/null &
    server=$!
    for _ in $(seq 100); do [ -s "$number" ] && break; sleep 0.1; done
    DISPLAY=":$(cat "$number")" "$@" || status=$?
    kill "$server"
    rm -f "$number"
    return $status
}
