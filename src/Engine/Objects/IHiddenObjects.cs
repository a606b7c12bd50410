namespace Morvane.Engine;

/// <summary>A component that makes objects below its own only when somebody looks for them.</summary>
interface IHiddenObjects
{
    /// <summary>Makes the object of this name directly below a place; null when there is none.</summary>
    Transform? Reveal(Transform below, ReadOnlySpan<char> name);
}
