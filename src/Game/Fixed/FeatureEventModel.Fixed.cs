namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class FeatureEventModel
{
    public static FeatureEventModel GetInstance() => instance;
}
