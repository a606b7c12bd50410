"""The world map: places, its fixed points, the kinds of icons."""
from table import CONTENT, new_text, read_lines, write

# id of the place, its name, its anchors on the map, its scene, its banner, its outline
PLACES = [
    ("Hospital", "Hospital", (60, 61, 62), 2, "Hospital"),
    ("City_Corner", "City corner", (50, 51, 52), 6, "CityCorner"),
    ("Prison", "Prison yard", (10, 11, 12), 4, "Prison"),
    ("Slum", "Slums", (80, 81, 82), 7, "Slum"),
    ("Subway_Station", "Subway", (90, 91, 92), 5, "Subway"),
    ("Bridge", "Old bridge", (110, 111, 112), 3, "Bridge"),
    ("Biolab", "Biolab", (30, 31, 32), 12, "Biolab"),
]
# position id, anchor, kind, scene, banner
SINGLE = [
    (22, 40, "Rooftop", 10, "ChinaTown", "ChinaTown", "Chinatown rooftops"),
    (23, 42, "Rooftop", 11, "ChinaTown", "ChinaTown", "Chinatown alley"),
    (24, 100, "GunTrial", 6, "Construction", "BuildingSite", "Firing range"),
    (25, 21, "Endless", 9, "Endless", "RailRoad", "Rail yard"),
    (26, 41, "Shop", 6, "ChinaTown", "ChinaTown", "Weapon shop"),
    (27, 102, "GiftMachine", 6, "Construction", "BuildingSite", "Gift machine"),
    (28, 71, "Challenge", 6, "Construction", "Stadium", "Stadium"),
    (29, 101, "Closed", 6, "Construction", "BuildingSite", "Building site"),
    (30, 72, "NoReloadTrial", 7, "Construction", "Stadium", "Stadium gate"),
    (31, 20, "Camera", 8, "RailRoad", "RailRoad", "Your own room"),
]


def place_name(english):
    return new_text(7000, english, "title: a place in the city, over its missions; at most 20 characters")


def build():
    anchors = {int(row["position"]): row for row in read_lines(CONTENT / "Pictures" / "map" / "positions.tsv") if row["kind"] == "anchor"}

    def outline(anchor, name):
        return name, float(anchors[anchor]["highlightX"]), float(anchors[anchor]["highlightY"])

    rows, number = [], 0
    for landmark, name, spots, scene, banner in PLACES:
        for spot in spots:
            number += 1
            rows.append([number, spot, "Mission", scene, place_name(name), banner, *outline(spot, landmark)])
    for number, spot, kind, scene, banner, landmark, name in SINGLE:
        rows.append([number, spot, kind, scene, place_name(name), banner, *outline(spot, landmark)])
    write("Config/Map/ConfigPosition", rows)

    write("Config/Map/ConfigIconOnMapUI", [
        [1, "Battle", "E", "btn_battle_easy"],
        [2, "Battle", "M", "btn_battle_medium"],
        [3, "Battle", "H", "btn_battle_hard"],
        [4, "Shop", "", "IconMapShop"],
        [5, "TimingGift", "", "IconMapGift"],
        [6, "Quest", "", "IconMapQuest"],
        [7, "Achievement", "", "IconMapAchievement"],
        [8, "Payment", "", "IconMapShop"],
        [9, "Underconstruction", "", "IconMapConstruction"],
        [10, "Battle", "S", "IconMapEndless"],
        [11, "Challenge", "C", "IconChallenge"],
        [12, "Sniper", "SN", "IconMapSniper"],
        [13, "AR", "AR", "IconMapCamera"],
        [14, "NoReloadTrial", "", "IconMapVideo"],
        [15, "Battle", "T", "IconMapTrial"],
    ])
    point = lambda english: new_text(7020, english, "tag: a fixed place on the world map; at most 10 characters")
    write("Config/Map/ConfigDefaultIcon", [
        [1, 4, point("Weapons"), 26],
        [2, 5, point("Gifts"), 27],
        [3, 9, point("Closed"), 29],
        [31, 10, point("Endless"), 25],
        [41, 14, point("No reload"), 30],
        [51, 11, point("Challenge"), 28],
        [61, 12, point("Sniper"), 22],
        [71, 13, point("Camera"), 31],
    ])


if __name__ == "__main__":
    build()
