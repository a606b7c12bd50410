using Morvane.Engine;

namespace QProject;

// Changes of state: takes the first transition whose conditions hold, and starts the clip of the next state.
public sealed partial class AnimationManager
{
    const float InitialFadeSeconds = 0.1f;

    /// <summary>Layer of the twitch that plays on top of the current animation.</summary>
    const int TwitchLayer = 2;

    /// <summary>Weight of the twitch, and seconds of its fade-in.</summary>
    const float TwitchWeight = 0.6f, TwitchFadeSeconds = 0.06f;

    /// <summary>Index of the current state; -1 for none. Setting it enters the state and restarts its time.</summary>
    public int curStateID
    {
        get => animVars?.curStateID ?? -1;
        set
        {
            if (animVars == null)
                return;
            (animVars.prevStateID, animVars.curStateID) = (animVars.curStateID, value);
            (animVars.curDeltaTime, animVars.curStateTime) = (0, GetStateTime(value));
        }
    }

    public int prevStateID => animVars?.prevStateID ?? -1;
    public int GetInteger(string name) => animVars!.GetInteger(name);

    public void SetInteger(string name, int value)
    {
        isNeedUpdateAnimation = true;
        animVars!.SetInteger(name, value);
    }

    public void SetFloat(string name, float value)
    {
        isNeedUpdateAnimation = true;
        animVars!.SetFloat(name, value);
    }

    public float GetStateTime(int stateID) => animTrans?.GetStateTime(stateID) ?? 0;

    /// <summary>Seconds left of the current state's clip at normal speed, even while the zombie is slowed or frozen.</summary>
    public float SecondsLeft => animVars is { } vars ? vars.curStateTime - vars.curDeltaTime : 0;

    /// <summary>Called every frame. Checks the transitions if a variable was written or the state's clip has ended.</summary>
    public void Update()
    {
        if (animVars == null)
            return;
        if (!isSetDefaultState)
        {
            InitAppearState(AnimAppearType.None);
            return;
        }
        if (animVars.curDeltaTime < animVars.curStateTime)
        {
            animVars.curDeltaTime += Clock.Delta * curAnimSpeed;
            isNeedUpdateAnimation |= animVars.curDeltaTime >= animVars.curStateTime;
        }
        if (!isNeedUpdateAnimation)
            return;
        UpdateMoveSpeed();
        if (FindTransition() is { } transition)
            Enter(transition);
        isNeedUpdateAnimation = false;
    }

    void UpdateMoveSpeed()
    {
        float speed = animVars!.GetFloat("Speed");
        if (speed == curMoveSpeed)
            return;
        curMoveSpeed = speed;
        SetMoveClipSpeeds();
    }

    void SetMoveClipSpeeds()
    {
        foreach (int id in animStates!.GetListStateType(AnimationStateType.Move))
            if (ClipOf(id) is { } clip)
                clip.Speed = curMoveSpeed / animStates.stateData[id].speed;
    }

    /// <summary>Matches the speed of the current walk animation to the speed over the ground, in metres per second.</summary>
    public void SetStride(float groundSpeed)
    {
        if (ClipOf(curStateID) is { } clip && animStates!.stateData[curStateID] is { type: AnimationStateType.Move } moveState)
            clip.Speed = groundSpeed / moveState.speed;
    }

    AnimationTransitionData? FindTransition()
    {
        foreach (int id in animTrans!.GetListTransitionOfState(animVars!.curStateID))
            if (animTrans.transCon[id].isEligible(animVars))
                return animTrans.transData[id];
        return null;
    }

    void Enter(AnimationTransitionData transition)
    {
        SwitchState(transition.destStateID);
        var (previousClip, nextClip) = (ClipOf(prevStateID), ClipOf(curStateID));
        if (previousClip != null)
            previousClip.Layer = 0;
        if (nextClip != null)
            nextClip.Layer = 1;
        if (previousClip != null)
        {
            previousClip.Wrap = WrapMode.Default;       // from here on, Wrap returns the mode of the clip itself
            if (animStates!.stateData[curStateID].type == AnimationStateType.Dead)
                player!.Stop();                     // no state follows, so the last pose stays
            else if (previousClip.Wrap == WrapMode.Loop)
                player!.Play(previousClip.Name);            // continues on a lower layer, and shows again when the new clip has ended
            else
                player!.Stop(previousClip.Name);            // an interrupted clip must not continue unseen
        }
        if (nextClip != null)
        {
            if (EntryOf(curStateID)!.wrapMode == WrapMode.Loop)
                nextClip.Wrap = WrapMode.Loop;
            Start(nextClip.Name, transition);
        }
        SetClipSpeeds();
    }

    void Start(string clip, AnimationTransitionData transition)
    {
        switch (transition.playMode)
        {
            case AnimPlayMode.Blend: player!.Blend(clip, weight: 1, transition.fadeLength); break;
            case AnimPlayMode.Play: player!.Play(clip, stopAll: true); break;
            default: player!.CrossFadeQueued(clip, transition.fadeLength); break;
        }
    }

    /// <summary>Makes the body twitch from a hit without interrupting what it does.</summary>
    public void Shake(ZombiePart part)
    {
        string ending = Enum.GetName(part) ?? "";
        foreach (int id in animStates!.GetListStateType(AnimationStateType.BeHit))
            if (animStates.stateData[id].name.EndsWith(ending, StringComparison.Ordinal) && ClipOf(id) is { } clip)
            {
                clip.Layer = TwitchLayer;
                player!.Blend(clip.Name, TwitchWeight, TwitchFadeSeconds);
                return;
            }
    }

    void SetClipSpeeds()
    {
        foreach (var clip in player!.States)
            clip.Speed = curAnimSpeed;
    }

    /// <summary>Enters a state and raises <see cref="OnStateChanged"/>. This alone does not start the state's clip.</summary>
    public void SwitchState(int nextStateID)
    {
        curStateID = nextStateID;
        OnStateChanged?.Invoke(InfoOf(prevStateID), InfoOf(curStateID));
    }

    /// <summary>The playback speed of the current clip.</summary>
    public float PlaybackSpeed => ClipOf(curStateID)?.Speed ?? curAnimSpeed;

    AnimationInfo InfoOf(int stateID) => stateID >= 0 && stateID < animStates!.count
        ? new AnimationInfo(animStates.stateData[stateID].name, ClipOf(stateID)?.Speed ?? curAnimSpeed)
        : new AnimationInfo("", curAnimSpeed);

    /// <summary>Sets the speed of the whole zombie: 1 is normal, 0 stops it.</summary>
    public void SetAnimationSpeed(float speedFactor)
    {
        curAnimSpeed = speedFactor;
        if (animStates == null || player == null)
            return;
        SetClipSpeeds();
        curMoveSpeed = animVars!.GetFloat("Speed");
        SetMoveClipSpeeds();
        if (owner.GetComponent<ZombieBase>()?.zombieEquipment.OrNull() is { hasShield: true, ShieldObject: { } shield }
            && shield.GetComponent<ClipPlayer>() is { } shieldPlayer)
            foreach (var clip in shieldPlayer.States)
                clip.Speed = speedFactor;
    }

    /// <summary>Starts the first state: an entrance, or waiting.</summary>
    public void InitAppearState(AnimAppearType type)
    {
        if (animVars == null)
            return;
        var set = (AnimGlobalState)globalSate;
        bool hasEntrances = set is AnimGlobalState.Walk or AnimGlobalState.Scientist or AnimGlobalState.Butcher;
        if (!hasEntrances || (set == AnimGlobalState.Walk && type == AnimAppearType.None))
            StartIdleClip();
        else if (FirstStateOf(GetEntranceType(set, type)) is { } first)
        {
            curStateID = first;
            // Sampled at once, because the head may start under the ground. Until then, a rage would take it for a visible target.
            if (ClipOf(first) is { } clip && player!.Play(clip.Name, stopAll: true))
                player.Sample();
        }
        else
        {
            Log.ErrorOnce($"{owner.Name}: Appear type not supported!!! ({type})");
            return;
        }
        isSetDefaultState = true;
    }

    /// <summary>
    /// Starts the clip at a random time, so that waiting zombies do not move in
    /// sync. It fades in from whatever played before.
    /// </summary>
    void StartIdleClip()
    {
        if (ClipOf(curStateID) is not { } clip)
            return;
        clip.Wrap = WrapMode.Loop;
        player!.CrossFadeQueued(clip.Name, InitialFadeSeconds);
        clip.Time = RandomSource.Engine.Range(0, clip.Length);
    }

    int? FirstStateOf(AnimationStateType type) => animStates!.GetListStateType(type) is [var first, ..] ? first : null;

    static AnimationStateType GetEntranceType(AnimGlobalState set, AnimAppearType type) => (set, type) switch
    {
        (AnimGlobalState.Scientist, AnimAppearType.None) => AnimationStateType.Idle,
        (AnimGlobalState.Scientist or AnimGlobalState.Walk, AnimAppearType.ClimbUp) => AnimationStateType.AppearClimbUp,
        (AnimGlobalState.Butcher, AnimAppearType.Angry) => AnimationStateType.Angry,
        (AnimGlobalState.Butcher, AnimAppearType.Jump) => AnimationStateType.Jump,
        (AnimGlobalState.Walk, AnimAppearType.CreepOut) => AnimationStateType.AppearCreepOut,
        (AnimGlobalState.Walk, AnimAppearType.FallDown) => AnimationStateType.AppearFallDown,
        (AnimGlobalState.Walk, AnimAppearType.JumpLeft) => AnimationStateType.AppearJumpLeft,
        (AnimGlobalState.Walk, AnimAppearType.JumpRight) => AnimationStateType.AppearJumpRight,
        (AnimGlobalState.Walk, AnimAppearType.Jump_Window1) => AnimationStateType.AppearJumpWindow1,
        (AnimGlobalState.Walk, AnimAppearType.Jump_Window2) => AnimationStateType.AppearJumpWindow2,
        (AnimGlobalState.Walk, AnimAppearType.Jump_Window3) => AnimationStateType.AppearJumpWindow3,
        (AnimGlobalState.Walk, AnimAppearType.Jump_Window4) => AnimationStateType.AppearJumpWindow4,
        (AnimGlobalState.Walk, AnimAppearType.Jump_Tube) => AnimationStateType.AppearJumpTube,
        (AnimGlobalState.Walk, AnimAppearType.Jump_Container) => AnimationStateType.AppearJumpContainer,
        (AnimGlobalState.Walk, AnimAppearType.Jump_Lancan) => AnimationStateType.AppearJumpLancan,
        _ => AnimationStateType.None,
    };
}
