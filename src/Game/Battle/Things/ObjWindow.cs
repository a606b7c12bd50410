using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A window that breaks when a zombie comes through it.</summary>
public sealed class ObjWindow : SwayingObject
{
    public const string WindowTag = "window";

    const float SwaySpeed = 0.25f;

    /// <summary>Index of the next splinter effect, shared by all windows.</summary>
    static readonly PerRun<int> curEffectIndex = new(() => 0);

    /// <summary>The pane.</summary>
    public SceneObject? Obj;

    /// <summary>Parent of the splinter effects.</summary>
    public SceneObject? EffectRoot;
    public EffectID BreakSound = EffectID.WindowBroken;
    public Vector3 moveDirection;

    protected override Vector3 Way => moveDirection;

    protected override void OnCreated()
    {
        SceneObject.Tag = WindowTag;
        if (speed == 0)
            speed = SwaySpeed;
    }

    public void Broken(Transform zombie)
    {
        int next = curEffectIndex.Value;
        PlayNext(EffectRoot, ref next, Transform.Position, zombie.Rotation);
        curEffectIndex.Value = next;
        SoundManager.instance.PlayBlast(BreakSound, Transform.Position);
        Obj.OrNull()?.SetActive(false);
        SceneObject.SetActive(false);
    }
}
