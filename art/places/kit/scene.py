"""A stage with lights, and with the markers that the game reads."""
import numpy as np
from .geometry import unit
from .stage import Stage

ENTRIES = (
    "Normal",
    "ClimbUp",
    "Falldown",
    "Jump",
    "CreepOut",
    "Jump_Window_1",
    "Jump_Window_2",
    "Jump_Window_3",
    "Jump_Window_4",
    "Angry",
    "Jump_Tube",
    "Jump_Container",
    "Jump_Lancan",
)
ENTRANCE_DISTANCES = {  # metres between the opening and the zombie's position after the entrance; the clips are made for these distances
    "ClimbUp": 0.55,  # edge of a hole or platform
    "Jump_Window_1": 1.25,  # outer face of the wall; sill 0.95 high
    "Jump_Window_2": 1.25,
    "Jump_Window_3": 1.25,
    "Jump_Window_4": 1.25,
    "Jump_Tube": 1.60,  # mouth of the tube; its floor 1.00 high
    "Jump_Container": 1.30,  # front wall; rim 1.20 high
    "Jump_Lancan": 1.20,  # railing, 1.00 high
}
BODY_WIDTH = 0.7
FLICKERS = ("steady", "neon", "failing", "fire", "beacon")


class Scene(Stage):
    """Colours are linear. `sky_options` are arguments of `sky.paint`, whose colours are display colours."""

    def __init__(self, name, eye=(0, 1.7, 0)):
        super().__init__(eye)
        self.name, self.lamps = name, []
        self.sky_zenith, self.sky_horizon, self.sky_ground = (0.02, 0.03, 0.05), (0.05, 0.06, 0.08), (0, 0, 0)
        self.sky_options = {}
        self.markers = {
            key: []
            for key in (
                "stand_points",
                "spawn_points",
                "boss_entrances",
                "waypoints",
                "holes",
                "crawl_routes",
                "fly_routes",
                "troll_routes",
                "barriers",
                "breakables",
                "tanks",
                "shared_models",
                "butcher_points",
                "lights",
            )
        }
        self.air = {
            "fog_colour": (0.1, 0.1, 0.1),
            "fog_density": 0.02,
            "ambient": (0.1, 0.1, 0.1),
            "sky": (0.05, 0.05, 0.08),
            "exposure": 1.0,
        }

    # light -----------------------------------------------------------------------------------------------------
    def sun(self, yaw, height, colour, softness=0.02):
        """A distant light source; yaw and height (degrees) are its direction in the sky."""
        y, h = np.radians((yaw, height))
        towards = (np.sin(y) * np.cos(h), np.sin(h), np.cos(y) * np.cos(h))
        self.lamps.append([0, *towards, *colour, softness, 0, 0, 0, 0, 1, -1])
        self.markers["lights"].append(dict(kind="sun", towards=towards, colour=colour))

    def lamp(self, position, colour, reach, size=0.12, flicker="steady", direction=None, cone=None, baked=1.0, game=True):
        """Adds a lamp. `baked` is the fraction of its light that is baked into the scene.

        The game renders the remaining fraction as a dynamic light, and lights characters with all of it.
        """
        assert flicker in FLICKERS, flicker
        position = self.world(position)
        inner, outer = (1, -1) if cone is None else (np.cos(np.radians(cone * 0.35)), np.cos(np.radians(cone / 2)))
        direction = unit((0, -1, 0) if direction is None else direction)
        if baked:
            self.lamps.append([1, *position, *np.multiply(colour, baked), size, reach, *direction, inner, outer])
        if game:
            entry = dict(kind="lamp", position=position, colour=colour, range=reach, flicker=flicker, unbaked_fraction=round(1 - baked, 2))
            if cone:
                entry |= dict(direction=direction, cone=cone)
            self.markers["lights"].append(entry)

    # markers -----------------------------------------------------------------------------------------------------
    def mark_point(self, group, **values):
        if "position" in values:
            values["position"] = self.world(values["position"])
        self.markers[group].append(values)

    def model(self, model, position):
        """Places a model of the game that several scenes share."""
        yaw = np.degrees(np.arctan2(self.matrix[0, 2], self.matrix[2, 2]))
        self.mark_point("shared_models", model=model, position=position, yaw=yaw)

    def stand_point(self, position, yaw, pitch_limits=(-65, 30), switch_yaws=(-45, 0, 45), eye_height=1.7, yaw_limits=None):
        self.mark_point(
            "stand_points",
            position=position,
            eye_height=eye_height,
            yaw=yaw,
            pitch_limits=pitch_limits,
            switch_yaws=switch_yaws,
            yaw_limits=yaw_limits or (switch_yaws[0] - 20, switch_yaws[2] + 20),
        )

    def spawn(self, name, position, entry="Normal", yaw=180, size=(2, 2), waypoints=(), long_range=False):
        assert entry in ENTRIES, entry
        self.mark_point("spawn_points", name=name, position=position, entry=entry, yaw=yaw, size=size, waypoints=list(waypoints), long_range=long_range)

    def enter(self, name, opening, entry, yaw, width=0.0, hole=0.0, **more):
        """Adds a spawn point for zombies that enter through an opening. The marker is their position after the entrance.

        `opening` is the middle of the wall's outer face, mouth, rim or railing, or of a hole of the half size `hole`,
        at the height of the ground in front. `width` is the free width of the opening.
        """
        ahead = np.array((np.sin(np.radians(yaw)), 0, np.cos(np.radians(yaw))))
        distance = ENTRANCE_DISTANCES[entry] + hole / np.abs(ahead).max()
        self.spawn(name, opening + ahead * distance, entry, yaw, (max(width - BODY_WIDTH, 0), 0), **more)

    def waypoint(self, name, position, yaw=180, jump="none"):
        self.mark_point("waypoints", name=name, position=position, yaw=yaw, jump=jump)

    def crawl_route(self, name, surface, *ground, aside=(0, 0, 0), hangs=False):
        """Adds a route for spiders: down `surface` (moved by `aside`), then over the ground.

        The game extends it to the player, so list the routes from left to right. `hangs`: whether it starts on a ceiling.
        """
        surface = [np.add(point, aside) for point in surface]
        foot = surface[-1] * (1, 0, 1)
        step = foot + unit(np.subtract((*ground, self.eye * (1, 0, 1))[0], foot)) * 0.8  # otherwise the curve would dip into the ground
        self.route("crawl_routes", name, [*surface, step, *ground])
        if hangs:
            self.markers["crawl_routes"][-1]["ceiling"] = self.world(surface[0])[1] - 0.4

    def route(self, kind, name, points):
        self.markers[kind].append(dict(name=name, points=[self.world(p) for p in points]))


def text(value):
    """Returns plain values as YAML on one line."""
    if isinstance(value, dict):
        return "{" + ", ".join(f"{k}: {text(v)}" for k, v in value.items()) + "}"
    if isinstance(value, (list, tuple, np.ndarray)):
        return "[" + ", ".join(text(v) for v in value) + "]"
    if isinstance(value, (bool, np.bool_)):
        return "true" if value else "false"
    if isinstance(value, (float, np.floating)):
        return f"{round(float(value), 3):g}"
    return str(value)


def write_markers(scene, path, facts):
    lines = [
        f"# Markers of the scene {scene.name}. Left-handed: x right, y up, z forward; metres, degrees. art/places/README.md explains them.",
        f"name: {scene.name}",
    ]
    lines += [f"{key}: {text(value)}" for key, value in {**scene.air, **facts}.items()]
    for key, entries in scene.markers.items():
        lines.append(f"{key}:" + ("" if entries else " []"))
        lines += [f"  - {text(entry)}" for entry in entries]
    path.write_text("\n".join(lines) + "\n")
