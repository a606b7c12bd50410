using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Plays the tutorials automatically: clicks the guide's lines away, and uses the controls that are explained.
public sealed partial class AutoPlay
{
    static readonly Vector2 smallTurn = new(10);

    SceneObject? TutorNPC;

    internal static bool IsTutorialOn => QTutorialManager.isTutorialPlay || QTutorialManager.isActiveTutorial2 || QTutorialManager.isActiveTutorial3;

    /// <summary>Returns false if there is nothing to click.</summary>
    public bool UpdateAutoTutorial()
    {
        if (QTutorialManager.IsTalking && canProcessTutorialNPC())
        {
            TutorNPC = TutorNPC.OrNull() ?? Screens.goNpc!.Transform.Find("back/backTran")?.SceneObject;
            TutorNPC?.Send("OnClick");
            CheckNewAction();
            return true;
        }
        if (isInLoadingScene() || QTutorialManager.ShowingNode is not { myconfig: { } row, tutorialNodeUI: not null } hint)
            return false;
        if (hint.idControl == TutorialNode.ScopeControl)
            Game.player.OrNull()?.gun.OrNull()?.SniperZoom();
        for (int use = 0; use < row.useCount && hint.isShowing; use++)
            if (hint.idControl == TutorialNode.ViewControl)
                hint.OnDrag(smallTurn);
            else if (use == 0)
                PointerEvents.Click(hint.SceneObject);
            else
                hint.OnClick();
        CheckNewAction();
        return true;
    }

    public static bool canProcessTutorialNPC() => Game.gameCurState != GameState.GAME_STATE_MAP || Game.subMapState == SubMapState.MAP_STATE_NONE;
}
