using Morvane.Engine;
using QProject;

namespace Morvane.Monkey;

// Detects when the monkey can no longer get to the map or into a battle.
sealed partial class Monkey
{
    /// <summary>Seconds without map and battle after which it clicks everything in turn to get back.</summary>
    const float SearchAfterSeconds = 60;

    /// <summary>Seconds without map and battle after which this counts as a fault.</summary>
    const float FaultAfterSeconds = 180;

    /// <summary>Seconds on the map in which windows may still open by themselves.</summary>
    const float ArrivalSeconds = 2;

    readonly Dictionary<string, int> clicksInSearch = [];
    float lastProgressTime, mapEnteredAt;
    bool isPlayerPrepared;

    /// <summary>Whether the player starts far in the campaign, with every gun and with money to spend.</summary>
    public bool StartsRich { get; init; }

    /// <summary>Whether most of its battles are games of the crossbow trial.</summary>
    public bool PrefersTrial { get; init; }

    /// <summary>Whether the first tutorial is running. Nothing is saved before its end.</summary>
    public bool IsInTutorial { get; private set; }

    bool IsLost => Seconds > lastProgressTime + SearchAfterSeconds;

    static bool IsOnMap => QSystem.IsInstanceValid() && Game.gameCurState == GameState.GAME_STATE_MAP;

    bool CanStartBattle => IsOnMap && IsMapOrBattleActive && Seconds > mapEnteredAt + ArrivalSeconds;

    static bool IsBattleOver => QSystem.IsInstanceValid() && Game is { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameEnded: true };

    void CheckProgress()
    {
        if (!IsOnMap)
            mapEnteredAt = Seconds;
        if (!QSystem.IsInstanceValid() || SceneObject.FindFirst<QSystem>() == null)
            return;
        if (StartsRich && !isPlayerPrepared && Game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME && Game.isDataLoadOK)
        {
            isPlayerPrepared = true;
            AdvancedPlayer.Create(Game);
        }
        if (hasAutomaticPlayer && Game.gameCurState == GameState.GAME_STATE_MAP)
            hasAutomaticPlayer = Game.autoPlay.isAutoPlayBattle = false;
        IsInTutorial = QTutorialManager.isTutorialPlay;
        if (!Game.isDataLoadOK)
            log.Balances.Reset();                   // the player has deleted the account
        if (Game.gameCurState >= GameState.GAME_STATE_MAP && log.Balances.Check(Game) is { } fault)
            log.ReportFault(fault);
        if (IsOnMap && IsMapOrBattleActive && !isFocusLost && Clock.Scale != 1)
            log.ReportFault($"the map runs at speed {Clock.Scale}");
        if (IsMapOrBattleActive)
        {
            lastProgressTime = Seconds;
            clicksInSearch.Clear();
        }
        if (Seconds <= lastProgressTime + FaultAfterSeconds)
            return;
        string clickable = string.Join(", ", ScreenReader.FindClickable().Select(static target => target.Name));
        string texts = string.Join(" | ", ScreenReader.ReadTexts().Take(30));
        log.ReportFault($"dead end: {Game.gameCurState} {Game.curSceneID}, scale {Clock.Scale}, clickable {clickable}; texts {texts}");
        Quit();
    }

    /// <summary>Whether the map is free, or a battle is in progress.</summary>
    public static bool IsMapOrBattleActive => Game.gameCurState switch
    {
        GameState.GAME_STATE_MAP => GuiManager.IsInstanceValid() && Game.listBtnBack.Count == 0 && !QMessageBox.instance.isMessageBoxShowing
            && PopupController.Instance?.CurPopup == null && Screens.mapGO.OrNull() is { ActiveInHierarchy: true },
        GameState.GAME_STATE_ACTION_PHRASE => Game.isGameStarted && !Game.isGameEnded && !Game.isGameAskRevive && Clock.Scale > 0,
        _ => false,
    };

    /// <summary>Clicks everything in turn, and sometimes presses Escape.</summary>
    void SearchExit()
    {
        var targets = ScreenReader.FindClickable();
        if (targets.Count == 0 || random.Next(6) == 0)
        {
            PressKey(Key.Escape);
            return;
        }
        var next = targets.MinBy(target => clicksInSearch.GetValueOrDefault(target.Name));
        clicksInSearch[next.Name] = clicksInSearch.GetValueOrDefault(next.Name) + 1;
        Click(next);
    }
}
