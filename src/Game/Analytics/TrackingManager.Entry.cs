namespace QProject;

// Entries into the game.
public sealed partial class TrackingManager
{
    public void EnterGameTrigger() { }

    public void NewRegisterUser() { }
}
