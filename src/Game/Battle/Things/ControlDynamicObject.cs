using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A tank, or an object of a live event, that shots can blow up. Every shot counts the same, regardless of its damage.
/// </summary>
public sealed partial class ControlDynamicObject : Component
{
    public enum eState
    {
        New = 0,
        Created = 1,
        /// <summary>Destroyed by shots.</summary>
        BeDestroy = 2,
        /// <summary>Its time is up, and it is about to go off.</summary>
        Destroying = 3,
        Destroy = 4,
        Destroyed = 5,
    }

    /// <summary>Scales at which it cannot be seen.</summary>
    const float HiddenScale = 0.0001f, StartScale = 0.001f;

    public eTypeDynamicObject typeDynamicObject;

    /// <summary>Effects by their path; empty for none.</summary>
    public string strCreateEffect = "", strDestroyEffect = "";

    /// <summary>Number of shots that destroy it.</summary>
    public int heath = 1;

    /// <summary>Seconds until it is complete, and until it goes off by itself; 0 for never.</summary>
    public float timeScale, timeAutoDestroy;

    /// <summary>Scale of a gift while it appears.</summary>
    public Curve growAnim = new(Vector2.Zero, Vector2.One);

    [Runtime] public int currentHeath;
    [Runtime] public eState currentState;

    /// <summary>Timer of the current state in seconds. For a gift that disappears, also its scale.</summary>
    [Runtime] public float t;

    /// <summary>The scale of the complete object.</summary>
    [Runtime] public Vector3 lastLocalScale;
    [Runtime] public eDynamicObject type;
    [Runtime] public SceneObject? goEffCreate;

    /// <summary>Whether its time has run out before it was shot. It then disappears without an effect.</summary>
    bool autoDes;

    protected override void OnCreated() => (lastLocalScale, currentState) = (Transform.LocalScale, eState.Destroyed);

    public void Init(eDynamicObject typeObject)
    {
        (currentHeath, currentState, t, lastLocalScale, type, autoDes) = (heath, eState.New, StartScale, Vector3.One, typeObject, false);
        Transform.LocalScale = new Vector3(0.01f);
        goEffCreate = strCreateEffect == "" ? null : EffectPoolManager.instance.SpawnEff(strCreateEffect, Transform.Position);
        if (strDestroyEffect != "")
            EffectPoolManager.instance.InitEff(strDestroyEffect);
    }

    public bool Destroyed() => currentHeath < 1;

    public void BeHit(Vector3 pointHit, GunType typeGun)
    {
        string sparks = QUtil.GetPathEffByID(typeGun == GunType.ShotGun ? EffectID.ShotGunHitWall : EffectID.GunHitWall);
        if (EffectPoolManager.instance.SpawnEff(sparks, pointHit)?.Transform is { } effect)
            effect.Rotation = Transform.Rotation * DirectionEff(Transform.ToLocal(pointHit));
        currentHeath--;
        if (currentHeath <= 0 && currentState is eState.New or eState.Created)
            (currentState, t) = (eState.BeDestroy, timeScale);
    }

    protected override void OnFrame()
    {
        if (type == eDynamicObject.Gift)
            UpdateGift();
        else
            UpdateTank();
    }

    void UpdateTank()
    {
        switch (currentState)
        {
            case eState.New:
                t += Clock.Delta;
                Transform.LocalScale = lastLocalScale;
                if (t >= timeScale)
                    (currentState, t) = (eState.Created, timeAutoDestroy);
                break;
            case eState.Created when timeAutoDestroy != 0:
                t -= Clock.Delta;
                if (t <= 0)
                    (currentState, t) = (eState.Destroying, timeScale);
                break;
            case eState.BeDestroy:
                if (typeDynamicObject != eTypeDynamicObject.EventObject)
                {
                    Transform.LocalScale = new Vector3(HiddenScale);
                    SoundManager.instance.PlayBlast(
                        typeDynamicObject == eTypeDynamicObject.LiquidNitrogen ? EffectID.blizzard_explosion : EffectID.FuelTank_Explosion, Transform.Position);
                }
                DestroyWithEffect();
                break;
            case eState.Destroying:
                currentState = eState.Destroy;
                break;
            case eState.Destroy:
                DestroyWithEffect();
                break;
        }
    }

    void DestroyWithEffect()
    {
        currentState = eState.Destroyed;
        if (strDestroyEffect != "")
            EffectPoolManager.instance.SpawnEff(strDestroyEffect, Transform.Position);
        QEnvironment.instance.DestroyEnvironment(SceneObject, typeDynamicObject);
    }

    void UpdateGift()
    {
        switch (currentState)
        {
            case eState.New:
                t += Clock.Delta;
                Transform.LocalScale = lastLocalScale * growAnim.Evaluate(t);
                if (t >= timeScale)
                    (currentState, t) = (eState.Created, timeAutoDestroy);
                break;
            case eState.Created when timeAutoDestroy != 0:
                t -= Clock.Delta;
                if (t <= 0)
                    (currentState, t, autoDes) = (eState.Destroying, timeScale, true);
                break;
            case eState.BeDestroy:
                Transform.LocalScale = new Vector3(HiddenScale);
                SoundManager.instance.PlayAudio2D(EffectID.GetGift);
                currentState = eState.Destroy;
                break;
            case eState.Destroying:
                t -= Clock.Delta;
                if (t <= 0)
                    (t, currentState) = (StartScale, eState.Destroy);
                Transform.LocalScale = lastLocalScale * t;
                break;
            case eState.Destroy:
                if (goEffCreate != null)
                    EffectPoolManager.instance.DeSpawnEff(goEffCreate.Transform);
                if (!autoDes && strDestroyEffect != "")
                    EffectPoolManager.instance.SpawnEff(strDestroyEffect, Transform.Position);
                currentState = eState.Destroyed;
                break;
        }
    }
}
