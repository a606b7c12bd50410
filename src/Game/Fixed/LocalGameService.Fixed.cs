namespace QProject;

public sealed partial class LocalGameService
{
    public string UserName => Environment.UserName;
}
