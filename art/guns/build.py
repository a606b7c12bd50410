#!/usr/bin/env python3
"""Builds the guns and hands of Morvane.

    python3 build.py hands camera M1911 …   the named models (bakes only those that have changed)
    python3 build.py skins:Magnum           the skins of a gun
    python3 build.py skins                  the skins of all guns
    python3 build.py all                    everything

Needs Blender on the path and Python with numpy, scipy and Pillow.
"""
import hashlib
import os
import subprocess
import sys

import numpy as np

HERE = os.path.dirname(os.path.abspath(__file__))
WORK = os.path.join(HERE, "..", ".work", "guns")
OUT = os.environ.get("OUT", os.path.join(HERE, "..", "..", "content", "Guns"))
GLOVES = os.path.join(OUT, "..", "DataEvents")              # where the game loads gloves from
SKIN_BYTES, GLOW_BYTES = 250_000, 60_000
sys.path.insert(0, HERE)

import export                  # noqa: E402
import hand_paint              # noqa: E402
import holds                   # noqa: E402
import paint                   # noqa: E402


def short_hash(*texts):
    return hashlib.sha1("".join(texts).encode()).hexdigest()[:12]


def read_sources(*names):
    return "".join(open(os.path.join(HERE, n)).read() for n in names)


def blender(script, *arguments):
    done = subprocess.run(["blender", "-b", "-P", os.path.join(HERE, script), "--", *arguments], capture_output=True, text=True)
    if not os.path.exists(arguments[-1]):
        raise SystemExit(done.stdout[-3000:] + done.stderr[-3000:])


def load_or_bake(name, script, key, *arguments):
    """Returns mesh and masks of a model, from the cache if its sources have not changed."""
    path = os.path.join(WORK, f"{name}_{key}.npz")
    if not os.path.exists(path):
        for old in os.listdir(WORK):
            if old.startswith(name + "_") and old.endswith(".npz"):
                os.remove(os.path.join(WORK, old))
        blender(script, *arguments, path)
    return dict(np.load(path))


def textures(name, key, shapes, data, size, **options):
    """Returns the paths of the colour texture and the normal map, and paints them if they are not in the cache."""
    paths = [os.path.join(WORK, f"{name}_{key}_{kind}.jpg") for kind in ("c", "n")]
    if not all(map(os.path.exists, paths)):
        colour, normal = paint.paint(shapes, data, size, **options)
        paint.save(colour, paths[0], 90)
        paint.save(normal, paths[1], 90)
    return paths


def copy(source_path, *target):
    target = os.path.join(*target)
    os.makedirs(os.path.dirname(target), exist_ok=True)
    with open(source_path, "rb") as a, open(target, "wb") as b:
        b.write(a.read())


def build_skins(name):
    """Writes the colour textures of a gun's skins, which skins.tsv lists. All use the normal map of the gun."""
    import arsenal
    import guns
    import skins
    gun, table_name = guns.make(name), arsenal.table_name(name)
    listed_skins = skins.read_skin_list()
    finishes = [(number, finish) for owner, number, finish in listed_skins if owner == table_name]
    if not finishes:
        return
    folder = os.path.join(OUT, arsenal.ARSENAL[name]["folder"], "Skins", "Materials")
    os.makedirs(folder, exist_ok=True)
    body = skins.Body(gun.shapes, gun_mesh(name, gun), 1024)
    stale = set(os.listdir(folder))
    for number, finish in finishes:
        wearers = [owner for owner, _, worn in listed_skins if worn == finish]
        colour, glow = skins.paint_skin(body, finish, wearers.index(table_name))
        file = f"Mat_{gun.name}_{number}"
        paint.save_within(colour, os.path.join(folder, file + ".jpg"), SKIN_BYTES)
        stale.discard(file + ".jpg")
        if glow is not None:
            paint.save_within(glow[::2, ::2] * .5 + glow[1::2, 1::2] * .5, os.path.join(folder, file + "_glow.jpg"), GLOW_BYTES)
            stale.discard(file + "_glow.jpg")
    for file in stale:
        os.remove(os.path.join(folder, file))
    print(f"{table_name}: {len(finishes)} skins")


def write_skin_list():
    """Writes the list for the game: the files of each skin, and its factor for the gloss of the normal map."""
    import arsenal
    import guns
    import skins
    lines = ["picName\tskin\tfinish\tcolours\tglow\tgloss"]
    for name, entry in arsenal.ARSENAL.items():
        for owner, number, finish in skins.read_skin_list():
            if owner == arsenal.table_name(name):
                path = f"{entry['folder']}/Skins/Materials/Mat_{guns.make(name).name}_{number}"
                glow = f"Guns/{path}_glow" if os.path.exists(os.path.join(OUT, path + "_glow.jpg")) else ""
                lines.append(f"{owner}\t{number}\t{finish}\tGuns/{path}\t{glow}\t{skins.GLOSS[finish]}")
    with open(os.path.join(OUT, "skins.tsv"), "w", encoding="utf-8", newline="\n") as file:
        file.write("\n".join(lines) + "\n")


def gun_mesh(name, gun):
    geometry = [{k: v for k, v in s.items() if k not in ("details", "surface")} for s in gun.shapes]
    return load_or_bake(name, "model.py", short_hash(repr(geometry), read_sources("model.py")), name)


def hand_mesh():
    return load_or_bake("hand", "hand_model.py", short_hash(read_sources("hand_model.py", "hand_rig.py")))


def build_hands():
    """Writes the hands with their work gloves, and the colour textures of all other gloves."""
    import gloves
    data = hand_mesh()
    files = textures("Glove", short_hash(read_sources("hand_paint.py", "paint.py")), hand_paint.SHAPES, data, 1024, table=hand_paint.surfaces())
    count = export.write_hands(os.path.join(OUT, "hands.glb"), data, files)
    print(f"hands: {count} triangles")
    copy(files[0], GLOVES, "Glove.jpg")
    hand = gloves.Hand(hand_paint.SHAPES, data, 1024)
    for name in gloves.GLOVES:
        paint.save_within(gloves.paint_glove(hand, name), os.path.join(GLOVES, name + ".jpg"), SKIN_BYTES)


def build_camera():
    import motions
    export.write_camera(os.path.join(OUT, "camera_shakes.glb"), motions.camera_shakes() + motions.camera_impacts())


def build_gun(name):
    """Writes model, textures and clips of one entry of the arsenal."""
    import arsenal
    import clips
    import guns
    import motions
    entry, gun = arsenal.ARSENAL[name], guns.make(name)
    shape_key = short_hash(repr(gun.shapes), repr(gun.bones), read_sources("model.py"))
    data = gun_mesh(name, gun)
    files = textures(name, short_hash(shape_key, read_sources("paint.py", "surfaces.py")), gun.shapes, data, entry.get("texture", 1024))
    if entry.get("props"):
        count = export.write_props(os.path.join(OUT, entry["folder"] + ".glb"), gun, data, files)
        return print(f"{name}: {count} triangles")
    cloud = {}
    bone = np.array([s["bone"] for s in gun.shapes])[data["shape_of"]]
    for part in gun.bones:
        is_part = bone == part
        if is_part.any():
            cloud[part] = holds.samples(data["points"], data["tris"][is_part], data["normals"][is_part])
    rig = clips.Rig(gun, entry["rest"], arsenal.make_grips(entry, gun, cloud, hand_mesh()))
    sampled = [(m.name, *rig.sample(m)) for m in motions.clip_set(entry)]
    folder = os.path.join(OUT, entry["folder"])
    os.makedirs(folder, exist_ok=True)
    target = os.path.join(folder, entry["folder"])
    count = export.write_gun(target + ".glb", gun, data, files, [(n, t, w, p) for n, t, w, p, h in sampled], entry.get("prefix", "Gun"))
    export.write_hand_clips(target + "_hands.glb", [(n, t, w, h) for n, t, w, p, h in sampled])
    print(f"{name}: {count} triangles, {os.path.getsize(target + '.glb') // 1024} KB")


def main(names):
    os.makedirs(WORK, exist_ok=True)
    os.makedirs(OUT, exist_ok=True)
    import arsenal
    if names == ["all"]:
        names = ["hands", "camera", *arsenal.ARSENAL, "skins"]
    if unknown := {part for name in names for part in name.split(":")} - {"hands", "camera", "skins", *arsenal.ARSENAL}:
        sys.exit(f"no {', '.join(unknown)}; there are hands, camera, {', '.join(arsenal.ARSENAL)}")
    for name in names:
        if name == "hands":
            build_hands()
        elif name == "camera":
            build_camera()
        elif name.startswith("skins"):
            for gun in name.split(":")[1:] or arsenal.ARSENAL:
                build_skins(gun)
            write_skin_list()
        else:
            build_gun(name)


if __name__ == "__main__":
    main(sys.argv[1:] or ["all"])
