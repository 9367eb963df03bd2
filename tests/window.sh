#!/usr/bin/env bash
# tests/window.sh PLACE: uses the game that is installed in PLACE like any program on the desktop of a small laptop, by mouse.
# The laptop's screen is a virtual one, and its picture is PLACE/Xvfb_screen0.
set -uo pipefail
cd "$1"

expect() { # waits for a command to succeed: the machine may be busy
    local what=$1
    shift
    for ((try = 0; try < 300; try++)); do
        "$@" && return
        sleep 0.2
    done
    echo "expected $what"
    exit 1
}
is_drawn() {
    node -e '
        const picture = new Uint8Array(fs.readFileSync("Xvfb_screen0"));
        const colours = new Set(new Uint32Array(picture.buffer, 0, picture.length >> 2));
        process.exit(colours.size > 5000 ? 0 : 1);'
}
has_screen() { xdotool getdisplaygeometry >/dev/null 2>&1; }
has_desktop() { xdotool get_desktop >/dev/null 2>&1; }
find_window() { window=$(xdotool search --onlyvisible --name '^VelkoMarun$'); }
is_hidden() { ! find_window; }
has_ended() { ! kill -0 $game 2>/dev/null; }
has_focus() { [[ $(xdotool getwindowfocus) == "$window" ]]; }
measure() { eval "$(xdotool getwindowgeometry --shell "$window")"; } # into X, Y, WIDTH and HEIGHT
has_size() { measure && ((WIDTH == $1 && HEIGHT == $2)); }
point_at() { xdotool mousemove --window "$window" -- "$@"; } # from the upper left corner of what the frame holds
press_title_button() { # the nth from the right
    measure
    point_at $((WIDTH + 6 - 16 * $1)) -10
    xdotool click 1
}

export DISPLAY=:$$ # no other run has this number
export SDL_VIDEODRIVER=x11 # whatever this desktop's programs prefer
# Without -noreset the screen starts anew after each program that was its only one, and refuses those that come meanwhile.
Xvfb $DISPLAY -screen 0 1366x768x24 -fbdir . -nolisten tcp -noreset 2>/dev/null &
screen=$!
trap 'kill $screen' EXIT
expect "a screen" has_screen
openbox --sm-disable 2>/dev/null &
desktop=$!
expect "a desktop" has_desktop
trap 'kill $game $desktop $screen 2>/dev/null' EXIT

start() {
    ASAN_OPTIONS=detect_leaks=0 ./game --data player & # graphics drivers have leaks of their own
    game=$!
    expect "the game on the screen" is_drawn # a window that is found earlier may be replaced by one for the graphics card
    expect "a window" find_window
    expect "the focus" has_focus
}
start
has_graphics_driver() { grep -q libGL "/proc/$game/maps"; }
if [[ ${SDL_RENDER_DRIVER-} ]]; then
    expect "a graphics driver" has_graphics_driver
elif [[ -z $(ls -d /dev/{dri,nvidiactl,dxg,mali0} 2>/dev/null) ]] && has_graphics_driver; then
    echo "expected no graphics driver where there is no card" && exit 1
fi
expect "a window that fits the screen with its frame, in the design's shape" has_size 1358 679

press_title_button 2
expect "the largest window" has_size 1366 749
xdotool key F11
expect "a full screen" has_size 1366 768
xdotool key alt+Return
expect "the largest window, as it was" has_size 1366 749
press_title_button 2
expect "the window as it was at first" has_size 1358 679

pull_corner() { # a drag begins with the first movement, and its end must have been seen before the button is released
    point_at $(($1 + 1)) $(($2 + 1))
    point_at "$1" "$2"
    has_size "$3" "$4"
}
point_at 1358 682
xdotool mousedown 1
expect "a window that can still be read" pull_corner 100 100 640 320
expect "a smaller window" pull_corner 1000 600 1000 597
xdotool mouseup 1
expect "the game in it" is_drawn

calls() { xprop -id "$window" WM_HINTS | grep -q urgency; }
is_heard() { ! calls; }
xdotool set_desktop 1
./game --data player 2>/dev/null && echo "expected no second game" && exit 1
expect "a call from the other desktop" calls
xdotool set_desktop 0
expect "an end of that" is_heard

press_title_button 3
corner="$X $Y"
is_back() { find_window && measure && [[ "$X $Y" == "$corner" ]]; } # it flies to its place
expect "no window" is_hidden
./game --data player 2>/dev/null && echo "expected no second game" && exit 1
expect "the window again" is_back

ends_well() {
    expect "an end" has_ended
    wait $game || { echo "expected it to end well"; exit 1; }
}
xdotool key F11
expect "a full screen" has_size 1366 768
sleep 1 # openbox crashes when a window closes just after it has called twice
xdotool key alt+F4
ends_well

start
expect "a full screen, as it was" has_size 1366 768
xdotool key F11
expect "the window of before" has_size 1000 597
has_smallest_size() { xprop -id "$window" WM_NORMAL_HINTS | grep -q 'minimum size: 640 by 320'; }
expect "a window that can still be read" has_smallest_size
press_title_button 1
ends_well
