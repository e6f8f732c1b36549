"""Makes the sample content: writes into FOLDER what is missing or has changed."""

import argparse
import importlib.util
import os
import pathlib
import sys

SYSTEM_PYTHON = "/usr/bin/python3"  # the one for which the system's packages are installed
if not importlib.util.find_spec("cairo") and sys.executable != SYSTEM_PYTHON and os.path.exists(SYSTEM_PYTHON):
    os.execv(SYSTEM_PYTHON, [SYSTEM_PYTHON, *sys.argv])

CONTENT = pathlib.Path(__file__).resolve().parent.parent
sys.path[:1] = [str(CONTENT), str(CONTENT.parent)]  # tables import from "make" and from "titles"
sys.dont_write_bytecode = True
os.environ["OPENBLAS_NUM_THREADS"] = os.environ["OMP_NUM_THREADS"] = "1"  # every core has a worker of its own

from make import catalogue, folder  # noqa: E402


def tell(names):
    from make import design, jobs

    for table in (table for table in catalogue.tables() if catalogue.codes_named(table, names)):
        try:
            for title in design.read_title(table).titles:
                print(f"{title.code} {title.name}: " + "\n".join([*title.main.report(), *title.doubts()]))
        except Exception as error:
            yield jobs.complaint(table, error)


def main():
    parser = argparse.ArgumentParser(prog="make", description=__doc__)
    names = {"metavar": "TITLES", "type": lambda text: text.replace(",", " ").split()}
    parser.add_argument("folder", nargs="?", type=pathlib.Path)
    parser.add_argument("--only", **names, default=os.environ.get("ZUMORA_TITLES"), help="short codes, folders or families; other titles stay as they are")
    parser.add_argument("--codes", **names, help="print the short codes of these titles")
    parser.add_argument("--tell", **names, help="print these titles' pays and how often each prize comes")
    parser.add_argument("--gallery", type=pathlib.Path, metavar="FOLDER", help="draw all motifs, themes and kinds with their names")
    parser.add_argument("--check", action="store_true", help="name what is wrong with the tables though it can be made")
    options = parser.parse_args()
    for name in (options.only or []) + (options.tell or []) + (options.codes or []):
        if not any(catalogue.codes_named(table, [name]) for table in catalogue.tables()):
            parser.error(f"no title's table is about {name}")
    if options.codes:
        print(*(code for table in catalogue.tables() for code in catalogue.codes_named(table, options.codes)), sep="\n")
        return
    if options.check:
        from make import check

        failures = check.mistakes()
    elif options.tell:
        failures = list(tell(options.tell))
    elif options.gallery:
        from make import gallery

        failures = gallery.draw(options.gallery)
    elif options.folder:
        failures = folder.update(options.folder, options.only)
    else:
        parser.error("name the folder to write to")
    print("\n".join(failures), end="\n" if failures else "")
    sys.exit(bool(failures))


main()
