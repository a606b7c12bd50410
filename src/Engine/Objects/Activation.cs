namespace Morvane.Engine;

/// <summary>Calls the lifecycle callbacks of components: created and removed once each, enabled and disabled in pairs.</summary>
static class Activation
{
    /// <summary>Calls the lifecycle callbacks that the component's current state requires.</summary>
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

    /// <summary>Creates all components before it enables the first, so that OnEnabled can rely on its neighbours.</summary>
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
        if (component.IsRegistered || !component.IsActive)
            return;
        component.IsRegistered = true;
        World.Current.Register(component);
        component.SetRegistered(true);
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
        if (!component.IsRegistered)
            return;
        component.IsRegistered = false;
        World.Current.Unregister(component);
        component.SetRegistered(false);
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
        component.SceneObject.Detach(component);
    }
}
