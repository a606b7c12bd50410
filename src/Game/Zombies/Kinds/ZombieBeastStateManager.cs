namespace QProject;

/// <summary>
/// State manager for kinds with a single posture, in which they stand, move and attack. Their animation has a state for each
/// part that can be hit, and for each kind of death.
/// </summary>
public abstract class ZombieBeastStateManager : ZombieStateManager
{
    protected abstract StateManagerID Manager { get; }

    /// <summary>Prefixes of its state names: the normal ones, those of hit reactions, and those of deaths.</summary>
    protected abstract (string Layer, string Hits, string Deaths) Names { get; }

    public override void InitCurrentLayer() => BeginLayer(Manager);

    public override void OnStateChanged(AnimationInfo previous, AnimationInfo current)
    {
        currentAnimationInfo = current;
        string state = current.stateName;
        if (IsHit(state))
            EnterHit();
        else if (IsIn(Names.Deaths, state))
            EnterDeath();
        else if (IsBlow(state))
            EnterAttack(ZombieState.Attack);
        else if (IsIn(Names.Layer, state))
            EnterState(state[(Names.Layer.Length + 1)..], previous.stateName);
    }

    /// <summary>
    /// Called when a state is entered that is not a hit reaction, a death or an
    /// attack. `state` is its name within the layer.
    /// </summary>
    protected virtual void EnterState(string state, string left)
    {
        if (state == "Move")
            Enter(ZombieState.Move);
        else if (state == "Idle")
        {
            Enter(ZombieState.Idle);
            End(left);
        }
    }

    /// <summary>Called when it returns to idle. Releases the lock of the state that has ended.</summary>
    protected virtual void End(string left)
    {
        if (IsBlow(left))
            EndAttack();
        else if (IsHit(left))
            EndHit();
    }

    protected virtual bool IsBlow(string state) => state == Names.Layer + ".Attack";

    bool IsHit(string state) => IsIn(Names.Hits, state);

    static bool IsIn(string group, string state) =>
        state.Length > group.Length && state[group.Length] == '.' && state.StartsWith(group, StringComparison.Ordinal);
}
