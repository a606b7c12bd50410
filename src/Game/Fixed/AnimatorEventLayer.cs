namespace QProject;

/// <summary>Names of the states and transitions of one layer of an animator, found by their hashes.</summary>
public sealed class AnimatorEventLayer
{
    public bool isListening = true;

    /// <summary>What an editor has set, a name for each key; gone once the names can be looked up.</summary>
    public int[]? _stateKeys, _transitionKeys;
    public string[]? _stateNames, _transitionNames;

    public Dictionary<int, string> stateNames { get; } = [];

    public Dictionary<int, string> transitionNames { get; } = [];

    /// <summary>The first name of a hash counts.</summary>
    public void MakeDictionaries()
    {
        Collect(stateNames, _stateKeys, _stateNames);
        Collect(transitionNames, _transitionKeys, _transitionNames);
        (_stateKeys, _stateNames, _transitionKeys, _transitionNames) = (null, null, null, null);
    }

    static void Collect(Dictionary<int, string> found, int[]? keys, string[]? names)
    {
        if (keys == null || names == null)
            return;
        found.Clear();
        foreach (var (key, name) in keys.Zip(names))
            found.TryAdd(key, name);
    }

    /// <summary>Empty for an unknown hash.</summary>
    public string GetStateName(int nameHash) => stateNames.GetValueOrDefault(nameHash, "");

    public string GetTransitionName(int nameHash) => transitionNames.GetValueOrDefault(nameHash, "");
}
