using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Begins the tutorial about friends as soon as the map is free.</summary>
    public void ActiveTutorialInviteFriends() => StartRoutine(CheckActiveTutorialInviteFriends());

    IEnumerator<Wait> CheckActiveTutorialInviteFriends()
    {
        const float PollSeconds = 0.25f;
        do
            yield return Wait.Seconds(PollSeconds);
        while (gameCurState != GameState.GAME_STATE_MAP || subMapState != SubMapState.MAP_STATE_NONE
            || GuiManager.FindMap() is not { waitingbackfromquest: false });
        QTutorialManager.isActiveTutorial2 = userData.tutorialStep2Active = isGameResourceChanged = true;
    }

    /// <summary>Hides the guide if the player has finished any of the tutorials.</summary>
    public void ReCheckTutorial()
    {
        bool isDone = userData.tutorialStep >= Tables.configTutorial.GetEndTuto()
            || userData.tutorialStep2 >= Tables.configTutorial2.GetEndTuto()
            || userData.tutorialStep3 >= Tables.configTutorialSniper.GetEndTuto();
        if (isDone && GuiManager.IsInstanceValid())
            Screens.goNpc.OrNull()?.SetActive(false);
    }
}
