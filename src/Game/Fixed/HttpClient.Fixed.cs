namespace QProject;

public sealed partial class HttpClient
{
    /// <summary>Adds a command to the queue. One command is sent per frame.</summary>
    public void PushCmd(int cmdId, byte[]? data, Action<int, byte[]?> response) => poolCmds.Enqueue(new CommandObj(cmdId, data, response));
}
