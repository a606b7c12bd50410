namespace QProject;

/// <summary>
/// The clothes of one zombie in the boss challenge: paths of models and pictures. Where there is none it keeps its own.
/// </summary>
public sealed class FrankensteinSkinData
{
    public int zombieid;
    public string? headmesh, skinmesh, headmaterial, skinmaterial;
}
