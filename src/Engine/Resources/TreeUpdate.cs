namespace Morvane.Engine;

/// <summary>
/// Updates an existing object tree after its template has changed. Only what differs between the two versions of the file is
/// changed; everything else keeps the state that the game has given it.
/// </summary>
sealed class TreeUpdate(ObjectPlan before, ObjectPlan after, Blueprint blueprint)
{
    readonly TemplateIndex index = new(after);
    readonly BuiltTree tree = new(blueprint.Objects.Count, blueprint.ComponentCount);
    readonly HashSet<(int Component, Setting)> changed = [];
    readonly List<(SceneObject, ObjectPlan)> made = [];
    readonly List<Component> added = [];

    public void Apply(SceneObject root) => Apply(() => Update(before, after, root));

    /// <summary>A scene's children are root objects. After a scene change, only those kept across scenes remain.</summary>
    public void ApplyToScene(bool isCurrent) => Apply(() => UpdateChildren(before, after, null, isCurrent));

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
        foreach (var (sceneObject, plan) in made)
            sceneObject.SetActive(plan.IsActive);
    }

    void Update(ObjectPlan old, ObjectPlan now, SceneObject living)
    {
        tree.Objects[index.Objects[now]] = living;
        if (now.At != old.At)
            living.Transform.LocalPosition = now.At;
        if (now.Turn != old.Turn)
            living.Transform.LocalEulerAngles = now.Turn;
        if (now.Scale != old.Scale)
            living.Transform.LocalScale = now.Scale;
        if (now.IsActive != old.IsActive)
            living.SetActive(now.IsActive);
        if (now.Layer != old.Layer)
            living.Layer = now.Layer;
        if (now.Tag != old.Tag)
            living.Tag = now.Tag;
        UpdateComponents(old, now, living);
        UpdateChildren(old, now, living);
    }

    void UpdateComponents(ObjectPlan old, ObjectPlan now, SceneObject living)
    {
        var (left, alive) = (old.Components.ToList(), living.Components.ToList());
        foreach (var plan in now.Components)
        {
            var known = Take(left, plan.Type, static plan => plan.Type);
            var component = known != null ? Take(alive, plan.Type, static component => component.GetType()) : living.Attach(plan.Type);
            if (component == null)
                continue;                           // the game has removed it
            if (known == null)
                added.Add(component);
            tree.Components[index.Components[plan]] = component;
            Compare(known, plan, component);
        }
        foreach (var dropped in left)
            Take(alive, dropped.Type, static component => component.GetType())?.Destroy();
    }

    void Compare(ComponentPlan? old, ComponentPlan now, Component component)
    {
        foreach (var (name, (setting, value, _)) in now.Settings)
            if (old == null || !old.Settings.TryGetValue(name, out var known) || !known.Value.Equals(value))
                changed.Add((index.Components[now], setting));
        if (old == null || old.Settings.Keys.All(now.Settings.ContainsKey))
            return;
        // A setting that was removed from the file gets the default value from the code.
        var plain = Activator.CreateInstance(now.Type)!;
        foreach (var (name, (setting, _, _)) in old.Settings)
            if (!now.Settings.ContainsKey(name))
                try
                {
                    setting.Set(component, setting.Get(plain));
                }
                catch (Exception error)
                {
                    Log.Error(component, error.InnerException ?? error);
                }
    }

    void UpdateChildren(ObjectPlan old, ObjectPlan now, SceneObject? parent, bool isThere = true)
    {
        var left = old.Children.ToList();
        List<SceneObject> alive = parent is null ? [.. World.Current.Roots.Where(root => isThere || root.KeepAcrossScenes)] : [.. parent.Transform.Children.Select(child => child.SceneObject)];
        for (int index = 0; index < now.Children.Count; index++)
        {
            var plan = now.Children[index];
            if (Take(left, plan.Name, static plan => plan.Name) is not { } known)
            {
                if (isThere)
                    Make(plan, parent, index);
            }
            else if (Take(alive, plan.Name, static child => child.Name) is { } living)
                Update(known, plan, living);
        }
        foreach (var dropped in left)
            Take(alive, dropped.Name, static child => child.Name)?.Destroy();
    }

    void Make(ObjectPlan plan, SceneObject? parent, int index)
    {
        var fresh = new SceneObject(plan.Name, parent?.Transform, active: false);
        fresh.Transform.SiblingIndex = index;
        made.Add((fresh, plan));
        Update(new ObjectPlan { IsActive = plan.IsActive }, plan, fresh);
    }

    /// <summary>Removes and returns the first item with this key, so that two with the same name are each found once.</summary>
    static T? Take<T, TKey>(List<T> list, TKey key, Func<T, TKey> keyOf) where T : class
    {
        int index = list.FindIndex(item => Equals(keyOf(item), key));
        if (index < 0)
            return null;
        var found = list[index];
        list.RemoveAt(index);
        return found;
    }
}
