namespace QProject;

public sealed partial class QTutorialManager
{
    /// <summary>The player has looked through the scope.</summary>
    public static void CompleteTutorialSniper() => isActiveTutorial3 = false;
}
