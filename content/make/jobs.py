"""Turns what the tables ask for into files in the store, on all cores."""

import functools
import hashlib
import itertools
import multiprocessing
import os
import pathlib
import traceback
from typing import NamedTuple

from make import catalogue, design, fonts, movies, palette, particles, pictures, sounds, store, texts
from make.look import words_of
from make.themes import THEMES, theme_for
from make.title import lobby_picture

HERE = pathlib.Path(__file__).resolve().parent
PARTS = (*pictures.DEVICES, None)  # of a title's table: the files of a device, or those for all


class Job(NamedTuple):
    name: str
    function: object  # gets the folder to write to, then the arguments
    arguments: tuple
    device: str = None  # None: every device needs it
    owner: str = None  # the asset name of the title that needs it
    file: str = None  # what its one file is called, where the name is no part of the making


def jobs_of(tables):
    def each(table):
        return [(name, value, owner) for name, value in table.items() for owner in tables.owners.get(name, [None])]

    for device in pictures.DEVICES:
        for name, rows, owner in each(tables.sheets):
            phone = {frame: share for frame, (_, share) in rows.items()}
            plain = {frame: row for frame, (row, _) in rows.items()}
            yield Job(name, pictures.make_sheet, (name, device, plain, phone, name in tables.whole, name in tables.small, tables.inside.get(name, ())), device, owner)
        for name, (row, phone, plain, soft), owner in each(tables.pictures):
            yield Job(name, pictures.make_picture, (name, device, row, phone, plain, soft), device, owner)
    for name, options, owner in each(tables.fonts):
        device = "tablet" if "-ipad-hd." in name else "phone" if "-hd." in name else None
        yield Job(name, fonts.make_font, (name, options), device, owner)
    for name, tune, owner in each(tables.sounds):
        yield Job(name, sounds.make_sound, ("sound", tune), None, owner, f"{name}.ogg")
    for name, value, owner in each(tables.movies):
        yield Job(name, movies.make_movie, (name, *value), None, owner)
    for table, function in ((tables.particles, particles.make_particles), (tables.lists, particles.make_list), (tables.copies, particles.make_copy)):
        for name, value, owner in each(table):
            yield Job(name, function, (name, value), None, owner)


@functools.cache
def made_by(function):
    """The sources that all results of a maker depend on, besides what stands in its arguments."""
    drawing = ("canvas", "look", "pictures")
    sources = {pictures.make_sheet: drawing, pictures.make_picture: drawing, pictures.make_pixels: drawing, sounds.make_sound: ("sounds",), movies.make_movie: (*drawing, "movies"),
               fonts.make_font: (*drawing, "shapes", "fonts"), texts.make_texts: ("texts",)}.get(function, ("particles",))
    colours = words_of((palette.ramp, palette.INK)) if "canvas" in sources else ""
    return (function.__name__ + colours).encode() + b"".join((HERE / f"{source}.py").read_bytes() for source in sources)


def digest_of(job):
    return hashlib.sha1(made_by(job.function) + words_of(job.arguments).encode()).hexdigest()


def run(job, digest):
    """Its files as (name, place in the store, owner, device)."""
    files = store.made(digest, lambda folder: job.function(folder, *job.arguments))
    # A title's whole-screen pictures are asked for by one name only, and a player shall fetch nothing twice.
    if job.owner and job.device == "phone" and job.name.endswith(".jpg"):
        files = [file for file in files if "-wd-" in file]
    return [(job.file or file, f"{digest}/{file}", job.owner, job.device) for file in files]


def complaint(table, error, row=None):
    """Names the table and the line in it; the trace of a worker would say less."""
    lines = [frame for frame in traceback.extract_tb(error.__traceback__) if not frame.filename.startswith((str(HERE), "<"))
             and frame.filename.startswith(str(catalogue.PROJECT))]
    place = f"{os.path.relpath(lines[-1].filename, catalogue.PROJECT)}:{lines[-1].lineno}" if lines else table
    kind = "" if isinstance(error, ValueError) else f"{type(error).__name__}: "
    return f"{place}: {f'{row}: ' if row else ''}{kind}{error}"


def pool_for(tasks):
    return multiprocessing.get_context("fork").Pool(max(1, min(tasks, os.cpu_count() or 1)))


def _make_part(task):
    name, parts = task
    made, failures, row = {"files": [], "digests": [], "texts": {}, "thumbs": {}}, [], None
    try:
        tables = design.read_title(catalogue.PROJECT / name)
        made["texts"] = tables.texts
        for job in (job for job in jobs_of(tables) if job.device in parts):
            row, digest = job.name, digest_of(job)
            made["files"] += run(job, digest)
            made["digests"].append(digest)
        for title, device in itertools.product(tables.titles, filter(None, parts)):
            row, job = "the lobby's picture", Job(title.code, pictures.make_pixels, (device, title.thumb(), 0.5))
            made["thumbs"][f"{title.code} {device}"] = run(job, digest_of(job))[0][1]
            made["digests"].append(digest_of(job))
    except Exception as error:
        failures.append(complaint(name, error, row))
    return made, failures


def make_titles(names):
    """For each title's table: its name, what it has made, and what went wrong."""
    # A few tables are shared out among the cores; of many each is read only once.
    shares = [(part,) for part in PARTS] if len(names) < 4 else [PARTS]
    with pool_for(len(names) * len(shares)) as pool:
        results = pool.imap(_make_part, [(name, share) for name in names for share in shares])
        for name in names:
            parts, failures = zip(*(next(results) for _ in shares))
            yield name, {"files": [file for part in parts for file in part["files"]], "digests": [each for part in parts for each in part["digests"]],
                         "texts": parts[0]["texts"], "thumbs": {key: value for part in parts for key, value in part["thumbs"].items()},
                         }, sorted({failure for each in failures for failure in each})


def _run_waiting(index):
    """Looks are functions and cannot be sent to a worker: it finds them where the fork left them."""
    try:
        run(*waiting[index])
    except Exception as error:
        return complaint("content/tables", error, waiting[index][0].name)


def _run_all(jobs):
    """Those that could be made, each with its digest, and what went wrong with the others."""
    global waiting
    jobs = [(job, digest_of(job)) for job in jobs]
    waiting = sorted((each for each in jobs if not store.has(each[1])), key=lambda each: each[0].function is not pictures.make_sheet)
    failures = []
    if waiting:
        with pool_for(len(waiting)) as pool:
            failures = [failure for failure in pool.imap_unordered(_run_waiting, range(len(waiting))) if failure]
    return [each for each in jobs if store.has(each[1])], failures


def _thumbs_without_table(thumbs):
    """The lobby shows every title of the catalogue, also one whose table is missing or broken."""
    for number, (code, name) in enumerate(catalogue.titles().items()):
        for device in (device for device in pictures.DEVICES if f"{code} {device}" not in thumbs):
            row = lobby_picture(name, theme_for(code, list(THEMES)[number % len(THEMES)]))
            yield Job(f"{code} {device}", pictures.make_pixels, (device, row, 0.5))


def make_common(texts_of_titles, thumbs):
    drawn, failures = _run_all(_thumbs_without_table(thumbs))
    tables = design.read_tables(thumbs | {job.name: run(job, digest)[0][1] for job, digest in drawn})
    rows = {key: row if isinstance(row, str) else tuple(row) for key, row in sorted((texts_of_titles | tables.texts).items())}
    made, more = _run_all([*jobs_of(tables), *(Job(f"texts {language}", texts.make_texts, (language, rows)) for language in texts.LANGUAGES)])
    return {"files": [file for each in made for file in run(*each)], "digests": [digest for _, digest in made + drawn]}, failures + more
