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
sealed record Undertaking(string Name, Func<int, Func<bool>[]> Plan, string? Events = null)
{
    /// <summary>The boosts that are selected for a battle.</summary>
    static readonly int[] boosts = [(int)BoostItems.IncreaseDamage50, (int)BoostItems.NoLimitBullet];

    /// <summary>Seconds of fighting after which the player dies or leaves, in battles that are not to be won.</summary>
    const float Early = 8;

    /// <summary>Whether the battle continues until the player dies, and pays for the time survived.</summary>
    public bool IsRun { get; init; }

    /// <summary>Whether the player leaves by the menu, and must get nothing.</summary>
    public bool IsLeft { get; init; }

    public static readonly Undertaking[] All =
    [
        new("mission won", _ => [ChooseMission, () => Enter(Fate.Win)]),
        new("mission lost", _ => [ChooseMission, () => Enter(Fate.Fall)]),
        new("mission left", _ => [ChooseMission, () => Enter(Fate.Leave)]) { IsLeft = true },
        Battle("boss", MissionType.Normal, static number => new[] { 10, 20, 30 }[number % 3]),
        Battle("sniper", MissionType.Sniper, static number => 1 + number % 10),
        Battle("lent gun", MissionType.Trial, static number => 1 + number % 42),
        Battle("lent gun left", MissionType.Trial, static number => 1 + number % 42, Fate.Leave) with { IsLeft = true },
        Battle("challenge", MissionType.Challenge, static number => 1 + number % 45),
        Battle("endless", MissionType.Endless, static _ => 0, Fate.Fall) with { IsRun = true },
        Battle("endless left", MissionType.Endless, static _ => 0, Fate.Leave) with { IsRun = true },
        Battle("at home", MissionType.AR, static _ => 0, Fate.Fall) with { IsRun = true },
        Battle("boss challenge", MissionType.Frankenstein, static _ => 1) with { Events = "boss" },
        Battle("targets", MissionType.CrossbowEventTrialTarget, static number => 1 + number % 3) with { Events = "trial" },
        Battle("horde", MissionType.CrossbowEventTrialZombie, static number => 1 + number % 4) with { Events = "trial" },
        Battle("bull's-eyes", MissionType.CrossbowEventTrialBullseye, static number => 1 + number % 3) with { Events = "trial" },
        new("quests", number => [static () => true, Do(() => FinishQuests(1 + number % 3))]),
        new("free spin", number => [Do(OpenMachine), () => Spin("Free", 1 + number % 3), HasStopped]),
        new("spin for gold", number => [Do(UseUpFreeSpins), Do(OpenMachine), () => Spin("Gold", 1 + number % 3), HasStopped]),
        new("purchase", number => [static () => true, Do(() => Order(number)), () => Click("PaymentWindow(Clone)/Box/Pay")]),
        new("event crate", number => [Do(static () => Game.AddLazyEventTokens(200, true)), Do(() => OpenCrate(number % 2 == 0)), HasBurst], "crates"),
    ];

    static Undertaking Battle(string name, MissionType kind, Func<int, int> choose, Fate fate = Fate.Win) => new(name, number =>
    [
        () =>
        {
            Game.Choose(kind);
            Game.Mode.Select(choose(number));
            if (kind == MissionType.Normal)
                FastPlay.missionID = choose(number);
            Game.SaveGameLocal();
            return true;
        },
        () => Enter(fate),
    ]);

    static Func<bool> Do(Action step) => () =>
    {
        step();
        return true;
    };

    static bool Click(string path)
    {
        if (SceneObject.Find(path) is not { } button)
            return false;
        Touching.Click(button);
        return true;
    }

    static bool ChooseMission()
    {
        Game.Choose(MissionType.Normal);
        Game.curMissionSelect = Record.dicMission.MinBy(static mission => mission.Value.battleInfoID).Key;
        return true;
    }

    enum Fate { Win, Fall, Leave }

    static bool Enter(Fate fate)
    {
        new SceneObject("Ending") { KeepAcrossScenes = true }.AddComponent<Ending>().fate = fate;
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
    sealed class Ending : Component
    {
        [Runtime] public Fate fate;

        float fought;

        protected internal override void OnFrame()
        {
            if (Game.gameCurState == GameState.GAME_STATE_IGM)
                ConfirmLeaving();
            if (Game is not { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameStarted: true, isGameEnded: false, isGameAskRevive: false })
                return;
            if (fate == Fate.Win)
                Game.player.OrNull()?.PlusHeath(int.MaxValue / 2);
            if (fate == Fate.Win || (fought += Clock.Delta) <= Early)
                return;
            if (fate == Fate.Fall)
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

    static void OpenMachine() => GuiManager.FindMap()!.OpenCasino();

    static void UseUpFreeSpins()
    {
        (Record.numOfFreeSpin, Record.remainFreeSpinTime) = ([0, 0, 0], [9000, 9000, 9000]);
        Game.SaveGameLocal();
    }

    static bool Spin(string way, int reel) => Click($"Machine(Clone)/All/Middle/Machine/Reel{reel}/btn{way}Spin{reel}");

    static bool HasStopped() => Screens.timingGiftController.controlTimingGift?.isSpinning() != true;

    static void FinishQuests(int count)
    {
        foreach (int quest in Record.questMissionData!.Keys.Take(count).ToArray())
            Game.questManager!.SetCompletedQuest(quest);
    }

    static void Order(int number)
    {
        var sold = Tables.configProduct.Where(static product => PaymentController.IsVisibleInIAPList(product.id)).ToList();
        PaymentController.instance.purchaseItemClick(sold[number % sold.Count].item);
    }

    static bool HasBurst() => SceneObject.FindFirst<OpenBoxScreen>() is { curRewards.Count: > 0 };

    static void OpenCrate(bool isCheap)
    {
        Screens.halloweenEvent.ShowEvent();
        if (isCheap)
            Screens.halloweenEvent.BuySilverBox();
        else
            Screens.halloweenEvent.BuyGoldenBox();
    }
}
