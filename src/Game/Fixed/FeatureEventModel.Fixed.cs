namespace QProject;

public sealed partial class FeatureEventModel
{
    public static FeatureEventModel GetInstance() => instance;
}
