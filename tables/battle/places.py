"""The positions of the player and of tanks, from the marker files of the places."""
import yaml

from table import CONTENT, write

SCENES = {2: "hospital", 3: "bridge", 4: "prison", 5: "subway_station", 6: "city_corner", 7: "slum", 8: "ar_room", 9: "railroad", 10: "chinatown",
          11: "chinatown_view_2", 12: "biolab"}
KINDS = {"fuel_tank": 0, "liquid_nitrogen": 1}
MARKERS = {number: yaml.safe_load((CONTENT / "Places" / (name + ".yaml")).read_text(encoding="utf-8")) for number, name in SCENES.items()}


def spawns(scene):
    return [point["entry"] for point in MARKERS[scene]["spawn_points"]]


def hides(scene, position):
    """Whether zombies that can throw do so from this entrance, where they are not always visible: far away, in a
    cell, in a train."""
    point = MARKERS[scene]["spawn_points"][position]
    return point["long_range"] or point["name"].startswith(("cell", "train"))


def closed(scene, position):
    """Whether the entrance is behind a door that must be broken."""
    return MARKERS[scene]["spawn_points"][position]["name"].startswith("cell")


def routes(scene, air):
    return len(MARKERS[scene]["fly_routes" if air else "crawl_routes"])


def ahead(scene):
    """Entrances that a new player sees without turning far."""
    return [number for number, point in enumerate(MARKERS[scene]["spawn_points"]) if abs(point["at"][0]) < .45 * point["at"][2]]


def way(scene, position):
    """Metres from an entrance to the player."""
    x, _, z = MARKERS[scene]["spawn_points"][position]["at"]
    x0, _, z0 = MARKERS[scene]["stand_points"][0]["at"]
    return 1.15 * ((x - x0) ** 2 + (z - z0) ** 2) ** .5


def turn(angle):
    return angle % 360


def build():
    stands, limits, switches, tanks = [], [], [], []
    for scene, markers in MARKERS.items():
        for index, point in enumerate(markers["stand_points"], 1):
            low, high = turn(point["limit"][0]), turn(point["limit"][1])
            if point["limit"][1] - point["limit"][0] >= 360:
                low, high = 0, 720
            elif high < low:
                high += 360                                     # the range includes north
            left, middle, right = point["look"]
            left = turn(left)
            middle, right = left + (middle - point["look"][0]), left + (right - point["look"][0])
            view = [float(low), float(high), float(point["pitch"][0]), float(point["pitch"][1]), float(turn(point["yaw"]))]
            stands.append([scene * 10 + index, scene, index, *map(float, point["at"]), *view, float(left), float(middle), float(right)])
            if index == 1:
                limits.append([scene, *view])
                switches.append([scene, float(left), float(middle), float(right)])
        spots = [(KINDS[prop["kind"]], prop["at"]) for prop in markers["props"]]
        tanks += [[scene * 10 + number, scene, *map(float, at), kind] for number, (kind, at) in enumerate(spots, 1)]
    write("Config/Map/ConfigPlayerPosition", stands)
    write("Config/Map/ConfigSceneRotate", limits)
    write("Config/Map/ConfigSwitchDirection", switches)
    write("Config/Map/ConfigEnvironmentPosition", tanks)
