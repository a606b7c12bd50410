using Morvane.Engine;

namespace QProject;

/// <summary>Stops what is left of the battle, says how it went, and leads back to the map.</summary>
public sealed partial class ControlResult
{
    /// <summary>Seconds before the player can go on.</summary>
    const float ShowsWayOutAfter = 3;

    public SceneObject? goWin, goLos, goBtnQuit;

    [Runtime] public bool isEndBattle, isClosing;

    static QSystem Game => QSystem.instance;

    static bool IsWon => Game.IsWin || Game.missiontype is MissionType.Endless or MissionType.AR or MissionType.CrossbowEventTrialZombie;

    public void ShowMe()
    {
        if (isEndBattle)
            return;
        isEndBattle = Game.isGameEnded = true;
        SoundManager.instance.StopSoundBack();
        SoundManager.instance.PlayAudio2D(IsWon ? EffectID.P_Winner : EffectID.P_Defeat);
        GuiManager.instance.mainUIController.OrNull()?.mainUIEvent.OrNull()?.VisibleAll(false);
        goWin.OrNull()?.SetActive(IsWon);
        goLos.OrNull()?.SetActive(!IsWon);
        goBtnQuit.OrNull()?.SetActive(false);
        Gameplay.instance.PauseAllZombie();
        StartRoutine(ShowBtnQuit(ShowsWayOutAfter));
    }

    IEnumerator<Wait> ShowBtnQuit(float time)
    {
        yield return Wait.Seconds(time);
        goBtnQuit.OrNull()?.SetActive(true);
        Game.autoPlay.CheckNewAction();
    }

    [Message]
    public void OnCloseClick() => Close();

    /// <summary>Leaves for the map, once.</summary>
    public void Close()
    {
        if (isClosing || goBtnQuit is not { ActiveInHierarchy: true })
            return;
        isClosing = true;
        Game.SwitchState(GameState.GAME_STATE_LOADING_MAP);
    }
}
