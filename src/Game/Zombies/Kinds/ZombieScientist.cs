using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A zombie that keeps its distance: when it sees the player, it stops and throws flasks. A
/// hit makes it drop the flask in its hand.
/// </summary>
public class ZombieScientist : ZombieWalkingKind
{
    const string FlaskTemplate = "Prefab/ObjectThrow/Z_Scientist_Poison";
    const int FlaskCount = 2, PreloadedBlasts = 5, PreloadedBursts = 3;

    /// <summary>Seconds from its death to the explosion.</summary>
    const float BlastDelay = 1.25f;

    /// <summary>Seconds between two checks whether it sees the player.</summary>
    const float LookInterval = 0.5f;

    /// <summary>Radius in metres of the gap through which it can see the player.</summary>
    const float ViewGapRadius = 0.5f;

    /// <summary>Height above its target in metres from which it throws without an arc.</summary>
    const float MinFlatThrowHeight = 0.5f;

    /// <summary>Position of a flask relative to the hand.</summary>
    static readonly Vector3 poisonPos = new(-0.14f, 0.139f, 0);

    /// <summary>Distance to the player in metres below which it throws.</summary>
    public float distance = 12;

    /// <summary>Name of the bone that holds a flask.</summary>
    public string leftHand = "Bip001 L Hand";

    /// <summary>Paths of the effects of its explosion after death, and of a breaking flask.</summary>
    public string boomExplore = "", poisonExplore = "";

    /// <summary>What is left of the body after the blast.</summary>
    public SceneObject? HalfModel;

    readonly List<OBThrowByZombie> goPoisons = [];

    /// <summary>Index of the current flask.</summary>
    int indexPoison;

    /// <summary>1 from when it takes a flask until it releases the flask, otherwise 0.</summary>
    int attackStep;

    /// <summary>Game time after which it checks again whether it sees the player.</summary>
    float lastTimeCheckSeePlayer;

    /// <summary>Whether it saw the player at the last check.</summary>
    [Runtime] public bool isSeePlayer;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Scientist;

    public override float AGENT_HEIGHT => 2;

    public override float AGENT_RADIUS => 0.6f;

    public override int AGENT_PRIORITY => 25;

    protected override float MOVE_DELAY_PERIOD => 1;

    protected override bool CanThrowFromHere => CanThrow();

    OBThrowByZombie? CurrentFlask => indexPoison < goPoisons.Count ? goPoisons[indexPoison] : null;

    public override void CacheStateManager() => SetStateManager<ZombieScientistStateManager>();

    protected override void OnCreated()
    {
        if (boomExplore != "")
            EffectPoolManager.instance.InitOneTime(boomExplore, PreloadedBlasts);
        if (poisonExplore != "")
            EffectPoolManager.instance.InitOneTime(poisonExplore, PreloadedBursts);
    }

    protected override void ResetForSpawn()
    {
        base.ResetForSpawn();
        (isSeePlayer, attackStep, lastTimeCheckSeePlayer) = (false, 0, 0);
        HalfModel?.SetActive(false);
        goPoisons.RemoveAll(static flask => flask == null);
        foreach (var flask in goPoisons)
            if (!flask.cankill)
                flask.SceneObject.SetActive(false); // the flask that it dropped or held when it died
        indexPoison = 0;
        while (goPoisons.Count < FlaskCount && Resources.Template(FlaskTemplate)?.Create() is { } created)
        {
            created.SetActive(false);
            created.Transform.LocalScale = Transform.LocalScale;
            goPoisons.Add(created.GetComponent<OBThrowByZombie>()!);
        }
    }

    /// <summary>Starts its entrance. A scientist simply appears or climbs up, and does not jump.</summary>
    public override bool StartAction(AppearanceType appType, Vector3 pos, float zombieRotate) =>
        base.StartAction(appType == AppearanceType.ClimbUp ? appType : AppearanceType.Normal, pos, zombieRotate);

    protected override void Enter(AppearanceType appType) =>
        Appear(appType == AppearanceType.ClimbUp ? AnimAppearType.ClimbUp : AnimAppearType.None);

    public override void CallOnMissPartChange()
    {
        ResumeNavigation();
        base.CallOnMissPartChange();
    }

    protected override void Act(ZombieStateManager manager, float seconds)
    {
        if (manager.currentState is ZombieState.BeHit or ZombieState.Dead)
            DropPoison();
        base.Act(manager, seconds);
    }

    protected override bool ThrowFromHere(float seconds)
    {
        if (!IsSafeToChangeState() || !CanThrow())
            return false;
        ThrowPoison();
        UpdateNavigation(forceUpdate: true, seconds, useRigidbody: true);
        PauseNavigation();
        return true;
    }

    public void ThrowPoison() => stateManager?.Throw(AnimAttackType.Throw_Poison);

    /// <summary>Whether it can throw from here. It never throws from where the player cannot hit it.</summary>
    public override bool CanThrow() => (attackAfterAppear || (PlayerObject is { } player
        && Vector3.DistanceSquared(Transform.Position, player.Transform.Position) < distance * distance)) && SeesPlayer() && !IsBlockingEntrance();

    /// <summary>
    /// Whether it sees the player. Checks this again at intervals, because something may hide
    /// the player once the zombie has moved on.
    /// </summary>
    bool SeesPlayer()
    {
        if (Clock.Time > lastTimeCheckSeePlayer)
            (lastTimeCheckSeePlayer, isSeePlayer) = (Clock.Time + LookInterval, !isBehindWall(ViewGapRadius));
        return isSeePlayer;
    }

    /// <summary>
    /// Whether something blocks a sphere of this radius on its way from the player's camera to the zombie's head.
    /// </summary>
    public bool isBehindWall(float radius)
    {
        if (PlayerObject?.GetComponent<PlayerController>()?.mainCamera.OrNull() is not { } camera || headCollider == null)
            return false;
        var offset = headCollider.Transform.Position - camera.Transform.Position;
        return Physics.SphereCast(camera.Transform.Position, radius, offset, out _, offset.Length(), GlobalLayersMask.GroundMask);
    }

    /// <summary>Called twice per attack: when it takes a flask, and when it releases the flask.</summary>
    protected override void LandAttack()
    {
        if (attackStep == 0)
            PreparePoison();
        else if (IsBlockedByObstacle)
            BreakDoor();
        else
            ShootPoison();
        attackStep = 1 - attackStep;
        stateManager!.HasAttackLanded = attackStep == 0;
    }

    void PreparePoison()
    {
        if (CurrentFlask is not { } flask || GetComponent<Figure>()?.GetBone(leftHand) is not { } hand)
            return;
        flask.Transform.SetParent(hand, keepWorld: false);
        (flask.Transform.LocalPosition, flask.Transform.LocalRotation) = (poisonPos, Quaternion.Identity);
        flask.Create(this, Battle.GetHealthStone());
    }

    /// <summary>
    /// Breaks a closed door with the flask. Otherwise the battle could wait forever for another zombie to open the door.
    /// </summary>
    void BreakDoor()
    {
        CurrentFlask?.DeadImmediate();
        curObs!.AttackByZombie(damage);
    }

    void ShootPoison()
    {
        if (CurrentFlask is not { } flask)
            return;
        flask.Transform.SetParent(null);
        if (Transform.Position.Y > Target.Transform.Position.Y + MinFlatThrowHeight)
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
        CurrentFlask?.Drop();
    }

    public override void RotateTowardsPlayer(float deltaTime, bool useRigidbody) =>
        TurnTo(Target.Transform.Position - Transform.Position, tolerance: 5, deltaTime, useRigidbody);

    /// <summary>Makes the body explode a moment after its death.</summary>
    public void Explose() => StartRoutine(ExploseDelay(BlastDelay));

    IEnumerator<Wait> ExploseDelay(float delaySeconds)
    {
        yield return Wait.Seconds(delaySeconds);
        var center = GetComponent<Figure>()?.GetBone("Bip001 Spine1")?.Position ?? Transform.Position + Vector3.UnitY * Transform.LossyScale.X / 2;
        if (EffectPoolManager.instance.SpawnEff(boomExplore, center) is { } blast)
            blast.Transform.LocalScale = Transform.LossyScale;
        if (HalfModel == null)
            yield break;
        HalfModel.SetActive(true);
        foreach (var body in skinnedMesh)
            body.SetActive(false);
    }

    protected override void OnRemoved()
    {
        foreach (var flask in goPoisons)
            flask.OrNull()?.SceneObject.Destroy();
    }
}
