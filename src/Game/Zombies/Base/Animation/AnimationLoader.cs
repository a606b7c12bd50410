namespace QProject;

/// <summary>
/// The animation tables of all zombies, loaded once and shared. Those of bosses are loaded with the first boss, and
/// unloaded when the player returns to the map.
/// </summary>
public sealed partial class AnimationLoader
{
    public AnimationVarsLoader? animVars;

    // Indexed by AnimGlobalState. Null for sets that are not loaded.
    public AnimationMapLoader?[] animMap = new AnimationMapLoader?[AnimConst.ANIM_NAME_OF_GLOBAL_STATE];
    public AnimationStatesLoader?[] animStates = new AnimationStatesLoader?[AnimConst.ANIM_NAME_OF_GLOBAL_STATE];
    public AnimationTransitionsLoader?[] animTrans = new AnimationTransitionsLoader?[AnimConst.ANIM_NAME_OF_GLOBAL_STATE];

    public void LoadAllVariables() => LoadVariables();

    public void LoadVariables()
    {
        animVars ??= new AnimationVarsLoader();
        animVars.UnLoad();
        animVars.LoadVariable(AnimConst.animVarFilename);
    }

    public void LoadAllAnimation() => ForEach(isKept: true, LoadAnimation);

    public void LoadAllStates() => ForEach(isKept: true, LoadStates);

    public void LoadAllTransitions() => ForEach(isKept: true, LoadTransitions);

    public void LoadAnimation(int setIndex)
    {
        UnLoadAnimation(setIndex);
        animMap[setIndex] = new AnimationMapLoader(setIndex);
        animMap[setIndex]!.LoadAllAnimationInFile(AnimConst.animCof[setIndex].animMapFilename);
    }

    public void LoadStates(int setIndex)
    {
        UnLoadStates(setIndex);
        animStates[setIndex] = new AnimationStatesLoader(setIndex);
        animStates[setIndex]!.LoadAllState(AnimConst.animCof[setIndex].animStateFilename);
    }

    public void LoadTransitions(int setIndex)
    {
        UnLoadTransitions(setIndex);
        animTrans[setIndex] = new AnimationTransitionsLoader(setIndex, this);
        animTrans[setIndex]!.LoadAllTransition(AnimConst.animCof[setIndex].animTransFilename);
    }

    // These unload the sets of bosses only.
    public void UnLoadAllAnimation() => ForEach(isKept: false, UnLoadAnimation);

    public void UnLoadAllStates() => ForEach(isKept: false, UnLoadStates);

    public void UnLoadAllTransitions() => ForEach(isKept: false, UnLoadTransitions);

    public void UnLoadAnimation(int setIndex)
    {
        animMap[setIndex]?.UnLoad();
        animMap[setIndex] = null;
    }

    public void UnLoadStates(int setIndex)
    {
        animStates[setIndex]?.UnLoad();
        animStates[setIndex] = null;
    }

    public void UnLoadTransitions(int setIndex)
    {
        animTrans[setIndex]?.UnLoad();
        animTrans[setIndex] = null;
    }

    /// <param name="isKept">Selects either the sets that stay loaded, or those that are loaded with the first boss.</param>
    static void ForEach(bool isKept, Action<int> action)
    {
        for (int setIndex = 0; setIndex < AnimConst.ANIM_NAME_OF_GLOBAL_STATE; setIndex++)
            if (AnimConst.animCof[setIndex].isNeedLoaded == isKept)
                action(setIndex);
    }

    /// <summary>The rows of a table; none if it cannot be read.</summary>
    internal static List<TRow> ReadTable<TTable, TRow>(string path)
        where TTable : GConfigDataTable<TRow>, new() where TRow : class, new()
    {
        TTable? table = null;
        ConfigLoader.LoadDataConfig(ref table, path);
        return table?.records ?? [];
    }
}
