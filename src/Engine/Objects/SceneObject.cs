using System.Numerics;

namespace Morvane.Engine;

/// <summary>A named object in a scene: a transform and the components that give it looks and behaviour.</summary>
public sealed class SceneObject : Destroyable
{
    readonly List<Component> components = [];
    bool activeSelf = true;

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public int Layer { get; set; }
    public Transform Transform { get; }

    /// <summary>The object's own switch. It is active in the scene only if all its parents are active, too.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>Whether this object and all its parents are switched on.</summary>
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>Set on a root object to keep it, with everything below it, when another scene is loaded.</summary>
    public bool KeepAcrossScenes { get; set; }

    public IReadOnlyList<Component> Components => components;

    /// <summary>The enabled rigid body on this object, cached because every collider below looks it up.</summary>
    internal RigidBody? Body;

    /// <summary>Callbacks overridden by any component that this object has ever had.</summary>
    internal Callbacks Callbacks { get; private set; }

    public SceneObject(string name, Transform? parent = null, bool active = true) : this(name, active)
    {
        if (parent.OrNull() is { } validParent)
            validParent.AddNewChild(Transform);
        else
            World.Current.Roots.Add(this);
        UpdateActiveState();
    }

    SceneObject(string name, bool active)
    {
        Name = name;
        activeSelf = active;
        Transform = new Transform { SceneObject = this };
        components.Add(Transform);
    }

    /// <summary>
    /// Creates an inactive object outside all scenes. Objects below it cannot be found and never wake.
    /// Thread-safe, because no scene is involved.
    /// </summary>
    internal static SceneObject CreateInactiveParent() => new("Templates", active: false);

    /// <summary>
    /// Switches this object on or off. The objects below it keep their own switches, but are active only while all their
    /// parents are.
    /// </summary>
    public void SetActive(bool active)
    {
        if (activeSelf == active || IsDestroyed)
            return;
        activeSelf = active;
        UpdateActiveState();
    }

    /// <summary>Activates or deactivates this object and every object below it.</summary>
    public void SetActiveWithChildren(bool active)
    {
        // Sets the switches of the children while the object is inactive, so that they all wake together.
        if (!active)
            SetActive(false);
        foreach (var child in Transform)
            child.SceneObject.SetActiveSelfWithChildren(active);
        if (!active)
            return;
        SetActive(true);
        UpdateActiveStateOfChildren();              // SetActive does nothing if the object was active already
    }

    void UpdateActiveStateOfChildren()
    {
        for (int i = 0; i < Transform.ChildCount; i++)
        {
            Transform.GetChild(i).SceneObject.UpdateActiveState();
            Transform.GetChild(i).SceneObject.UpdateActiveStateOfChildren();
        }
    }

    void SetActiveSelfWithChildren(bool active)
    {
        activeSelf = active;
        foreach (var child in Transform)
            child.SceneObject.SetActiveSelfWithChildren(active);
    }

    public void SetLayerWithChildren(int layer)
    {
        Layer = layer;
        foreach (var child in Transform)
            child.SceneObject.SetLayerWithChildren(layer);
    }

    /// <inheritdoc cref="AddComponent(Type)"/>
    public T AddComponent<T>() where T : Component, new() => (T)AddComponent(typeof(T));

    /// <summary>
    /// Adds a component, and calls its OnCreated before it returns. On an inactive object, OnCreated is called when the
    /// object first becomes active.
    /// </summary>
    public Component AddComponent(Type type)
    {
        var component = Attach(type);
        if (ActiveInHierarchy)
            Activation.Refresh(component);
        return component;
    }

    /// <summary>Adds a component that is enabled later, together with its neighbours.</summary>
    internal Component Attach(Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        component.SceneObject = this;
        components.Add(component);
        Callbacks |= component.Callbacks.Overridden;
        component.OnAttached();
        return component;
    }

    /// <summary>
    /// Returns the first component of the object that is a T, which can be a class or an interface; null if there is none.
    /// </summary>
    public T? GetComponent<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found)
                return found;
        return null;
    }

    public Component? GetComponent(Type type)
    {
        foreach (var component in components)
            if (type.IsInstanceOfType(component))
                return component;
        return null;
    }

    public T GetOrAddComponent<T>() where T : Component, new() => GetComponent<T>() ?? AddComponent<T>();

    public void GetComponents<T>(List<T> into) where T : class
    {
        foreach (var component in components)
            if (component is T found)
                into.Add(found);
    }

    /// <summary>
    /// Returns the first T on the object or below it, searching depth first. Skips inactive objects by default.
    /// </summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy)
            return null;
        if (GetComponent<T>() is { } own)
            return own;
        foreach (var child in Transform)
            if (child.SceneObject.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>Returns every T on the object and below it. Skips inactive objects by default.</summary>
    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        GetComponentsInChildren(found, includeInactive);
        return found;
    }

    public void GetComponentsInChildren<T>(List<T> into, bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy)
            return;
        GetComponents(into);
        foreach (var child in Transform)
            child.SceneObject.GetComponentsInChildren(into, includeInactive);
    }

    /// <summary>Returns the first T on the object or its parents, the nearest first; null if there is none.</summary>
    public T? GetComponentInParent<T>() where T : class
    {
        for (var current = Transform; current is not null; current = current.Parent)
            if (current.SceneObject.GetComponent<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>
    /// Calls the method of this name on every component that has one marked as a message, even if the
    /// object is inactive. Returns false if none has.
    /// </summary>
    public bool Send(string message) => Messages.Send(this, message);

    /// <inheritdoc cref="Send(string)"/>
    public bool Send<T>(string message, T argument) => Messages.Send(this, message, argument);

    /// <summary>
    /// Creates a deep copy named "…(Clone)". It takes over the settings of the components, but not their runtime state.
    /// </summary>
    public SceneObject Copy(Transform? parent = null) => Copying.Copy(this, parent, null);

    /// <summary>Creates a deep copy named "…(Clone)", and places it in world space.</summary>
    public SceneObject Copy(Vector3 position, Quaternion rotation, Transform? parent = null) =>
        Copying.Copy(this, parent, (position, rotation));

    /// <summary>Destroys the object and everything below it at the end of the frame. Until then it still exists.</summary>
    public void Destroy() => World.Current.DestroyLater(this);

    /// <summary>Destroys the object after this many seconds of game time.</summary>
    public void Destroy(float after) => World.Current.DestroyLater(this, after);

    /// <summary>Destroys the object and everything below it immediately.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        SetActive(false);
        RemoveAll();
        Transform.Detach();
    }

    void RemoveAll()
    {
        for (int i = Transform.ChildCount - 1; i >= 0; i--)
            Transform.GetChild(i).SceneObject.RemoveAll();
        for (int i = components.Count - 1; i > 0; i--)      // the first one is the transform
            Activation.Remove(components[i]);
        Transform.IsDestroyed = true;
        IsDestroyed = true;
    }

    /// <summary>What the user interface draws and hit-tests here; null on most objects.</summary>
    internal WidgetNode? WidgetNode { get; set; }

    internal void Detach(Component component) => components.Remove(component);

    /// <summary>
    /// Updates whether this object and those below it are active in the scene, and calls the lifecycle callbacks.
    /// </summary>
    internal void UpdateActiveState()
    {
        bool active = activeSelf && (Transform.Parent is null || Transform.Parent.SceneObject.ActiveInHierarchy);
        if (active == ActiveInHierarchy)
            return;
        var changed = World.Current.RentList();
        SetActiveInHierarchy(active, changed);
        if (active)
            Activation.Wake(changed);
        else
            foreach (var component in changed)
            {
                component.StopAllRoutines();
                Activation.Disable(component);
            }
        World.Current.ReturnList(changed);
    }

    /// <summary>Turns the children into root objects, wakes them together, and destroys this object.</summary>
    internal void ReleaseChildren()
    {
        var woken = World.Current.RentList();
        while (Transform.ChildCount > 0)
        {
            var child = Transform.GetChild(0);
            child.Detach();
            World.Current.Roots.Add(child.SceneObject);
            if (child.SceneObject.activeSelf)
                child.SceneObject.SetActiveInHierarchy(true, woken);
        }
        DestroyNow();
        Activation.Wake(woken);
        World.Current.ReturnList(woken);
    }

    void SetActiveInHierarchy(bool active, List<Component> changed)
    {
        ActiveInHierarchy = active;
        changed.AddRange(components);
        foreach (var child in Transform)
            if (child.SceneObject.activeSelf)
                child.SceneObject.SetActiveInHierarchy(active, changed);
    }

    /// <summary>The first active object of this name or path ("System/Pool") in any scene.</summary>
    public static SceneObject? Find(string path) => World.Current.Find(path);

    public static SceneObject? FindWithTag(string tag) => World.Current.FindWithTag(tag);

    /// <summary>The first active component that is a T in any scene.</summary>
    public static T? FindFirst<T>() where T : class => World.Current.FindFirst<T>();

    /// <summary>Returns every T in all scenes. Skips inactive objects by default.</summary>
    public static List<T> FindAll<T>(bool includeInactive = false) where T : class =>
        World.Current.FindAll<T>(includeInactive);

    public override string ToString() =>
        Transform.Parent is null ? Name : $"{Transform.Parent.SceneObject}/{Name}";
}
