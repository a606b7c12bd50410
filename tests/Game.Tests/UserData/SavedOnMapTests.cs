using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests;

/// <summary>On the map, changes to the record are saved automatically. The passing of time alone does not cause a save.</summary>
public class SavedOnMapTests : PlayTest
{
    const int Gun = 1, FramesOfTwoSeconds = 100;

    static readonly string[] timeFields = ["playingTimeInMin", "playingTimeInDay", "lastLocalTimePlaying", "timerecordToPlayingGame"];

    static readonly (string Name, Action Do)[] changes =
    [
        ("cash", () => Game.AddGameMoney(5, -1)),
        ("cash without label", () => Game.AddGameMoneyInvi(5)),
        ("gold", () => Game.AddPayMoney(5)),
        ("gold without label", () => Game.AddPayMoneyInvi(5)),
        ("event tokens", () => Game.AddLazyEventTokens(5, invi: true)),
        ("grenades", () => Game.UpdateGrenades(1, invi: true)),
        ("aid kits", () => Game.UpdateAidKit(1, invi: true)),
        ("boosts", () => Game.AddBoostItems(BoostItems.IncreaseDamage50, 2, invi: true)),
        ("a boost for some battles", () => Game.AddBoostItemTrial(BoostItems.NoLimitBullet, 2)),
        ("a boost for a day", () => Game.AddBoostItemTrial(BoostItems.DoubleGold, 1, 0, 0, eBoostTrialReason.BoostTrial)),
        ("the end of a boost", () => Game.EndBoostItemTrial(BoostItems.DoubleGold, "")),
        ("bullets", () => Game.AddBulletGun(Gun, 5)),
        ("a gun's level", () => Game.InventoryUpdate(Gun, 3)),
        ("a gun", () => Game.UnlockGunByEvent(3, 0)),
        ("a skin", () => Game.UnlockGunSkinOnly(ConfigManager.instance.configItem.GetConfigByID(3)!.picName, 1)),
        ("skin pieces", () => Game.AddSkinPart(3, 2, 1)),
        ("gloves", () => Game.UnlockGlove(2)),
        ("swapped guns", () => Game.SwitchItemsEquiped()),
        ("armour", () => { Game.userData.armor.Clear(); Game.userData.level = 50; Game.AddArmor(); }),
        ("skulls", () => Game.currSkull++),
        ("a mission", () => Game.AddMissionToData(5, 1, 3)),
        ("a removed mission", () => Game.RemoveMission(Game.userData.dicMission.Keys.First())),
        ("a gift code", () => Game.AddUsedGiftCode("CODE")),
        ("sensitivity", () => Game.SetDataSensitivity(0.7f)),
        ("a pending reward", () => Game.SavePendingReward("test", [new Reward(RewardKind.Cash, 1)])),
        ("a paid reward", () => Game.PayPendingReward("test")),
    ];

    [Fact]
    public void Every_change_is_saved_within_two_seconds()
    {
        string file = Path.Combine(Directory.CreateTempSubdirectory("morvane").FullName, "preferences");
        var unsaved = new List<string>();
        byte[] before = [];
        int changeFrame = 0;
        var steps = changes.SelectMany(change => new Func<bool>[]
        {
            () =>
            {
                before = File.ReadAllBytes(file);
                changeFrame = Clock.Frame;
                change.Do();
                Game.isGameResourceChanged = false;
                return true;
            },
            () =>
            {
                if (!before.AsSpan().SequenceEqual(File.ReadAllBytes(file)))
                    return true;
                if (Clock.Frame < changeFrame + FramesOfTwoSeconds)
                    return false;
                unsaved.Add(change.Name);
                return true;
            },
        });
        PlayOnMap(6000, Path.GetDirectoryName(file), [() => File.Exists(file), .. steps]);
        Assert.Empty(unsaved);
        Directory.Delete(Path.GetDirectoryName(file)!, true);
    }

    [Fact]
    public void Passing_time_alone_triggers_no_save()
    {
        int startFrame = 0;
        string changedEntries = "";
        PlayOnMap(4000, () => (startFrame = Clock.Frame) > 0, () => Clock.Frame > startFrame + 300, () =>
        {
            Game.SaveGameLocal();
            startFrame = Clock.Frame;
            return true;
        }, () =>
        {
            changedEntries = string.Join(' ', Preferences.Changed.Except(timeFields));
            return changedEntries != "" || Clock.Frame > startFrame + 500;
        });
        Assert.Equal("", changedEntries);
    }
}
