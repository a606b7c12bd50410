using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A zombie that spits when it is near enough. It walks like the common zombie, and follows the same scripts. If it has
/// lost a limb, it only walks and attacks.
/// </summary>
public class ZombieVenom : ZombieWalkingKind
{
    /// <summary>Size of its collider when it stands, and when it crawls.</summary>
    static readonly Vector3 upright = new(1, 2, 1), crawling = new(1, 2, 2.5f);

    /// <summary>Name of the bone where the spit starts.</summary>
    public string mouth = "Bip001 Head";

    /// <summary>Path of the effect that it spits.</summary>
    public string effectVenom = "";

    /// <summary>Distance to the player in metres below which it spits.</summary>
    public float distance = 4;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Venom;

    public override bool FollowsScripts => true;

    public override bool LosesLimbs => true;

    public override bool CanEffectByFlame() => true;

    public override float AGENT_HEIGHT => 2;

    public override float AGENT_RADIUS => 0.6f;

    public override int AGENT_PRIORITY => 25;

    protected override float MOVE_DELAY_PERIOD => 1;

    protected override bool CanThrowFromHere => CanThrow();

    public override void CacheStateManager() => SetStateManager<ZombieWalkStateManager>();

    protected override void ResetForSpawn()
    {
        base.ResetForSpawn();
        if (effectVenom != "")
            EffectPoolManager.instance.InitOneTime(effectVenom, num: 1);
    }

    protected override void Enter(AppearanceType appType)
    {
        SetBoxSize(upright);
        Appear(ZombieWalk.GetEntrance(appType).Animation);
    }

    void SetBoxSize(Vector3 size) => (OwnCollider as BoxCollider)?.Size = size;

    public override bool CanThrow() => misspart == ZombiePart.None && PlayerObject is { } player
        && MathfEx.Approx(Transform.Position, player.Transform.Position, distance) && !IsBlockingEntrance();

    public override void CallOnMissPartChange()
    {
        ResumeNavigation();
        base.CallOnMissPartChange();
    }

    protected override void Act(ZombieStateManager manager, float seconds)
    {
        if (manager.currentState == ZombieState.Throw)
        {
            RotateTowardsPlayer(seconds, useRigidbody: true);
            StopNavigation();
        }
        else if (manager is { currentState: ZombieState.ChangeState, currentStateManager: StateManagerID.Crawl })
        {
            SetBoxSize(crawling);
            PauseNavigation();
        }
        else
            base.Act(manager, seconds);
    }

    protected override void Decide(ZombieStateManager manager, float seconds)
    {
        if (!FollowScript(manager))
            base.Decide(manager, seconds);
    }

    protected override bool ThrowFromHere(float seconds)
    {
        if (!IsSafeToChangeState() || !CanThrow())
            return false;
        Throw();
        UpdateNavigation(forceUpdate: true, seconds, useRigidbody: true);
        PauseNavigation();
        return true;
    }

    /// <summary>Called at the moment of the spit.</summary>
    protected override void ReleaseThrownObject()
    {
        var from = GetComponent<Figure>()?.GetBone(mouth)?.Position ?? Transform.Position;
        if (PlayerObject is not { } player || EffectPoolManager.instance.SpawnEff(effectVenom, from)?.GetComponent<OBThrowByZombie>() is not { } spit)
            return;
        spit.Create(this, health: 0);
        spit.Transform.Forward = player.Transform.Position - Transform.Position;
        spit.damage = damage;
        spit.ZombieThrow(from, Target.Transform.Position + Vector3.UnitY);
    }
}
