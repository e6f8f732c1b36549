"""Files that are data already: particle systems, other property lists, and files taken over as they are."""

import plistlib
import shutil
import subprocess


def make_particles(folder, name, values):
    """Points become "{x,y}"; colours, with their four numbers, stay lists."""
    points = {key: f"{{{value[0]:g},{value[1]:g}}}" if isinstance(value, tuple) and len(value) == 2 else value
              for key, value in values.items()}
    colours = {key: [float(part) for part in value] for key, value in points.items() if isinstance(value, tuple)}
    return make_list(folder, name, {**points, **colours})


def make_list(folder, name, values):
    (folder / name).write_bytes(plistlib.dumps(values))
    return [name]


def make_copy(folder, name, face):
    """The system's own file of a typeface, found by its description."""
    source = subprocess.run(["fc-match", "-f", "%{file}", face], capture_output=True, text=True, check=True).stdout
    if not source.endswith((".ttf", ".ttc")):
        raise FileNotFoundError(f"no font file for {face}; found {source}")
    shutil.copyfile(source, folder / name)
    return [name]
