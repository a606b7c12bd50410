using System.Globalization;

namespace QProject;

/// <summary>
/// When a transition may be taken: "&lt;int&gt;&lt;ActionPart&gt;&lt;==&gt;&lt;1&gt;" compares a variable, "&lt;ExitTime&gt;&lt;20&gt;" waits
/// until the clip of state 20 has almost ended, so that the next clip can fade in. Several conditions are separated by commas;
/// all must hold.
/// </summary>
public sealed partial class AnimationConditions
{
    static readonly char[] brackets = ['<', '>'];

    readonly bool isNever;

    public List<AnimationConditionData> animConditions = [];
    public AnimationTransitionsLoader? owner;

    /// <summary>Conditions that are never true. They replace those that cannot be parsed.</summary>
    public static AnimationConditions Never { get; } = new();

    AnimationConditions() => isNever = true;

    public AnimationConditions(AnimationTransitionsLoader? owner, AnimationTransitionData transition)
    {
        this.owner = owner;
        foreach (string piece in transition.condition.Split(',', StringSplitOptions.RemoveEmptyEntries))
            if (Parse(piece, transition) is { } condition)
                animConditions.Add(condition);
    }

    public int count => animConditions.Count;

    AnimationConditionData? Parse(string text, AnimationTransitionData transition)
    {
        string[] pieces = text.Split(brackets, StringSplitOptions.RemoveEmptyEntries);
        if (text.Contains("ExitTime"))
        {
            if (pieces.Length != 2)
                return null;
            int state = int.Parse(pieces[1], CultureInfo.InvariantCulture);
            return new AnimationConditionDataExitTime(state, (owner?.GetStateTime(state) ?? 0) - transition.fadeLength);
        }
        if (pieces is not [var type, var name, var operation, var value])
            throw new FormatException("Format exception. Wrong condition !!!");
        return type switch
        {
            "bool" => new AnimationConditionDataType<bool>(name, operation, bool.Parse(value)),
            "int" => new AnimationConditionDataType<int>(name, operation, int.Parse(value, CultureInfo.InvariantCulture)),
            "float" => new AnimationConditionDataType<float>(name, operation, float.Parse(value, CultureInfo.InvariantCulture)),
            _ => null,
        };
    }

    /// <summary>Throws if an operator or variable does not exist, which would otherwise fail during a battle.</summary>
    public void Check(AnimationVarsLoader? variables)
    {
        foreach (var condition in animConditions)
            switch (condition)
            {
                case AnimationConditionDataType<bool> test: Check(test, variables?.boolVar); break;
                case AnimationConditionDataType<int> test: Check(test, variables?.intVar); break;
                case AnimationConditionDataType<float> test: Check(test, variables?.floatVar); break;
            }
    }

    static void Check<T>(AnimationConditionDataType<T> test, Dictionary<string, T>? variables) where T : IComparable<T>
    {
        Compare(test.operation, test.value, test.value);        // throws if the operator does not exist
        if (variables?.ContainsKey(test.varName) == false)
            throw new FormatException($"there is no {typeof(T).Name} variable {test.varName}");
    }

    public bool isEligible(AnimationVars? vars)
    {
        if (vars == null || isNever)
            return false;
        foreach (var condition in animConditions)
            if (!IsMet(condition, vars))
                return false;
        return true;
    }

    static bool IsMet(AnimationConditionData condition, AnimationVars vars) => condition switch
    {
        AnimationConditionDataType<int> test => Compare(test.operation, vars.GetInteger(test.varName), test.value),
        AnimationConditionDataExitTime exit => vars.curStateID == exit.stateID && vars.curDeltaTime >= exit.exitTime,
        AnimationConditionDataType<float> test => Compare(test.operation, vars.GetFloat(test.varName), test.value),
        AnimationConditionDataType<bool> test => Compare(test.operation, vars.GetBool(test.varName), test.value),
        _ => false,
    };

    public static bool Compare<T>(string? op, T left, T right) where T : IComparable<T> => op switch
    {
        "=" or "==" => left.CompareTo(right) == 0,
        "!=" => left.CompareTo(right) != 0,
        ">" => left.CompareTo(right) > 0,
        ">=" => left.CompareTo(right) >= 0,
        "<" => left.CompareTo(right) < 0,
        "<=" => left.CompareTo(right) <= 0,
        _ => throw new InvalidOperationException("Invalid supported type !!!"),
    };
}
