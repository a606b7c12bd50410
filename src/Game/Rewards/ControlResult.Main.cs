using Morvane.Engine;

namespace QProject;

// The result of a mission: what it shows, and when each line appears.
public sealed partial class ControlResult
{
    public void ShowMainResult()
    {
        ShowResultScreen(hasWaves: false);
        if (Battle.currBattle is not { } battle)
        {
            Log.Error($"The mission {Game.curMissionSelect} has no battle: there is nothing to settle");
            StartRoutine(ShowBtnQuit(time: 0));
            return;
        }
        ShowMission(battle);
        ShowMissionGold(Settlement.GetPaidReward(Settlement.CreateMoney(eTypeLuckyGift.PayMoney, settlement.MissionGold)).number);
        Game.idGunRecommand = battle.suggestGun;
        SetTitle(Settlement.IsWon);
        ReportBattleEnd(battle, Game.IsWin);
        SortByKind(Battle.itemDrops);

        bool hasDrops = GetCollectedItems().Any();
        if (Game.Mode.HasTargets)
            ShowTargetLinesOnly();
        CountUp(Game.Mode.HasTargets ? TargetObject.destroyobject.Values.Sum() : zombieKilled, settlement.MissionCash);
        // Seconds until each part appears: the total after the collected items, the exit button after everything else.
        float totalDelay = hasDrops ? 3 : 2;
        float offerDelay = hasDrops && Game.IsWin ? 3.5f : 2.5f;
        float exitDelay = Game.IsWin ? 3.5f : 2.5f;
        StartRoutine(CreateItemDrop(time: 2));
        StartRoutine(CreateTotalReward(totalDelay, isEndlessMission: false));
        StartRoutine(ShowBtnQuit(ScheduleVideoOffer(battle, offerDelay) ?? exitDelay));
        CleanUpBattlefield();
    }

    /// <summary>
    /// Clears the result screen, and hides the parts that only some results have. Also
    /// selects the campaign for the next battle.
    /// </summary>
    void ShowResultScreen(bool hasWaves)
    {
        Game.missiontype = MissionType.Normal;
        idShow++;
        goMain.SetActiveWithChildren(true);
        ReadOnlySpan<SceneObject?> hiddenParts =
            [lbtitle_Highlight, goBtnQuit, goBtnLeaderBoard, goCrossbowResult, goBonus, goWaveBonus, endBattleVideoPopup.SceneObject];
        foreach (var part in hiddenParts)
            part.OrNull()?.SetActiveWithChildren(false);
        bool hasBonus = hasWaves && Battle.waveRewards?.Exists(static reward => Settlement.GetPaidReward(reward).number > 0) == true;
        goLine6.SetActive(hasBonus && GetCollectedItems().Any());
        goMissionPay.SetActive(!hasWaves);
        goCounts.GetComponent<Grid>()!.RepositionLater();
        LayOutCollectedItems(hasBonus);
        luckyGO.Transform.LocalPosition = new System.Numerics.Vector3(0, hasWaves ? -250 : -239, 0);
        goMain.GetComponent<TweenAlpha>()?.Replay();
        lbZBKill.Text = lbHS.Text = lbCKB.Text = lbMissionPay.Text = "0";
        lbXp.Text = lbLevel.Text = lbPlace.Text = "";
        // Only a defeat shows the percentage. Modes that cannot be lost may reduce money, too, but only show the paid amounts.
        bool isReduced = !Settlement.IsWon && Battle.totalReward?.Exists(static reward => Settlement.GetPaidReward(reward).number < reward.number) == true;
        lbShare.Text = isReduced ? QUtil.ParseString(TextId.RewardIsReducedTo, (int)Game.percentLoseReward) : "";
        lbMission.Text = Battle.currBattle is { } battle ? Game.Mode.GetCaption(battle) : "";
    }

    /// <summary>Targets give no headshots and combos, and most battles with them pay for the targets that were hit.</summary>
    void ShowTargetLinesOnly()
    {
        lbZBKillTitle.TextId = TextId.TargetsHit;
        goHeadPay.SetActive(false);
        goComboPay.SetActive(false);
        goMissionPay.SetActive(settlement.MissionCash > 0);
    }

    /// <summary>Sets the width of the collected items. They share their line with the wave rewards, if there are any.</summary>
    void LayOutCollectedItems(bool hasBonus)
    {
        var view = listBonusItem.GetComponentInParent<Panel>()!;
        float width = hasBonus ? 176 : 370;
        view.Clip = view.Clip with { X = width / 2, Z = width };
        goBonus.GetComponentInChildren<ControlResult_Scroll>(true)!.ItemShowMax = hasBonus ? 3 : 5;
    }

    void ShowMission(BattleConfig battle)
    {
        int? placeName = Tables.configPosition.GetConfigByID(battle.idPosition)?.nameIDAtPos;
        if (Game.Mode.IsCampaign)
            lbLevel.Text = $"{battle.battleInfoID}";
        lbPlace.Text = placeName is { } id ? $"· {QUtil.GetString(id)}" : "";
    }

    /// <summary>Shows the gold that the mission pays, after its cash. Hidden if there is none.</summary>
    void ShowMissionGold(int gold)
    {
        lbMissionGold.Text = QUtil.GetStringFormatNum(gold);
        goMissionGold.SetActive(gold > 0);
        lbMissionGold.SceneObject.SetActive(gold > 0);
    }

    static void ReportBattleEnd(BattleConfig battle, bool isWon) =>
        AppsflyerEventTracking.TrackEventEndBattle(isWon, battle.battleInfoID, battle.missionID, battle.difficultInfo, Battle.PlaceName);

    /// <summary>Sorts the rewards by kind, the rarer ones first.</summary>
    static void SortByKind(params ReadOnlySpan<List<ConfigLuckyMissionGiftRecord>?> lists)
    {
        foreach (var list in lists)
            list?.Sort(static (first, second) => second.typeGift.CompareTo(first.typeGift));
    }

    /// <summary>
    /// Returns the bullets in the magazines to the reserve, removes everything from the field that could still explode, and
    /// heats the guns.
    /// </summary>
    static void CleanUpBattlefield()
    {
        Game.player.OrNull()?.gun.OrNull()?.ReAddBullet();
        QEnvironment.instance.DespawnAll();
        ApplyGunHeat();
    }

    /// <summary>
    /// Heats the guns by the shots of the battle, after any kind of end. Lent guns are left out, because a
    /// player who buys the same gun gets a cool one.
    /// </summary>
    public static void ApplyGunHeat()
    {
        if (!Game.Mode.LendsBullets)
            Game.IncreaseOverheat(dicBulShtCo);
        dicBulShtCo.Clear();
    }
}
