namespace QProject;

// Skins and equipment of zombies in the live event.
public static partial class BundleUtil
{
    const string OriginalLook = "null";

    public static void LoadZombieEventEquipData()
    {
        foreach (var equipment in Game.lazyEventController?.zombieEquip?.records ?? [])
            if (Game.zombieEventEquipMesh.TryAdd(equipment.EquipId, LoadMesh(GetEventPath(equipment.MeshName))))
                Game.zombieEventEquipMaterial[equipment.EquipId] = LoadTexture(GetEventPath(equipment.MaterialName));
    }

    public static void LoadZombieSkinData()
    {
        foreach (var skin in Game.lazyEventController?.zombieSkin?.records ?? [])
            Game.zombieEventSkinTexture.TryAdd(skin.ZombieId, LoadTexture(GetEventPath(skin.SkinName)));
    }

    public static void LoadFrankensteinSkinData()
    {
        foreach (var skin in Game.lazyEventController?.configFrankensteinSkin?.records ?? [])
            Game.frankensteinskindata.TryAdd(skin.ZombieId, new FrankensteinSkinData
            {
                zombieid = skin.ZombieId,
                headmesh = LoadMesh(GetEventPath(skin.HeadMesh)),
                headmaterial = LoadTexture(GetEventPath(skin.HeadMaterial)),
                skinmesh = LoadMesh(GetEventPath(skin.SkinMesh)),
                skinmaterial = LoadTexture(GetEventPath(skin.SkinMaterial)),
            });
    }

    static string GetEventPath(string name) => name == OriginalLook ? "" : "DataEvents/" + name;
}
