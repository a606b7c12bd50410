namespace QProject;

// Callers outside the game rely on these names.
public abstract partial class ZombieStateManager
{
    public virtual void SetMoveType() { }

    public void LockAll() => curLock = (int)AnimLock.All;
}
