using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Previews a single zombie. It attacks once, then idles and can be rotated.</summary>
public sealed class ZombiePreviewer : Component
{
    const float FacingPlayerYaw = 180, FadeSeconds = 0.2f;

    /// <summary>The idle and attack clips of a kind, and its size in the preview.</summary>
    [PartOfComponent]
    public sealed class Body
    {
        public string Idle = "", Attack = "";
        /// <summary>Large ones are shown smaller and small ones larger.</summary>
        public float Scale = 1;
        /// <summary>Metres above the ground.</summary>
        public float Height;
    }

    /// <summary>Kinds without an entry use that of the ordinary zombie.</summary>
    public Dictionary<ZombieModel, Body> Bodies = [];

    /// <summary>Clips of zombies that carry a shield.</summary>
    public Body Shielded = new();

    PreviewZBInfo info;
    ZombieRecord? zrConfig;
    ClipPlayer? clips;
    float curRot;

    public void Setup(int idZB, int idHat, int idShield, Transform parent)
    {
        info = new PreviewZBInfo(idZB, idHat, idShield);
        Transform.SetParent(parent, keepWorld: false);
        HideModel();
    }

    public void HideModel() => SceneObject.SetActive(false);

    public void ShowModel(Label infoLB, Label nameLB)
    {
        SceneObject.SetActive(true);
        clips ??= Build();
        string key = $"{zrConfig?.zombieType}{(info.idHat != 0 ? 1 : 0)}{(info.idShield != 0 ? 1 : 0)}";
        nameLB.Text = QUtil.GetString(zrConfig?.name ?? "");
        infoLB.Text = Tables.configInfoZB.GetConfigByKeyFind(key) is { } text ? QUtil.GetString(text.IdString) : "";
        curRot = FacingPlayerYaw;
        Rot(0, 0);
        clips.CrossFade("Attack", seconds: 0);
        clips.CrossFadeQueued("Idle", FadeSeconds, afterOthers: true);
    }

    /// <summary>Rotates the zombie about its vertical axis, in degrees. It does not tilt.</summary>
    public void Rot(float dx, float dy)
    {
        curRot -= dx;
        Transform.LocalEulerAngles = new Vector3(0, curRot, 0);
    }

    ClipPlayer Build()
    {
        zrConfig = Tables.configZombie.GetZombieRecord(info.idZB);
        var kind = (ZombieModel)(zrConfig?.zombieType ?? (int)ZombieModel.Homeless);
        var body = Bodies.GetValueOrDefault(kind) ?? Bodies[ZombieModel.Homeless];
        Transform.LocalScale = new Vector3(body.Scale);
        Transform.LocalPosition = new Vector3(0, body.Height, 0);
        var figure = AddComponent<Figure>();
        figure.Model = ZombieModelData.GetBodyModels(kind).FirstOrDefault("");
        foreach (int equipmentId in (ReadOnlySpan<int>)[info.idHat, info.idShield])
            if (Tables.configEquipment.GetEquipmentItem((ushort)equipmentId) is { } item)
                AttachToBone(figure, item.SourceName);
        var clipNames = info.idShield != 0 ? Shielded : body;
        var player = AddComponent<ClipPlayer>();
        player.IgnoreTimeScale = true;
        if (Resources.Clip(clipNames.Attack) is { } attack)
            player.Add(attack, "Attack");
        if (Resources.Clip(clipNames.Idle) is { } idle)
            player.Add(idle, "Idle").Wrap = WrapMode.Loop;
        SceneObject.SetLayerWithChildren(SceneObject.Layer);
        return player;
    }

    static void AttachToBone(Figure figure, string name)
    {
        string folder = name.StartsWith("hat", StringComparison.Ordinal) ? "Hat" : "Shield";
        var equipment = new SceneObject(name).AddComponent<Figure>();
        equipment.Model = $"Prefab/Equipment/{folder}/{name}";
        figure.AttachToBone(equipment);
    }
}
