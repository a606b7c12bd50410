using Morvane.Engine;

namespace QProject;

/// <summary>Leads the player through the tutorials.</summary>
public sealed partial class QTutorialManager : Component
{
    static readonly PerRun<bool> playing = new(() => false), playingSecond = new(() => false), playingSniper = new(() => false), slow = new(() => false);

    /// <summary>The first tutorial is playing.</summary>
    public static bool isTutorialPlay { get => playing.Value; set => playing.Value = value; }

    public static bool isActiveTutorial2 { get => playingSecond.Value; set => playingSecond.Value = value; }

    /// <summary>The tutorial of the sniper missions is playing.</summary>
    public static bool isActiveTutorial3 { get => playingSniper.Value; set => playingSniper.Value = value; }

    /// <summary>Zombies all but stand still while the tutorial explains something.</summary>
    public static bool isSlowMotion { get => slow.Value; set => slow.Value = value; }
}
