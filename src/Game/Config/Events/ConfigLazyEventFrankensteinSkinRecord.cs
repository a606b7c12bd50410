namespace QProject;

/// <summary>The look of a zombie in the boss challenge; "null" keeps the original part.</summary>
public sealed class ConfigLazyEventFrankensteinSkinRecord
{
    [Unique] public int ZombieId;
    public string HeadMesh, HeadMaterial, SkinMaterial, SkinMesh;
    public int SkinMeshNumOfMaterial;

    /// <summary>An object that lists the bones of the mesh; "null" for models that name their own bones.</summary>
    public string SkinMeshBone;

    /// <summary>Position, rotation and scale of the head on its bone.</summary>
    public float PosX, PosY, PosZ, RotX, RotY, RotZ, ScaleX, ScaleY, ScaleZ;
}
