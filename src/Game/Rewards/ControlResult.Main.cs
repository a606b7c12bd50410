using Morvane.Engine;

namespace QProject;

/// <summary>The result of a mission: what it settles, and when each line is told.</summary>
public sealed partial class ControlResult
{
    /// <summary>A lost fight against the event's zombies counts as a fight well fought.</summary>
    static bool IsSettledAsWon => Game.IsWin || Game.missiontype == MissionType.CrossbowEventTrialZombie;

    static BattleConfig? SelectedBattle => Game.GetConfigByID(Game.GetCurMissionSelect().battleInfoID, MissionType.None);

    public void ShowMainResult()
    {
        ShowSheet(TextMission, hasWaves: false);
        if (SelectedBattle is not { } battle)
        {
            Log.Error($"The mission {Game.curMissionSelect} has no battle: there is nothing to settle");
            StartRoutine(ShowBtnQuit(0));
            return;
        }
        ShowMission(battle);
        Game.idGunRecommand = battle.suggestGun;
        var (cash, gold) = MissionPay();
        bool isWon = IsSettledAsWon;
        var fought = Game.missiontype;
        SetTitle(isWon);
        Report(battle, Game.IsWin);
        if (isWon)
            SettleWin(battle);
        else
            SettleDefeat();
        Battle.AddTotalReward(Money(eTypeLuckyGift.GameMoney, cash));
        Battle.AddTotalReward(Money(eTypeLuckyGift.PayMoney, gold));
        CountDeeds();
        ReportAchievements(battle);
        SortByKind(Battle.totalReward, Battle.itemDrops);

        bool hasDrops = Finds().Any();
        CountUp(zombieKilled, cash);
        StartRoutine(CreateItemDrop(2));
        StartRoutine(CreateTotalReward(hasDrops ? 3 : 2, false));
        StartRoutine(ShowBtnQuit(PlanVideo(battle, fought, hasDrops && Game.IsWin ? 3.5f : 2.5f) ?? (Game.IsWin ? 3.5f : 2.5f)));
        LeaveField();
    }

    /// <summary>Clears the sheet, and hides what only some results have.</summary>
    void ShowSheet(int mission, bool hasWaves)
    {
        idShow++;
        luck = ConfigManager.instance.configLuckyMissionGift.GetRandomListLuckyMissionGift();
        goMain.SetActiveWithChildren(true);
        foreach (var part in (ReadOnlySpan<SceneObject?>)[lbtitle_Highlight, goBtnQuit, goBtnLeaderBoard, goCrossbowResult, goBonus, goWaveBonus, endBattleVideoPopup.SceneObject])
            part.OrNull()?.SetActiveWithChildren(false);
        goLine6.SetActive(hasWaves);
        goMissionPay.SetActive(!hasWaves);
        luckyGO.Transform.LocalPosition = new System.Numerics.Vector3(0, hasWaves ? -250 : -239, 0);
        goMain.GetComponent<TweenAlpha>()?.Replay();
        lbZBKill.Text = lbHS.Text = lbCKB.Text = lbMissionPay.Text = "0";
        lbXp.Text = lbLevel.Text = lbPlace.Text = "";
        lbMission.TextId = mission;
    }

    void ShowMission(BattleConfig battle)
    {
        switch (Game.missiontype)
        {
            case MissionType.Normal:
                lbLevel.Text = $"{battle.battleInfoID}:";
                break;
            case MissionType.Trial:
                lbMission.TextId = TextTrial;
                break;
            case MissionType.Sniper:
                lbMission.Text = QUtil.ParseString(TextSniper, battle.battleInfoID);
                break;
            case MissionType.Frankenstein:
                lbMission.TextId = TextBossChallenge;
                break;
        }
        if (ConfigManager.instance.configPosition.GetConfigByID(battle.idPosition) is { } place)
            lbPlace.TextId = place.nameIDAtPos;
    }

    /// <summary>What the mission itself pays, cash and gold. A defeat leaves the share that its kills are worth.</summary>
    static (int Cash, int Gold) MissionPay()
    {
        if (SelectedBattle is not { } battle)
            return default;
        int cash = battle.gamemoney * Game.CashFactor;
        return IsSettledAsWon ? (cash, battle.paymoney) : (ShareOfDefeat(cash), ShareOfDefeat(battle.paymoney));
    }

    static int ShareOfDefeat(int amount) => Battle.totalZombie == 0
        ? 0
        : (int)((long)amount * zombieKilled * DataPlayerDefault.Default_PercentGetMoneyLose / (Battle.totalZombie * 100L));

    static void Report(BattleConfig battle, bool isWon)
    {
        string place = ConfigManager.instance.configPosition.GetConfigByID(battle.idPosition) is { } position
            ? QUtil.GetLogString(position.nameIDAtPos)
            : "";
        AppsflyerEventTracking.TrackEventEndBattle(isWon, battle.battleInfoID, battle.missionID, battle.difficultInfo, place);
    }

    /// <summary>The kinds of rewards that are rarer come first.</summary>
    static void SortByKind(params ReadOnlySpan<List<ConfigLuckyMissionGiftRecord>?> lists)
    {
        foreach (var list in lists)
            list?.Sort(static (one, other) => other.typeGift.CompareTo(one.typeGift));
    }

    /// <summary>What is left in the clips is the player's again, and nothing stays on the field that could still go off.</summary>
    static void LeaveField()
    {
        Game.player.OrNull()?.gun.OrNull()?.ReAddBullet();
        QEnvironment.instance.DespawnAll();
        HeatGuns();
    }

    /// <summary>Guns feel the shots of a battle when it is over, however it ends.</summary>
    public static void HeatGuns()
    {
        Game.IncreaseOverheat(dicBulShtCo);
        dicBulShtCo.Clear();
    }
}
