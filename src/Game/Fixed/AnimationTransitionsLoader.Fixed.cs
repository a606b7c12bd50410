namespace QProject;

public sealed partial class AnimationTransitionsLoader
{
    /// <summary>The transitions that may leave a state by their ids, as the table has them; null when nothing does.</summary>
    public Dictionary<int, AnimationTransitionData>? GetDictionaryTransitionOfState(int stateID)
    {
        if (stateID < 0)
            return null;
        var found = transData.Where(transition => transition.sourceStateID == stateID || transition.sourceStateID == AnimConst.ANIM_ANY_STATE)
            .ToDictionary(static transition => transition.id);
        return found.Count > 0 ? found : null;
    }
}
