using System.Collections;
using System.Numerics;

namespace Morvane.Engine;

/// <summary>Copies a tree of objects. References inside the tree lead to the copies, all others stay as they are.</summary>
static class Copying
{
    public static SceneObject Copy(SceneObject original, Transform? parent, (Vector3 Position, Quaternion Rotation)? pose)
    {
        if (original.IsDestroyed)
            throw new InvalidOperationException($"{original.Name} is destroyed and cannot be copied.");
        var copies = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        // The root stays inactive until every field is set, so that no component wakes too early.
        var copy = Build(original, null, copies);
        copy.Name = original.Name + "(Clone)";
        foreach (var (from, to) in copies.ToArray())
            if (from is Component component)
                CopySettings(component, to, copies);
        if (parent.OrNull() is { } validParent)
            copy.Transform.SetParent(validParent, keepWorld: false);
        if (pose is var (position, rotation))
            copy.Transform.SetPose(position, rotation);
        copy.SetActive(original.ActiveSelf);
        return copy;
    }

    static SceneObject Build(SceneObject original, Transform? parent, Dictionary<object, object> copies)
    {
        var copy = new SceneObject(original.Name, parent, active: parent is not null && original.ActiveSelf)
        {
            Tag = original.Tag,
            Layer = original.Layer,
        };
        copies[original] = copy;
        copies[original.Transform] = copy.Transform;
        copy.Transform.LocalPosition = original.Transform.LocalPosition;
        copy.Transform.LocalRotation = original.Transform.LocalRotation;
        copy.Transform.LocalScale = original.Transform.LocalScale;
        foreach (var component in original.Components)
            if (component is not Transform)
                copies[component] = copy.Attach(component.GetType());
        foreach (var child in original.Transform)
            Build(child.SceneObject, copy.Transform, copies);
        return copy;
    }

    static void CopySettings(object from, object to, Dictionary<object, object> copies)
    {
        if (from is Transform)
            return;
        foreach (var setting in Settings.Of(from.GetType()))
            setting.Set(to, CopyValue(setting.Get(from), copies));
        (from as ICopyCallback)?.OnCopied(to);
    }

    static object? CopyValue(object? value, Dictionary<object, object> copies)
    {
        switch (value)
        {
            case null or string or ValueType:
                return value;
            case Destroyable destroyable:
                return copies.GetValueOrDefault(destroyable) ?? destroyable;
            case Array array:
            {
                var copy = (Array)array.Clone();
                if (!array.GetType().GetElementType()!.IsValueType)
                    for (int i = 0; i < copy.Length; i++)
                        copy.SetValue(CopyValue(copy.GetValue(i), copies), i);
                return copy;
            }
            case IList list when value.GetType().IsGenericType:
            {
                var copy = (IList)Activator.CreateInstance(value.GetType())!;
                foreach (var item in list)
                    copy.Add(CopyValue(item, copies));
                return copy;
            }
        }
        if (!Settings.IsPartOfComponent(value.GetType()))
            return value;                           // shared data: a table row, a mesh, an image
        if (copies.TryGetValue(value, out var existing))
            return existing;
        var partCopy = Activator.CreateInstance(value.GetType())!;
        copies[value] = partCopy;
        CopySettings(value, partCopy, copies);
        return partCopy;
    }
}

/// <summary>Implemented by components whose copies need more than their settings.</summary>
public interface ICopyCallback
{
    void OnCopied(object copy);
}
