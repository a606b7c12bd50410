namespace QProject;

public sealed partial class Arrow
{
    public void AddKill() => kills++;
}
