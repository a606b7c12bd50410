using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The health of one zombie, hat, shield or victim, above its head. Disappears some time after the last hit.</summary>
public sealed partial class HealthBar : Component
{
    /// <summary>Milliseconds for which an empty bar stays visible, and any other bar.</summary>
    const int Empty = 100, NonEmpty = 2000, EmptyVictim = 1000, NonEmptyVictim = 5000;

    /// <summary>
    /// Offsets from the head of a beast, and from the top of a head that wears a hat or, as
    /// that of a victim, is covered by the arms.
    /// </summary>
    static readonly Vector3 aboveBeast = new(0, 0.25f, 0), aboveHat = new(0, 0.35f, 0);

    /// <summary>The zombie or victim that the bar follows.</summary>
    [Runtime] public SceneObject? goStick;
    public MyProgressBar zombieHP, hatHP, shieldHP;

    public void SetHPZB(float value) => Show(zombieHP, value, Empty, NonEmpty);

    public void SetHPHat(float value) => Show(hatHP, value, Empty, NonEmpty);

    public void SetHPShield(float value) => Show(shieldHP, value, Empty, NonEmpty);

    public void SetHPVictim(float value) => Show(shieldHP, value, EmptyVictim, NonEmptyVictim);

    void Show(MyProgressBar activeBar, float value, int emptyMilliseconds, int nonEmptyMilliseconds)
    {
        foreach (var bar in (ReadOnlySpan<MyProgressBar>)[zombieHP, hatHP, shieldHP])
            bar.SceneObject.SetActive(bar == activeBar);
        activeBar.value = value;
        int visibleMilliseconds = value > 0 ? nonEmptyMilliseconds : emptyMilliseconds;
        GetComponent<DestroyThisTimed>()?.timeDestroy = QUtil.GetNumberOfMiliSecondsFromMilestone() + visibleMilliseconds;
        UpdatePosition();
    }

    protected override void OnLateFrame()
    {
        if (goStick.OrNull() is { ActiveInHierarchy: true })
            UpdatePosition();
        else
            EffectPoolManager.instance.DeSpawnEff(Transform);       // the next zombie in this body starts with full health
    }

    /// <summary>Returns the top of the head. Beasts have no bone there.</summary>
    static Vector3 GetHeadPosition(SceneObject target)
    {
        var zombie = target.GetComponent<ZombieBase>();
        if (target.Transform.Find(ZombieBone.GetNameByBonePartName(BonePartName.HeadTop)) is { } top)
            return zombie?.zombieEquipment is { hasHat: true } || zombie == null ? top.Position + aboveHat : top.Position;
        return zombie?.headPart.OrNull()?.Transform.Position + aboveBeast ?? target.Transform.Position;
    }

    /// <summary>Moves the bar above its owner. The scale is 0 if that is behind the player.</summary>
    void UpdatePosition()
    {
        if (goStick == null)
            return;
        var position = GuiManager.WorldToInterface(GetHeadPosition(goStick));
        Transform.LocalScale = position == null ? Vector3.Zero : Vector3.One;
        Transform.Position = position ?? Transform.Position;
    }
}
