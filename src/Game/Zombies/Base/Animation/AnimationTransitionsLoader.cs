using Morvane.Engine;

namespace QProject;

/// <summary>The transitions of a set, in the order in which they are tried.</summary>
public sealed partial class AnimationTransitionsLoader(int globalSateIdx, AnimationLoader loader)
{
    /// <summary>Ids of the transitions that can leave a state, by the id of the state. Filled on demand.</summary>
    readonly Dictionary<int, List<int>> candidates = [];

    public int globalSateIdx = globalSateIdx;
    public List<AnimationTransitionData> transData = [];
    public Dictionary<int, AnimationConditions> transCon = [];
    public List<int> listAnyStateTransID = [];

    public int count => transData.Count;

    public void LoadAllTransition(string path)
    {
        if (path == AnimConst.NoFile)
            return;
        var rows = AnimationLoader.ReadTable<TransitionData, TransitionDataRecord>(path);
        if (rows.Count == 0)
            return;
        UnLoad();
        foreach (var row in rows)
            transData.Add(new AnimationTransitionData
            {
                id = row.id,
                sourceStateID = row.sourceStateID,
                destStateID = row.destStateID,
                condition = row.condition,
                playMode = row.playMode switch { "Blend" => AnimPlayMode.Blend, "Play" => AnimPlayMode.Play, _ => AnimPlayMode.CrossFade },
                fadeLength = row.fadeLength,
            });
        foreach (var transition in transData)
            Parse(transition, path);
    }

    /// <summary>A transition that cannot be parsed is logged and never taken. The others still work.</summary>
    void Parse(AnimationTransitionData transition, string path)
    {
        if (transition.sourceStateID == AnimConst.ANIM_ANY_STATE)
            listAnyStateTransID.Add(transition.id);
        try
        {
            if (!IsState(transition.destStateID))
                throw new FormatException($"there is no state {transition.destStateID}");
            var conditions = new AnimationConditions(this, transition);
            conditions.Check(loader.animVars);
            transCon.Add(transition.id, conditions);
        }
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentException or InvalidOperationException)
        {
            Log.Error($"{path}: transition {transition.id} ({transition.condition}): {error.Message}");
            transCon.TryAdd(transition.id, AnimationConditions.Never);
        }
    }

    bool IsState(int id) => loader.animStates[globalSateIdx] is not { } states || (id >= 0 && id < states.count);

    /// <summary>
    /// Returns the transitions that can leave a state: first those from any state, then its own, each in table order.
    /// </summary>
    public List<int> GetListTransitionOfState(int stateID)
    {
        if (!candidates.TryGetValue(stateID, out var ids))
        {
            candidates[stateID] = ids = [.. listAnyStateTransID];
            foreach (var transition in transData)
                if (transition.sourceStateID == stateID)
                    ids.Add(transition.id);
        }
        return ids;
    }

    /// <summary>Seconds that the clip of a state lasts.</summary>
    public float GetStateTime(int stateID) =>
        loader.animStates[globalSateIdx] is { } states && stateID >= 0 && stateID < states.count
            ? GetClipTime(states.stateData[stateID].animID)
            : 0;

    public float GetClipTime(int animID) =>
        loader.animMap[globalSateIdx] is { } map && animID >= 0 && animID < map.count ? map.animData[animID].clip?.Seconds ?? 0 : 0;

    public void UnLoad()
    {
        transData.Clear();
        transCon.Clear();
        listAnyStateTransID.Clear();
        candidates.Clear();
    }
}
