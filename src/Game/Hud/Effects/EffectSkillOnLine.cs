using Morvane.Engine;

namespace QProject;

/// <summary>One segment of the lightning that jumps from zombie to zombie.</summary>
public sealed class EffectSkillOnLine : Component
{
    const float SecondsWithoutEnds = 1;

    readonly List<SceneObject> listEff = [];
    SceneObject? goNode1, goNode2;

    public void PlayEffect(SceneObject? goStart, SceneObject? goEnd, float timeAlive)
    {
        string path = Tables.configSkillSpAbEff.GetSkillSpAbEff(Skill_Type.Lightning, StepSkill.Step5);
        if (goStart != null && goEnd != null && path != "" && EffectPoolManager.instance.SpawnEff(path, goStart.Transform.Position) is { } link)
        {
            (goNode1, goNode2) = (goStart, goEnd);
            listEff.Add(link);
            UpdateEnds();
        }
        StartRoutine(RemoveLater(listEff.Count > 0 ? timeAlive : SecondsWithoutEnds));
    }

    IEnumerator<Wait> RemoveLater(float seconds)
    {
        yield return Wait.Seconds(seconds);
        StopEffect();
        SceneObject.DestroyNow();
    }

    protected override void OnFrame() => UpdateEnds();

    /// <summary>Moves both ends of the lightning along with their objects.</summary>
    void UpdateEnds()
    {
        if (goNode1 == null || goNode2 == null)
            return;
        foreach (var link in listEff)
        {
            link.Transform.Position = goNode1.Transform.Position;
            link.GetComponent<Effect>()?.Target = goNode2.Transform.Position;
        }
    }

    public void StopEffect()
    {
        foreach (var link in listEff)
            EffectPoolManager.instance.DeSpawnEff(link.Transform);
        listEff.Clear();
    }
}
