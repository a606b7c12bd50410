namespace QProject;

/// <summary>Marks a control to which the tutorial about friends points.</summary>
public sealed class TutorialNode2 : TutorialNode
{
    protected override TutorialCourse Course => QTutorialManager.Of(QTutorialManager.TUTORIALDATA.INVIFRIEND);
}
