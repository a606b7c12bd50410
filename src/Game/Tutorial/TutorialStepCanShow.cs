using Morvane.Engine;

namespace QProject;

/// <summary>When its control is clicked, sends the signal that a talk waits for.</summary>
public sealed class TutorialStepCanShow : Component
{
    /// <summary>The signal to send.</summary>
    public int idControlNPCNext;

    [Message]
    void OnClick()
    {
        // A disabled button does not close its screen yet.
        if (GetComponent<Button>() is not { Enabled: false })
            QTutorialManager.AddIDNpcNext(idControlNPCNext);
    }
}
