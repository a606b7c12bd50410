using System.Reflection;

namespace Morvane.Engine;

/// <summary>Finds component types by the names that templates use: the class names, in any namespace.</summary>
static class ComponentTypes
{
    static readonly Dictionary<string, Type> typesByName = [];
    static readonly HashSet<Assembly> searched = [];

    public static Type? Find(string name)
    {
        lock (typesByName)
        {
            if (!typesByName.ContainsKey(name))
                SearchNewAssemblies();
            return typesByName.GetValueOrDefault(name);
        }
    }

    /// <summary>Whether any component has a method for this message. Slow, because it checks all of them.</summary>
    public static bool HasAnyReceiver(string message)
    {
        lock (typesByName)
            return typesByName.Values.Any(type => Messages.FindMethod(type, message) != null);
    }

    static void SearchNewAssemblies()
    {
        var engine = typeof(Component).Assembly;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if (!assembly.IsDynamic && !searched.Contains(assembly)
                && (assembly == engine || assembly.GetReferencedAssemblies().Any(other => other.Name == engine.GetName().Name)))
                Search(assembly);
    }

    static void Search(Assembly assembly)
    {
        searched.Add(assembly);
        foreach (var type in assembly.GetTypes())
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.IsGenericTypeDefinition)
                typesByName.TryAdd(type.Name, type);
    }
}
