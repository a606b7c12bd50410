namespace QProject;

/// <summary>The effects of the player's abilities.</summary>
public sealed class ConfigSkillSpAbEff : GConfigDataTable<SkillSpAbEffConfig>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(SkillSpAbEffConfig.Type));

    /// <summary>Returns the resource path of an ability's effect at a step; empty if it has none.</summary>
    public string GetSkillSpAbEff(Skill_Type skillType, StepSkill step)
    {
        var row = FindRecordByIndex(nameof(SkillSpAbEffConfig.Type), (byte)skillType);
        string? name = step switch
        {
            StepSkill.Step1 => row?.Step1,
            StepSkill.Step2 => row?.Step2,
            StepSkill.Step3 => row?.Step3,
            StepSkill.Step4 => row?.Step4,
            StepSkill.Step5 => row?.Step5,
            StepSkill.Step6 => row?.Step6,
            _ => null,
        };
        return string.IsNullOrEmpty(name) ? "" : row!.Folder + name;
    }

    public List<SkillSpAbEffConfig> GetAllConfig() => records;
}
