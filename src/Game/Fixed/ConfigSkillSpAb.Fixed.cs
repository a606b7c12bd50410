namespace QProject;

public sealed partial class ConfigSkillSpAb
{
    public SkillSpAbConfig? GetFireSpAb(int tree, int branch, int leaf, int level) =>
        GetFireSpAb($"{tree}_{branch}_{leaf}", level);

    /// <param name="key">Tree, branch and leaf, joined by "_".</param>
    public SkillSpAbConfig? GetFireSpAb(string key, int level)
    {
        if (!dicData.ContainsKey(key))
            foreach (var row in records)
            {
                if (!dicData.TryGetValue(Key(row), out var levels))
                    dicData[Key(row)] = levels = [];
                levels[row.level] = row;
            }
        return dicData.GetValueOrDefault(key)?.GetValueOrDefault(level);
    }

    public List<SkillSpAbConfig> GetSpAbDefaultGraph() => records.FindAll(row => row.level == 1);

    /// <summary>Returns the abilities of a new player: "1_2_0:1;" is level 1 of a node.</summary>
    public string GetSpAbDefaultData() =>
        string.Concat(records.Where(row => row.isDefault == 1).Select(row => $"{Key(row)}:{row.level};"));

    static string Key(SkillSpAbConfig row) => $"{row.tree}_{row.branch}_{row.leaf}";
}
