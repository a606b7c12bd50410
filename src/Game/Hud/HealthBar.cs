using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The health of one zombie, hat, shield or victim, above its head. It goes a while after the last hit.</summary>
public sealed partial class HealthBar : Component
{
    /// <summary>Milliseconds that an empty and another bar still show.</summary>
    const int Empty = 100, Seen = 2000, EmptyOfVictim = 1000, SeenOfVictim = 5000;

    /// <summary>From the head of a beast, and from the top of one that wears a hat or hides below his arms.</summary>
    static readonly Vector3 aboveBeast = new(0, 0.25f, 0), aboveHat = new(0, 0.35f, 0);

    /// <summary>The bars of the body, its hat and its shield.</summary>
    [Runtime] public SceneObject? goStick;
    public MyProgressBar zombieHP, hatHP, shieldHP;

    public void SetHPZB(float value) => Show(zombieHP, value, Empty, Seen);

    public void SetHPHat(float value) => Show(hatHP, value, Empty, Seen);

    public void SetHPShield(float value) => Show(shieldHP, value, Empty, Seen);

    public void SetHPVictim(float value) => Show(shieldHP, value, EmptyOfVictim, SeenOfVictim);

    void Show(MyProgressBar shown, float value, int empty, int seen)
    {
        foreach (var bar in (ReadOnlySpan<MyProgressBar>)[zombieHP, hatHP, shieldHP])
            bar.SceneObject.SetActive(bar == shown);
        shown.value = value;
        GetComponent<DestroyThisTimed>()?.timeDestroy = QUtil.GetNumberOfMiliSecondsFromMilestone() + (shown.value > 0 ? seen : empty);
        Follow();
    }

    protected override void OnLateFrame()
    {
        if (goStick.OrNull() is { ActiveInHierarchy: true })
            Follow();
        else
            EffectPoolManager.instance.DeSpawnEff(Transform);       // whoever comes next in the same body is unhurt
    }

    /// <summary>Beasts have no bone on the top of their heads.</summary>
    static Vector3 TopOf(SceneObject somebody)
    {
        var zombie = somebody.GetComponent<ZombieBase>();
        if (somebody.Transform.Find(ZombieBone.GetNameByBonePartName(BonePartName.HeadTop)) is { } top)
            return zombie?.zombieEquipment is { hasHat: true } || zombie == null ? top.Position + aboveHat : top.Position;
        return zombie?.headPart.OrNull()?.Transform.Position + aboveBeast ?? somebody.Transform.Position;
    }

    /// <summary>Over somebody behind the player it has no size.</summary>
    void Follow()
    {
        if (goStick == null)
            return;
        var place = GuiManager.PlaceInInterface(TopOf(goStick));
        Transform.LocalScale = place == null ? Vector3.Zero : Vector3.One;
        Transform.Position = place ?? Transform.Position;
    }
}
