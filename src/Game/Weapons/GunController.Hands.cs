using Morvane.Engine;

namespace QProject;

// The state machine of the hands. Callers only start a state; the end of its clip leads to the next one.
public sealed partial class GunController
{
    [Runtime] public TwoHandStatus handStatus = TwoHandStatus.Idle;

    /// <summary>Whether the gun fires in three phases (start, loop, end) for as long as the trigger is held.</summary>
    [Runtime] public bool isShoot3Steps;

    /// <summary>Whether the loop can begin. Set by the start phase, and reset by the loop.</summary>
    [Runtime] public bool isShootStartDone;

    /// <summary>Whether the gun is in the start or the loop phase.</summary>
    [Runtime] public bool isStartShooting;

    // Sounds of the current state. The next state stops them.
    [Runtime] public SoundPlayer? soundReload, soundLoad;

    public void SetStatusAndPlayAni(SetStatusEvent evt)
    {
        soundReload.OrNull()?.Stop();
        soundLoad.OrNull()?.Stop();
        if ((TwoHandStatus)evt.stt is not (TwoHandStatus.ShootStart or TwoHandStatus.ShootIdle))
            SoundManager.instance.StopFlames();
        handStates.GetValueOrDefault((TwoHandStatus)evt.stt)?.Begin(this);
        if (evt.delayTime > 0)
        {
            StopRoutine(nameof(SetStatus));
            StartRoutine(SetStatus(evt));
        }
        else
        {
            handStatus = (TwoHandStatus)evt.stt;
        }
    }

    public void RaiseGun() => Go(TwoHandStatus.BringGunUp);

    void Go(TwoHandStatus status) => SetStatusAndPlayAni(new SetStatusEvent(status));

    IEnumerator<Wait> SetStatus(SetStatusEvent request)
    {
        yield return Wait.Seconds(request.delayTime);
        if (handStatus == TwoHandStatus.Reloading)  // otherwise the gun is already being put away
            handStatus = (TwoHandStatus)request.stt;
        request.callback?.Invoke();
    }

    /// <summary>For clips that define their end as a delay after this event.</summary>
    public void StartHandAnimationEvt(int animIdx, float timeLength) => StartRoutine(WaitForEndAnimation(animIdx, timeLength));

    IEnumerator<Wait> WaitForEndAnimation(int clipIndex, float delaySeconds)
    {
        yield return Wait.Seconds(delaySeconds);
        EndHandAnimationEvt(clipIndex);
    }

    /// <summary>Called when a clip of the hands has ended.</summary>
    public void EndHandAnimationEvt(int animIdx)
    {
        foreach (var state in handStates.Values)
            if (state.Clip == (GunAnimIdx)animIdx)
                state.End(this);
    }
}
