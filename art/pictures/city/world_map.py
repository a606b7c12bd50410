"""Creates the world map from a rendering: the image, the outlines of its landmarks, and the table of positions.

python3 world_map.py RENDERING OUTPUT SPRITES
"""
import os
import sys

import numpy as np
from PIL import Image, ImageFilter

import view
from light import MIST, Scene, blur, flame, noise, save, smoke_column, tone


def lamps(scene):
    scale = scene.width / view.WIDTH
    for x, y, z, tint, reach, power in scene.city["lights"]:
        across, down = view.to_image((x, y, z)) * (scene.width, scene.height)
        size = reach * scale
        scene.lamp((x, y, z), tint, reach, power, (across - size, down - size, across + size, down + size))


def flames(scene):
    scale = scene.width / view.WIDTH
    for number, (x, y, z, size) in enumerate(scene.city["fires"]):
        across, down = view.to_image((x, y, z)) * (scene.width, scene.height)
        flame(scene.light, across, down, 13 * size * scale, number)


def smoke(scene, light):
    scale = scene.width / view.WIDTH
    for number, (x, y, z, size) in enumerate(scene.city["fires"]):
        if size > .7:
            across, down = view.to_image((x, y, z + 5)) * (scene.width, scene.height)
            smoke_column(light, across, down, size * scale, number)
    return light


def mist(scene, light):
    """Adds low mist, which is denser at the top edge and over the river."""
    clouds = noise(scene.width, scene.height, scene.width / 5, 3)
    low = np.exp(-np.maximum(scene.position[..., 2], 0) * .045)
    distance_haze = np.linspace(.16, .0, scene.height)[:, None]
    fraction = np.clip((clouds - .44) * 1.7, 0, .42) * low + distance_haze
    return light * (1 - fraction[..., None]) + np.asarray(MIST, np.float32) * fraction[..., None]


def water(scene, light):
    """Adds reflections of bright lights to the river, blurred and stretched downwards."""
    river = (scene.position[..., 2] < -3.5)[..., None]
    scale = scene.width / view.WIDTH
    warm = np.maximum(light - .10, 0)
    mirror = np.zeros_like(light)
    for step in range(1, 9):
        shift = int(step * 3.2 * scale)
        mirror[shift:] += warm[:-shift] / (step + 2)
    ripples = .35 + 1.3 * noise(scene.width, scene.height * 4, 5 * scale, 9, 3)[::4]
    return light + river * blur(mirror, 1.2 * scale) * ripples[..., None] * .55 + river * np.array([.004, .010, .012], np.float32) * ripples[..., None]


def compose(scene):
    lamps(scene)
    flames(scene)
    scale = scene.width / view.WIDTH
    light = smoke(scene, mist(scene, water(scene, scene.light)))
    bright = np.minimum(np.maximum(light - .42, 0), 3)
    light += blur(bright, 1.2 * scale) * .50 + blur(bright, 6 * scale) * .35
    return tone(light)


# ---- sprites and positions -----------------------------------------------------------------------------

SPRITE_SCALE = .8 * 1.41        # the game scales a highlight by .8, and its parent by 1.41
ANCHORS = 3                     # mission positions around a landmark


def highlights(scene, folder):
    """Saves two outlines of each landmark: a faint one, and a bright one for the scanner. Returns the areas of the landmarks."""
    units = view.UNITS[0] / scene.width
    found = {}
    for number, name in enumerate(scene.city["names"]):
        if name in ("Streets", "Houses"):
            continue
        rows, columns = np.where(scene.number == number)
        if len(rows) < 50:
            continue
        margin = int(6 / units)
        top, bottom = max(rows.min() - margin, 0), min(rows.max() + margin, scene.height)
        left, right = max(columns.min() - margin, 0), min(columns.max() + margin, scene.width)
        size = [max(8, round(side * units / SPRITE_SCALE * 2)) for side in (right - left, bottom - top)]     # two pixels per unit
        mask = Image.fromarray(((scene.number[top:bottom, left:right] == number) * 255).astype(np.uint8))
        inside = mask.resize(size, Image.BOX).filter(ImageFilter.MedianFilter(3))
        wide = inside.filter(ImageFilter.MaxFilter(5)).filter(ImageFilter.GaussianBlur(.8))
        outline = np.clip(np.asarray(wide, np.float32) - np.asarray(inside, np.float32) * .86, 0, 255)
        for suffix, tint, alpha in (("", (240, 232, 212), outline * .42), ("_HL", (217, 242, 58), outline)):
            image = np.dstack([np.full(alpha.shape, channel, np.float32) for channel in tint] + [alpha]).astype(np.uint8)
            Image.fromarray(image).save(os.path.join(folder, name + suffix + ".png"), optimize=True)
        found[name] = ((left + right) / 2, (top + bottom) / 2, size)
    return found


def positions(scene, found, path):
    """Writes the positions of landmarks and missions: in pixels, and in units from the centre, where up and right are positive."""
    units = view.UNITS[0] / scene.width

    def row(kind, name, number, across, down, shift=("", "")):
        x, y = (across - scene.width / 2) * units, (scene.height / 2 - down) * units
        return "\t".join(map(str, (kind, name, number, round(across), round(down), round(x, 1), round(y, 1), *shift)))

    lines = ["kind\tname\tposition\tpixelX\tpixelY\tunitX\tunitY\thighlightX\thighlightY"]
    for area, (name, (centre_x, centre_y, _)) in enumerate(found.items(), 1):
        x, y, z = scene.city["places"][name]
        across, down = view.to_image((x, y, z)) * (scene.width, scene.height)
        lines.append(row("landmark", name, "", across, down))
        for number in range(ANCHORS):
            angle = 2.2 + number * 2.1
            position = (x + 31 * np.cos(angle), y + 31 * np.sin(angle), 1) if name != "Bridge" else (x, y + (number - 1) * 44, 8)
            px, py = view.to_image(position) * (scene.width, scene.height)
            shift = [round(value * units / 1.41, 1) for value in (centre_x - px, py - centre_y)]
            lines.append(row("anchor", name, area * 10 + number, px, py, shift))
    with open(path, "w") as file:
        file.write("\n".join(lines) + "\n")


def clouds(folder):
    """Saves six sprites of drifting smoke."""
    for number in range(1, 7):
        width, height = 640, 288
        v, u = np.mgrid[-1:1:height * 1j, -1:1:width * 1j]
        wave = noise(width, height, 150, 100 + number, 6)
        edge = np.clip(1.12 - np.hypot(u, v * 1.05) - (noise(width, height, 220, 200 + number, 3) - .5) * .8, 0, 1)
        fraction = np.clip((wave - .40) * 3.2, 0, 1) * np.clip(edge * 1.8, 0, 1) ** 1.4 * np.clip((1 - np.abs(u)) * 6, 0, 1) * np.clip((1 - np.abs(v)) * 5, 0, 1)
        shade = np.clip(.5 + (wave - np.roll(wave, (-7, -7), (0, 1))) * 5, 0, 1)[..., None]
        tint = np.array([44, 54, 58]) * (1 - shade) + np.array([104, 122, 128]) * shade
        Image.fromarray(np.dstack([tint, fraction * 150]).astype(np.uint8)).save(os.path.join(folder, f"Cloud_{number}.png"), optimize=True)


def main():
    rendering, output, sprites = sys.argv[1:4]
    os.makedirs(output, exist_ok=True)
    os.makedirs(sprites, exist_ok=True)
    scene = Scene(rendering)
    save(compose(scene), os.path.join(output, "WorldMap.jpg"), 89)
    positions(scene, highlights(scene, sprites), os.path.join(output, "positions.tsv"))
    clouds(sprites)


if __name__ == "__main__":
    main()
