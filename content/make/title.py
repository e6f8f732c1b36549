"""A slot title in a few lines: its symbols with their looks, how often each stands on the reels, and what it pays.

    title("3zurod", "3l", scene=("#2a0a5c", "#05031f", GOLD, s.CLOVER),
          symbols={"wild": (wild(RED), 1), "7b": (emblem(s.SEVEN, AZURE), 3), ...},
          pays={"wild": 1000, "7b": 100, ("7b", "7g", "7r"): 10, ...})

Symbols stand in the order of their ids. A symbol whose name in the definition begins with "W" fits into every prize.
"""

import itertools

from make import shapes as s
from make.design import picture, plist, sheet
from make.looks import backdrop, edge, look, strewn, vignette
from make.palette import CREAM, INK, WHITE, rgb

scenes = {}  # the colours and the best symbol of each title, for its picture in the lobby
owners = {}  # the title that a sheet, picture or list belongs to
SYMBOL = (190, 155)  # a little wider than high, in tablet points; rows of them just touch
LINES = "448,56,3584,2184,672"
MIDDLE = "448"  # a single line: its winning symbols swell, where several lines light up instead


def title(name, code, scene, symbols, pays, border="gold", rays=0.3, definition=None, **rules):
    """`scene`: the background's upper and lower colour, its light, and the shape strewn over it. `rules`: those of
    `machine`; a title with a machine of another kind brings its whole `definition`."""
    top, foot, light, motif = scene
    own = [symbol for symbol in pays if symbol in symbols and "wild" not in symbol]
    best = max(own or list(symbols), key=lambda symbol: pays[symbol] if isinstance(pays.get(symbol), int) else 0)
    scenes[name] = top, foot, light, symbols[best][0]
    rows = {f"{code}_s_{symbol}.png": (*SYMBOL, look) for symbol, (look, *_) in symbols.items()}
    rows |= {
        f"{code}_s_reelborderl.png": (12, 448, edge(border)),
        f"{code}_s_reelbordert.png": (8, 12, edge(border, False)),
        f"{code}_s_reelborderb.png": (8, 12, edge(border, False)),
    }
    owners.update(dict.fromkeys((f"zd_t_{name}", f"{code}_s_background.jpg", f"{name}-math.plist"), name))
    sheet(f"zd_t_{name}", rows, phone=180 / 430, whole=True)
    picture(f"{code}_s_background.jpg", 1024, 768, backdrop(top, foot, light, 0.5, rays) + strewn(motif) + vignette(), (568, 320), soft=True)
    plist(f"{name}-math.plist", definition or machine(symbols, pays, **rules))


def asset_name(title):
    return title.replace(" ", "").replace("'", "").lower()


@look
def thumb(c, title, top, foot, light, symbol):
    """A tile with the title's light, its symbol and its name."""
    edge = c.w * 0.035
    tile = s.box(edge, edge, c.w - 2 * edge, c.h - 2 * edge, c.w * 0.1)
    c.body(tile, ((0, rgb(top)), (1, rgb(foot))), c.w * 0.02, 0, "gold", edge * 0.62, edge * 0.2, edge * 0.3)
    c.fill(s.oval(c.w / 2, c.h * 0.6, c.w * 0.3), light, 0.4, c.w * 0.09)
    symbol(c.part(c.w * 0.17, c.h * 0.31, c.w * 0.66, c.h * 0.6))
    # The name stands at the top: banners cover the foot.
    c.fill(s.box(edge, edge, c.w - 2 * edge, c.h * 0.31 - edge, c.w * 0.1, 0), INK, 0.5)
    lines = wrapped(title.upper())
    size = c.h * (0.15 if len(lines) == 1 else 0.112)
    for i, line in enumerate(lines):
        c.body(s.text(line, size / 0.72, c.w / 2, c.h * 0.18 + (i - (len(lines) - 1) / 2) * size * 1.14, width=c.w * 0.82),
               ((0, WHITE), (1, CREAM)), size * 0.06, 0, outline=size * 0.09)


def wrapped(title):
    """In two lines of about the same length, when it is long."""
    breaks = [i for i, letter in enumerate(title) if letter == " "]
    if len(title) < 10 or not breaks:
        return [title]
    at = min(breaks, key=lambda i: abs(i - len(title) / 2))
    return [title[:at], title[at + 1 :]]


def machine(symbols, pays, multipliers=None, names=None, fits=None, lines=LINES):
    """The definition of a machine with three reels: five lines over the three rows in view, unless `lines` says
    otherwise. `names`: what a symbol is called there, where that is not its file's name in capitals. `multipliers`:
    {symbol: factor} for the prizes that it is part of. `fits`: {wild symbol: the symbols that it can stand for}, where
    that is not every one."""
    called = {symbol: (names or {}).get(symbol, symbol.upper()) for symbol in symbols}
    wilds = [symbol for symbol in symbols if called[symbol].startswith("W")]
    groups = []
    for symbol, amount in pays.items():
        several = isinstance(symbol, tuple)
        plain = symbol if several else (symbol,)
        own = [called[each] for each in plain]
        joining = [called[wild] for wild in wilds if called[wild] not in own and set(plain) <= set((fits or {}).get(wild, plain))]
        prizes = list(amount) if isinstance(amount, tuple) else [0, 0, amount]
        group = {("ANY" if several else "") + "".join(own): {"symbols": joining + own, "prizes": prizes}}
        if multipliers:
            group["multipliers"] = {"symbols": [called[each] for each in multipliers], "times": list(multipliers.values())}
        groups.append(group)
    strips = {}
    for reel in range(3):
        counts = {called[symbol]: row[1] if len(row) == 2 else row[1 + reel] for symbol, row in symbols.items()}
        strips[str(reel + 1)] = ",".join(strip(counts, reel))
    return {
        "SymbolNames": ",".join(called.values()),
        "window": {"width": 3, "height": 5, "mask": 4088},
        "paylines": lines,
        "reels": {"ManualReelSortAlgorithm": True, **strips},
        "paytable": groups,
    }


def strip(counts, shift):
    """The symbols of one reel, each as evenly spread as it can be."""
    places = []
    for i, (symbol, count) in enumerate(counts.items()):
        start = (0.37 * i + 0.29 * shift) % 1
        places += [((start + k) / count, i, symbol) for k in range(count)]
    return [symbol for _, _, symbol in sorted(places)]


def expected_return(definition):
    """What comes back of a coin in the long run: every place of the reels is equally likely, the best prize of a line
    counts."""
    reels = [definition["reels"][str(n)].split(",") for n in (1, 2, 3)]
    shares = [{symbol: reel.count(symbol) / len(reel) for symbol in set(reel)} for reel in reels]
    total = 0.0
    for stops in itertools.product(*shares):
        best = 0
        for group in definition["paytable"]:
            times = dict(zip(*group.get("multipliers", {"symbols": [], "times": []}).values()))
            prize = next(value for key, value in group.items() if key != "multipliers")
            run, factor = 0, 1
            for symbol in stops:
                if symbol not in prize["symbols"]:
                    break
                run, factor = run + 1, factor * times.get(symbol, 1)
            if run:
                best = max(best, prize["prizes"][run - 1] * factor)
        total += best * shares[0][stops[0]] * shares[1][stops[1]] * shares[2][stops[2]]
    return total


def mistakes(lists):
    """Three-reel machines that give back too little or too much; the engine's own tests measure every kind."""
    for name, definition in lists.items():
        if name.removesuffix("-math.plist") in scenes and definition.get("paylines") in (LINES, MIDDLE):
            back = expected_return(definition)
            if not 0.85 <= back <= 0.97:
                yield f"{name}: gives back {back:.1%} of the bets; 85 to 97% is wanted"
