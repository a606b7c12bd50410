namespace QProject;

/// <summary>
/// Moves a kind with one posture: it stands, goes and strikes, and its animation has a state for each part that is hit and for
/// each way to die.
/// </summary>
public abstract class ZombieBeastStateManager : ZombieStateManager
{
    protected abstract StateManagerID Manager { get; }

    /// <summary>What the names of its states begin with: the usual ones, those of hits, and those of deaths.</summary>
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
            EnterBlow(ZombieState.Attack);
        else if (IsIn(Names.Layer, state))
            EnterState(state[(Names.Layer.Length + 1)..], previous.stateName);
    }

    /// <summary>A state that is neither hit, death nor blow, by its name within the layer.</summary>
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

    /// <summary>Back to idle: what has ended lets go of its lock.</summary>
    protected virtual void End(string left)
    {
        if (IsBlow(left))
            EndBlow();
        else if (IsHit(left))
            EndHit();
    }

    protected virtual bool IsBlow(string state) => state == Names.Layer + ".Attack";

    bool IsHit(string state) => IsIn(Names.Hits, state);

    static bool IsIn(string group, string state) =>
        state.Length > group.Length && state[group.Length] == '.' && state.StartsWith(group, StringComparison.Ordinal);
}
