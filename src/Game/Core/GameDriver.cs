using Morvane.Engine;

namespace QProject;

/// <summary>
/// Presses for people and scripts what leads past logos and menus: into one battle and out of it, to one screen, or through the
/// whole game.
/// </summary>
public sealed partial class GameDriver : Component
{
    /// <summary>Begins the battle of <see cref="FastPlay"/> as soon as the map is there.</summary>
    [Runtime] public bool fightsAtOnce;

    /// <summary>The kind of that battle.</summary>
    [Runtime] public MissionType mode;

    /// <summary>Nobody sits before the screen: the automatic player plays, and the program ends with the one battle.</summary>
    [Runtime] public bool isAuto;

    /// <summary>The automatic player fights, and somebody else presses the buttons between battles.</summary>
    [Runtime] public bool fightsForPlayer;

    /// <summary>The screen to open, by its name here.</summary>
    [Runtime] public string? screen;

    /// <summary>The code of the language in which everything is shown, whatever the player has chosen.</summary>
    [Runtime] public string? language;

    bool hasBegun, hasShopped;
    ShopDriver shopping = null!;

    protected override void OnCreated() => shopping = SceneObject.AddComponent<ShopDriver>();

    protected override void OnFrame()
    {
        if (SceneObject.FindFirst<QSystem>() is not { } game)
            return;
        if (fightsAtOnce)
            Hurry(LoadingManager.instance);
        game.autoPlay.isAutoPlayBattle |= isAuto || fightsForPlayer;
        game.autoPlay.isAutoProcessMission |= isAuto && !shopping.IsShopping;
        if (game.gameNextState != game.gameCurState)
            return;
        if (game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME)
            LeaveStartMenu(game);
        else if (game.gameCurState == GameState.GAME_STATE_MAP && LoadingManager.instance.IsFinished() && Clock.Frame > ControlMap2D.countFrameClick)
            BeginOrLeave(game);
        if (isAuto)
        {
            ShopOnceOnMap(game);
            PayForQuest(game);
        }
    }

    /// <summary>Before its next battle the automatic player spends what the last one brought.</summary>
    void ShopOnceOnMap(QSystem game)
    {
        if (game.gameCurState != GameState.GAME_STATE_MAP)
            hasShopped = false;
        else if (!hasShopped && !fightsAtOnce && hasBegun && ShopDriver.IsMapFree)
        {
            hasShopped = true;
            shopping.GoShopping();
        }
        else
        {
            shopping.Equip();
        }
    }

    static void Hurry(LoadingManager loading)
    {
        loading.isReviewZombies = false;
        if (loading.touchToPlay.OrNull() is { ActiveInHierarchy: true })
            loading.OnTouchToPlay();
    }

    void LeaveStartMenu(QSystem game)
    {
        if (language != null)
            game.ChangeLang(QSystem.GetLangByCode(language));
        if (isAuto || fightsAtOnce || screen != null)
            game.EnterMap();
    }

    void BeginOrLeave(QSystem game)
    {
        if (!hasBegun)
        {
            hasBegun = true;
            if (fightsAtOnce)
                Fight(game);
            else if (screen != null)
                Open(screen);
        }
        else if (isAuto && fightsAtOnce)
        {
            Host.Current?.Quit();
        }
    }

    void Fight(QSystem game)
    {
        game.missiontype = mode;
        ChooseWithinMode(game);
        TakeRecommendedGun(game);
        ControlResult.ResetScore();
        game.SwitchState(GameState.GAME_STATE_LOADING_SENCE);
    }
}
