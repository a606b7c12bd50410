using Morvane.Engine;

namespace QProject;

/// <summary>
/// The animation state machine of one zombie. States and transitions come from tables; the game controls them with named
/// variables. <see cref="OnStateChanged"/> reports each change of state, and clip events call methods of the zombie.
/// </summary>
public sealed partial class AnimationManager
{
    AnimationStatesLoader? animStates;
    AnimationTransitionsLoader? animTrans;
    AnimationMapLoader? animMap;
    ClipPlayer? player;

    public AnimationVars? animVars;

    /// <summary>An <see cref="AnimGlobalState"/>.</summary>
    public int globalSate;
    public SceneObject owner;

    /// <summary>Whether something has changed since the transitions were last checked.</summary>
    public bool isNeedUpdateAnimation;

    /// <summary>Whether the first state has been started.</summary>
    public bool isSetDefaultState;
    public float curMoveSpeed = 1, curAnimSpeed = 1;

    public event Action<AnimationInfo, AnimationInfo>? OnStateChanged;

    /// <summary>The animation tables that have been loaded so far.</summary>
    internal static AnimationLoader Loader => Game.animLoader ??= new AnimationLoader();

    public AnimationManager(int setIndex, SceneObject owner)
    {
        (globalSate, this.owner) = (setIndex, owner);
        animVars = new AnimationVars(this);
        LoadTables();
        curStateID = animStates!.defaultState;
        animVars.curStateTime = 0;                  // the first state does not end while the zombie waits
        curMoveSpeed = animVars.GetFloat("Speed");
        AddEvents();
        InitPlayer();
        foreach (var entry in animMap!.animData)
            if (entry.clip != null)
            {
                var state = player!.Add(entry.clip, entry.name);
                (state.Layer, state.Wrap) = (entry.layer, WrapMode.Once);
            }
        player!.Sample();
        Begin();
    }

    /// <summary>Resets it for the next spawn of the same zombie. The clips are kept.</summary>
    public void Reset(int setIndex, SceneObject owner)
    {
        (globalSate, this.owner) = (setIndex, owner);
        LoadTables();
        animVars!.Reset(this);
        curStateID = animStates!.defaultState;
        curMoveSpeed = animVars.GetFloat("Speed");
        curAnimSpeed = 1;
        InitPlayer();
        Begin();
    }

    /// <summary>Removes all clips from the zombie. The manager must not be used afterwards.</summary>
    public void Deactive()
    {
        if (player != null && animMap != null)
        {
            player.Stop();
            foreach (var entry in animMap.animData)
                player.Remove(entry.name);
        }
        (animVars, animMap, animStates, animTrans) = (null, null, null, null);
    }

    /// <summary>Loads the set's tables if necessary. Transitions come last, because they depend on the length of clips.</summary>
    void LoadTables()
    {
        var loader = Loader;
        if (loader.animMap[globalSate] == null)
            loader.LoadAnimation(globalSate);
        if (loader.animStates[globalSate] == null)
            loader.LoadStates(globalSate);
        if (loader.animTrans[globalSate] == null)
            loader.LoadTransitions(globalSate);
        (animMap, animStates, animTrans) = (loader.animMap[globalSate], loader.animStates[globalSate], loader.animTrans[globalSate]);
    }

    void InitPlayer()
    {
        player = owner.GetOrAddComponent<ClipPlayer>();
        (player.PlaysAutomatically, player.Wrap) = (false, WrapMode.Default);
    }

    void Begin()
    {
        player!.CrossFade("Idle", InitialFadeSeconds);
        isNeedUpdateAnimation = true;
    }

    /// <summary>Adds events for attacks, deaths and the like to the clips, once for all zombies of the set.</summary>
    void AddEvents()
    {
        AddEventsAtFractions(AnimationStateType.Attack, nameof(ZombieBase.AttackDone));
        AddEventsAtFractions(AnimationStateType.Throw, nameof(ZombieBase.ThrowDone));
        AddEventsAtFractions(AnimationStateType.PowHit, nameof(ZombieBase.PowHitDone));
        // The next hit may already interrupt a hit reaction after a fifth of it.
        AddEvent(AnimationStateType.BeHit, nameof(ZombieBase.UnlockBeHit), length => 0.2f * length);
        AddEvent(AnimationStateType.Dead, nameof(ZombieBase.DeadDone), _ => 0);
        AddEvent(AnimationStateType.ChangeState, nameof(ZombieBase.ChangeStateDone), length => length - 0.2f);
    }

    void AddEventsAtFractions(AnimationStateType type, string method)
    {
        foreach (int id in animStates!.GetListStateType(type))
            if (animStates.stateData[id].attackDonePercent is { } fractions && EntryOf(id) is { clip: { } clip } entry && entry.eventCount < fractions.Length)
                foreach (float fraction in fractions)
                {
                    clip.Add(new ClipEvent(method, clip.Seconds * fraction));
                    entry.eventCount++;
                }
    }

    void AddEvent(AnimationStateType type, string method, Func<float, float> getTime)
    {
        foreach (int id in animStates!.GetListStateType(type))
            if (EntryOf(id) is { clip: { } clip, eventCount: 0 } entry)
            {
                clip.Add(new ClipEvent(method, getTime(clip.Seconds), FloatArgument: clip.Seconds));
                entry.eventCount++;
            }
    }

    AnimationMapData? EntryOf(int stateID)
    {
        int id = AnimOf(stateID);
        return id >= 0 && id < animMap!.count ? animMap.animData[id] : null;
    }

    /// <summary>Returns this zombie's clip for a state; null if the clip is missing.</summary>
    ClipState? ClipOf(int stateID) => EntryOf(stateID) is { } entry ? player?[entry.name] : null;

    /// <summary>The clip that a state plays, -1 for no state.</summary>
    internal int AnimOf(int stateID) => animStates != null && stateID >= 0 && stateID < animStates.count ? animStates.stateData[stateID].animID : -1;
}
