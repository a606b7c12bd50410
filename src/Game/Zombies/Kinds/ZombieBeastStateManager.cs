namespace QProject;

/// <summary>
/// State manager for kinds with a single posture, in which they stand, move and attack. Their animation has a state for each
/// part that can be hit, and for each kind of death.
/// </summary>
public abstract class ZombieBeastStateManager : ZombieStateManager
{
    protected abstract StateManagerID ManagerId { get; }

    /// <summary>Prefixes of its state names: the normal ones, those of hit reactions, and those of deaths.</summary>
    protected abstract (string Layer, string Hits, string Deaths) StatePrefixes { get; }

    public override void InitCurrentLayer() => StartLayer(ManagerId);

    public override void OnStateChanged(AnimationInfo previous, AnimationInfo current)
    {
        currentAnimationInfo = current;
        string state = current.stateName;
        if (IsHit(state))
            EnterHit();
        else if (IsInGroup(StatePrefixes.Deaths, state))
            EnterDeath();
        else if (IsAttack(state))
            EnterAttack(ZombieState.Attack);
        else if (IsInGroup(StatePrefixes.Layer, state))
            EnterState(state[(StatePrefixes.Layer.Length + 1)..], previous.stateName);
    }

    /// <summary>
    /// Called when a state is entered that is not a hit reaction, a death or an
    /// attack. `state` is its name within the layer.
    /// </summary>
    protected virtual void EnterState(string state, string previous)
    {
        if (state == "Move")
            Enter(ZombieState.Move);
        else if (state == "Idle")
        {
            Enter(ZombieState.Idle);
            End(previous);
        }
    }

    /// <summary>Called when it returns to idle. Releases the lock of the state that has ended.</summary>
    protected virtual void End(string previous)
    {
        if (IsAttack(previous))
            EndAttack();
        else if (IsHit(previous))
            EndHit();
    }

    protected virtual bool IsAttack(string state) => state == StatePrefixes.Layer + ".Attack";

    bool IsHit(string state) => IsInGroup(StatePrefixes.Hits, state);

    static bool IsInGroup(string group, string state) =>
        state.Length > group.Length && state[group.Length] == '.' && state.StartsWith(group, StringComparison.Ordinal);
}
