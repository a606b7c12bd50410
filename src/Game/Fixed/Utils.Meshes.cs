using Morvane.Engine;

namespace GFramework;

public static partial class Utils
{
    /// <summary>A copy whose corners and triangles can be changed; nothing for nothing.</summary>
    public static Surface? CloneMesh(Surface? mesh) =>
        mesh is null ? null : mesh with { Vertices = [.. mesh.Vertices], Indices = [.. mesh.Indices], Parts = [.. mesh.Parts] };
}
