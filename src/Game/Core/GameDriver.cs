using Morvane.Engine;

namespace QProject;

/// <summary>
/// Presses for people and scripts what leads past logos and menus: into one battle and out of it, or through the whole game.
/// </summary>
public sealed class GameDriver : Component
{
    /// <summary>Begins the battle of <see cref="FastPlay"/> as soon as the map is there.</summary>
    [Runtime] public bool fightsAtOnce;

    /// <summary>Nobody sits before the screen: the automatic player plays, and the program ends with the one battle.</summary>
    [Runtime] public bool isAuto;

    bool hasBegun;

    protected override void OnFrame()
    {
        if (SceneObject.FindFirst<QSystem>() is not { } game)
            return;
        if (fightsAtOnce)
            Hurry(LoadingManager.instance);
        game.autoPlay.isAutoPlayBattle |= isAuto;
        game.autoPlay.isAutoProcessMission |= isAuto;
        if (game.gameNextState != game.gameCurState)
            return;
        if (game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME)
            game.EnterMap();
        else if (game.gameCurState == GameState.GAME_STATE_MAP && fightsAtOnce && LoadingManager.instance.IsFinished())
            FightOrLeave(game);
    }

    static void Hurry(LoadingManager loading)
    {
        loading.isReviewZombies = false;
        if (loading.touchToPlay.OrNull() is { ActiveInHierarchy: true })
            loading.OnTouchToPlay();
    }

    void FightOrLeave(QSystem game)
    {
        if (!hasBegun)
        {
            hasBegun = true;
            game.missiontype = MissionType.Normal;
            game.SwitchState(GameState.GAME_STATE_LOADING_SENCE);
        }
        else if (isAuto)
        {
            Host.Current?.Quit();
        }
    }
}
