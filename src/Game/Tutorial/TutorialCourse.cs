using Morvane.Engine;

namespace QProject;

/// <summary>One of the three tutorials: its steps, how far the player has come, and the hints that wait on controls.</summary>
public sealed class TutorialCourse(QTutorialManager.TUTORIALDATA kind)
{
    /// <summary>The controls of the course, by step.</summary>
    public readonly Dictionary<int, TutorialNode> nodes = [];

    /// <summary>A talk or a hint of it is up, or comes next.</summary>
    public bool isPlaying;

    public QTutorialManager.TUTORIALDATA Kind => kind;

    public ConfigTutorial Table => kind switch
    {
        QTutorialManager.TUTORIALDATA.INVIFRIEND => Tables.configTutorial2,
        QTutorialManager.TUTORIALDATA.SNIPER => Tables.configTutorialSniper,
        _ => Tables.configTutorial,
    };

    /// <summary>The next step of the player.</summary>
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

    /// <summary>Goes on by a step. Behind the last one that is played the tutorial is over.</summary>
    public void Advance()
    {
        Step++;
        if (Step == Table.GetEndTutoPhaseONE() + 1)
            End();
        Trace.Event("tutorial", $"kind={kind} step={Step}");
    }

    public void End() => Step = Table.GetEndTuto();
}
