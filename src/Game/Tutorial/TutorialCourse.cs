using Morvane.Engine;

namespace QProject;

/// <summary>One of the three tutorials: its steps, the player's progress, and the controls that its hints point at.</summary>
public sealed class TutorialCourse(QTutorialManager.TUTORIALDATA kind)
{
    /// <summary>The controls of the course, by step.</summary>
    public readonly Dictionary<int, TutorialNode> nodes = [];

    /// <summary>Whether one of its talks or hints is showing or about to show.</summary>
    public bool isPlaying;

    public QTutorialManager.TUTORIALDATA Kind => kind;

    public ConfigTutorial Table => kind switch
    {
        QTutorialManager.TUTORIALDATA.INVIFRIEND => Tables.configTutorial2,
        QTutorialManager.TUTORIALDATA.SNIPER => Tables.configTutorialSniper,
        _ => Tables.configTutorial,
    };

    /// <summary>The first step that the player has not finished.</summary>
    public ref int Step
    {
        get
        {
            switch (kind)
            {
                case QTutorialManager.TUTORIALDATA.INVIFRIEND: return ref Record.tutorialStep2;
                case QTutorialManager.TUTORIALDATA.SNIPER: return ref Record.tutorialStep3;
                default: return ref Record.tutorialStep;
            }
        }
    }

    public bool IsDone => Step >= Table.GetEndTuto();

    public TutorialConfig? Row => Table.GetConfigByStep((byte)Step);

    /// <summary>Moves to the next step. The last step of the first part ends the whole tutorial.</summary>
    public void Advance()
    {
        Step++;
        if (Step == Table.GetEndTutoPhaseONE() + 1)
            End();
        Trace.Event("tutorial", $"kind={kind} step={Step}");
    }

    public void End() => Step = Table.GetEndTuto();
}
