namespace QProject;

public sealed partial class QClient
{
    public void AskUserDataVisible(Action<int> callback) => DoAskUserDataVisible(Record.ggid, (code, _) => callback(code));
}
