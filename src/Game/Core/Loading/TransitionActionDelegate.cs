namespace QProject;

/// <summary>What runs behind the dark screen between fading out and fading in.</summary>
public interface TransitionActionDelegate
{
    void Begin();

    bool IsFinished();

    void End();
}
