using System.Collections;

namespace Morvane.Engine;

/// <summary>The value that a setting gets in each new object tree.</summary>
abstract class PlannedValue
{
    public abstract object? Create(BuiltTree tree);

    /// <summary>A value that all object trees share: a number, a text, a resource.</summary>
    public sealed class Shared(object? value) : PlannedValue
    {
        public object? Value => value;

        public override object? Create(BuiltTree tree) => value;
    }

    public sealed class ObjectReference(int index) : PlannedValue
    {
        public override object? Create(BuiltTree tree) => tree.Objects[index];
    }

    public sealed class TransformReference(int index) : PlannedValue
    {
        public override object? Create(BuiltTree tree) => tree.Objects[index]?.Transform;
    }

    public sealed class ComponentReference(int index) : PlannedValue
    {
        public override object? Create(BuiltTree tree) => tree.Components[index];
    }

    /// <summary>The object of another template, which will be copied.</summary>
    public sealed class TemplateReference(Template template, Type type) : PlannedValue
    {
        public override object? Create(BuiltTree tree) =>
            type == typeof(SceneObject) ? template.Original : template.Original.GetComponent(type);
    }

    /// <summary>An array or a list, created separately for each tree.</summary>
    public sealed class List(Type item, bool isArray, PlannedValue[] items) : PlannedValue
    {
        readonly Type list = typeof(List<>).MakeGenericType(item);

        public override object Create(BuiltTree tree)
        {
            var created = isArray ? Array.CreateInstance(item, items.Length) : (IList)Activator.CreateInstance(list)!;
            for (int i = 0; i < items.Length; i++)
                if (isArray)
                    created[i] = items[i].Create(tree);
                else
                    created.Add(items[i].Create(tree));
            return created;
        }
    }

    /// <summary>An object of a plain class with its own settings, created separately for each tree.</summary>
    public sealed class Part(Type type, (Setting Setting, PlannedValue Value)[] settings) : PlannedValue
    {
        public override object Create(BuiltTree tree)
        {
            var part = Activator.CreateInstance(type)!;
            foreach (var (setting, value) in settings)
                setting.Set(part, value.Create(tree));
            return part;
        }
    }

    /// <summary>A dictionary, created separately for each tree.</summary>
    public sealed class Table(Type type, (object Key, PlannedValue Value)[] rows) : PlannedValue
    {
        public override object Create(BuiltTree tree)
        {
            var table = (IDictionary)Activator.CreateInstance(type)!;
            foreach (var (key, value) in rows)
                table[key] = value.Create(tree);
            return table;
        }
    }
}
