using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The effects of abilities on one bone of a zombie: flames, ice, lightning.</summary>
public sealed class EffectSkillOnPart : Component
{
    static readonly HashSet<string> centerBones =
        ["Bip001 Spine1", "ZM_Eff_Fly", "Boomer_FastCollider", "Desmodus_FastCollider", "Bip002 Spine2", "ToadHead_FastCollider"];

    readonly Dictionary<Skill_Type, SceneObject> dicGOEff = [];

    /// <summary>Whether this is the bone in the middle of the body, where effects that cover the whole body are shown.</summary>
    public bool isCanEffIce;

    protected override void OnFirstFrame() => isCanEffIce |= centerBones.Contains(Name);

    public void PlayEffect(Skill_Type animSkill, float size)
    {
        if ((SpAb.Of(animSkill).CoversBody && !isCanEffIce) || Show(animSkill) is not { } effect)
            return;
        effect.Transform.SetParent(Transform, keepWorld: false);
        effect.Transform.SetLocal(Vector3.Zero, Quaternion.Identity, Vector3.One);
        effect.GetComponent<Effect>()?.SizeFactor = size;
        effect.SetActiveWithChildren(true);
        effect.GetComponent<Effect>()?.Restart();
    }

    SceneObject? Show(Skill_Type kind)
    {
        if (dicGOEff.GetValueOrDefault(kind).OrNull() is { } existing)
            return existing;
        string path = Tables.configSkillSpAbEff.GetSkillSpAbEff(kind, StepSkill.Step4);
        return path != "" && EffectPoolManager.instance.SpawnEff(path, Transform.Position) is { } created ? dicGOEff[kind] = created : null;
    }

    public void StopEffect(Skill_Type animSkill)
    {
        if (dicGOEff.Remove(animSkill, out var effect))
            EffectPoolManager.instance.DeSpawnEff(effect.Transform);
    }

    public void StopEffect()
    {
        foreach (var kind in dicGOEff.Keys.ToArray())
            StopEffect(kind);
    }
}
