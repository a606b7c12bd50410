using Morvane.Engine;

namespace QProject;

/// <summary>A click on its control lets the guide speak who waits for it.</summary>
public sealed class TutorialStepCanShow : Component
{
    public int idControlNPCNext;

    [Message]
    void OnClick()
    {
        // What cannot be pressed yet leaves its screen open.
        if (GetComponent<Button>() is not { Enabled: false })
            QTutorialManager.AddIDNpcNext(idControlNPCNext);
    }
}
