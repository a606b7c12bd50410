using Morvane.Engine;

namespace QProject;

// State of the current run, which is not saved.
public sealed partial class QSystem
{
    ZombieQuality _zombieQuality = ZombieQuality.High;

    /// <summary>The value of <see cref="IsWin"/>. Setting it here has no other effect.</summary>
    public bool isWin;

    /// <summary>Whether a battle was entered in this run.</summary>
    [Runtime] public bool isPlayedFirstBattle;

    /// <summary>Whether a video has doubled a reward in this run. The map offers no more videos then.</summary>
    [Runtime] public bool isWatchAdsDoubleReward;

    /// <summary>Whether the next automatic advertisement is skipped, because the player has just watched a video.</summary>
    [Runtime] public bool needIgnoredNextAds;

    /// <summary>Whether the pause button is disabled.</summary>
    public bool isHoldPauseButton;

    /// <summary>
    /// Whether the battle is won. Setting it to true disables the pause button, and shows the hit that has decided the
    /// battle in slow motion.
    /// </summary>
    public bool IsWin
    {
        get => isWin;
        set
        {
            bool isNew = value && !isWin;
            isWin = value;
            isHoldPauseButton |= value;
            if (isNew && GuiManager.IsInstanceValid())
                BattleScreen?.SetLastHit();
        }
    }

    /// <summary>Level of detail of the zombies. Changing it loads the map again.</summary>
    public ZombieQuality zombieQuality
    {
        get => _zombieQuality;
        set
        {
            _zombieQuality = value;
            Raise(OnZombieQualityChanged);
            SwitchState(GameState.GAME_STATE_LOADING_MAP);
        }
    }

    /// <summary>Whether the network check has not finished yet.</summary>
    public bool waitForCheckingInternet = true;

    /// <summary>The result of the network check.</summary>
    public bool isNetworkAvailable_private;

    /// <summary>
    /// Always true, because code that needs the network detects failures by itself. Setting
    /// it stores the result of the network check.
    /// </summary>
    public bool isNetworkAvailable
    {
        get => true;
        set => (waitForCheckingInternet, isNetworkAvailable_private) = (false, value);
    }

    /// <summary>Whether zombies are shot at from a long distance in this place.</summary>
    public bool IsPlayLongRangeMap() => curSceneID is SceneID.Slum or SceneID.RailRoad;

    public bool IsChinaTownMap() => curSceneID is SceneID.ChinaTown or SceneID.ChinaTownView_2;
}
