using System.Reflection;

namespace Morvane.Engine;

/// <summary>A field or property that templates may set and copies take over.</summary>
public sealed class Setting
{
    readonly FieldInfo? field;
    readonly PropertyInfo? property;

    public string Name { get; }
    public Type Type { get; }

    internal Setting(FieldInfo field) => (this.field, Name, Type) = (field, field.Name, field.FieldType);

    internal Setting(PropertyInfo property) =>
        (this.property, Name, Type) = (property, property.Name, property.PropertyType);

    /// <summary>The kind of resource whose path the setting holds; null for other settings.</summary>
    public Type? PathOf => ((MemberInfo?)this.field ?? property!).GetCustomAttribute<PathOfAttribute>()?.Kind;

    public object? Get(object owner) => field != null ? field.GetValue(owner) : property!.GetValue(owner);

    public void Set(object owner, object? value)
    {
        if (field != null)
            field.SetValue(owner, value);
        else
            property!.SetValue(owner, value);
    }
}

/// <summary>
/// The settings of a type: its public fields, and its public properties that can be read and written. Those marked
/// <see cref="RuntimeAttribute"/> are no settings, while those marked <see cref="SettingAttribute"/> are settings even if they
/// are not public. Delegates never are. Base types come first.
/// </summary>
public static class Settings
{
    static readonly Dictionary<Type, Setting[]> settingsByType = [];

    public static IReadOnlyList<Setting> Of(Type type)
    {
        lock (settingsByType)
        {
            if (!settingsByType.TryGetValue(type, out var settings))
                settingsByType[type] = settings = Find(type);
            return settings;
        }
    }

    public static Setting? Find(Type type, string name)
    {
        foreach (var setting in Of(type))
            if (setting.Name == name)
                return setting;
        return null;
    }

    /// <summary>Finds a setting by its name in templates, where a property may start with a lower-case letter.</summary>
    public static Setting? FindByTemplateName(Type type, string name) =>
        name.Length == 0 ? null : Find(type, name) ?? Find(type, char.ToUpperInvariant(name[0]) + name[1..]);

    public static bool IsPartOfComponent(Type type) => type.IsDefined(typeof(PartOfComponentAttribute), inherit: true);

    static Setting[] Find(Type type)
    {
        var settings = new List<Setting>();
        for (var level = type; level != null && level != typeof(Destroyable) && level != typeof(object); level = level.BaseType)
        {
            const BindingFlags flags =
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            var found = new List<Setting>();
            foreach (var field in level.GetFields(flags))
                if (IsSetting(field, field.IsPublic) && !field.IsInitOnly && !typeof(Delegate).IsAssignableFrom(field.FieldType))
                    found.Add(new Setting(field));
            foreach (var property in level.GetProperties(flags))
                if (property is { CanRead: true, CanWrite: true } && property.GetIndexParameters().Length == 0
                    && IsSetting(property, property.GetMethod!.IsPublic && property.SetMethod!.IsPublic)
                    && !typeof(Delegate).IsAssignableFrom(property.PropertyType)
                    && settings.TrueForAll(setting => setting.Name != property.Name))
                    found.Add(new Setting(property));
            settings.InsertRange(0, found);
        }
        return [.. settings];
    }

    static bool IsSetting(MemberInfo member, bool isPublic) =>
        member.IsDefined(typeof(SettingAttribute)) || (isPublic && !member.IsDefined(typeof(RuntimeAttribute)));
}
