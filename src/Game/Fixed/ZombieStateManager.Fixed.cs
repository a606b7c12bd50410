namespace QProject;

public abstract partial class ZombieStateManager
{
    public virtual void SetMoveType() { }

    public void LockAll() => curLock = (int)AnimLock.All;
}
