namespace QProject;

/// <summary>Constants of the animation tables.</summary>
public static class AnimConst
{
    /// <summary>The source of transitions that can leave any state.</summary>
    public const int ANIM_ANY_STATE = -1;

    /// <summary>Number of animation sets.</summary>
    public const int ANIM_NAME_OF_GLOBAL_STATE = 13;

    /// <summary>Replaces the path if a set has no such table.</summary>
    public const string NoFile = "empty";

    public const string animVarFilename = "Config/Animation/Variables";

    /// <summary>By <see cref="AnimGlobalState"/>.</summary>
    public static readonly AnimConfig[] animCof = [.. Enum.GetValues<AnimGlobalState>().Select(CreateConfig)];

    static AnimConfig CreateConfig(AnimGlobalState set)
    {
        string prefix = $"Config/Animation/{set}_";
        bool isBoss = set is AnimGlobalState.Boss or AnimGlobalState.Troll or AnimGlobalState.Butcher;
        return set == AnimGlobalState.Fly
            ? new AnimConfig(NoFile, NoFile, NoFile, isNeedLoaded: true)
            : new AnimConfig(prefix + "Animations", prefix + "States", prefix + "Transitions", isNeedLoaded: !isBoss);
    }
}
