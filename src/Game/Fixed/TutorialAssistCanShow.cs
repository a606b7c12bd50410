using Morvane.Engine;

namespace QProject;

/// <summary>Allows the second hint of a tutorial step when the player clicks its control during that step.</summary>
public sealed class TutorialAssistCanShow : Component
{
    public int id;

    [Message]
    void OnClick()
    {
        if (QTutorialManager.FirstCourse.Step == id)
            QTutorialManager.AddTutoAssistShow(id);
    }
}
