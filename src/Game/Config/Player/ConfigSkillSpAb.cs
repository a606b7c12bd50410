namespace QProject;

/// <summary>The tree of the player's abilities.</summary>
public sealed partial class ConfigSkillSpAb : GConfigDataTable<SkillSpAbConfig>
{
    /// <summary>Rows by node and level.</summary>
    readonly Dictionary<string, Dictionary<int, SkillSpAbConfig>> dicData = [];

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(SkillSpAbConfig.skillId));
}
