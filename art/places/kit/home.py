"""Pictures for the walls of the living room: photographs, a town map, a calendar, a child's drawing, the news on the television."""
import numpy as np
from PIL import Image, ImageDraw, ImageFilter, ImageFont

BOLD = "/usr/share/fonts/truetype/dejavu/DejaVuSansCondensed-Bold.ttf"
SUPERSAMPLING = 4  # images are drawn four times as large and then scaled down
SKINS = ((214, 172, 140), (176, 128, 96), (226, 188, 160))


def canvas(width, height, background):
    image = Image.new("RGB", (width * SUPERSAMPLING, height * SUPERSAMPLING), background)
    return image, ImageDraw.Draw(image)


def downsample(image):
    return image.resize((image.width // SUPERSAMPLING, image.height // SUPERSAMPLING), Image.LANCZOS)


def text(draw, position, content, points, ink):
    draw.text(np.multiply(position, SUPERSAMPLING).tolist(), content, ink, ImageFont.truetype(BOLD, points * SUPERSAMPLING), "mm")


def photograph(width, height, people, outside, seed):
    """People in front of a wall or a lake; `people` has the height, the width and the colour of the clothes of each."""
    rng = np.random.default_rng(seed)
    image, draw = canvas(width, height, (150, 178, 190) if outside else (128, 104, 84))
    w, h = image.size
    if outside:
        draw.polygon([(0, h * 0.55), (w * 0.3, h * 0.34), (w * 0.55, h * 0.52), (w * 0.8, h * 0.38), (w, h * 0.5), (w, h), (0, h)], fill=(92, 110, 96))
        draw.rectangle((0, h * 0.56, w, h * 0.74), fill=(104, 140, 152))
        draw.rectangle((0, h * 0.74, w, h), fill=(116, 124, 70))
    for k, (tall, broad, clothes) in enumerate(people):
        x, top = w * (k + 1) / (len(people) + 1), h * (1 - tall)
        head, skin = w * 0.075, SKINS[rng.integers(3)]
        half = w * broad / 2
        draw.rounded_rectangle((x - half, top + head * 2.1, x + half, h * 1.2), half * 0.6, fill=clothes)
        draw.rectangle((x - head * 0.35, top + head * 1.5, x + head * 0.35, top + head * 2.4), fill=skin)
        hair = tuple(int(c) for c in np.array((70, 46, 30)) * rng.uniform(0.5, 1.9))
        draw.ellipse((x - head * 1.12, top - head * 0.25, x + head * 1.12, top + head * 1.9), fill=hair)
        draw.ellipse((x - head * 0.86, top + head * 0.2, x + head * 0.86, top + head * 2), fill=skin)
        for side in (-1, 1):
            draw.ellipse((x + side * head * 0.36 - 3, top + head * 0.98, x + side * head * 0.36 + 3, top + head * 0.98 + 6), fill=(40, 30, 26))
        draw.arc((x - head * 0.42, top + head * 1.05, x + head * 0.42, top + head * 1.62), 20, 160, fill=(130, 60, 50), width=4)
    return downsample(image.filter(ImageFilter.GaussianBlur(2)))


def town_map(width, height):
    """Streets, the river, and dangerous places crossed out."""
    image, draw = canvas(width, height, (206, 196, 168))
    w, h = image.size
    rng = np.random.default_rng(7)
    for k in range(9):
        draw.line((w * k / 8, 0, w * k / 8 + h * 0.12, h), fill=(238, 232, 214), width=10 if k % 3 else 20)
        draw.line((0, h * k / 8, w, h * k / 8 - h * 0.08), fill=(238, 232, 214), width=10 if k % 3 else 20)
    river = [(w * x, h * (0.62 + 0.10 * np.sin(x * 5))) for x in np.linspace(-0.1, 1.1, 30)]
    draw.line(river, fill=(122, 158, 176), width=58, joint="curve")
    pins = [(w * x, h * y) for x, y in ((0.18, 0.22), (0.42, 0.36), (0.66, 0.20), (0.80, 0.48), (0.34, 0.82), (0.60, 0.84))]
    draw.line(pins, fill=(168, 30, 24), width=6)
    for x, y in pins:
        size = rng.uniform(16, 26)
        for side in (-1, 1):
            draw.line((x - size, y - size * side, x + size, y + size * side), fill=(168, 30, 24), width=9)
    draw.ellipse((w * 0.47, h * 0.50, w * 0.55, h * 0.62), outline=(20, 90, 50), width=10)
    text(draw, (width * 0.51, height * 0.70), "HOME", 13, (20, 90, 50))
    return downsample(image)


def calendar(width, height):
    """A month whose first 18 days are crossed off."""
    image, draw = canvas(width, height, (226, 222, 210))
    w, h = image.size
    draw.rectangle((0, 0, w, h * 0.24), fill=(150, 40, 32))
    text(draw, (width / 2, height * 0.12), "OCTOBER", 15, (236, 230, 214))
    for day in range(31):
        x, y = w * (0.12 + 0.127 * (day % 7)), h * (0.34 + 0.14 * (day // 7))
        text(draw, (x / SUPERSAMPLING, y / SUPERSAMPLING), str(day + 1), 8, (60, 56, 52))
        if day < 18:
            draw.line((x - 22, y - 18, x + 22, y + 18), fill=(176, 34, 26), width=7)
    return downsample(image)


def drawing(width, height):
    """A child's drawing of a house and three people."""
    image, draw = canvas(width, height, (232, 230, 220))
    w, h = image.size
    draw.rectangle((0, h * 0.82, w, h * 0.87), fill=(70, 150, 70))
    draw.ellipse((w * 0.76, h * 0.06, w * 0.93, h * 0.28), fill=(244, 196, 40))
    draw.rectangle((w * 0.08, h * 0.46, w * 0.38, h * 0.82), outline=(40, 70, 170), width=14)
    draw.line([(w * 0.04, h * 0.48), (w * 0.23, h * 0.24), (w * 0.42, h * 0.48)], fill=(200, 50, 40), width=16, joint="curve")
    for x, tall, ink in ((0.52, 0.40, (40, 60, 160)), (0.66, 0.28, (190, 50, 110)), (0.86, 0.42, (60, 130, 60))):
        top, foot, r = h * (0.82 - tall), h * 0.82, w * 0.035
        draw.ellipse((w * x - r, top - r, w * x + r, top + r), outline=ink, width=10)
        draw.line((w * x, top + r, w * x, foot - h * 0.12), fill=ink, width=10)
        for side in (-1, 1):
            draw.line((w * x, foot - h * 0.12, w * x + side * w * 0.035, foot), fill=ink, width=10)
            draw.line((w * x, top + h * 0.10, w * x + side * w * 0.055, top + h * (0.08 if x > 0.8 else 0.16)), fill=ink, width=10)
    text(draw, (width * 0.59, height * 0.94), "ME + DAD", 11, (50, 50, 60))
    return downsample(image)


def news(width, height):
    """A news broadcast for the television."""
    image, draw = canvas(width, height, (40, 66, 110))
    w, h = image.size
    for k in range(9):
        draw.rectangle((w * k / 9, h * (0.50 - 0.12 * (k * 7 % 4)), w * (k + 0.86) / 9, h * 0.74), fill=(26, 42, 74))
    draw.ellipse((w * 0.60, h * 0.22, w * 0.74, h * 0.48), fill=(196, 152, 124))
    draw.rounded_rectangle((w * 0.52, h * 0.49, w * 0.82, h), 40, fill=(54, 52, 60))
    draw.rectangle((0, h * 0.74, w, h), fill=(170, 28, 24))
    text(draw, (width * 0.5, height * 0.87), "STAY INSIDE", 26, (240, 236, 226))
    return downsample(image)


BLUE, RED, GREEN, GREY, CREAM = (56, 78, 116), (142, 54, 46), (70, 96, 66), (86, 84, 88), (196, 182, 150)
IMAGES = {
    "family": lambda: photograph(150, 112, ((0.78, 0.24, BLUE), (0.56, 0.17, CREAM), (0.74, 0.22, RED)), True, 3),
    "wedding": lambda: photograph(92, 120, ((0.70, 0.32, GREY), (0.64, 0.30, (226, 222, 214))), False, 5),
    "child": lambda: photograph(84, 100, ((0.62, 0.40, GREEN),), False, 8),
    "friends": lambda: photograph(132, 96, ((0.70, 0.2, GREY), (0.74, 0.2, RED), (0.66, 0.2, BLUE), (0.72, 0.2, GREEN)), False, 12),
    "town_map": lambda: town_map(250, 170),
    "calendar": lambda: calendar(96, 128),
    "drawing": lambda: drawing(150, 108),
    "news": lambda: news(250, 146),
}
