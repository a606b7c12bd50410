namespace QProject;

// What the player's abilities add up to.
public sealed partial class QSystem
{
    const int AllBranches = 0, AbilityTree = 1;

    /// <summary>Summed once a run for each branch asked for.</summary>
    public Dictionary<int, SkillSpAbConfig> dicSkillConfig = [];

    /// <summary>What all abilities of a branch add up to; branch 0 is all of them.</summary>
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
    public SkillSpAbConfig GetTotalIceSkill() => GetTotalSkillByBranch(2);

    /// <summary>Each sum keeps the width of its column and wraps around past it.</summary>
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
