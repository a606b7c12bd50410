namespace Morvane.Engine;

/// <summary>Tells components that they are created, enabled, disabled or removed, each once and in pairs.</summary>
static class Activation
{
    /// <summary>Brings what a component was told in line with what it is now.</summary>
    public static void Refresh(Component component)
    {
        if (component.IsActive)
        {
            Create(component);
            Enable(component);
        }
        else
        {
            Disable(component);
        }
    }

    /// <summary>All are created before the first is enabled, so that neighbours find each other ready.</summary>
    public static void Wake(List<Component> components)
    {
        foreach (var component in components)
            if (component.SceneObject.ActiveInHierarchy)
                Create(component);
        foreach (var component in components)
            if (component.IsActive)
                Enable(component);
    }

    static void Create(Component component)
    {
        if (component.IsCreated || component.IsDestroyed)
            return;
        component.IsCreated = true;
        try
        {
            component.OnCreated();
        }
        catch (Exception error)
        {
            Log.Error(component, error);
        }
    }

    static void Enable(Component component)
    {
        if (component.IsEnabledTold || !component.IsActive)
            return;
        component.IsEnabledTold = true;
        World.Current.Join(component);
        component.Register(true);
        try
        {
            component.OnEnabled();
        }
        catch (Exception error)
        {
            Log.Error(component, error);
        }
    }

    public static void Disable(Component component)
    {
        if (!component.IsEnabledTold)
            return;
        component.IsEnabledTold = false;
        World.Current.Leave(component);
        component.Register(false);
        try
        {
            component.OnDisabled();
        }
        catch (Exception error)
        {
            Log.Error(component, error);
        }
    }

    public static void Remove(Component component)
    {
        if (component.IsDestroyed)
            return;
        component.StopAllRoutines();
        Disable(component);
        if (component.IsCreated)
            try
            {
                component.OnRemoved();
            }
            catch (Exception error)
            {
                Log.Error(component, error);
            }
        component.IsDestroyed = true;
        component.SceneObject.Forget(component);
    }
}
