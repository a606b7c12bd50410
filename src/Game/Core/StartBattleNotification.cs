using Morvane.Engine;

namespace QProject;

/// <summary>
/// Starts the selected battle for the screens before it, and removes a bonus mission from the map once it is played.
/// </summary>
public sealed class StartBattleNotification : Component
{
    [Runtime] public bool isBonusMission;

    protected override void OnFirstFrame() => LoadingManager.instance.LoadingSceneEnd += OnSceneLoaded;

    protected override void OnRemoved()
    {
        if (LoadingManager.IsInstanceValid())
            LoadingManager.instance.LoadingSceneEnd -= OnSceneLoaded;
    }

    public void ShowMe()
    {
        var battle = Game.Mode.Battle(Game.GetCurMissionSelect().battleInfoID);
        isBonusMission = battle != null && battle.biasReward != 1;
        Game.SwitchState(GameState.GAME_STATE_LOADING_SENCE);
    }

    void OnSceneLoaded()
    {
        if (isBonusMission && Game.curSceneID != SceneID.Map)
            Game.RemoveAfterEndMission(Game.curMissionSelect);
    }
}
