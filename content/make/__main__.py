"""Makes the sample content: `make FOLDER` writes what is missing or has changed, `make --check` only looks for names
that the tables define twice."""

import argparse
import hashlib
import json
import multiprocessing
import os
import pathlib
import sys
import time

HERE = pathlib.Path(__file__).resolve().parent
sys.path[0] = str(HERE.parent)

from make import design, fonts, particles, pictures, sounds, texts, title  # noqa: E402
from make.look import words_of  # noqa: E402

DOWNLOADS = "downloads"  # no part of the package: only the content server hands these files out


def jobs(tables):
    """Every file group to be made: its name, the function that makes it, and the function's arguments."""
    for name, rows in tables.sheets.items():
        phone = {frame: share for frame, (_, share) in rows.items()}
        plain = {frame: row for frame, (row, _) in rows.items()}
        for device in pictures.DEVICES:
            yield f"{name} {device}", pictures.make_sheet, (name, device, plain, phone, name in tables.whole)
    for name, (row, phone, plain, soft) in tables.pictures.items():
        for device in pictures.DEVICES:
            yield f"{name} {device}", pictures.make_picture, (name, device, row, phone, plain, soft)
    for name, options in tables.fonts.items():
        yield name, fonts.make_font, (name, options)
    for name, values in tables.particles.items():
        yield name, particles.make_particles, (name, values)
    for name, tune in tables.sounds.items():
        yield name, sounds.make_sound, (name, tune)
    for name, values in tables.lists.items():
        yield name, particles.make_list, (name, values)
    for name, source in tables.copies.items():
        yield name, particles.make_copy, (name, source)
    for language in texts.LANGUAGES:
        yield f"texts {language}", texts.make_texts, (language, tables.texts)


def owner_of(job):
    """The title whose files a job makes, or None for common content."""
    return title.owners.get(job.split()[0])


def write_resource_lists(folder, made):
    """For each title and device, the files that the game fetches when the player asks for the title."""
    for name in title.scenes:
        for device, suffixes in pictures.DEVICES.items():
            others = tuple(f" {other}" for other in pictures.DEVICES if other != device)
            files = [file for job, (_, files) in made.items() if owner_of(job) == name and not job.endswith(others) for file in files]
            particles.make_list(folder, f"{name}-resources{suffixes[-1]}.plist", {pathlib.Path(file).name: "" for file in files})


def made_by(function):
    """The sources that all results of a maker depend on, besides what stands in its arguments."""
    sources = {pictures.make_sheet: ("canvas", "pictures", "palette"), pictures.make_picture: ("canvas", "pictures", "palette"),
               fonts.make_font: ("canvas", "shapes", "pictures", "palette", "fonts"), sounds.make_sound: ("sounds",),
               texts.make_texts: ("texts",)}.get(function, ("particles",))
    return b"".join((HERE / f"{source}.py").read_bytes() for source in sources)


def run(job):
    folder, name, function, arguments = job
    try:
        place = DOWNLOADS if owner_of(name) else ""
        return name, [os.path.join(place, file) for file in function(folder / place, *arguments)], None
    except Exception as error:  # the name of the row says more than the trace of a worker
        return name, [], f"{name}: {type(error).__name__}: {error}"


def make(folder):
    started = time.monotonic()
    (folder / DOWNLOADS).mkdir(parents=True, exist_ok=True)
    record = folder / ".made"
    before = json.loads(record.read_text()) if record.exists() else {}
    now, todo, code = {}, [], {}
    for name, function, arguments in jobs(design.read_tables()):
        if function not in code:
            code[function] = hashlib.sha256(made_by(function))
        digest = code[function].copy()
        digest.update((words_of(arguments) + (owner_of(name) or "")).encode())
        old = before.get(name)
        if old and old[0] == digest.hexdigest() and all((folder / file).exists() for file in old[1]):
            now[name] = old
        else:
            now[name] = [digest.hexdigest(), []]
            todo.append((folder, name, function, arguments))
    failures = []
    if todo:
        todo.sort(key=lambda job: -len(words_of(job[3])))
        global waiting
        waiting = todo
        with multiprocessing.get_context("fork").Pool(min(len(todo), os.cpu_count() or 1)) as pool:
            for name, files, failure in pool.imap_unordered(run_at, range(len(todo))):
                if failure:
                    failures.append(failure)
                    del now[name]
                else:
                    now[name][1] = files
    kept = {file for _, files in now.values() for file in files}
    for file in {file for _, files in before.values() for file in files} - kept:
        (folder / file).unlink(missing_ok=True)
    if todo or now != before:
        write_resource_lists(folder, now)
        fresh = folder / ".made.new"
        fresh.write_text(json.dumps(now))
        fresh.replace(record)
        print(f"content: {len(todo)} of {len(now)} made in {time.monotonic() - started:.1f} s")
    return failures


def run_at(index):
    """Looks are functions and cannot be sent to a worker: it finds them where the fork left them."""
    return run(waiting[index])


def main():
    parser = argparse.ArgumentParser(prog="make", description=__doc__)
    parser.add_argument("folder", nargs="?", type=pathlib.Path)
    parser.add_argument("--check", action="store_true")
    options = parser.parse_args()
    if not options.check and not options.folder:
        parser.error("name the folder to write to")
    if options.check:
        failures = [f"defined twice: {line}" for line in design.named_twice()]
        failures += texts.mistakes(design.design.texts, design.design.plain)
        failures += title.mistakes(design.design.lists)
    else:
        failures = make(options.folder)
    print("\n".join(failures), end="\n" if failures else "")
    sys.exit(bool(failures))


main()
