namespace QProject;

/// <summary>Work to run behind the dark screen, between fading out and fading in.</summary>
public interface TransitionActionDelegate
{
    void Begin();

    bool IsFinished();

    void End();
}
