namespace QProject;

public sealed partial class ConfigTutorial
{
    public List<TutorialConfig> GetAllConfig() => records;
}
