namespace QProject;

/// <summary>The same for the tutorial of the sniper missions.</summary>
public sealed class TutorialNodeSniper : TutorialNode
{
    protected override TutorialCourse Course => QTutorialManager.Of(QTutorialManager.TUTORIALDATA.SNIPER);
}
