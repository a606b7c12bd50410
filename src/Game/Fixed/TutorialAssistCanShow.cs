using Morvane.Engine;

namespace QProject;

/// <summary>A click on its control at a step allows the second hint of that step.</summary>
public sealed class TutorialAssistCanShow : Component
{
    public int id;

    [Message]
    void OnClick()
    {
        if (QTutorialManager.First.Step == id)
            QTutorialManager.AddTutoAssistShow(id);
    }
}
