# For ./play and ./test: installs what is missing, configures and builds.

install_missing() {
    missing=""
    for package in $(grep -v '^#' host/packages.txt); do
        dpkg-query -W -f='${Status}' "$package" 2>/dev/null | grep -q 'ok installed' \
            || missing="$missing $package"
    done
    [ -z "$missing" ] && return
    echo "Installing$missing"
    as_root=""
    [ "$(id -u)" = 0 ] || as_root=sudo
    $as_root apt-get update -qq
    $as_root env DEBIAN_FRONTEND=noninteractive \
        apt-get install -y -qq --no-install-recommends $missing >/dev/null
}

# build FOLDER "TARGETS" CMAKE-OPTIONS...; all folders share one sample content. J is the number of
# cores, or else all are taken.
build() {
    folder=$1
    targets=$2
    shift 2
    mkdir -p build
    [ -f "$folder/build.ninja" ] \
        || cmake -S . -B "$folder" -G Ninja -DZUMORA_CONTENT="$PWD/build/content" "$@" \
            >"$folder.log" 2>&1 \
        || { cat "$folder.log"; return 1; }
    ninja -C "$folder" ${J:+-j"$J"} --quiet $targets
}
