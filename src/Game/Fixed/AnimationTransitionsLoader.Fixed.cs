namespace QProject;

public sealed partial class AnimationTransitionsLoader
{
    /// <summary>Returns the transitions that can leave a state, by their ids in the table; null if there are none.</summary>
    public Dictionary<int, AnimationTransitionData>? GetDictionaryTransitionOfState(int stateID)
    {
        if (stateID < 0)
            return null;
        var found = transData.Where(transition => transition.sourceStateID == stateID || transition.sourceStateID == AnimConst.ANIM_ANY_STATE)
            .ToDictionary(static transition => transition.id);
        return found.Count > 0 ? found : null;
    }
}
