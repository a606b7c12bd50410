namespace QProject;

/// <summary>How the boss of an event looks; "null" leaves a part as it is.</summary>
public sealed class ConfigLazyEventFrankensteinSkinRecord
{
    [Unique] public int ZombieId;
    public string HeadMesh, HeadMaterial, SkinMaterial, SkinMesh;
    public int SkinMeshNumOfMaterial;

    /// <summary>The bone that carries the head, and its place there.</summary>
    public string SkinMeshBone;
    public float PosX, PosY, PosZ, RotX, RotY, RotZ, ScaleX, ScaleY, ScaleZ;
}
