namespace Morvane.Engine;

/// <summary>
/// An object that can be destroyed while others still hold a reference to it. After that it equals null with <c>==</c> and
/// <c>!=</c>, but not with <c>is null</c>, <c>?.</c> and <c>??</c>: put <see cref="DestroyableExtensions.OrNull"/> before those.
/// </summary>
public abstract class Destroyable
{
    [Runtime] public bool IsDestroyed { get; internal set; }

    public static bool operator ==(Destroyable? left, Destroyable? right)
    {
        bool noLeft = left is null || left.IsDestroyed;
        bool noRight = right is null || right.IsDestroyed;
        return noLeft || noRight ? noLeft && noRight : ReferenceEquals(left, right);
    }

    public static bool operator !=(Destroyable? left, Destroyable? right) => !(left == right);

    /// <summary>Compares identity, so that sets and dictionaries can still find and remove destroyed objects.</summary>
    public sealed override bool Equals(object? obj) => ReferenceEquals(this, obj);

    public sealed override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}

public static class DestroyableExtensions
{
    /// <summary>Returns the object itself, or a real null if it has been destroyed.</summary>
    public static T? OrNull<T>(this T? destroyable) where T : Destroyable => destroyable is null || destroyable.IsDestroyed ? null : destroyable;
}
