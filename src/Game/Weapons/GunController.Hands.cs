using Morvane.Engine;

namespace QProject;

/// <summary>
/// The hands' state. Whoever wants something of them only begins it; the ends of the clips lead on from there.
/// </summary>
public sealed partial class GunController
{
    [Runtime] public TwoHandStatus handStatus = TwoHandStatus.Idle;

    /// <summary>The gun shoots in three steps: its trigger starts a run of shots that goes on until it is let go.</summary>
    [Runtime] public bool isShoot3Steps;

    /// <summary>The run's start is over, and nobody has begun its loop yet.</summary>
    [Runtime] public bool isShootStartDone;

    /// <summary>A run of shots is going on.</summary>
    [Runtime] public bool isStartShooting;

    // What the state makes heard; the next state stops it.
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

    public void BringUp() => Go(TwoHandStatus.BringGunUp);

    void Go(TwoHandStatus status) => SetStatusAndPlayAni(new SetStatusEvent(status));

    IEnumerator<Wait> SetStatus(SetStatusEvent evt)
    {
        yield return Wait.Seconds(evt.delayTime);
        if (handStatus == TwoHandStatus.Reloading)  // else the gun is being put away for the other one
            handStatus = (TwoHandStatus)evt.stt;
        evt.callback?.Invoke();
    }

    /// <summary>For clips that bring an end of their own, later than at the moment of the event.</summary>
    public void StartHandAnimationEvt(int animIdx, float timeLength) => StartRoutine(WaitForEndAnimation(animIdx, timeLength));

    IEnumerator<Wait> WaitForEndAnimation(int animIdx, float timeLength)
    {
        yield return Wait.Seconds(timeLength);
        EndHandAnimationEvt(animIdx);
    }

    /// <summary>A clip of the hands has ended.</summary>
    public void EndHandAnimationEvt(int animIdx)
    {
        foreach (var state in handStates.Values)
            if (state.Clip == (GunAnimIdx)animIdx)
                state.End(this);
    }
}
