using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>An arrow that sticks in something, for a while.</summary>
public sealed class ArrowInEnv : Component
{
    public float lifeTime = 8;

    /// <summary>Dust and splinters of the impact.</summary>
    public SceneObject? effects;

    [Runtime] public float currentTime;

    public void Init(bool showEffects, Vector3 scale)
    {
        currentTime = Game.Mode.HasLimitedArrows ? float.MaxValue : lifeTime;
        effects.OrNull()?.SetActive(showEffects);
        float size = Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1)?.arrowSize ?? 1;
        // The scale is meant in world space, but the object that the arrow sticks in may be scaled.
        var parentScale = Transform.Parent.OrNull()?.LossyScale ?? Vector3.One;
        Transform.LocalScale = scale * size / parentScale;
    }

    protected override void OnFrame()
    {
        currentTime -= Clock.Delta;
        if (currentTime > 0)
            return;
        EffectPoolManager.instance.DeSpawnEff(Transform);
    }
}
