using System.Globalization;
using System.Numerics;
using System.Reflection;
using YamlDotNet.Core;
using YamlDotNet.RepresentationModel;

namespace Morvane.Engine;

/// <summary>Converts the values in a template to the types of the settings. Mistakes are reported with their position.</summary>
sealed class ValueReader(TemplateScope scope, TemplateIndex? index = null)
{
    static readonly Dictionary<Type, MethodInfo?> loadMethods = [];

    /// <summary>Reads a simple value, such as a number or a vector; returns the fallback if the node is none.</summary>
    public T Read<T>(YamlNode node, T fallback) =>
        Read(typeof(T), node) is PlannedValue.Shared { Value: T value } ? value : fallback;

    /// <summary>Reads the value of a setting. Resources that it refers to by path are loaded immediately.</summary>
    public PlannedValue? Read(Setting setting, YamlNode node)
    {
        if (setting.PathOf is { } kind)
            foreach (var path in node is YamlSequenceNode list ? list.Children : [node])
                if (path is YamlScalarNode { Value.Length: > 0 })
                    ReadResource(FindLoadMethod(kind)!, path);
        return Read(setting.Type, node);
    }

    /// <summary>Reads a value of any type. If it is wrong, reports the mistake and returns null.</summary>
    public PlannedValue? Read(Type type, YamlNode node)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (node is YamlScalarNode { Style: ScalarStyle.Plain, Value: null or "" or "null" or "~" })
            return new PlannedValue.Shared(type == typeof(string) ? "" : type.IsValueType ? Activator.CreateInstance(type) : null);
        if (typeof(Destroyable).IsAssignableFrom(type) || (type.IsInterface && !type.IsGenericType))
            return ReadReference(type, node);
        if (GetItemType(type) is { } item)
            return ReadList(type, item, node);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>))
            return ReadDictionary(type, node);
        if (FindLoadMethod(type) is { } load)
            return ReadResource(load, node);
        // A call without receiver and argument can be written as the name of the method.
        if (type == typeof(MessageCall) && node is YamlScalarNode call)
            return new PlannedValue.Part(type, [(Settings.Find(type, nameof(MessageCall.Method))!, new PlannedValue.Shared(call.Value))]);
        // If a part has only one setting, its value can be written without the name.
        if (node is YamlSequenceNode && Settings.IsPartOfComponent(type) && Settings.Of(type) is [var only])
            return Read(only.Type, node) is { } single ? new PlannedValue.Part(type, [(only, single)]) : null;
        if (node is YamlMappingNode mapping && (Settings.IsPartOfComponent(type) || type.IsValueType))
            return ReadPart(type, mapping);
        if (node is YamlSequenceNode numbers && ReadVector(type, numbers) is { } vector)
            return new PlannedValue.Shared(vector);
        if (node is YamlScalarNode { Value: { } text } && ReadScalar(type, text) is { } value)
            return new PlannedValue.Shared(value);
        return ReportMistake(node, $"this must be {DescribeExpected(type)}, not {Describe(node)}");
    }

    /// <summary>
    /// Splits "Back#2" into the name and the number, which selects one of several components of a type. The default is 1.
    /// </summary>
    public static (string Name, int Number) SplitNumber(string text) =>
        text.LastIndexOf('#') is > 0 and var mark && int.TryParse(text.AsSpan(mark + 1), out int number) && number > 0
            ? (text[..mark], number)
            : (text, 1);

    PlannedValue? ReadReference(Type type, YamlNode node)
    {
        if (node is YamlMappingNode { Children: [var (key, path)] } && key is YamlScalarNode { Value: "template" })
            return ReadTemplateReference(type, path);
        if (node is not YamlScalarNode { Value: { } text } || index == null)
            return ReportMistake(node, $"this must be the path of an object, not {Describe(node)}");
        var (objectPath, number) = SplitNumber(text);
        if (scope.Root.Find(objectPath) is not { } plan)
            return ReportMistake(node, $"there is no object {objectPath} below {scope.Root.Name}");
        if (type == typeof(SceneObject))
            return new PlannedValue.ObjectReference(index.Objects[plan]);
        if (type == typeof(Transform))
            return new PlannedValue.TransformReference(index.Objects[plan]);
        var component = plan.Components.Where(component => type.IsAssignableFrom(component.Type)).ElementAtOrDefault(number - 1);
        return component != null
            ? new PlannedValue.ComponentReference(index.Components[component])
            : ReportMistake(node, $"{text} has no {type.Name}");
    }

    /// <summary>Refers to the original object of another template, for settings whose value will be copied.</summary>
    PlannedValue? ReadTemplateReference(Type type, YamlNode node)
    {
        using (scope.File.WithLocation(node))
            return Resources.Template((node as YamlScalarNode)?.Value ?? "") is { } template
                ? new PlannedValue.TemplateReference(template, type)
                : null;
    }

    PlannedValue? ReadList(Type type, Type item, YamlNode node)
    {
        // A single value is accepted as a list with one item.
        var items = node is YamlSequenceNode list ? list.Children : [node];
        var values = new List<PlannedValue>(items.Count);
        foreach (var entry in items)
            if (Read(item, entry) is { } value)
                values.Add(value);
        return new PlannedValue.List(item, type.IsArray, [.. values]);
    }

    PlannedValue? ReadDictionary(Type type, YamlNode node)
    {
        if (node is not YamlMappingNode mapping)
            return ReportMistake(node, $"this must be {{name: value}}, not {Describe(node)}");
        var (keyType, valueType) = (type.GenericTypeArguments[0], type.GenericTypeArguments[1]);
        var rows = new List<(object, PlannedValue)>();
        foreach (var (key, value) in mapping.Children)
            if (Read(keyType, key) is PlannedValue.Shared { Value: { } known } && Read(valueType, value) is { } read)
                rows.Add((known, read));
        return new PlannedValue.Table(type, [.. rows]);
    }

    PlannedValue ReadPart(Type type, YamlMappingNode mapping)
    {
        var settings = new List<(Setting, PlannedValue)>();
        foreach (var (key, value) in mapping.Children)
            if (Settings.FindByTemplateName(type, ((YamlScalarNode)key).Value!) is not { } setting)
                scope.File.Report(key, $"{type.Name} has no setting {key}");
            else if (Read(setting, value) is { } read)
                settings.Add((setting, read));
        return new PlannedValue.Part(type, [.. settings]);
    }

    PlannedValue? ReadResource(MethodInfo load, YamlNode node)
    {
        if (node is not YamlScalarNode { Value: { } path })
            return ReportMistake(node, $"this must be the path of a resource, not {Describe(node)}");
        using (scope.File.WithLocation(node))
        {
            int errors = Log.Errors.Count;
            if (load.Invoke(null, [path]) is { } resource)
                return new PlannedValue.Shared(resource);
            if (Log.Errors.Count == errors)
                Log.Error($"there is no {load.ReturnType.Name} {path}");
            return null;
        }
    }

    /// <summary>Returns the method of <see cref="Resources"/> that loads this type by its path.</summary>
    static MethodInfo? FindLoadMethod(Type type)
    {
        if (type.IsValueType || type == typeof(string))
            return null;
        lock (loadMethods)
        {
            if (!loadMethods.TryGetValue(type, out var method))
                loadMethods[type] = method = Array.Find(typeof(Resources).GetMethods(BindingFlags.Static | BindingFlags.Public),
                    method => method.ReturnType == type && method.GetParameters() is [{ ParameterType: var only }] && only == typeof(string));
            return method;
        }
    }

    static Type? GetItemType(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();
        if (!type.IsGenericType || type.GenericTypeArguments.Length != 1)
            return null;
        var item = type.GenericTypeArguments[0];
        return type.IsAssignableFrom(typeof(List<>).MakeGenericType(item)) ? item : null;
    }

    static object? ReadVector(Type type, YamlSequenceNode list)
    {
        Span<float> numbers = stackalloc float[4];
        if (list.Children.Count is < 1 or > 4)
            return null;
        for (int i = 0; i < list.Children.Count; i++)
            if (!float.TryParse((list.Children[i] as YamlScalarNode)?.Value, CultureInfo.InvariantCulture, out numbers[i]))
                return null;
        return (list.Children.Count, type.Name) switch
        {
            (2, nameof(Vector2)) => new Vector2(numbers[0], numbers[1]),
            (2 or 3, nameof(Vector3)) => new Vector3(numbers[0], numbers[1], numbers[2]),
            (4, nameof(Vector4)) => new Vector4(numbers[0], numbers[1], numbers[2], numbers[3]),
            (3, nameof(Quaternion)) => Angles.ToRotation(new Vector3(numbers[0], numbers[1], numbers[2])),
            _ => null,
        };
    }

    static object? ReadScalar(Type type, string text)
    {
        if (type == typeof(string))
            return text;
        if (type.IsEnum)                            // only names: TryParse would also accept numbers
            return char.IsAsciiDigit(text.FirstOrDefault('0')) || !Enum.TryParse(type, text, ignoreCase: true, out object? member) ? null : member;
        if (type == typeof(Color) || type == typeof(Vector4))
            return !Palette.TryParse(text, out var color) ? null : type == typeof(Color) ? color : color.ToVector();
        if (type == typeof(object))
            return int.TryParse(text, CultureInfo.InvariantCulture, out int integer) ? integer
                : float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number
                : bool.TryParse(text, out bool boolean) ? boolean
                : text;
        if (!typeof(IConvertible).IsAssignableFrom(type))
            return null;
        try
        {
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidCastException)
        {
            return null;
        }
    }

    PlannedValue? ReportMistake(YamlNode node, string mistake)
    {
        scope.File.Report(node, mistake);
        return null;
    }

    static string Describe(YamlNode node) => node switch
    {
        YamlScalarNode scalar => $"\"{scalar.Value}\"",
        YamlSequenceNode { Children.Count: <= 4 } list => $"[{string.Join(", ", list.Children)}]",
        YamlSequenceNode => "a long list",
        _ => "{…}",
    };

    static string DescribeExpected(Type type) =>
        type.IsEnum ? $"one of {string.Join(", ", Enum.GetNames(type))}"
        : type == typeof(Color) ? "a colour such as HiVis or \"D9F23A\""
        : type == typeof(bool) ? "true or false"
        : type == typeof(float) || type == typeof(double) ? "a number"
        : type == typeof(int) ? "a whole number"
        : type == typeof(Vector2) ? "two numbers such as [1, 2]"
        : type == typeof(Vector3) ? "two or three numbers such as [1, 2, 3]"
        : type == typeof(Quaternion) ? "three angles such as [0, 90, 0]"
        : type.Name;
}
