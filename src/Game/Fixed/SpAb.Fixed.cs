namespace QProject;

// Callers outside the game rely on these names.
public abstract partial class SpAb
{
    public virtual void OnLastHit() { }
}
