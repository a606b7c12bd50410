namespace QProject;

/// <summary>A step of a tutorial.</summary>
public sealed class TutorialConfig
{
    /// <summary>From 1 without a gap.</summary>
    [Unique] public byte step;

    /// <summary>The marked widget that the step points at.</summary>
    public byte idControl;

    /// <summary>Taps after which the step is done, 0 when they do not count.</summary>
    public byte useCount;

    /// <summary>Seconds until it shows; only the first time.</summary>
    public byte delay;

    /// <summary>1 when the zombies hold still meanwhile.</summary>
    public byte isPause;
    public byte isShowNext;

    /// <summary>Sides of the widget for the words, the finger and the button: T, B, L, R or two of them.</summary>
    public string sideText, sideFinger, sideBtnNext;

    /// <summary>1 when it waits for the next scene, or for a signal of the guide.</summary>
    public byte showNextScene, isWaitSignalNPC;
    public string stringTip;
    public string image;

    /// <summary>"NPC talk" marks what the guide says, "EndPhaseONE" the last step of the first part.</summary>
    public string des;
}
