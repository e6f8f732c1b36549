#!/bin/sh
# The whole program as a new player starts it: in a home with a letter outside ASCII, under a locale
# that isn't installed. A title only opens when its files were downloaded.
# Arguments: the program, the content folder, the settings file.
set -e
folder=$(mktemp -d)
trap 'rm -rf "$folder"' EXIT
program=$1 content=$2 settings=$3
data=$folder/zoë

play() {
    printf '%s\n' "$@" >"$folder/script"
    env -u LC_ALL LANG=fr_FR "$program" --content "$content" --settings "$settings" \
        --data "$data" --script "$folder/script" --pictures "$folder"
}
fail() {
    echo "$1"
    exit 1
}

said=$(play "0 title hw" "1 picture reels" 2>&1) || fail "The title doesn't open: $said"
[ "$said" = "$folder/reels.png" ] || fail "A healthy start says more than its pictures: $said"
[ -s "$data/Documents/zumoradovel-defaults.plist" ] || fail "The tuning values haven't arrived"

play "0 picture no/such" && fail "A picture that can't be written goes unnoticed"

# Its first picture tells that the script runs.
printf '%s\n' "0 picture running" "1000000 end" >"$folder/long"
mkfifo "$folder/said"
timeout -k 20 200 "$program" --content "$content" --settings "$settings" --data "$data" \
    --script "$folder/long" --pictures "$folder" >"$folder/said" &
read -r said <"$folder/said"
kill $!
wait $! || [ $? = 143 ] || fail "A script can't be stopped"

mkdir -p "$data/phone/backend.json.new/in-the-way"
said=$(play "0 title hw" 2>&1) && fail "A run that the backend can't save ends as a success"
case $said in *"not at the backend") ;; *) fail "It doesn't say where the save failed: $said" ;; esac
rm -r "$data/phone/backend.json.new"

mkdir -p "$data/Library/Preferences/net.pellwyn.zumoradovel.plist.new/in-the-way"
play "0 title hw" && fail "A run that can't be saved ends as a success"
exit 0
