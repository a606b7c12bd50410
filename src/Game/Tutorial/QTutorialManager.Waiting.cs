using Morvane.Engine;

namespace QProject;

// Skips steps that would block the tutorial. A hint may wait for a control that the player has already passed: the battle
// was won before its last button was explained, or the shop was left early.
public sealed partial class QTutorialManager
{
    /// <summary>Seconds of real time until a stuck step is skipped.</summary>
    const float MaxWaitSeconds = 3;

    /// <summary>Real time since which a step has been stuck; the maximum value if none is.</summary>
    float waitStartTime = float.MaxValue;

    /// <summary>Result of the last check in <see cref="IsCovered"/>.</summary>
    bool isCovered;

    /// <summary>
    /// Ends hints for the battle's controls when the battle is over, or when nothing is left to use, such as grenades.
    /// </summary>
    void EndBattleHints()
    {
        while (!isLoading && !FirstCourse.IsDone && FirstCourse.nodes.GetValueOrDefault(FirstCourse.Step).OrNull() is { IsInBattle: true } node
            && (Game.isGameEnded || (Game.isGameStarted && node.IsUsedUp)))
            node.EndShow();
    }

    void SkipStuckStep()
    {
        if (!IsStuck())
        {
            waitStartTime = float.MaxValue;
            return;
        }
        waitStartTime = Math.Min(waitStartTime, Clock.RealTime);
        if (Clock.RealTime - waitStartTime < MaxWaitSeconds || FirstCourse.Row is not { } row)
            return;
        Trace.Event("tutorial", $"passed={FirstCourse.Step}");
        if (ShowingNode is { } coveredNode)
        {
            coveredNode.EndShow();
            isCovered = false;                      // the next hint is at another place
        }
        else if (!IsTalk(row))
            FirstCourse.Advance();                  // the wait is not restarted, so further steps of this screen are skipped at once
        else if (isWaitSinalNPC)
            stepNPCCanShow.Add(curIdNPCTalk);       // sends the signal that the talk waits for
        else
            hasNewScene = true;                     // starts a talk that waits for the next scene
    }

    /// <summary>Whether the tutorial waits although the player could continue.</summary>
    bool IsStuck()
    {
        if (isLoading || IsTalking || QMessageBox.instance.isMessageBoxShowing)
            return false;
        if (ShowingNode is { } hint)
            return Game.gameCurState == GameState.GAME_STATE_MAP && IsCovered(hint);
        return Game.gameCurState switch
        {
            GameState.GAME_STATE_MAP => IsMapIdle && FirstCourse.Step > LastOpeningTalk,
            GameState.GAME_STATE_ACTION_PHRASE => Game is { isGameStarted: true, isGameEnded: false } && FirstCourse.Row is { } row && !IsTalk(row),
            _ => false,
        };
    }

    /// <summary>Whether something else covers the control that the hint points at.</summary>
    bool IsCovered(TutorialNode hint)
    {
        const int FramesBetweenChecks = 20;
        if (Clock.Frame % FramesBetweenChecks == 0)
            isCovered = hint.tutorialNodeUI.OrNull() is { } hintObject && PointerEvents.FindAt(hintObject.CenterInPixels) != hint.SceneObject;
        return isCovered;
    }

    /// <summary>Whether the map shows neither the quests nor a running gift machine.</summary>
    static bool IsMapIdle => Game.subMapState != SubMapState.MAP_STATE_QUEST && GuiManager.FindMap()?.waitingbackfromquest == false
        && Screens.timingGiftController.OrNull()?.controlTimingGift.OrNull()?.isSpinning() != true;
}
