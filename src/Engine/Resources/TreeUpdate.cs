namespace Morvane.Engine;

/// <summary>
/// Updates an existing object tree after its template has changed. Only what differs between the two versions of the file is
/// changed; everything else keeps the state that the game has given it.
/// </summary>
sealed class TreeUpdate(ObjectPlan oldRoot, ObjectPlan newRoot, Blueprint blueprint)
{
    readonly TemplateIndex index = new(newRoot);
    readonly BuiltTree tree = new(blueprint.Objects.Count, blueprint.ComponentCount);
    readonly HashSet<(int Component, Setting)> changed = [];
    readonly List<(SceneObject, ObjectPlan)> created = [];
    readonly List<Component> added = [];

    public void Apply(SceneObject root) => Apply(() => Update(oldRoot, newRoot, root));

    /// <summary>A scene's children are root objects. After a scene change, only those kept across scenes remain.</summary>
    public void ApplyToScene(bool isCurrent) => Apply(() => UpdateChildren(oldRoot, newRoot, null, isCurrent));

    void Apply(Action update)
    {
        update();
        foreach (var assignment in blueprint.Assignments)
            if (changed.Contains((assignment.Component, assignment.Setting)))
                Blueprint.Assign(assignment, tree);
        foreach (var component in tree.Components)
            (component as Widget)?.Invalidate();
        foreach (var component in added)
            if (component.SceneObject.ActiveInHierarchy)
                Activation.Refresh(component);
        foreach (var (sceneObject, plan) in created)
            sceneObject.SetActive(plan.IsActive);
    }

    void Update(ObjectPlan old, ObjectPlan updated, SceneObject sceneObject)
    {
        tree.Objects[index.Objects[updated]] = sceneObject;
        if (updated.Position != old.Position)
            sceneObject.Transform.LocalPosition = updated.Position;
        if (updated.EulerAngles != old.EulerAngles)
            sceneObject.Transform.LocalEulerAngles = updated.EulerAngles;
        if (updated.Scale != old.Scale)
            sceneObject.Transform.LocalScale = updated.Scale;
        if (updated.IsActive != old.IsActive)
            sceneObject.SetActive(updated.IsActive);
        if (updated.Layer != old.Layer)
            sceneObject.Layer = updated.Layer;
        if (updated.Tag != old.Tag)
            sceneObject.Tag = updated.Tag;
        UpdateComponents(old, updated, sceneObject);
        UpdateChildren(old, updated, sceneObject);
    }

    void UpdateComponents(ObjectPlan old, ObjectPlan updated, SceneObject sceneObject)
    {
        var (remainingPlans, remainingComponents) = (old.Components.ToList(), sceneObject.Components.ToList());
        foreach (var plan in updated.Components)
        {
            var oldComponent = RemoveFirst(remainingPlans, plan.Type, static plan => plan.Type);
            var component = oldComponent != null
                ? RemoveFirst(remainingComponents, plan.Type, static component => component.GetType())
                : sceneObject.Attach(plan.Type);
            if (component == null)
                continue;                           // the game has removed it
            if (oldComponent == null)
                added.Add(component);
            tree.Components[index.Components[plan]] = component;
            Compare(oldComponent, plan, component);
        }
        foreach (var removed in remainingPlans)
            RemoveFirst(remainingComponents, removed.Type, static component => component.GetType())?.Destroy();
    }

    void Compare(ComponentPlan? old, ComponentPlan updated, Component component)
    {
        foreach (var (name, (setting, value, _)) in updated.Settings)
            if (old == null || !old.Settings.TryGetValue(name, out var oldSetting) || !oldSetting.Value.Equals(value))
                changed.Add((index.Components[updated], setting));
        if (old == null || old.Settings.Keys.All(updated.Settings.ContainsKey))
            return;
        // A setting that was removed from the file gets the default value from the code.
        var defaults = Activator.CreateInstance(updated.Type)!;
        foreach (var (name, (setting, _, _)) in old.Settings)
            if (!updated.Settings.ContainsKey(name))
                try
                {
                    setting.Set(component, setting.Get(defaults));
                }
                catch (Exception error)
                {
                    Log.Error(component, error.InnerException ?? error);
                }
    }

    /// <param name="parent">Null for the root objects of a scene.</param>
    /// <param name="isCurrent">False for the root objects of an earlier scene, to which no new ones are added.</param>
    void UpdateChildren(ObjectPlan old, ObjectPlan updated, SceneObject? parent, bool isCurrent = true)
    {
        var remainingPlans = old.Children.ToList();
        List<SceneObject> remainingObjects = parent is null
            ? [.. World.Current.Roots.Where(root => isCurrent || root.KeepAcrossScenes)]
            : [.. parent.Transform.Children.Select(child => child.SceneObject)];
        for (int siblingIndex = 0; siblingIndex < updated.Children.Count; siblingIndex++)
        {
            var plan = updated.Children[siblingIndex];
            if (RemoveFirst(remainingPlans, plan.Name, static plan => plan.Name) is not { } oldChild)
            {
                if (isCurrent)
                    CreateObject(plan, parent, siblingIndex);
            }
            else if (RemoveFirst(remainingObjects, plan.Name, static child => child.Name) is { } sceneObject)
                Update(oldChild, plan, sceneObject);
        }
        foreach (var removed in remainingPlans)
            RemoveFirst(remainingObjects, removed.Name, static child => child.Name)?.Destroy();
    }

    void CreateObject(ObjectPlan plan, SceneObject? parent, int siblingIndex)
    {
        var sceneObject = new SceneObject(plan.Name, parent?.Transform, active: false);
        sceneObject.Transform.SiblingIndex = siblingIndex;
        created.Add((sceneObject, plan));
        Update(new ObjectPlan { IsActive = plan.IsActive }, plan, sceneObject);
    }

    /// <summary>Removes and returns the first item with this key, so that two with the same name are each found once.</summary>
    static T? RemoveFirst<T, TKey>(List<T> list, TKey key, Func<T, TKey> getKey) where T : class
    {
        int index = list.FindIndex(item => Equals(getKey(item), key));
        if (index < 0)
            return null;
        var found = list[index];
        list.RemoveAt(index);
        return found;
    }
}
