namespace QProject;

// Skins and equipment of zombies in the live event.
public static partial class BundleUtil
{
    const string OwnLook = "null";

    public static void LoadZombieEventEquipData()
    {
        foreach (var gear in Game.lazyEventController?.zombieEquip?.records ?? [])
            if (Game.zombieEventEquipMesh.TryAdd(gear.EquipId, LoadMesh(OfEvent(gear.MeshName))))
                Game.zombieEventEquipMaterial[gear.EquipId] = LoadTexture(OfEvent(gear.MaterialName));
    }

    public static void LoadZombieSkinData()
    {
        foreach (var skin in Game.lazyEventController?.zombieSkin?.records ?? [])
            Game.zombieEventSkinTexture.TryAdd(skin.ZombieId, LoadTexture(OfEvent(skin.SkinName)));
    }

    public static void LoadFrankensteinSkinData()
    {
        foreach (var skin in Game.lazyEventController?.configFrankensteinSkin?.records ?? [])
            Game.frankensteinskindata.TryAdd(skin.ZombieId, new FrankensteinSkinData
            {
                zombieid = skin.ZombieId,
                headmesh = LoadMesh(OfEvent(skin.HeadMesh)),
                headmaterial = LoadTexture(OfEvent(skin.HeadMaterial)),
                skinmesh = LoadMesh(OfEvent(skin.SkinMesh)),
                skinmaterial = LoadTexture(OfEvent(skin.SkinMaterial)),
            });
    }

    static string OfEvent(string name) => name == OwnLook ? "" : "DataEvents/" + name;
}
