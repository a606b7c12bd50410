namespace QProject;

/// <summary>Marks a control to which the tutorial of the sniper missions points.</summary>
public sealed class TutorialNodeSniper : TutorialNode
{
    protected override TutorialCourse Course => QTutorialManager.Of(QTutorialManager.TUTORIALDATA.SNIPER);
}
