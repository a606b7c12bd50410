namespace QProject;

public sealed partial class HttpClient
{
    /// <summary>Sends a command in one of the next frames, each of which takes one.</summary>
    public void PushCmd(int cmdId, byte[]? data, Action<int, byte[]?> response) => poolCmds.Enqueue(new CommandObj(cmdId, data, response));
}
