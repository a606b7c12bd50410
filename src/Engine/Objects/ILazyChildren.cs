namespace Morvane.Engine;

/// <summary>A component that creates child objects lazily, when they are first looked up.</summary>
interface ILazyChildren
{
    /// <summary>Creates the object of this name directly below the given one. Returns null if there is none.</summary>
    Transform? MakeLazyChild(Transform below, ReadOnlySpan<char> name);
}
