using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Flies the fire ability's ball to where the player aims, or to a zombie that is far enough away. It explodes at the
/// first contact, or at the end of its flight.
/// </summary>
public sealed class ControlSkillBullet : Component
{
    const int UpdatesBetweenTests = 10;
    const float SearchLength = 1000;

    static readonly PerRun<SceneObject?> marker = new(() => null);

    [Runtime] public SceneObject? bulletSkill;
    [Runtime] public PlayerController? playerController;
    [Runtime] public SpAb? spAb;
    [Runtime] public FastCollider? fastTarget;

    /// <summary>The tweens of the target marker, whose steps drive the flight, and of the ball towards it.</summary>
    Tween? tweener2, tweener3;

    /// <summary>Position of the ball at the last test for hits.</summary>
    Vector3 lastPos;

    /// <summary>Number of steps since that test.</summary>
    int fame;

    /// <summary>The target marker. All balls share it.</summary>
    static SceneObject goTemp => marker.Value = marker.Value.OrNull() ?? new SceneObject("Aim of the fire");

    public void FireSpAb(SpAb ability, PlayerController player)
    {
        (spAb, playerController) = (ability, player);
        if (player.mainCamera.OrNull()?.Transform is not { } camera)
            return;
        FindTarget();
        string ball = Tables.configSkillSpAbEff.GetSkillSpAbEff(ability.skilltype, StepSkill.Step2);
        if (!Physics.Raycast(camera.Position, camera.Forward, out var hit, mask: GlobalLayersMask.GroundMask) || ball == ""
            || EffectPoolManager.instance.SpawnEff(ball, camera.Position) is not { } ballEffect)
        {
            SceneObject.Destroy();
            return;
        }
        bulletSkill = ballEffect;
        lastPos = camera.Position;
        goTemp.Transform.Position = hit.Point;
        // Without a target, the marker does not move, and its tween only lasts as long as the flight.
        var destination = fastTarget.OrNull()?.Transform.Position ?? hit.Point;
        float length = Vector3.Distance(hit.Point, fastTarget == null ? camera.Position : destination);
        tweener2 = Tween.Move(goTemp.Transform, destination, length / player.speedSkill)
            .With(Ease.Linear).EndWith(this).OnStep(OnUpdateParam1).Then(OnComplete1);
    }

    /// <summary>Finds the nearest target within the view cone that is not too close.</summary>
    public void FindTarget()
    {
        fastTarget = null;
        if (playerController is not { mainCamera: { } camera } player)
            return;
        var (position, forward) = (player.Transform.Position, player.Transform.Forward);
        var origin = camera.Transform.Position + forward;
        FastCollider[] colliders = Game.zombilePool.OrNull()?.GetActiveFastColliders() ?? [];
        QUtil.GetColForShotGun(origin, origin + forward * SearchLength, colliders, player.radius, out _, out var candidates, player.angle, colliders.Length);
        float nearest = float.PositiveInfinity;
        foreach (var collider in candidates)
        {
            float distance = Vector3.Distance(collider.Transform.Position, position);
            if (distance > player.rangeSkill && distance < nearest)
                (fastTarget, nearest) = (collider, distance);
        }
    }

    public void OnUpdateParam1()
    {
        if (++fame < UpdatesBetweenTests || bulletSkill == null)
            return;
        fame = 0;
        var ball = bulletSkill!.Transform;
        if (playerController!.UseSpAbCallBack(spAb!, lastPos, ball.Position))
        {
            SoundManager.instance.SkillHit(spAb!.skilltype);
            End();
            return;
        }
        lastPos = ball.Position;
        tweener3?.Kill();
        var destination = goTemp.Transform.Position;
        float distance = Vector3.Distance(destination, fastTarget.OrNull()?.Transform.Position ?? ball.Position);
        tweener3 = Tween.Move(ball, destination, distance / playerController.speedSkill).With(Ease.Linear).EndWith(this);
    }

    public void OnComplete1()
    {
        if (bulletSkill == null || spAb == null)
            return;
        spAb.OnFirstHit(zombie: null, bulletSkill.Transform.Position);
        End();
    }

    void End()
    {
        tweener2?.Kill();
        tweener3?.Kill();
        EffectPoolManager.instance.DeSpawnEff(bulletSkill.OrNull()?.Transform);
        bulletSkill = null;
        SceneObject.Destroy();
    }
}
