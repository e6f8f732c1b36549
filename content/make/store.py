"""Everything that was ever made, kept by the digest of what it was made of, for all checkouts and build folders of this
user. The content folder holds only links into it, so equal things are made once and going back to an old table is free."""

import os
import pathlib
import shutil
import tempfile
import time

DAY = 24 * 3600
FOLDER = pathlib.Path(os.environ.get("ZUMORA_CONTENT_STORE")
                      or pathlib.Path(os.environ.get("XDG_CACHE_HOME") or pathlib.Path.home() / ".cache") / "zumora-dovel/content")


def has(digest):
    return os.path.isdir(f"{FOLDER}/{digest}")


def made(digest, write):
    """The names of the files under a digest; `write` is asked to put them into a folder when they are not there yet."""
    if not has(digest):
        FOLDER.mkdir(parents=True, exist_ok=True)
        with tempfile.TemporaryDirectory(dir=FOLDER) as scratch:
            fresh = pathlib.Path(scratch) / "files"
            fresh.mkdir()
            write(fresh)
            try:
                fresh.rename(FOLDER / digest)
            except OSError:
                if not has(digest):  # otherwise somebody else was quicker
                    raise
    return sorted(os.listdir(FOLDER / digest))


def place(source, target):
    target.unlink(missing_ok=True)
    try:
        target.hardlink_to(FOLDER / source)
    except OSError:  # another file system
        shutil.copyfile(FOLDER / source, target)


def tidy(wanted):
    """Once a day: forgets what is two days old, has no link in any content folder and is not among the `wanted` digests."""
    mark = FOLDER / ".tidied"
    if mark.exists() and time.time() - mark.stat().st_mtime < DAY:
        return
    mark.touch()
    for entry in FOLDER.iterdir():
        if entry.is_dir() and entry.name not in wanted and time.time() - entry.stat().st_mtime > 2 * DAY:
            if all(file.stat().st_nlink == 1 for file in entry.iterdir()):
                shutil.rmtree(entry, ignore_errors=True)
