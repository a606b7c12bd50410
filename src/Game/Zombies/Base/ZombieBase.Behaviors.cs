using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Scripted behaviour: a sequence of steps (stand, walk to a position, attack a victim). A step ends after a time, after a
// number of hits or of shots heard, or on arrival.
public abstract partial class ZombieBase
{
    const int EscapesAtEnd = 1, LeavesAtEnd = 2;

    /// <summary>Ids of the steps that are still to come.</summary>
    [Runtime] public List<int> listActionId = [];

    /// <summary>Ids of the triggers that end the current step.</summary>
    [Runtime] public List<int> curTriggerId = [];
    [Runtime] public ZombieBehavior curBehavior;
    [Runtime] public ConfigZombieBehaviorRecord? curBehaviorDetail;

    /// <summary>Destination of the current walk.</summary>
    [Runtime] public Vector3 CurTargetPos;

    /// <summary>Distance in metres that counts as arrival.</summary>
    [Runtime] public float curTargetPosRadius;

    /// <summary>The victim that the zombie attacks in this step; null for none.</summary>
    [Runtime] public Victim? curVictim;

    // Start of the step, and what has happened since
    [Runtime] public float timeStartBehavior;
    [Runtime] public int hearShotCount, behitCount;

    /// <summary>Whether the zombie has escaped or left at the end of its script.</summary>
    [Runtime] public bool hasEscape;

    /// <summary>Sets its script: ids of steps, separated by ";". "0" or an empty text means none.</summary>
    public void SetAction(string? strAction)
    {
        curBehavior = ZombieBehavior.None;
        listActionId.Clear();
        curTriggerId.Clear();
        hasEscape = false;
        StartStep();
        if (string.IsNullOrEmpty(strAction) || strAction == "0")
            return;
        ParseIds(strAction, listActionId);
        ApplyNextBehavior();
    }

    public void ApplyNextBehavior()
    {
        while (listActionId.Count > 0)
        {
            int id = listActionId[0];
            if (Tables.configZombieBehavior.GetRecordById(id) is not { } step)
            {
                listActionId.RemoveAt(0);
                continue;
            }
            StartStep();
            (curBehavior, curBehaviorDetail) = ((ZombieBehavior)step.Behavior, step);
            curTriggerId.Clear();
            ParseIds(step.ChangeBehaviorTrigger, curTriggerId);
            if (curBehavior == ZombieBehavior.Attack)
                curVictim = FindVictim(step.Target);
            else if (curBehavior == ZombieBehavior.Move)
                WalkTo(step);
            listActionId.RemoveAt(0);
            return;
        }
    }

    void StartStep()
    {
        curVictim = null;
        timeStartBehavior = Clock.Time;
        hearShotCount = behitCount = 0;
    }

    static void ParseIds(string? text, List<int> ids)
    {
        foreach (string piece in (text ?? "").Split(';'))
            if (int.TryParse(piece, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number))
                ids.Add(number);
    }

    void WalkTo(ConfigZombieBehaviorRecord step)
    {
        if (step.Target == "Player")
            (CurTargetPos, curTargetPosRadius) = (TargetPositionZombie.instance.Transform.Position, TargetPositionZombie.instance.radius);
        else if (Tables.configZombieTargetPos.GetRecordByName(step.Target) is { } target)
            (CurTargetPos, curTargetPosRadius) = (new Vector3(target.PosX, target.PosY, target.PosZ), target.Radius);
        else if (FindVictim(step.Target) is { } victim)
            (CurTargetPos, curTargetPosRadius) = (victim.Pos, victim.Radius);
        else
        {
            curBehavior = ZombieBehavior.None;
            return;
        }
        originalSpeed = step.Param;
        if (isCrawl() && stateManager is ZombieCrawlStateManager)
            SlowDown();
        else
            SetAnimationSpeed(SpeedFactor);
        ChangeDestination();
        stateManager?.Idle();
    }

    Victim? FindVictim(string name)
    {
        var victim = Battle.FindVictim(name);
        if (victim == null)
            Log.Error($"{SceneObject.Name}, step {curBehaviorDetail?.Id}: there is no {name} in this battle");
        return victim;
    }

    ConfigBehaviorTriggerRecord? FindTrigger(TriggerBehavior condition)
    {
        foreach (int id in curTriggerId)
            if (Tables.configBehaviorTrigger.GetRecordById(id) is { } trigger && trigger.Condition == (int)condition)
                return trigger;
        return null;
    }

    public void UpdateChangeBehavior()
    {
        if (listActionId.Count == 0)
            return;
        if (FindTrigger(TriggerBehavior.Time) is { } timeTrigger && Clock.Time >= timeStartBehavior + timeTrigger.Param)
            ApplyNextBehavior();
        if (FindTrigger(TriggerBehavior.Behit) is { } hitTrigger && behitCount >= hitTrigger.Param)
            ApplyNextBehavior();
    }

    /// <summary>Called when the player has fired.</summary>
    public void HearShot()
    {
        hearShotCount++;
        if (listActionId.Count > 0 && FindTrigger(TriggerBehavior.PlayerShot) is { } shotTrigger && hearShotCount >= shotTrigger.Param)
            ApplyNextBehavior();
    }

    /// <summary>Called at the end of a walk. After the last step of its script the zombie may escape or leave.</summary>
    public void EndActionEffect()
    {
        if (curBehaviorDetail is not { EndAction: EscapesAtEnd or LeavesAtEnd } last || listActionId.Count > 0 || hasEscape)
            return;
        hasEscape = true;
        if (last.EndAction == EscapesAtEnd)
            Escape();
        else
            ZombieDisappear();
    }

    /// <summary>Escapes from where its walk has ended.</summary>
    protected virtual void Escape() => FinishEscape();

    protected void FinishEscape()
    {
        Battle.ZombieEscape();
        ZombieDisappear();                          // the battle does not wait for escaped zombies
    }
}
