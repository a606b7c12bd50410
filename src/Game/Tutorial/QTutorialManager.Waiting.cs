using Morvane.Engine;

namespace QProject;

/// <summary>
/// Nobody gets stuck. A hint waits for a control that the player has perhaps passed already: the battle was won before the last
/// button was explained, or the shop was left early. What does not come in a moment is passed over.
/// </summary>
public sealed partial class QTutorialManager
{
    /// <summary>Seconds of real time.</summary>
    const float LongestWait = 3;

    float waitingSince = float.MaxValue;
    bool isCovered;

    /// <summary>Once the battle is decided its controls are gone. Grenades may be before that: who has thrown them all needs no lesson.</summary>
    void EndHintsOfBattle()
    {
        while (!isLoading && !First.IsDone && First.nodes.GetValueOrDefault(First.Step).OrNull() is { IsInBattle: true } node
            && (Game.isGameEnded || (Game.isGameStarted && node.IsUsedUp)))
            node.EndShow();
    }

    void PassOverWhatNeverComes()
    {
        if (!IsStuck())
        {
            waitingSince = float.MaxValue;
            return;
        }
        waitingSince = Math.Min(waitingSince, Clock.RealTime);
        if (Clock.RealTime - waitingSince < LongestWait || First.Row is not { } row)
            return;
        Trace.Event("tutorial", $"passed={First.Step}");
        if (ShowingNode is { } covered)
        {
            covered.EndShow();
            isCovered = false;                      // the next one lies elsewhere
        }
        else if (!IsTalk(row))
            First.Advance();                        // the next ones are of the same place: they need not wait again
        else if (isWaitSinalNPC)
            stepNPCCanShow.Add(curIdNPCTalk);
        else
            hasNewScene = true;
    }

    /// <summary>The player could go on, and the tutorial does not.</summary>
    bool IsStuck()
    {
        if (isLoading || IsTalking || QMessageBox.instance.isMessageBoxShowing)
            return false;
        if (ShowingNode is { } hint)
            return Game.gameCurState == GameState.GAME_STATE_MAP && IsCovered(hint);
        return Game.gameCurState switch
        {
            GameState.GAME_STATE_MAP => IsMapAtRest && First.Step > LastEarlyTalk,
            GameState.GAME_STATE_ACTION_PHRASE => Game is { isGameStarted: true, isGameEnded: false } && First.Row is { } row && !IsTalk(row),
            _ => false,
        };
    }

    /// <summary>Something else lies where the hint has left room.</summary>
    bool IsCovered(TutorialNode hint)
    {
        const int FramesBetweenLooks = 20;
        if (Clock.Frame % FramesBetweenLooks == 0)
            isCovered = hint.tutorialNodeUI.OrNull() is { } shown && Touching.At(shown.Pixel) != hint.SceneObject;
        return isCovered;
    }

    static bool IsMapAtRest => Game.subMapState != SubMapState.MAP_STATE_QUEST && GuiManager.FindMap()?.waitingbackfromquest == false
        && Screens.timingGiftController.OrNull()?.controlTimingGift.OrNull()?.isSpinning() != true;
}
