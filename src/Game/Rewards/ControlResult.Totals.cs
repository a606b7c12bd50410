using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The total: the one place where what a battle has won reaches the player.</summary>
public sealed partial class ControlResult
{
    const string TotalTemplate = "Prefab/UI/EndBattle_ItemTotal";
    const float SpaceInTotal = 50;

    /// <summary>Units that the entries of the total are wide, without the space between them.</summary>
    [Runtime] public float totalsize;

    /// <summary>What luck adds to the total. Drawn with the sheet, which lists it among the finds.</summary>
    List<ConfigLuckyMissionGiftRecord> luck = [];

    bool isPaid;

    /// <summary>Saved at once: a game that ends before the total is paid pays it at its next start.</summary>
    static void PromiseReward()
    {
        var (cash, gold) = IsSettledAsWon ? MissionPay() : default;
        ConfigLuckyMissionGiftRecord[] ofMission = [Money(eTypeLuckyGift.GameMoney, cash), Money(eTypeLuckyGift.PayMoney, gold), PiecesWon()];
        Game.PromiseBattle([.. (Battle.totalReward ?? []).Concat(ofMission).Select(AsPaid)],
            Game.IsWin && Game.missiontype == MissionType.Normal ? Game.GetCurMissionSelect() : null);
    }

    static ConfigLuckyMissionGiftRecord Money(eTypeLuckyGift kind, int amount) => new() { typeGift = kind, number = amount };

    /// <summary>What a won challenge pays of the skin that is fought for.</summary>
    static ConfigLuckyMissionGiftRecord PiecesWon() => new()
    {
        typeGift = eTypeLuckyGift.Piece,
        number = Game is { IsWin: true, missiontype: MissionType.Challenge } ? Game.GetCurPieceNum(Game.curChallengeDiffSelect) : 0,
    };

    static ConfigLuckyMissionGiftRecord AsPaid(ConfigLuckyMissionGiftRecord reward) =>
        new(reward) { number = Game.PaidAmount(reward, Game.IsWin) };

    /// <summary>Pays after so many seconds, and lists what was paid.</summary>
    /// <param name="isEndlessMission">For reports: the mode has no end.</param>
    public IEnumerator<Wait> CreateTotalReward(float time, bool isEndlessMission)
    {
        luckyGO.Transform.LocalScale = Vector3.Zero;
        yield return Wait.Seconds(time);
        if (isPaid)
            yield break;
        ShowTotal(Pay(isEndlessMission));
    }

    void ShowTotal(List<ConfigLuckyMissionGiftRecord> rewards)
    {
        paid = rewards;
        totalsize = 0;
        listLuckyItem.Transform.DestroyChildren();
        foreach (var reward in rewards)
            totalsize += AddItem(TotalTemplate, listLuckyItem, reward).GetTotalSize();
        AlignListTotalReward(totalsize, SpaceInTotal);
    }

    /// <summary>Gives everything to the player, with some luck on top of what was won anyway.</summary>
    List<ConfigLuckyMissionGiftRecord> Pay(bool isEndlessMission)
    {
        isPaid = true;
        var paid = new List<ConfigLuckyMissionGiftRecord>();
        foreach (var reward in Battle.totalReward ?? [])
        {
            reward.number += luck.Where(extra => extra.typeGift == reward.typeGift && extra.value == reward.value).Sum(extra => extra.number);
            if (reward.number < 1)
                continue;
            paid.Add(AsPaid(reward));
            if (reward.typeGift == eTypeLuckyGift.Piece)
                gunpiece += reward.number;
        }
        Game.PayBattle(paid);
        foreach (var reward in paid)
            Report(reward, isEndlessMission);
        return paid;
    }

    static void Report(ConfigLuckyMissionGiftRecord paid, bool isEndlessMission)
    {
        if (Game.trackingManager.OrNull() is not { } tracking)
            return;
        switch (paid.typeGift)
        {
            case eTypeLuckyGift.PayMoney:
                tracking.LogFBReceiveGold(isEndlessMission
                    ? TrackingManager.GoldReceivedSource.ENDLESS_MISSION
                    : TrackingManager.GoldReceivedSource.NORMAL_MISSION_WIN, paid.number);
                break;
            case eTypeLuckyGift.Event:
                tracking.LogFBWeeklyEventReceiveTokens(paid.number, TrackingManager.TOKEN_RECEIVESOURCE.BATTLE);
                break;
            case eTypeLuckyGift.SpecialWeaponEventScore:
                tracking.LogFBCrossbowEventReceiveTokens(EventGunTrial.curEventWeek, paid.number, TrackingManager.TOKEN_RECEIVESOURCE.BATTLE);
                Gameplay.ReportMiniGame(paid.number);
                break;
            case eTypeLuckyGift.Piece when Game.currentSkinRecord is { } skin && Game.HasSkin(skin.picName, 1):
                tracking.LogFBChallengeModeClaimGun(skin.picName);
                break;
        }
    }

    /// <summary>Pieces are shown with the skin that they belong to.</summary>
    static void ShowSkin(Sprite picture)
    {
        if (Game.currentSkinRecord is { } skin && QUtil.ShowPicture(picture, $"{skin.picName}_{skin.index}", new Vector3(0.2f)))
            picture.SceneObject.SetActive(true);
    }

    /// <summary>Sets the entries side by side around the middle.</summary>
    public void AlignListTotalReward(float totalsize, float space)
    {
        var list = listLuckyItem.Transform;
        float x = -((list.ChildCount - 1) * space + totalsize) / 2;
        foreach (var child in list)
        {
            child.LocalPosition = new Vector3(x, 0, 0);
            x += child.SceneObject.GetComponent<EndBattleItemAlignment>()!.GetTotalSize() + space;
        }
    }

    public float GetTotalResultSize() => totalsize + SpaceInTotal * (listLuckyItem.Transform.ChildCount - 1);
}
