namespace QProject;

/// <summary>A step of a tutorial.</summary>
public sealed class TutorialConfig
{
    /// <summary>From 1 without a gap.</summary>
    [Unique] public byte step;

    /// <summary>Id of the control that the step explains.</summary>
    public byte idControl;

    /// <summary>Number of uses of the control that end the step; 0 if they do not end it.</summary>
    public byte useCount;

    /// <summary>Seconds until the hint is shown, but only the first time.</summary>
    public byte delay;

    /// <summary>1 if the zombies nearly stop meanwhile.</summary>
    public byte isPause;
    public byte isShowNext;

    /// <summary>Sides on which the text, the finger and the button are placed: T, B, L, R, or two of them for a corner.</summary>
    public string sideText, sideFinger, sideBtnNext;

    /// <summary>1 if the step waits for the next scene, or for a signal from a screen.</summary>
    public byte showNextScene, isWaitSignalNPC;
    public string stringTip;
    public string image;

    /// <summary>"NPC talk" marks what the guide says, "EndPhaseONE" the last step of the first part.</summary>
    public string des;
}
