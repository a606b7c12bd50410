namespace QProject;

/// <summary>Prepares the objects of a scene for the battle when its cut scene is over.</summary>
public sealed class DynamicObjectManager : SingletonMono<DynamicObjectManager>
{
    public DynamicObjectBehavior[] dynamicObjects = [];

    public void UpdateObjectBehavior()
    {
        foreach (var dynamicObject in dynamicObjects)
            dynamicObject.UpdateBehavior();
    }
}
