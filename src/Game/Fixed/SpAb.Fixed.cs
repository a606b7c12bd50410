namespace QProject;

public abstract partial class SpAb
{
    public virtual void OnLastHit() { }
}
