"""The written tables as the model needs them."""
from table import read
from places import spawns


def _by(path, key):
    return {row[key]: row for row in read(path)}


def _missions(path):
    result = {}
    for row in read(path):
        result.setdefault(row["Mission"], []).append(row)
    return result


battles = _by("Config/Map/ConfigBattleUpBurningTown", "battleInfoID")
missions = _missions("Config/Map/ConfigMission")
missions2 = _missions("Config/Map/ConfigMission2")
zombies = _by("Config/Zombie/ConfigZombie", "zombieId")
equipment = _by("Config/ConfigEquipment", "EquipmentId")
guns = _by("Config/AllItem/ConfigWeapon_4.15", "idItem")
upgrades = {(row["idItem"], row["level"]): row for row in read("Config/AllItem/ConfigUpgradeWeapon")}
armour = _by("Config/AllItem/ConfigUpgradeArmor", "level")
positions = {row["idPosition"]: row["idScene"] for row in read("Config/Map/ConfigPosition")}
goals = _by("Config/Map/ConfigChallengeMission", "ID")
_heads = read("Config/ConfigMoneyHeadShot")


def entries(scene):
    return spawns(scene)


def head_money(rank):
    return max((row["gold"] for row in _heads if row["fromRank"] <= rank), default=1)


def force(gun, level):
    """The power figure that the shop and the mission window compare."""
    row, weapon = upgrades[gun, level], guns[gun]
    return 60 / (weapon["timeReload"] / 1000 + row["fireRate"] / 1000 * row["maxClip"]) * row["damage"] * row["maxClip"] * weapon["powerRate"] / 1000


def survive(goal):
    """Seconds after which a mission with this goal is won."""
    row = goals.get(goal)
    return row["count"] if row and row["challengetype"] == 2 else 1e9
