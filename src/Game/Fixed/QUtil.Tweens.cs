using System.Numerics;
using Morvane.Engine;

namespace QProject;

public static partial class QUtil
{
    /// <summary>Animates a property from a value to its current one, with a small overshoot at the end.</summary>
    public static Tween Shake(Component target, float duration, string propName, object fromVal, float delayTime)
    {
        var setting = Settings.FindByTemplateName(target.GetType(), propName)
            ?? throw new ArgumentException($"{target.GetType().Name} has no setting {propName}", nameof(propName));
        object to = setting.Get(target)!;
        return Tween.Value(0, 1, duration, fraction => setting.Set(target, Between(fromVal, to, fraction)))
            .With(Ease.BackOut).After(delayTime).EndWith(target);
    }

    static object Between(object from, object to, float fraction) => (from, to) switch
    {
        (float start, float end) => start + (end - start) * fraction,
        (Vector2 start, Vector2 end) => start + (end - start) * fraction,
        (Vector3 start, Vector3 end) => start + (end - start) * fraction,
        (Color start, Color end) => Color.FromVector(start.ToVector() + (end.ToVector() - start.ToVector()) * fraction),
        _ => throw new ArgumentException($"Nothing lies between {from} and {to}"),
    };
}
