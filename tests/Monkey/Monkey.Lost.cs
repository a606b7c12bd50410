using Morvane.Engine;
using QProject;

namespace Morvane.Monkey;

/// <summary>Detects when the monkey can no longer get to the map or into a battle.</summary>
sealed partial class Monkey
{
    /// <summary>
    /// Seconds without map and battle after which it looks for a way out, and after which this counts as a fault.
    /// </summary>
    const float Wandering = 60, Lost = 180;

    /// <summary>Seconds on the map in which windows may still open by themselves.</summary>
    const float Arrival = 2;

    readonly Dictionary<string, int> tried = [];
    float lastHome, onMapSince;
    bool isRich;

    /// <summary>Whether the player starts far in the campaign, with every gun and with money to spend.</summary>
    public bool MakesRich { get; init; }

    /// <summary>Whether most of its battles are games of the crossbow trial.</summary>
    public bool LikesTrial { get; init; }

    /// <summary>Whether the first tutorial is running. Nothing is saved before its end.</summary>
    public bool IsTaught { get; private set; }

    bool IsLost => Seconds > lastHome + Wandering;

    static bool IsOnMap => QSystem.IsInstanceValid() && Game.gameCurState == GameState.GAME_STATE_MAP;

    bool MayBeginBattle => IsOnMap && IsHome && Seconds > onMapSince + Arrival;

    static bool IsBattleOver => QSystem.IsInstanceValid() && Game is { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameEnded: true };

    void LookAround()
    {
        if (!IsOnMap)
            onMapSince = Seconds;
        if (!QSystem.IsInstanceValid() || SceneObject.FindFirst<QSystem>() == null)
            return;
        if (MakesRich && !isRich && Game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME && Game.isDataLoadOK)
        {
            isRich = true;
            Veteran.Make(Game);
        }
        if (hasHelp && Game.gameCurState == GameState.GAME_STATE_MAP)
            hasHelp = Game.autoPlay.isAutoPlayBattle = false;
        IsTaught = QTutorialManager.isTutorialPlay;
        if (!Game.isDataLoadOK)
            story.Money.Forget();                   // the player has deleted the account
        if (Game.gameCurState >= GameState.GAME_STATE_MAP && story.Money.Check(Game) is { } wrong)
            story.Fault(wrong);
        if (IsOnMap && IsHome && !isAway && Clock.Scale != 1)
            story.Fault($"the map runs at {Clock.Scale}");
        if (IsHome)
        {
            lastHome = Seconds;
            tried.Clear();
        }
        if (Seconds <= lastHome + Lost)
            return;
        story.Fault($"dead end: {Game.gameCurState} {Game.curSceneID}, scale {Clock.Scale}, in reach {string.Join(", ", Eyes.InReach().Select(static target => target.Name))}; it reads {string.Join(" | ", Eyes.Read().Take(30))}");
        Quit();
    }

    /// <summary>Whether the map is free, or a battle is in progress.</summary>
    public static bool IsHome => Game.gameCurState switch
    {
        GameState.GAME_STATE_MAP => GuiManager.IsInstanceValid() && Game.listBtnBack.Count == 0 && !QMessageBox.instance.isMessageBoxShowing
            && PopupController.Instance?.CurPopup == null && Screens.mapGO.OrNull() is { ActiveInHierarchy: true },
        GameState.GAME_STATE_ACTION_PHRASE => Game.isGameStarted && !Game.isGameEnded && !Game.isGameAskRevive && Clock.Scale > 0,
        _ => false,
    };

    /// <summary>Clicks everything in turn, and sometimes presses Escape.</summary>
    void SearchWayOut()
    {
        var targets = Eyes.InReach();
        if (targets.Count == 0 || chance.Next(6) == 0)
        {
            Strike(Key.Escape);
            return;
        }
        var next = targets.MinBy(target => tried.GetValueOrDefault(target.Name));
        tried[next.Name] = tried.GetValueOrDefault(next.Name) + 1;
        Click(next);
    }
}
