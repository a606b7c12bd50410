using Morvane.Engine;

namespace QProject;

/// <summary>The states of a set, by id. The first one is the initial state.</summary>
public sealed partial class AnimationStatesLoader(int globalSateIdx)
{
    readonly Dictionary<AnimationStateType, List<int>> byType = [];
    public AnimationStateData[] stateData = [];
    public int defaultState = -1;

    public int count => stateData.Length;

    public void LoadAllState(string path)
    {
        if (path == AnimConst.NoFile)
            return;
        var rows = AnimationLoader.ReadTable<StateData, StateDataRecord>(path);
        if (rows.Count == 0)
            return;
        stateData = new AnimationStateData[rows.Count];
        foreach (var row in rows)
            Add(row, path);
        for (int id = 0; id < stateData.Length; id++)
            stateData[id] ??= new AnimationStateData { id = id, name = "" };
        defaultState = 0;
        byType.Clear();
    }

    void Add(StateDataRecord row, string path)
    {
        if (row.id < 0 || row.id >= stateData.Length)
        {
            Log.Error($"{path}: the state {row.name} has the number {row.id}; {stateData.Length} states have 0 to {stateData.Length - 1}");
            return;
        }
        var state = new AnimationStateData { id = row.id, name = row.name, animID = row.animID };
        try
        {
            state.ReadType(row.type);
        }
        catch (FormatException error)
        {
            Log.Error($"{path}: state {row.id}, {row.name}: {error.Message}");
        }
        stateData[row.id] = state;
    }

    /// <summary>The ids of all states of a type, ascending.</summary>
    public IReadOnlyList<int> GetListStateType(AnimationStateType type)
    {
        if (!byType.TryGetValue(type, out var ids))
        {
            byType[type] = ids = [];
            foreach (var state in stateData)
                if (state.type == type && type != AnimationStateType.None)
                    ids.Add(state.id);
        }
        return ids;
    }

    public void UnLoad() => (stateData, defaultState) = ([], -1);
}
