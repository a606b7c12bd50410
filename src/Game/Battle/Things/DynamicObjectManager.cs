namespace QProject;

/// <summary>Makes a scene ready for the fight when its cut scene is over.</summary>
public sealed class DynamicObjectManager : SingletonMono<DynamicObjectManager>
{
    public DynamicObjectBehavior[] dynamicObjects = [];

    public void UpdateObjectBehavior()
    {
        foreach (var thing in dynamicObjects)
            thing.UpdateBehavior();
    }
}
