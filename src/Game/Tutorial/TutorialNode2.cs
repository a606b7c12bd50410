namespace QProject;

/// <summary>The same for the tutorial about friends.</summary>
public sealed class TutorialNode2 : TutorialNode
{
    protected override TutorialCourse Course => QTutorialManager.Of(QTutorialManager.TUTORIALDATA.INVIFRIEND);
}
