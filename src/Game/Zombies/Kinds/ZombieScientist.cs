using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Keeps its distance: once it has seen the player it stops and throws flasks. A hit makes it drop the one in its hand.
/// </summary>
public class ZombieScientist : ZombieWalkingKind
{
    const string Flask = "Prefab/ObjectThrow/Z_Scientist_Poison";
    const int Flasks = 2, BlastsReady = 5, BurstsReady = 3;

    /// <summary>Seconds from its death to the blast, and between two looks at the player.</summary>
    const float BlastDelay = 1.25f, LookPause = 0.5f;

    /// <summary>So wide a gap it needs to see the player through.</summary>
    const float Gap = 0.5f;

    /// <summary>From a place this much higher than its target it throws flat.</summary>
    const float OnLedge = 0.5f;

    static readonly Vector3 poisonPos = new(-0.14f, 0.139f, 0);

    /// <summary>Nearer than this it throws.</summary>
    public float distance = 12;

    /// <summary>The bone that holds a flask.</summary>
    public string leftHand = "Bip001 L Hand";

    /// <summary>What bursts out of the dead, and how a flask breaks.</summary>
    public string boomExplore = "", poisonExplore = "";

    /// <summary>What is left of the body after the blast.</summary>
    public SceneObject? HalfModel;

    readonly List<OBThrowByZombie> goPoisons = [];
    int indexPoison, attackStep;
    float lastTimeCheckSeePlayer;

    /// <summary>The scientist has seen the player in this life, and does not forget him.</summary>
    [Runtime] public bool isSeePlayer;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Scientist;

    public override float AGENT_HEIGHT => 2;

    public override float AGENT_RADIUS => 0.6f;

    public override int AGENT_PRIORITY => 25;

    protected override float MOVE_DELAY_PERIOD => 1;

    protected override bool CanThrowFromHere => CanThrow();

    OBThrowByZombie? Held => indexPoison < goPoisons.Count ? goPoisons[indexPoison] : null;

    public override void CacheStateManager() => SetStateManager<ZombieScientistStateManager>();

    protected override void OnCreated()
    {
        if (boomExplore != "")
            EffectPoolManager.instance.InitOneTime(boomExplore, BlastsReady);
        if (poisonExplore != "")
            EffectPoolManager.instance.InitOneTime(poisonExplore, BurstsReady);
    }

    protected override void BeginLife()
    {
        base.BeginLife();
        (isSeePlayer, attackStep, lastTimeCheckSeePlayer) = (false, 0, 0);
        HalfModel?.SetActive(false);
        goPoisons.RemoveAll(static flask => flask == null);
        foreach (var flask in goPoisons)
            if (!flask.cankill)
                flask.SceneObject.SetActive(false); // the one it died with, or had dropped
        indexPoison = 0;
        while (goPoisons.Count < Flasks && Resources.Template(Flask)?.Create() is { } made)
        {
            made.SetActive(false);
            made.Transform.LocalScale = Transform.LocalScale;
            goPoisons.Add(made.GetComponent<OBThrowByZombie>()!);
        }
    }

    /// <summary>Starts the way in: a scientist is simply there, or climbs up; nothing more athletic.</summary>
    public override bool StartAction(AppearanceType appType, Vector3 pos, float zombieRotate) =>
        base.StartAction(appType == AppearanceType.ClimbUp ? appType : AppearanceType.Normal, pos, zombieRotate);

    protected override void Enter(AppearanceType appType) =>
        Appear(appType == AppearanceType.ClimbUp ? AnimAppearType.ClimbUp : AnimAppearType.None);

    public override void CallOnMissPartChange()
    {
        ResumeNavigation();
        base.CallOnMissPartChange();
    }

    protected override void Act(ZombieStateManager manager, float step)
    {
        if (manager.currentState is ZombieState.BeHit or ZombieState.Dead)
            DropPoison();
        base.Act(manager, step);
    }

    protected override bool ThrowFromHere(float step)
    {
        if (!IsSafeToChangeState() || !CanThrow())
            return false;
        ThrowPoison();
        UpdateNavigation(true, step, true);
        PauseNavigation();
        return true;
    }

    public void ThrowPoison() => stateManager?.Throw(AnimAttackType.Throw_Poison);

    /// <summary>Never from where the player cannot hit back.</summary>
    public override bool CanThrow() => (attackAfterAppear || (PlayerObject is { } player
        && Vector3.DistanceSquared(Transform.Position, player.Transform.Position) < distance * distance)) && SeesPlayer() && !StandsInTheWay();

    /// <summary>It looks again and again: who has gone on may have come behind something.</summary>
    bool SeesPlayer()
    {
        if (Clock.Time > lastTimeCheckSeePlayer)
            (lastTimeCheckSeePlayer, isSeePlayer) = (Clock.Time + LookPause, !isBehindWall(Gap));
        return isSeePlayer;
    }

    /// <summary>Whether something stands in the way of a ball that the player rolls at its head.</summary>
    public bool isBehindWall(float radius)
    {
        if (PlayerObject?.GetComponent<PlayerController>()?.mainCamera.OrNull() is not { } camera || headCollider == null)
            return false;
        var way = headCollider.Transform.Position - camera.Transform.Position;
        return Physics.SphereRay(camera.Transform.Position, radius, way, out _, way.Length(), GlobalLayersMask.GroundMask);
    }

    /// <summary>Each of its blows has two moments: it takes a flask, and it lets it go.</summary>
    protected override void LandBlow()
    {
        if (attackStep == 0)
            PreparePoison();
        else if (IsHeldUp)
            BreakOpen();
        else
            ShootPoison();
        attackStep = 1 - attackStep;
        stateManager!.HasStruck = attackStep == 0;
    }

    void PreparePoison()
    {
        if (Held is not { } flask || GetComponent<Figure>()?.Bone(leftHand) is not { } hand)
            return;
        flask.Transform.SetParent(hand, keepWorld: false);
        (flask.Transform.LocalPosition, flask.Transform.LocalRotation) = (poisonPos, Quaternion.Identity);
        flask.Create(this, Battle.GetHealthStone());
    }

    /// <summary>A closed door gets the flask: perhaps nobody else comes by, and the battle would wait for ever.</summary>
    void BreakOpen()
    {
        Held?.DeadImmediate();
        curObs!.AttackByZombie(damage);
    }

    void ShootPoison()
    {
        if (Held is not { } flask)
            return;
        flask.Transform.SetParent(null);
        if (Transform.Position.Y > Target.Transform.Position.Y + OnLedge)
            flask.amountY = 0;
        flask.damage = damage;
        flask.ZombieThrow(flask.Transform.Position, Target.getTarget().Position + Vector3.UnitY);
        indexPoison = (indexPoison + 1) % goPoisons.Count;
    }

    public void DropPoison()
    {
        if (attackStep == 0)
            return;
        attackStep = 0;
        Held?.Drop();
    }

    public override void RotateTowardsPlayer(float deltaTime, bool useRigidbody) =>
        TurnTo(Target.Transform.Position - Transform.Position, 5, deltaTime, useRigidbody);

    /// <summary>What it has drunk catches up with it.</summary>
    public void Explose() => StartRoutine(ExploseDelay(BlastDelay));

    IEnumerator<Wait> ExploseDelay(float time)
    {
        yield return Wait.Seconds(time);
        var middle = GetComponent<Figure>()?.Bone("Bip001 Spine1")?.Position ?? Transform.Position + Vector3.UnitY * Transform.LossyScale.X / 2;
        if (EffectPoolManager.instance.SpawnEff(boomExplore, middle) is { } blast)
            blast.Transform.LocalScale = Transform.LossyScale;
        if (HalfModel == null)
            yield break;
        HalfModel.SetActive(true);
        foreach (var whole in skinnedMesh)
            whole.SetActive(false);
    }

    protected override void OnRemoved()
    {
        foreach (var flask in goPoisons)
            flask.OrNull()?.SceneObject.Destroy();
    }
}
