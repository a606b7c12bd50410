using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    ZombieQuality _zombieQuality = ZombieQuality.High;

    /// <summary>The battle counts as won.</summary>
    public bool isWin;

    /// <summary>A battle was entered in this run.</summary>
    [Runtime] public bool isPlayedFirstBattle;

    /// <summary>A video has doubled a reward in this run: the map offers none any more.</summary>
    [Runtime] public bool isWatchAdsDoubleReward;

    /// <summary>The player has just watched a video and is spared the advertising that would come by itself.</summary>
    [Runtime] public bool needIgnoredNextAds;

    /// <summary>The pause button does nothing.</summary>
    public bool isHoldPauseButton;

    /// <summary>The hit that decides a battle is shown slowly.</summary>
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

    /// <summary>How finely zombies are modelled. A new choice loads the map again.</summary>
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

    /// <summary>The check for the network has not answered yet.</summary>
    public bool waitForCheckingInternet = true;
    public bool isNetworkAvailable_private;

    /// <summary>Taken for granted: what needs the network finds out by itself. Setting it keeps what the check answered.</summary>
    public bool isNetworkAvailable
    {
        get => true;
        set => (waitForCheckingInternet, isNetworkAvailable_private) = (false, value);
    }

    /// <summary>Places where zombies are shot at from afar.</summary>
    public bool IsPlayLongRangeMap() => curSceneID is SceneID.Slum or SceneID.RailRoad;

    public bool IsChinaTownMap() => curSceneID is SceneID.ChinaTown or SceneID.ChinaTownView_2;
}
