namespace QProject;

// Totals of the player's abilities.
public sealed partial class QSystem
{
    const int AllBranches = 0, AbilityTree = 1;

    /// <summary>Totals by branch, computed once per run.</summary>
    public Dictionary<int, SkillSpAbConfig> dicSkillConfig = [];

    /// <summary>Returns the total of all abilities in a branch.</summary>
    /// <param name="branch">A <see cref="Skill_Type"/>; 0 for all abilities.</param>
    public SkillSpAbConfig GetTotalSkillByBranch(int branch)
    {
        if (dicSkillConfig.TryGetValue(branch, out var total))
            return total;
        total = new SkillSpAbConfig();
        foreach (var ability in Tables.configSkillSpAb.records)
            if (branch == AllBranches || (ability.tree == AbilityTree && ability.branch == branch))
                AddConfig(total, ability);
        return dicSkillConfig[branch] = total;
    }

    public SkillSpAbConfig GetTotalSkill() => GetTotalSkillByBranch(AllBranches);
    public SkillSpAbConfig GetTotalIceSkill() => GetTotalSkillByBranch((int)Skill_Type.Ice);

    /// <summary>Sums have the type of their column, so they wrap around on overflow.</summary>
    public void AddConfig(SkillSpAbConfig configTotal, SkillSpAbConfig config)
    {
        configTotal.totalDam += config.totalDam;
        configTotal.areaOfEffect += config.areaOfEffect;
        configTotal.numChain += config.numChain;
        configTotal.timeAlive += config.timeAlive;
        configTotal.damPerSecond += config.damPerSecond;
        configTotal.HP += config.HP;
        configTotal.specialEff += config.specialEff;
    }
}
