namespace QProject;

/// <summary>Names of the states and transitions in one layer of an animator, by their hashes.</summary>
public sealed class AnimatorEventLayer
{
    public bool isListening = true;

    /// <summary>The names set in the editor, each with its key; null once the dictionaries have been created.</summary>
    public int[]? _stateKeys, _transitionKeys;
    public string[]? _stateNames, _transitionNames;

    public Dictionary<int, string> stateNames { get; } = [];

    public Dictionary<int, string> transitionNames { get; } = [];

    /// <summary>If a hash occurs more than once, its first name is used.</summary>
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

    /// <summary>Returns an empty text for an unknown hash.</summary>
    public string GetStateName(int nameHash) => stateNames.GetValueOrDefault(nameHash, "");

    public string GetTransitionName(int nameHash) => transitionNames.GetValueOrDefault(nameHash, "");
}
