using Morvane.Engine;

namespace QProject;

/// <summary>
/// The animation of one zombie: states and the ways between them come from tables, what the game wants comes as named
/// variables. Whoever listens hears of every change of state; clips call the zombie's own methods at their moments.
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

    /// <summary>Something has changed since the transitions were last looked at.</summary>
    public bool isNeedUpdateAnimation;

    /// <summary>It has been decided how the zombie enters.</summary>
    public bool isSetDefaultState;
    public float curMoveSpeed = 1, curAnimSpeed = 1;

    public event Action<AnimationInfo, AnimationInfo>? OnStateChanged;

    /// <summary>The tables of all sets, loaded so far.</summary>
    internal static AnimationLoader Loader => Game.animLoader ??= new AnimationLoader();

    public AnimationManager(int gState, SceneObject owner)
    {
        (globalSate, this.owner) = (gState, owner);
        animVars = new AnimationVars(this);
        FindTables();
        curStateID = animStates!.defaultState;
        animVars.curStateTime = 0;                  // so long as the zombie only waits, its first state does not end
        curMoveSpeed = animVars.GetFloat("Speed");
        AddEvents();
        TakePlayer();
        foreach (var entry in animMap!.animData)
            if (entry.clip != null)
            {
                var state = player!.Add(entry.clip, entry.name);
                (state.Layer, state.Wrap) = (entry.layer, WrapMode.Once);
            }
        player!.Sample();
        Begin();
    }

    /// <summary>Makes it ready for another life of the same zombie. The clips stay.</summary>
    public void Reset(int gState, SceneObject owner)
    {
        (globalSate, this.owner) = (gState, owner);
        FindTables();
        animVars!.Reset(this);
        curStateID = animStates!.defaultState;
        curMoveSpeed = animVars.GetFloat("Speed");
        curAnimSpeed = 1;
        TakePlayer();
        Begin();
    }

    /// <summary>Takes all clips off the zombie. The manager is not used afterwards.</summary>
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

    /// <summary>Reads the set's tables if nobody has needed them yet. Transitions measure clips, so they come last.</summary>
    void FindTables()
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

    void TakePlayer()
    {
        player = owner.GetOrAddComponent<ClipPlayer>();
        (player.PlaysAutomatically, player.Wrap) = (false, WrapMode.Default);
    }

    void Begin()
    {
        player!.CrossFade("Idle", FirstFade);
        isNeedUpdateAnimation = true;
    }

    /// <summary>Puts the moments of blows, deaths and the like on the clips, once for all zombies of the set.</summary>
    void AddEvents()
    {
        AddMoments(AnimationStateType.Attack, nameof(ZombieBase.AttackDone));
        AddMoments(AnimationStateType.Throw, nameof(ZombieBase.ThrowDone));
        AddMoments(AnimationStateType.PowHit, nameof(ZombieBase.PowHitDone));
        AddMoment(AnimationStateType.BeHit, nameof(ZombieBase.UnlockBeHit), length => 0.2f * length);
        AddMoment(AnimationStateType.Dead, nameof(ZombieBase.DeadDone), _ => 0);
        AddMoment(AnimationStateType.ChangeState, nameof(ZombieBase.ChangeStateDone), length => length - 0.2f);
    }

    void AddMoments(AnimationStateType type, string method)
    {
        foreach (int id in animStates!.GetListStateType(type))
            if (animStates.stateData[id].attackDonePercent is { } shares && EntryOf(id) is { clip: { } clip } entry && entry.eventCount < shares.Length)
                foreach (float share in shares)
                {
                    clip.Add(new ClipEvent(method, clip.Seconds * share));
                    entry.eventCount++;
                }
    }

    void AddMoment(AnimationStateType type, string method, Func<float, float> time)
    {
        foreach (int id in animStates!.GetListStateType(type))
            if (EntryOf(id) is { clip: { } clip, eventCount: 0 } entry)
            {
                clip.Add(new ClipEvent(method, time(clip.Seconds), Number: clip.Seconds));
                entry.eventCount++;
            }
    }

    AnimationMapData? EntryOf(int stateID) => AnimOf(stateID) is >= 0 and var id && id < animMap!.count ? animMap.animData[id] : null;

    /// <summary>The playing clip of a state; none for a state whose clip is missing.</summary>
    ClipState? ClipOf(int stateID) => EntryOf(stateID) is { } entry ? player?[entry.name] : null;

    /// <summary>The clip that a state plays, -1 for no state.</summary>
    internal int AnimOf(int stateID) => animStates != null && stateID >= 0 && stateID < animStates.count ? animStates.stateData[stateID].animID : -1;
}
