using DataNetworkTransfer;
using Morvane.Engine;
using QProject;

namespace Morvane.Monkey;

/// <summary>An action that takes several frames, and changes what the player owns.</summary>
/// <param name="Events">The live event that it requires.</param>
/// <param name="Plan">
/// Creates its steps, which start on the map, for a new game. Each step returns whether it is done. The first one only
/// prepares the action. The number selects a variant.
/// </param>
sealed record TestedAction(string Name, Func<int, Func<bool>[]> Plan, string? Events = null)
{
    /// <summary>The boosts that are selected for a battle.</summary>
    static readonly int[] boosts = [(int)BoostItems.IncreaseDamage50, (int)BoostItems.NoLimitBullet];

    /// <summary>Seconds of fighting after which the player dies or leaves, in battles that are not to be won.</summary>
    const float EndAfterSeconds = 8;

    /// <summary>Whether the battle continues until the player dies, and pays for the time survived.</summary>
    public bool PaysForProgress { get; init; }

    /// <summary>Whether the player leaves by the menu, and must get nothing.</summary>
    public bool IsAbandoned { get; init; }

    public static readonly TestedAction[] All =
    [
        new("mission won", _ => [SelectFirstMission, () => EnterBattle(BattleEnd.Win)]),
        new("mission lost", _ => [SelectFirstMission, () => EnterBattle(BattleEnd.Die)]),
        new("mission abandoned", _ => [SelectFirstMission, () => EnterBattle(BattleEnd.Leave)]) { IsAbandoned = true },
        CreateBattle("boss", MissionType.Normal, static number => new[] { 10, 20, 30 }[number % 3]),
        CreateBattle("sniper", MissionType.Sniper, static number => 1 + number % 10),
        CreateBattle("gun trial", MissionType.Trial, static number => 1 + number % 42),
        CreateBattle("gun trial abandoned", MissionType.Trial, static number => 1 + number % 42, BattleEnd.Leave) with { IsAbandoned = true },
        CreateBattle("challenge", MissionType.Challenge, static number => 1 + number % 45),
        CreateBattle("endless", MissionType.Endless, static _ => 0, BattleEnd.Die) with { PaysForProgress = true },
        CreateBattle("endless abandoned", MissionType.Endless, static _ => 0, BattleEnd.Leave) with { PaysForProgress = true },
        CreateBattle("at home", MissionType.AR, static _ => 0, BattleEnd.Die) with { PaysForProgress = true },
        CreateBattle("boss challenge", MissionType.Frankenstein, static _ => 1) with { Events = "boss" },
        CreateBattle("targets", MissionType.CrossbowEventTrialTarget, static number => 1 + number % 3) with { Events = "trial" },
        CreateBattle("horde", MissionType.CrossbowEventTrialZombie, static number => 1 + number % 4) with { Events = "trial" },
        CreateBattle("bull's-eyes", MissionType.CrossbowEventTrialBullseye, static number => 1 + number % 3) with { Events = "trial" },
        new("quests", number => [static () => true, CreateStep(() => FinishQuests(1 + number % 3))]),
        new("free spin", number => [CreateStep(OpenGiftMachine), () => Spin("Free", 1 + number % 3), HasReelStopped]),
        new("spin for gold", number => [CreateStep(UseUpFreeSpins), CreateStep(OpenGiftMachine), () => Spin("Gold", 1 + number % 3), HasReelStopped]),
        new("purchase", number =>
            [static () => true, CreateStep(() => BuyProduct(number)), () => Click("PaymentWindow(Clone)/Box/Pay")]),
        new("event crate", number =>
        [
            CreateStep(static () => Game.AddLazyEventTokens(200, invi: true)),
            CreateStep(() => OpenCrate(number % 2 == 0)), HasCrateOpened
        ], "crates"),
    ];

    static TestedAction CreateBattle(string name, MissionType mode, Func<int, int> selectNumber, BattleEnd battleEnd = BattleEnd.Win) => new(name, number =>
    [
        () =>
        {
            Game.SelectMode(mode);
            Game.Mode.Select(selectNumber(number));
            if (mode == MissionType.Normal)
                FastPlay.missionID = selectNumber(number);
            Game.SaveGameLocal();
            return true;
        },
        () => EnterBattle(battleEnd),
    ]);

    static Func<bool> CreateStep(Action step) => () =>
    {
        step();
        return true;
    };

    static bool Click(string path)
    {
        if (SceneObject.Find(path) is not { } button)
            return false;
        PointerEvents.Click(button);
        return true;
    }

    static bool SelectFirstMission()
    {
        Game.SelectMode(MissionType.Normal);
        Game.curMissionSelect = Record.dicMission.MinBy(static mission => mission.Value.battleInfoID).Key;
        return true;
    }

    enum BattleEnd { Win, Die, Leave }

    static bool EnterBattle(BattleEnd battleEnd)
    {
        new SceneObject("BattleEndController") { KeepAcrossScenes = true }.AddComponent<BattleEndController>().battleEnd = battleEnd;
        var equip = Screens.battleEquip;
        equip.ShowMe();
        foreach (int boost in boosts)
            equip.BoostEquip(boost);
        Game.autoPlay.isAutoPlayBattle = true;
        equip.EnterBattle();
        return true;
    }

    /// <summary>
    /// Controls how a battle ends: keeps the player alive, kills the player and lets the
    /// revive dialog time out, or leaves by the menu.
    /// </summary>
    sealed class BattleEndController : Component
    {
        [Runtime] public BattleEnd battleEnd;

        float fightSeconds;

        protected internal override void OnFrame()
        {
            if (Game.gameCurState == GameState.GAME_STATE_IGM)
                ConfirmLeaving();
            if (Game is not { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameStarted: true, isGameEnded: false, isGameAskRevive: false })
                return;
            if (battleEnd == BattleEnd.Win)
                Game.player.OrNull()?.PlusHeath(int.MaxValue / 2);
            if (battleEnd == BattleEnd.Win || (fightSeconds += Clock.Delta) <= EndAfterSeconds)
                return;
            if (battleEnd == BattleEnd.Die)
                Game.player.OrNull()?.BeHit(1_000_000, ZombieModel.None, null);
            else
                Input.ReportKey(Key.Escape, down: Clock.Frame % 2 == 0);
        }

        static void ConfirmLeaving()
        {
            if (QMessageBox.instance.isMessageBoxShowing)
                QMessageBox.instance.OnBtnYes();
            else
                Click("Pause(Clone)/All/Quit");
        }
    }

    static void OpenGiftMachine() => GuiManager.FindMap()!.OpenCasino();

    static void UseUpFreeSpins()
    {
        (Record.numOfFreeSpin, Record.remainFreeSpinTime) = ([0, 0, 0], [9000, 9000, 9000]);
        Game.SaveGameLocal();
    }

    static bool Spin(string payment, int reel) => Click($"Machine(Clone)/All/Middle/Machine/Reel{reel}/btn{payment}Spin{reel}");

    static bool HasReelStopped() => Screens.timingGiftController.controlTimingGift?.isSpinning() != true;

    static void FinishQuests(int count)
    {
        foreach (int quest in Record.questMissionData!.Keys.Take(count).ToArray())
            Game.questManager!.SetCompletedQuest(quest);
    }

    static void BuyProduct(int number)
    {
        var products = Tables.configProduct.Where(static product => PaymentController.IsVisibleInIAPList(product.id)).ToList();
        PaymentController.instance.purchaseItemClick(products[number % products.Count].item);
    }

    static bool HasCrateOpened() => SceneObject.FindFirst<OpenBoxScreen>() is { curRewards.Count: > 0 };

    static void OpenCrate(bool isCheap)
    {
        Screens.halloweenEvent.ShowEvent();
        if (isCheap)
            Screens.halloweenEvent.BuySilverBox();
        else
            Screens.halloweenEvent.BuyGoldenBox();
    }
}
