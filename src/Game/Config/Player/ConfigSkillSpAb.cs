namespace QProject;

/// <summary>The tree of the player's abilities.</summary>
public sealed partial class ConfigSkillSpAb : GConfigDataTable<SkillSpAbConfig>
{
    /// <summary>Node to level to row.</summary>
    readonly Dictionary<string, Dictionary<int, SkillSpAbConfig>> dicData = [];

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(SkillSpAbConfig.skillId));
}
