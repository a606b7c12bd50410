namespace Morvane.Engine;

/// <summary>A component that creates objects below its own lazily, when they are first looked up.</summary>
interface IHiddenObjects
{
    /// <summary>Creates the object of this name directly below the given one. Returns null if there is none.</summary>
    Transform? Reveal(Transform below, ReadOnlySpan<char> name);
}
