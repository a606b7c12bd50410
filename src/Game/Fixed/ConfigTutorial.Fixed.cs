namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigTutorial
{
    public List<TutorialConfig> GetAllConfig() => records;
}
