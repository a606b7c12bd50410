namespace QProject;

/// <summary>The effects of an ability at each of its steps; empty for none.</summary>
[RecordLayout(HeaderLines = 2)]
public sealed class SkillSpAbEffConfig
{
    /// <summary>A <see cref="Skill_Type"/>.</summary>
    [Unique] public byte Type;
    public string Folder;
    public string Step1, Step2, Step3, Step4, Step5, Step6;
}
