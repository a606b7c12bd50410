namespace QProject;

/// <summary>
/// The animation tables of all zombies, loaded once and shared. Those of bosses are loaded with the first boss, and
/// unloaded when the player returns to the map.
/// </summary>
public sealed partial class AnimationLoader
{
    public AnimationVarsLoader? animVars;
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

    public void LoadAnimation(int g)
    {
        UnLoadAnimation(g);
        animMap[g] = new AnimationMapLoader(g);
        animMap[g]!.LoadAllAnimationInFile(AnimConst.animCof[g].animMapFilename);
    }

    public void LoadStates(int g)
    {
        UnLoadStates(g);
        animStates[g] = new AnimationStatesLoader(g);
        animStates[g]!.LoadAllState(AnimConst.animCof[g].animStateFilename);
    }

    public void LoadTransitions(int g)
    {
        UnLoadTransitions(g);
        animTrans[g] = new AnimationTransitionsLoader(g, this);
        animTrans[g]!.LoadAllTransition(AnimConst.animCof[g].animTransFilename);
    }

    public void UnLoadAllAnimation() => ForEach(isKept: false, UnLoadAnimation);

    public void UnLoadAllStates() => ForEach(isKept: false, UnLoadStates);

    public void UnLoadAllTransitions() => ForEach(isKept: false, UnLoadTransitions);

    public void UnLoadAnimation(int g)
    {
        animMap[g]?.UnLoad();
        animMap[g] = null;
    }

    public void UnLoadStates(int g)
    {
        animStates[g]?.UnLoad();
        animStates[g] = null;
    }

    public void UnLoadTransitions(int g)
    {
        animTrans[g]?.UnLoad();
        animTrans[g] = null;
    }

    static void ForEach(bool isKept, Action<int> action)
    {
        for (int g = 0; g < AnimConst.ANIM_NAME_OF_GLOBAL_STATE; g++)
            if (AnimConst.animCof[g].isNeedLoaded == isKept)
                action(g);
    }

    /// <summary>The rows of a table; none when it cannot be read.</summary>
    internal static List<TRow> ReadTable<TTable, TRow>(string path)
        where TTable : GConfigDataTable<TRow>, new() where TRow : class, new()
    {
        TTable? table = null;
        ConfigLoader.LoadDataConfig(ref table, path);
        return table?.records ?? [];
    }
}
