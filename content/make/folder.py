"""Brings the content folder up to date. A table is read only when it, or the generator, has changed."""

import fcntl
import hashlib
import json
import plistlib
import time

from make import catalogue, store

CONTENT = catalogue.PROJECT / "content"
DOWNLOADS = "downloads"  # no part of the package: only the content server hands these files out
COMMON = "common"
LIST_SUFFIXES = {"phone": "-wd-hd", "tablet": "-ipad-hd"}


def stamp_of(*parts):
    return hashlib.sha1(b"\0".join(part if isinstance(part, bytes) else part.read_bytes() for part in parts)).hexdigest()


def update(folder, only=None):
    """Returns what went wrong, a line each. `only`: the titles to look at; the others stay as they are."""
    (folder / DOWNLOADS).mkdir(parents=True, exist_ok=True)
    with open(folder / ".lock", "w") as lock:
        fcntl.flock(lock, fcntl.LOCK_EX)
        started = time.monotonic()
        file = folder / ".record"
        before = json.loads(file.read_text()) if file.exists() else {"tables": {}, "placed": {}}
        tables, failures, read = _read_what_changed(before["tables"], only)
        placed = _place(folder, tables, before["placed"])
        if read or placed != before["placed"]:
            (folder / ".record.new").write_text(json.dumps({"tables": tables, "placed": placed}))
            (folder / ".record.new").replace(file)
            store.tidy({digest for table in tables.values() for digest in table["digests"]})
            changed = sum(before["placed"].get(name) != source for name, source in placed.items())
            print(f"content: {changed} of {len(placed)} files are new after {time.monotonic() - started:.1f} s")
    return failures


def _read_what_changed(known, only):
    """For each table what it has made; the failures; and whether any table had to be read."""

    def is_fresh(name, stamp):
        return name in known and known[name]["stamp"] == stamp and all(map(store.has, known[name]["digests"]))

    generator = stamp_of(catalogue.SOURCE, *sorted((CONTENT / "make").rglob("*.py"))).encode()
    tables, stale, failures = {}, {}, []
    for path in catalogue.tables():
        name, stamp = str(path.relative_to(catalogue.PROJECT)), stamp_of(generator, *catalogue.sources_of(path))
        if not is_fresh(name, stamp) and (not only or catalogue.codes_named(path, only)):
            stale[name] = stamp
        elif name in known and all(map(store.has, known[name]["digests"])):
            tables[name] = known[name]
    if stale:
        from make import jobs  # the drawing libraries take longer to load than all the rest

        for name, table, failed in jobs.make_titles(list(stale)):
            tables[name] = table | {"stamp": None if failed else stale[name]}
            failures += failed
    tables = dict(sorted(tables.items()))

    # The common tables hold the titles' texts and their pictures for the lobby.
    shared = {key: {name: value for table in reversed(tables.values()) for name, value in table[key].items()} for key in ("texts", "thumbs")}
    stamp = stamp_of(generator, json.dumps(shared, sort_keys=True).encode(), catalogue.PHRASES, *sorted((CONTENT / "tables").rglob("*.py")))
    if is_fresh(COMMON, stamp):
        return {COMMON: known[COMMON]} | tables, failures, bool(stale)
    from make import jobs

    table, failed = jobs.make_common(shared["texts"], shared["thumbs"])
    return {COMMON: table | {"stamp": None if failed else stamp}} | tables, failures + failed, True


def _place(folder, tables, before):
    """Links every file into the package or among the downloads, and writes the resource lists. Returns {path: source}.

    The package holds the common content, the first title, and whatever several titles need: removing one title must not
    take anything from another."""
    first = catalogue.asset_name(next(iter(catalogue.titles().values())))
    sources, owners, lists = {}, {}, {}
    for table in tables.values():
        for name, source, owner, device in table["files"]:
            sources.setdefault(name, source)
            owners.setdefault(name, set()).add(owner)
            for each, suffix in LIST_SUFFIXES.items() if owner else ():
                if device in (None, each):
                    lists.setdefault(f"{owner}-resources{suffix}.plist", {})[name] = ""
    packaged = {name for name, wanting in owners.items() if len(wanting) > 1 or wanting & {None, first}}
    placed = {name if name in packaged else f"{DOWNLOADS}/{name}": source for name, source in sources.items()}
    for name, files in lists.items():
        own = {file: "" for file in sorted(files) if file not in packaged}
        digest = stamp_of("\n".join(own).encode())
        placed[name] = f"{digest}/list.plist"
        if before.get(name) != placed[name] or not (folder / name).exists():
            store.made(digest, lambda into: (into / "list.plist").write_bytes(plistlib.dumps(own)))
    present = {f"{place}{file.name}" for place in ("", f"{DOWNLOADS}/") for file in (folder / place).iterdir()}
    for name in (before.keys() - placed.keys()) & present:
        (folder / name).unlink()
    for name, source in placed.items():
        if before.get(name) != source or name not in present:
            store.place(source, folder / name)
    return placed
