using Morvane.Engine;

namespace QProject;

/// <summary>The model of a gun. It applies its skin in the first frame, and is hidden while the scope is in use.</summary>
public sealed class GunAnimEvent : Component
{
    const string CommonCifi = "Guns/AS50/Skins/CifiEffects/0", Lightning = "GunLightEF/EF_LightingEffect_0001";
    const float FaintGlow = 30 / 255f;

    public Figure? gunMesh;

    /// <summary>Further parts, which are hidden and coloured with the gun.</summary>
    public Transform?[] ortherMeshs = [];

    /// <summary>A small part with its own skin.</summary>
    public Transform? Cube;

    /// <summary>Attachment points for the gun's own effect, and for the effect of skins from live events.</summary>
    public Transform? CifiEffects, BodyEffects;

    static bool IsSlowDevice => DeviceInfo.instance.performanceLevel == DeviceInfo.PerformanceLevel.Low;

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
        {
            string folder = GetFolder(EventStatics.CifiEffectInfo, $"{skins}/CifiEffects");
            Attach(BundleUtil.LoadGameObject($"{folder}/{skin}") ?? BundleUtil.LoadGameObject(CommonCifi), CifiEffects);
        }
        if (skin <= 0)
            return;
        ApplyMaterial(GetFolder(EventStatics.MaterialPathInfo, skins + "/Materials"), skin);
        if (Cube.OrNull()?.GetComponent<Figure>() is { } cube
            && BundleUtil.LoadMaterial($"{GetFolder(EventStatics.CubeBulletInfo, "Effects")}/Mat_EF_AC13_{skin}") is { } material)
            material.ApplySkin(cube);
        if (BodyEffects == null)
            return;
        if (!IsSlowDevice && GetAsset(EventStatics.BodyEffectInfo) is not "" and var effect)
            Attach(BundleUtil.LoadGameObject(effect), BodyEffects);
        if (GetAsset(EventStatics.SoundBreakerLightInfo) is not "" and var colourData)
            ColourLightning(colourData);

        string GetFolder(Dictionary<string, List<int>> eventSkins, string own) =>
            eventSkins.GetValueOrDefault(picName)?.Contains(skin) == true ? "DataEvents" : own;

        string GetAsset(Dictionary<string, string[]> assets) => assets.GetValueOrDefault(picName) is { } own && skin < own.Length ? own[skin] : "";
    }

    void ApplyMaterial(string folder, int skin)
    {
        if (gunMesh == null || gunMesh.File.Surfaces is not [var surface, ..]
            || BundleUtil.LoadMaterial($"{folder}/{surface.Material}_{skin}") is not { } material)
            return;
        material.ApplySkin(gunMesh);
        foreach (var extraMesh in ortherMeshs)
            if (extraMesh.OrNull()?.GetComponent<Figure>() is { } mesh)
                material.ApplySkin(mesh);
    }

    static void Attach(SceneObject? effect, Transform parent)
    {
        if (effect != null)
            effect.Copy(parent).SetLayerWithChildren(parent.SceneObject.Layer);
    }

    /// <summary>
    /// Sets texture and colour of the gun's lightning. The text contains the path of the texture, ";", then red, green and
    /// blue from 0 to 255.
    /// </summary>
    void ColourLightning(string colourData)
    {
        if (BodyEffects!.Parent.OrNull()?.Find(Lightning)?.GetComponent<LighttingEffect>() is not { } bolt
            || colourData.Split(';') is not [var texturePath, var numbers])
            return;
        if (BundleUtil.LoadTexture(texturePath) is { } texture)
            bolt.LightingMesh.OrNull()?.Texture = texture;
        if (QUtil.ParseColour(numbers + ":0") is { } colour)
            (bolt.GlowColor, bolt.BeginColor, bolt.Endcolor) = (colour.WithAlpha(FaintGlow), colour, colour);
    }

    [Message]
    public void EndGunAnimationEvt(int animIdx) { }

    /// <summary>Shows or hides the gun. Contrary to the names, true shows it.</summary>
    public void HideMesh(bool isHide)
    {
        gunMesh.OrNull()?.Visible = isHide;
        foreach (var extraMesh in ortherMeshs)
            extraMesh.OrNull()?.SceneObject.SetActive(isHide);
    }
}
