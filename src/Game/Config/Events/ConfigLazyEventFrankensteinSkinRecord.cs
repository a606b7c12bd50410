namespace QProject;

/// <summary>How the boss of an event looks; "null" leaves a part as it is.</summary>
public sealed class ConfigLazyEventFrankensteinSkinRecord
{
    [Unique] public int ZombieId;
    public string HeadMesh, HeadMaterial, SkinMaterial, SkinMesh;
    public int SkinMeshNumOfMaterial;

    /// <summary>An object that lists the bones of the mesh; "null" for models, which name their own.</summary>
    public string SkinMeshBone;

    /// <summary>How the head sits on its bone.</summary>
    public float PosX, PosY, PosZ, RotX, RotY, RotZ, ScaleX, ScaleY, ScaleZ;
}
