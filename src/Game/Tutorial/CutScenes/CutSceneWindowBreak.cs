using Morvane.Engine;

namespace QProject;

/// <summary>A window breaks.</summary>
public sealed class CutSceneWindowBreak : CutSceneObjAction
{
    /// <summary>The splinters, and an object that looks where they fly.</summary>
    public SceneObject BrokenEffect, EffectDir;

    protected override void Act()
    {
        Obj.SetActive(false);
        BrokenEffect.SetActive(true);
        BrokenEffect.Transform.SetPose(Obj.Transform.Position, EffectDir.Transform.Rotation);
        BrokenEffect.GetComponent<Effect>()?.Restart();
    }

    public override void Done()
    {
        if (isStoreOriginal)
            Obj.SetActive(true);
    }
}
