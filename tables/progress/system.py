"""Loading tips, reminders, limits of videos, level gates."""
from table import plain, write


# number of the tip's image, and the gun whose trial battles show it, in the order in which players see them
TIPS = [(1, 0), (2, 14), (3, 0), (4, 0), (18, 0), (5, 13), (6, 3), (7, 5), (8, 10), (9, 9), (10, 7), (11, 8), (12, 4), (13, 0), (14, 11), (15, 12), (17, 18), (16, 0)]


def tips():
    # the last two are only for battles with the crossbow and for the one at home
    write("Config/ConfigLoadingTip", [[number, 0 if number in (16, 17) else 7 if number < 5 else 6, gun] for number, gun in TIPS])


def reminders():
    hours = ((8, 5267), (12, 5186), (16, 5187), (19, 5188), (22, 5260))
    write("Config/Notification/DailyNotification", [[number, text, hour, 0, 0] for number, (hour, text) in enumerate(hours, 1)])
    titles = ["We kept your seat warm", "Somebody is asking for you", "We had already tagged you"]
    write("Config/Notification/RecallNotification",
          [[number, plain(title, "title: box that pays a player who was away for days; shown in capitals; at most 28 characters"), days, gold, cash]
                                                    for number, (title, days, gold, cash) in enumerate(zip(titles, (3, 7, 14), (5, 10, 20), (5000, 15000, 40000)), 1)])


def limits():
    values = [180, 0, 0, 0, 0, 0, 0, 10, 10, 0, 10, 10, 0, 10, 10, 0, 5, 5, 1, 10, 10, 0]
    write("Config/Ads/ConfigLimitAds", list(enumerate(values, 1)))
    write("Config/TapjoyKey", [[number, name, ""] for number, name in enumerate(("AppIdAndroid", "KeyAndroid", "AppIdIOS", "KeyIOS"), 1)])
    # mission that unlocks the endless mode, ranks that unlock challenges and daily quests, maximum gun level, advice to upgrade before a
    # battle
    write("Config/ConfigABTestRankSystem_4.12", [["C", 25, 5, 4, 2147483647, True]])


def build():
    tips()
    reminders()
    limits()
