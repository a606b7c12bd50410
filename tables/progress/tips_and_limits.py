"""Loading tips, notifications, the limits of videos, and the ranks that unlock features."""
from table import english_text, write_table


# number of the tip's image, and the gun whose trial battles show it, in the order in which players see them
TIPS = [(1, 0), (2, 14), (3, 0), (4, 0), (18, 0), (5, 13), (6, 3), (7, 5), (8, 10), (9, 9), (10, 7), (11, 8), (12, 4), (13, 0), (14, 11), (15, 12), (17, 18),
        (16, 0)]


def write_loading_tips():
    # the last two are only for battles with the crossbow and for the one at home
    write_table("Config/ConfigLoadingTip", [[number, 0 if number in (16, 17) else 7 if number < 5 else 6, gun] for number, gun in TIPS])


def write_reminders():
    hours = ((8, 5267), (12, 5186), (16, 5187), (19, 5188), (22, 5260))
    write_table("Config/Notification/DailyNotification", [[number, text, hour, 0, 0] for number, (hour, text) in enumerate(hours, 1)])
    titles = ["We kept your seat warm", "Somebody is asking for you", "We had already tagged you"]
    write_table("Config/Notification/RecallNotification",
                [[number, english_text(title, "title: box that pays a player who was away for days; shown in capitals; at most 28 characters"), days,
                  gold, cash]
                 for number, (title, days, gold, cash) in enumerate(zip(titles, (3, 7, 14), (5, 10, 20), (5000, 15000, 40000)), 1)])


def write_limits():
    values = [180, 0, 0, 0, 0, 0, 0, 10, 10, 0, 10, 10, 0, 10, 10, 0, 5, 5, 1, 10, 10, 0]
    write_table("Config/Ads/ConfigLimitAds", list(enumerate(values, 1)))
    write_table("Config/TapjoyKey", [[number, name, ""] for number, name in enumerate(("AppIdAndroid", "KeyAndroid", "AppIdIOS", "KeyIOS"), 1)])
    # name, mission that unlocks the endless mode, ranks that unlock challenges and daily quests, maximum gun level, whether to recommend upgrades before a
    # battle
    write_table("Config/ConfigABTestRankSystem_4.12", [["C", 25, 5, 4, 2147483647, True]])


def build():
    write_loading_tips()
    write_reminders()
    write_limits()
