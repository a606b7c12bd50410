"""The entrances of the places, and the positions of the player and of tanks. All come from the marker files in content/Places."""
import yaml

from table import CONTENT, write_table

SCENES = {2: "hospital", 3: "bridge", 4: "prison", 5: "subway_station", 6: "city_corner", 7: "slum", 8: "ar_room", 9: "railroad", 10: "chinatown",
          11: "chinatown_view_2", 12: "biolab"}
TANK_KINDS = {"fuel_tank": 0, "liquid_nitrogen": 1}
MARKERS = {number: yaml.safe_load((CONTENT / "Places" / (name + ".yaml")).read_text(encoding="utf-8")) for number, name in SCENES.items()}


def entry_kinds(scene):
    """How zombies enter at each spawn point, such as "Normal" or "ClimbUp"."""
    return [point["entry"] for point in MARKERS[scene]["spawn_points"]]


def hides_throwers(scene, entrance):
    """Whether zombies that throw things would do so from a position where they are not always visible: far away, in a cell or in a train."""
    point = MARKERS[scene]["spawn_points"][entrance]
    return point["long_range"] or point["name"].startswith(("cell", "train"))


def is_behind_door(scene, entrance):
    """Whether the entrance is behind a door that must be broken."""
    return MARKERS[scene]["spawn_points"][entrance]["name"].startswith("cell")


def route_count(scene, is_flying):
    """Number of routes for bats, or for spiders."""
    return len(MARKERS[scene]["fly_routes" if is_flying else "crawl_routes"])


def entrances_in_front(scene):
    """The entrances that a new player sees without turning far."""
    return [number for number, point in enumerate(MARKERS[scene]["spawn_points"]) if abs(point["position"][0]) < .45 * point["position"][2]]


def distance_to_player(scene, entrance):
    """Metres from an entrance to the player."""
    x, _, z = MARKERS[scene]["spawn_points"][entrance]["position"]
    x0, _, z0 = MARKERS[scene]["stand_points"][0]["position"]
    return 1.15 * ((x - x0) ** 2 + (z - z0) ** 2) ** .5


def wrap_angle(angle):
    return angle % 360


def build():
    player_positions, rotation_limits, directions, tanks = [], [], [], []
    for scene, markers in MARKERS.items():
        for index, point in enumerate(markers["stand_points"], 1):
            low, high = wrap_angle(point["yaw_limits"][0]), wrap_angle(point["yaw_limits"][1])
            if point["yaw_limits"][1] - point["yaw_limits"][0] >= 360:
                low, high = 0, 720
            elif high < low:
                high += 360   # the range includes north
            left, middle, right = point["switch_yaws"]
            left = wrap_angle(left)
            middle, right = left + (middle - point["switch_yaws"][0]), left + (right - point["switch_yaws"][0])
            view = [float(low), float(high), float(point["pitch_limits"][0]), float(point["pitch_limits"][1]), float(wrap_angle(point["yaw"]))]
            player_positions.append([scene * 10 + index, scene, index, *map(float, point["position"]), *view, float(left), float(middle), float(right)])
            if index == 1:
                rotation_limits.append([scene, *view])
                directions.append([scene, float(left), float(middle), float(right)])
        tanks += [[scene * 10 + number, scene, *map(float, tank["position"]), TANK_KINDS[tank["kind"]]] for number, tank in enumerate(markers["tanks"], 1)]
    write_table("Config/Map/ConfigPlayerPosition", player_positions)
    write_table("Config/Map/ConfigSceneRotate", rotation_limits)
    write_table("Config/Map/ConfigSwitchDirection", directions)
    write_table("Config/Map/ConfigEnvironmentPosition", tanks)
