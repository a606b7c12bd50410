using Morvane.Engine;

namespace QProject;

/// <summary>The model of a gun. It puts on its skin in the first frame, and is hidden while the scope is in use.</summary>
public sealed class GunAnimEvent : Component
{
    const string CommonCifi = "Guns/AS50/Skins/CifiEffects/0", Lightning = "GunLightEF/EF_LightingEffect_0001";
    const float FaintGlow = 30 / 255f;

    public Figure? gunMesh;

    /// <summary>Further parts, which are hidden and coloured with the gun.</summary>
    public Transform?[] ortherMeshs = [];

    /// <summary>A small part with its own skin, and the attachment points for the gun's effect and that of live events.</summary>
    public Transform? Cube, CifiEffects, BodyEffects;

    static bool IsWeak => DeviceInfo.instance.performanceLevel == DeviceInfo.PerformanceLevel.Low;

    protected override void OnFirstFrame()
    {
        if (Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1) is { } row && Tables.configItem.GetPicNameFromID(row.idItem) is { } picName)
        {
            ApplySkin(picName, Game.SkinInUse(picName));
            GunTrainManager.instance.ReStoreUsedSkin();
        }
    }

    void ApplySkin(string picName, int skin)
    {
        string skins = $"Guns/{GunController.PicNameToFolderName.GetValueOrDefault(picName)}/Skins";
        if (CifiEffects != null)
            Attach(BundleUtil.LoadGameObject($"{FolderOf(EventStatics.CifiEffectInfo, $"{skins}/CifiEffects")}/{skin}") ?? BundleUtil.LoadGameObject(CommonCifi), CifiEffects);
        if (skin <= 0)
            return;
        Colour(FolderOf(EventStatics.MaterialPathInfo, skins + "/Materials"), skin);
        if (Cube.OrNull()?.GetComponent<Figure>() is { } cube && BundleUtil.LoadMaterial($"{FolderOf(EventStatics.CubeBulletInfo, "Effects")}/Mat_EF_AC13_{skin}") is { } look)
            look.ApplySkin(cube);
        if (BodyEffects == null)
            return;
        if (!IsWeak && AssetOf(EventStatics.BodyEffectInfo) is not "" and var effect)
            Attach(BundleUtil.LoadGameObject(effect), BodyEffects);
        if (AssetOf(EventStatics.SoundBreakerLightInfo) is not "" and var current)
            ColourCurrent(current);

        string FolderOf(Dictionary<string, List<int>> ofEvent, string own) => ofEvent.GetValueOrDefault(picName)?.Contains(skin) == true ? "DataEvents" : own;

        string AssetOf(Dictionary<string, string[]> assets) => assets.GetValueOrDefault(picName) is { } own && skin < own.Length ? own[skin] : "";
    }

    void Colour(string folder, int skin)
    {
        if (gunMesh == null || gunMesh.File.Surfaces is not [var surface, ..] || BundleUtil.LoadMaterial($"{folder}/{surface.Material}_{skin}") is not { } look)
            return;
        look.ApplySkin(gunMesh);
        foreach (var other in ortherMeshs)
            if (other.OrNull()?.GetComponent<Figure>() is { } mesh)
                look.ApplySkin(mesh);
    }

    static void Attach(SceneObject? effect, Transform place)
    {
        if (effect != null)
            effect.Copy(place).SetLayerWithChildren(place.SceneObject.Layer);
    }

    /// <summary>The text holds a picture, ";", then red, green and blue from 0 to 255.</summary>
    void ColourCurrent(string current)
    {
        if (BodyEffects!.Parent.OrNull()?.Find(Lightning)?.GetComponent<LighttingEffect>() is not { } bolt || current.Split(';') is not [var picture, var numbers])
            return;
        if (BundleUtil.LoadTexture(picture) is { } found)
            bolt.LightingMesh.OrNull()?.Picture = found;
        if (QUtil.ReadColour(numbers + ":0") is { } colour)
            (bolt.GlowColor, bolt.BeginColor, bolt.Endcolor) = (colour.WithAlpha(FaintGlow), colour, colour);
    }

    [Message]
    public void EndGunAnimationEvt(int animIdx) { }

    /// <summary>True shows the gun, false hides it.</summary>
    public void HideMesh(bool isHide)
    {
        gunMesh.OrNull()?.Visible = isHide;
        foreach (var other in ortherMeshs)
            other.OrNull()?.SceneObject.SetActive(isHide);
    }
}
