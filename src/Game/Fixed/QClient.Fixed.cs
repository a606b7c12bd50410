namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class QClient
{
    public void AskUserDataVisible(Action<int> callback) => DoAskUserDataVisible(Record.ggid, (code, _) => callback(code));
}
