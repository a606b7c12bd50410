"""Builds the clips of the human zombies.

    python3 build.py [set …]        writes <set>.glb and clips.tsv
"""
import os
import sys
import time

import checks
import glb
import shield
from sets import SETS

HERE = os.path.dirname(os.path.abspath(__file__))
OUT = os.path.join(HERE, "..", "..", "content", "Zombies", "Animation")
COLUMNS = ("set", "clip", "seconds", "loop", "speed", "moments", "starts_at", "ends_at", "shows")


def row(set_name, name, clip):
    """Returns a line of clips.tsv. Positions are in the space of the .glb files (x left, y up, z forward)."""
    def format_point(point):
        return " ".join("%.2f" % (round(v, 2) + 0.) for v in glb.to_file_space(point)) if point is not None else ""

    return "\t".join((set_name, name, "%.3f" % clip.seconds, "loop" if clip.loop else "once",
                      "%.2f" % clip.speed if clip.speed else "",
                      "|".join("%.3f" % m for m in clip.moments), format_point(clip.start), format_point(clip.end), clip.shows))


def write_set(clips, path, compact=True):
    file = glb.new_clip_file(compact)
    for name, clip in clips.items():
        glb.add_clip(file, name, *clip.bones())
    return file.save(path)


def main(arguments):
    if unknown := set(arguments) - set(SETS):
        sys.exit(f"no {', '.join(unknown)}; there are {', '.join(SETS)}")
    os.makedirs(OUT, exist_ok=True)
    table = os.path.join(OUT, "clips.tsv")
    set_names = arguments or list(SETS)
    old_rows = []
    if os.path.exists(table):
        with open(table) as file:
            old_rows = [line.rstrip("\n") for line in file][1:]
    rows = {name: [line for line in old_rows if line.split("\t")[0] == name] for name in SETS}
    for name in set_names:
        start = time.time()
        clips = SETS[name]()
        size = write_set(clips, os.path.join(OUT, name + ".glb"))
        rows[name] = [row(name, clip_name, clip) for clip_name, clip in clips.items()]
        for fault in (f for clip_name, clip in clips.items() for f in checks.faults(clip_name, clip)):
            print("  look at", fault)
        print(f"{name}: {len(clips)} clips, {size // 1024} KB, {time.time() - start:.0f} s")
    if "BringShield" in set_names:
        shield.write(os.path.join(OUT, "Shield.glb"))
    with open(table, "w") as file:
        file.write("\n".join(["\t".join(COLUMNS)] + [line for name in SETS for line in rows[name]]) + "\n")


if __name__ == "__main__":
    main(sys.argv[1:])
