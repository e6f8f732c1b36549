"""Movies: a few pictures, each shown for some seconds, as JPEG pictures in an MP4 file."""

import struct

from make import pictures

SCALE = 1000  # units in a second
UNMOVED = struct.pack(">9i", 1 << 16, 0, 0, 0, 1 << 16, 0, 0, 0, 1 << 30)


def box(name, *parts):
    content = b"".join(parts)
    return struct.pack(">I4s", 8 + len(content), name) + content


def full(name, *numbers, flags=0, tail=b""):
    """A box with a version and flags; the numbers have four bytes each."""
    return box(name, struct.pack(f">{len(numbers) + 1}I", flags, *numbers), tail)


def make_movie(folder, name, width, height, looks, seconds):
    frames = []
    for look in looks:
        picture = folder / "frame.jpg"
        pictures.write_jpeg(picture, pictures.drawn("phone", (width, height, look), 1))
        frames.append(picture.read_bytes())
        picture.unlink()
    wide, high, each = width * pictures.SCALE, height * pictures.SCALE, seconds * SCALE
    length = each * len(frames)
    head = box(b"ftyp", b"isom", struct.pack(">I", 512), b"isommp41")
    entry = box(b"jpeg", bytes(6), struct.pack(">H16x2H2II", 1, wide, high, 72 << 16, 72 << 16, 0),
                struct.pack(">H32s2H", 1, b"", 24, 0xFFFF))
    table = box(b"stbl", full(b"stsd", 1, tail=entry), full(b"stts", 1, len(frames), each), full(b"stsc", 1, 1, len(frames), 1),
                full(b"stsz", 0, len(frames), *map(len, frames)), full(b"stco", 1, len(head) + 8))
    data = box(b"dinf", full(b"dref", 1, tail=full(b"url ", flags=1)))
    media = box(b"mdia", full(b"mdhd", 0, 0, SCALE, length, 0x55C40000), full(b"hdlr", 0, tail=b"vide" + bytes(13)),
                box(b"minf", full(b"vmhd", 0, 0, flags=1), data, table))
    track = box(b"trak", full(b"tkhd", 0, 0, 1, 0, length, 0, 0, 0, 0, flags=3, tail=UNMOVED + struct.pack(">2I", wide << 16, high << 16)), media)
    movie = box(b"moov", full(b"mvhd", 0, 0, SCALE, length, 1 << 16, 1 << 24, 0, 0, tail=UNMOVED + bytes(24) + struct.pack(">I", 2)), track)
    (folder / name).write_bytes(head + box(b"mdat", *frames) + movie)
    return [name]
