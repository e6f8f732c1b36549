#!/bin/sh
# The game's own automatic tests in the real host, each as a new player.
# Arguments: the program, the content folder, the settings file, and which of the runs below.
set -e
folder=$(mktemp -d)
trap 'rm -rf "$folder"' EXIT
program=$1 content=$2 settings=$3

play() {
    rm -rf "$folder/data"
    printf '%s\n' "$@" >"$folder/script"
    "$program" --content "$content" --settings "$settings" --data "$folder/data" \
        --script "$folder/script" --pictures "$folder"
}
fail() {
    echo "$1"
    exit 1
}
# The run must pass, and say so.
passes() {
    words=$1
    shift
    said=$(play "$@" 2>&1) || fail "$said"
    case $said in *"$words"*) ;; *) fail "It doesn't say \"$words\": $said" ;; esac
}
# The run must fail, and say so.
refused() {
    words=$1
    shift
    said=$(play "$@" 2>&1) && fail "This ends as a success: $*"
    case $said in *"$words"*) ;; *) fail "It doesn't say \"$words\": $said" ;; esac
}

case $4 in
open)
    titles=$(grep -c '^    {' "$(dirname "$0")/../../slot/catalogue/Titles.cpp")
    passes "[Passed] (titles opened: $titles, plays: 0)" "0 test Open Games"
    ;;
play)
    # One title of each family: basic, bonus, freegames, nudge, pots, respin, wheel.
    for id in 91 191 148 90 176 61 105; do
        set -- "$@" "0 test Play Games $id $id"
    done
    shift 4
    passes "[Passed]" "$@"
    played=$(echo "$said" | grep -cE 'titles opened: 1, plays: [0-9]{3}') || true
    [ "$played" = $# ] || fail "Not every title has had its hundred plays: $said"
    ;;
tools)
    play "0 test Screenshot PayTables 1 2"
    [ "$(find "$folder/data" -name '00[12] - * at *.png' | wc -l)" = 2 ] || fail "Pay tables are missing"
    play "0 title hw" "1 cheat BELL" "15 devstate" "15 cheats"
    play "0 title jj" "1 cheat BONUS" # at one stop in ten thousand
    refused "Playground: [TimedOut]" "0 test Playground"
    refused "Play new Game: [AssertionFailed]" "0 test Play new Game"
    refused 'no test "Open Games"' "0 title hw" "0 test Open Games"
    refused "The machine is busy" "0 title hw" "1 cheat BELL" "1.5 cheats"
    ;;
*)
    fail "There is no run $4"
    ;;
esac
