namespace QProject;

/// <summary>The look of one zombie in the boss challenge: paths of models and textures. Without one it keeps its own.</summary>
public sealed class FrankensteinSkinData
{
    public int zombieid;
    public string? headmesh, skinmesh, headmaterial, skinmaterial;
}
