namespace QProject;

// The sums that battles read of the player's abilities, and small things that battles and menus share.
public sealed partial class QSystem
{
    const int AllBranches = 0, AbilityTree = 1;

    /// <summary>The ends of the options' slider.</summary>
    public float minSensitivity = 0.1f, maxSensitivity = 3;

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

    /// <summary>Takes over the slider's place, 0 to 1.</summary>
    public void SetSensitivity(float valueSlider) =>
        userData.sensitivity = minSensitivity + (maxSensitivity - minSensitivity) * valueSlider;

    public float GetValueSliderSen() => (userData.sensitivity - minSensitivity) / (maxSensitivity - minSensitivity);

    public float GetSensitivity() => userData.sensitivity;

    /// <summary>Seconds that a zombie takes to enter.</summary>
    public float TimePlayZombieAppear(AppearanceType type) => type switch
    {
        AppearanceType.Normal => 1,
        AppearanceType.ClimbUp or AppearanceType.Falldown => 4,
        AppearanceType.Jump_Tube or AppearanceType.Jump_Container => 5,
        AppearanceType.Jump or AppearanceType.CreepOut or AppearanceType.Jump_Lancan
            or (>= AppearanceType.Jump_Window_1 and <= AppearanceType.Jump_Window_4) => 3.5f,
        _ => 0,
    };

    public string ParseMinute(float second) => TwoDigits(second / 60);

    public string ParseSecond(float second) => TwoDigits(second % 60);

    public string ParseMilisecond(float second) => TwoDigits(second % 1 * 100);

    static string TwoDigits(float number) => (number < 10 ? "0" : "") + SavedText.Of((int)number);
}
