using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A target for the crossbow. It appears at its time, moves between two points, and hides at one of them when its time is
/// up. Bull's-eyes are never destroyed: each arrow earns the prize of the ring that it hits.
/// </summary>
public sealed partial class TargetObject : Component
{
    public enum AppearType
    {
        None = 0,
        /// <summary>Flips up, and folds down to hide.</summary>
        Rotate = 1,
    }

    public enum DestroyState
    {
        /// <summary>Disappears in its effect.</summary>
        None = 0,
        /// <summary>Stays visible for a while.</summary>
        Rotate = 1,
        /// <summary>Is knocked away.</summary>
        Physic = 2,
    }

    public enum ObjectState { InActive = 0, Appear = 1, Active = 2, Hit = 3, Hide = 4, Done = 5 }

    /// <summary>Seconds before its end at which it starts to blink, and seconds between two blinks.</summary>
    const float BlinkStartSeconds = 2, BlinkSeconds = 0.3f;

    /// <summary>Degrees per second.</summary>
    const float FlipSpeed = 180;

    /// <summary>Pitch in degrees when it lies flat.</summary>
    const float FlatPitch = -90;

    /// <summary>Distance in metres to an end point at which it turns back.</summary>
    const float ArrivalDistance = 0.1f;

    /// <summary>Seconds that it stays visible after its destruction.</summary>
    const float DestroySeconds = 5;

    /// <summary>Force that knocks it away, per metre of distance from the origin of the force.</summary>
    const float KnockbackForce = 250;

    /// <summary>The part that blinks to warn that the target is about to hide.</summary>
    public SceneObject? goObject;
    public AppearType appeartype;
    public DestroyState destroytype = DestroyState.Physic;

    /// <summary>Effect at the point of a hit.</summary>
    public Effect? hitEffect;

    /// <summary>Sound of a hit, if the effect has none of its own.</summary>
    public EffectID hitSound;

    /// <summary>The camera that shows the target in a small picture.</summary>
    public Camera? miniCamera;

    [Runtime] public ObjectState status;
    [Runtime] public int id, score, hp;

    /// <summary>Seconds until it appears, and seconds that it stays.</summary>
    [Runtime] public float startfrom, duration;

    /// <summary>Number of arrows that it can still give back.</summary>
    [Runtime] public int freeLife;

    /// <summary>The two points between which it moves.</summary>
    Vector3 pos, target;

    /// <summary>Euler angles in degrees when it stands upright.</summary>
    Vector3 rot;

    /// <summary>Metres per second.</summary>
    float speed;

    /// <summary>Game time of the next blink.</summary>
    float nexttimecheckshowhide;

    /// <summary>Whether it is moving to the second point.</summary>
    bool movetotarget;

    public void SetUp(ConfigCrossbowMissionRecord record)
    {
        SceneObject.SetActive(false);
        pos = new Vector3(record.PosX, record.PosY, record.PosZ);
        target = new Vector3(record.TargetX, record.TargetY, record.TargetZ);
        rot = new Vector3(record.RotX, record.RotY, record.RotZ);
        Transform.SetPose(pos, Angles.ToRotation(rot));
        Transform.LocalScale = new Vector3(record.Scale);
        (startfrom, duration, speed) = (record.StartFrom, record.Duration, record.Speed);
        (id, hp, freeLife, status) = (record.ObjectId, record.HP, 1, ObjectState.InActive);
        score = Tables.configCrossbowObject.GetRecordsById(id)?.Score ?? 0;
        if (miniCamera == null)
            return;
        miniCamera.SceneObject.SetActive(record.MiniCamera);
        miniCamera.Transform.LocalPosition = new Vector3(record.CPosX, record.CPosY, record.CPosZ);
        miniCamera.Transform.LocalEulerAngles = new Vector3(record.CRotX, record.CRotY, record.CRotZ);
    }

    /// <summary>Makes the target appear.</summary>
    public void Active()
    {
        SceneObject.SetActive(true);
        if (appeartype == AppearType.Rotate)
        {
            status = ObjectState.Appear;
            SetPitch(FlatPitch);
        }
        else
            StartMoving();
    }

    void StartMoving() => (movetotarget, status) = (true, ObjectState.Active);

    protected override void OnFrame()
    {
        if (!Game.isGameStarted || CutSceneManager.isPlayingCutScene)
            return;
        switch (status)
        {
            case ObjectState.Appear:
                SetPitch(Pitch + Clock.Delta * FlipSpeed);
                if (Pitch > rot.X)
                    StartMoving();
                break;
            case ObjectState.Active:
                MoveBackAndForth();
                break;
            case ObjectState.Hit:
                duration -= Clock.Delta;
                if (duration <= 0)
                    Remove();
                break;
            case ObjectState.Hide when appeartype == AppearType.Rotate && Pitch > FlatPitch + 1:
                SetPitch(Math.Max(FlatPitch, Pitch - Clock.Delta * FlipSpeed));
                break;
            case ObjectState.Hide:
                Remove();
                break;
        }
    }

    float Pitch => Angles.Difference(0, Transform.EulerAngles.X);

    void SetPitch(float pitch) => Transform.EulerAngles = rot with { X = pitch };

    void MoveBackAndForth()
    {
        duration -= Clock.Delta;
        if (duration <= BlinkStartSeconds && appeartype == AppearType.None && Clock.Time > nexttimecheckshowhide)
        {
            nexttimecheckshowhide = Clock.Time + BlinkSeconds;
            goObject?.SetActive(!goObject.ActiveSelf);
        }
        var destination = movetotarget ? target : pos;
        var offset = destination - Transform.Position;
        float step = speed * Clock.Delta, distance = offset.Length();
        Transform.Position = distance <= step ? destination : Transform.Position + offset * (step / distance);
        if (Vector3.Distance(Transform.Position, destination) > ArrivalDistance)
            return;
        movetotarget = !movetotarget;
        if (duration <= 0)
            ForceHide();
    }

    public void ForceHide()
    {
        status = ObjectState.Hide;
        goObject?.SetActive(true);
        Battle.CheckSpawnNextObject();
    }

    void Remove()
    {
        status = ObjectState.Done;
        Arrow.RemoveAllArrowInEnv(Transform, EffectPoolManager.instance.pool.OrNull()?.Transform);
        SceneObject.SetActive(false);
    }

    /// <summary>Called when an arrow has hit it.</summary>
    public void Behit(Vector3 hitpoint)
    {
        if (marks.Length > 0)
        {
            DropReward(hitpoint);
            return;
        }
        if (destroytype == DestroyState.Physic)
            PlayHit(hitpoint);
        if (hp > 0 && --hp == 0)
            BeDestroy(hitpoint);
    }

    void PlayHit(Vector3 position)
    {
        if (hitEffect == null)
            return;
        hitEffect.Transform.Position = position;
        hitEffect.Play();
        if (hitSound != default)
            SoundManager.instance.PlayBlast(hitSound, position);
    }

    void BeDestroy(Vector3 hitpoint)
    {
        AddToDestroyList(id);
        if (score > 0)
            PayScore();
        (duration, status) = (DestroySeconds, ObjectState.Hit);
        Trace.Event("target", $"kind={id} score={score}");
        if (destroytype == DestroyState.None)
        {
            hitEffect?.Transform.SetParent(Transform.Parent);       // Remove deactivates all children of the target
            PlayHit(hitpoint);
            Remove();
        }
        else if (destroytype == DestroyState.Physic && GetComponent<RigidBody>() is { } body && Game.player.OrNull() is { } player)
        {
            body.IsKinematic = false;
            var origin = player.Transform.Position - new Vector3(0, 10, 0);         // far below, so that the target flies up
            body.AddForce(KnockbackForce * (Transform.Position - origin), hitpoint);
        }
        Battle.CheckSpawnNextObject();
    }

    void PayScore()
    {
        var reward = new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.SpecialWeaponEventScore, number = score };
        BattleScreen?.AddSpecialWeaponTrialScore(score);
        Battle.AddTotalReward(reward);
        Battle.AddItemDrop(new ConfigLuckyMissionGiftRecord(reward));
        Screens.giftController?.gift?.ShowTextCrossbowScore(Transform.Position + Vector3.UnitY, score);
    }
}
