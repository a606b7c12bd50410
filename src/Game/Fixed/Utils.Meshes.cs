using Morvane.Engine;

namespace GFramework;

public static partial class Utils
{
    /// <summary>Returns a copy whose vertices and indices can be changed; null for null.</summary>
    public static Surface? CloneMesh(Surface? mesh) =>
        mesh is null ? null : mesh with { Vertices = [.. mesh.Vertices], Indices = [.. mesh.Indices], Parts = [.. mesh.Parts] };
}
