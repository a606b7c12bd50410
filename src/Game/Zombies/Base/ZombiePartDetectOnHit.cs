using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The hit detector of a body part. It passes hits on to its zombie. At the end of the frame, when all impacts of the shot
/// have done their damage, it decides whether the part is lost.
/// </summary>
public sealed partial class ZombiePartDetectOnHit : Component
{
    const ZombiePart Body = ZombiePart.BodyUpper | ZombiePart.BodyBelow;
    const ZombiePart LeftArm = ZombiePart.LeftArmUpper | ZombiePart.LeftArmBelow, RightArm = ZombiePart.RightArmUpper | ZombiePart.RightArmBelow;
    const ZombiePart LeftLeg = ZombiePart.LeftLegUpper | ZombiePart.LeftLegBelow, RightLeg = ZombiePart.RightLegUpper | ZombiePart.RightLegBelow;

    public ZombiePart part;

    /// <summary>The object of the zombie. If it is not set, the parents are searched for one.</summary>
    public SceneObject? zombieRoot;

    [Runtime] public FastCollider? fastCollider;

    ZombieBase? Zombie => zombieRoot.OrNull()?.GetComponent<ZombieBase>();

    public void Init() => fastCollider = GetComponent<FastCollider>();

    protected override void OnFirstFrame()
    {
        Init();
        if (Zombie == null)
            zombieRoot = GetComponentInParent<ZombieBase>()?.SceneObject;
        if (Zombie is not { } zombie)
            return;
        if (part == ZombiePart.BodyUpper)
            zombie.bodyPart = this;
        else if (part == ZombiePart.Head)
            zombie.headPart = this;
        zombie.OnZombieInit += OnZombieInit;
        zombie.OnMissPartChange += OnMissPartChange;
    }

    /// <summary>Hats and shields are removed while their zombie lives on, so they have to unsubscribe.</summary>
    protected override void OnRemoved()
    {
        if (Zombie is not { } zombie)
            return;
        zombie.OnZombieInit -= OnZombieInit;
        zombie.OnMissPartChange -= OnMissPartChange;
    }

    public void EnableDetect() => fastCollider?.isActive = true;

    public void DisableDetect() => fastCollider?.isActive = false;

    void OnZombieInit() => EnableDetect();

    void OnMissPartChange()
    {
        if (Zombie is { LosesLimbs: true } zombie && !NeedDetectWithMissPart(zombie.misspart))
            DisableDetect();
    }

    /// <summary>Whether the part is still there. A limb is lost as a whole, whichever half was hit.</summary>
    public bool NeedDetectWithMissPart(ZombiePart misspart) => (misspart & (part | LimbOf(part))) == 0;

    public bool IsOnSameLimb(ZombiePart other) =>
        part == other || ((part & (LeftArm | RightArm | LeftLeg | RightLeg)) != 0 && LimbOf(part) == LimbOf(other));

    static ZombiePart LimbOf(ZombiePart part) =>
        (part & Body) != 0 ? Body
        : (part & LeftArm) != 0 ? LeftArm
        : (part & RightArm) != 0 ? RightArm
        : (part & LeftLeg) != 0 ? LeftLeg
        : (part & RightLeg) != 0 ? RightLeg
        : ZombiePart.None;

    /// <summary>Handles a shot that has hit this part. Returns false if it bounced off.</summary>
    public bool BeHit(in HitInfo hit)
    {
        if (Zombie is not { } zombie)
            return true;
        if (!zombie.isDead() && !zombie.isProtected())
        {
            CallMyPartHit(hit);
            StartRoutine(DoSomethingWithMyPart(hit.Direction));
        }
        return !zombie.isProtected() || zombie.isDead();
    }

    public void CallMyPartHit(in HitInfo hit)
    {
        if (Zombie is not { } zombie || Game.player.OrNull()?.gun.OrNull() is not { } gun)
            return;
        bool isForcedDead = gun.IsForcedDead(part);
        int damage = gun.GetDamageTo(part, gun.GetDamage(out bool isCrit));
        Screens.ShowDamage(damage, isCrit, hit.Point);
        if (isCrit)
            StartRoutine(ShowPopup(ePopup.Fatal, Screens.AimPoint + ZombieBase.fatalPopupOffset, waitsForSniper: true));
        if (isForcedDead)
            StartRoutine(ShowPopup(ePopup.ForcedDead, Vector3.Zero, waitsForSniper: false));
        zombie.BeHit(hit with { Damage = damage, Part = part, IsForcedDead = isForcedDead });
    }

    static IEnumerator<Wait> ShowPopup(ePopup popup, Vector3 position, bool waitsForSniper)
    {
        yield return Wait.FrameEnd;
        while (waitsForSniper && Battle.IsLastShotFlying)
            yield return Wait.Frame;
        if (Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE)
            Screens.shotPopupController?.shotPopup?.CreateShotEffect(popup, position, number: 0);
    }
}
