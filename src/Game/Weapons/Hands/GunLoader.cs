using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A gun that was loaded for this battle: its clips, and its model, which is hidden until it is in hand.</summary>
public sealed partial class GunLoader
{
    const string Folder = "Guns/", NoClip = "None";

    /// <summary>Seconds before the end of a hand clip at which the next one starts to fade in.</summary>
    const float LongLead = 0.2f;

    /// <summary>The same for clips that are not longer than <see cref="LongLead"/>.</summary>
    const float ShortLead = 0.1f;

    /// <summary>The same for raising the gun.</summary>
    const float UpLead = 0.05f;

    /// <summary>Fraction of a shooting clip that is played with the fire-rate boost.</summary>
    const float BoostedShotFraction = 0.7f;

    /// <summary>Fraction of the clips for lowering the gun and for throwing after which the hands are out of view.</summary>
    const float OutOfViewFraction = 0.49f;

    static readonly Vector3 hiddenPosition = new(1000);

    /// <summary>Grenade clips, the same for all guns: start, idle, end. Idle uses the clip of the end.</summary>
    static readonly string[] grenadeAnimFilename =
    [
        "Grenades/Anim_Grenades/ThrowGrenade_Begin_0001", "Grenades/Anim_Grenades/ThrowGrenade_End_0001", "Grenades/Anim_Grenades/ThrowGrenade_End_0001",
    ];

    public int gunID;
    public string modelGunPrefabName = "";
    public SceneObject? gunModel;
    public Dictionary<string, GunAnimData> handAnim = [], gunAnim = [], grenadeAnim = [], camAnim = [];
    public GunConfigRecord? configAnim;

    /// <summary>Whether the gun fires in three phases (start, loop, end) for as long as the trigger is held.</summary>
    public bool isShoot3Steps;
    public string FlashEffect = "";

    public GunLoader(int id, bool isUsedIncreaseFireSpeed30Boost)
    {
        configAnim = Tables.configWeaponAnim.GetConfigGunByID(id);
        if (configAnim is not { } row)
            return;
        SoundManager.instance.InitSoundGunAtLoad(row);
        (gunID, modelGunPrefabName, FlashEffect) = (id, row.modelName, row.FlashEffect);
        gunModel = Resources.Template(row.modelName)?.Create();
        HideGun();
        isShoot3Steps = row.handShootIdle != NoClip;
        LoadHandClips(row, isUsedIncreaseFireSpeed30Boost);
        LoadGunClips(row);
        if (id == (int)GunInfos.GUNID.Crossbow_001)
            LoadPartialReload();
        for (int step = 0; step < grenadeAnimFilename.Length; step++)
            Load(grenadeAnim, grenadeAnimFilename[step], GunAnimIdx.ThrowGrenadeStart + step);
        Load(camAnim, row.AnimCamShotStart, GunAnimIdx.AnimCamShotStart);
        if (row.gunShootIdle != NoClip)
            Load(camAnim, row.AnimCamShot, GunAnimIdx.AnimCamShot);
        if (row.gunShootEnd != NoClip)
            Load(camAnim, row.AnimCamShotEnd, GunAnimIdx.AnimCamShotEnd);
    }

    void LoadHandClips(GunConfigRecord row, bool isBoosted)
    {
        // In the order of GunAnimIdx
        string[] files =
        [
            row.handIdle, row.handShootStart, row.handShootIdle, row.handShootEnd, row.handReload, row.handThrowGrenadeStart,
            row.handThrowGrenadeIdle, row.handThrowGrenadeEnd, row.handChangeGunUp, row.handChangeGunDown, row.handSniperLoad,
            row.handSniperZoomIn, row.handSniperZoomOut,
        ];
        for (int clip = 0; clip < files.Length; clip++)
            Load(handAnim, files[clip], GunAnimIdx.HandIdle + clip, isBoosted);
    }

    void LoadGunClips(GunConfigRecord row)
    {
        Load(gunAnim, row.gunIdle, GunAnimIdx.GunIdle);
        Load(gunAnim, row.gunShootStart, GunAnimIdx.GunShootStart);
        Load(gunAnim, row.gunShootIdle, GunAnimIdx.GunShootIdle);
        Load(gunAnim, row.gunShootEnd, GunAnimIdx.GunShootEnd);
        Load(gunAnim, row.gunReload, GunAnimIdx.GunReload);
        Load(gunAnim, row.gunChangeGunUp, GunAnimIdx.GunChangeGunUp);
        Load(gunAnim, row.gunChangeGunDown, GunAnimIdx.GunChangeGunDown);
        Load(gunAnim, row.gunSniperLoad, GunAnimIdx.GunSniperLoad);
        Load(gunAnim, row.gunSniperZoomIn, GunAnimIdx.GunSniperZoomIn);
        Load(gunAnim, row.gunSniperZoomOut, GunAnimIdx.GunSniperZoomOut);
    }

    /// <summary>
    /// The reload of a crossbow that still has arrows. Its string is already drawn, so its clips
    /// differ, but they end like those of any reload.
    /// </summary>
    void LoadPartialReload()
    {
        handAnim["HandPartReload"] = LoadAnimData("Crossbow001/HandPartReload", GunAnimIdx.HandReload, isUsedIncreaseFireSpeed30Boost: false);
        gunAnim["GunPartReload"] = LoadAnimData("Crossbow001/GunPartReload", GunAnimIdx.GunReload, isUsedIncreaseFireSpeed30Boost: false);
    }

    void Load(Dictionary<string, GunAnimData> clips, string file, GunAnimIdx clip, bool isBoosted = false)
    {
        if (file != NoClip)
            clips[$"{clip}"] = LoadAnimData(file, clip, isBoosted);
    }

    /// <summary>Loads a clip. Those of the hands get an event near their end, which moves the hands on to the next state.</summary>
    public GunAnimData LoadAnimData(string clipFileName, GunAnimIdx clipIndex, bool isUsedIncreaseFireSpeed30Boost)
    {
        var data = new GunAnimData { name = $"{clipIndex}", wrapMode = GetWrapMode(clipIndex) };
        data.clip = LoadAnim(Folder + clipFileName);
        if (data.clip == null)
        {
            Log.Warning($"{data.name} is null. {Folder}{clipFileName}");
            return data;
        }
        if (clipIndex <= GunAnimIdx.HandSniperZoomOut)
        {
            float end = GetEndTime(clipIndex, data.clip.Seconds, isUsedIncreaseFireSpeed30Boost);
            data.clip.Add(new ClipEvent(nameof(HandAnimEvent.EndHandAnimationEvt), Math.Max(0, end), IntArgument: (int)clipIndex));
            data.eventCount++;
        }
        (data.clip.Wrap, data.clip.Name) = (data.wrapMode, data.name);
        return data;
    }

    static float GetEndTime(GunAnimIdx clip, float length, bool isBoosted)
    {
        float lead = length > LongLead ? LongLead : ShortLead;
        return clip switch
        {
            GunAnimIdx.HandShootStart or GunAnimIdx.HandShootIdle when isBoosted => length * BoostedShotFraction - lead,
            GunAnimIdx.HandReload or GunAnimIdx.HandSniperLoad or GunAnimIdx.HandSniperZoomIn or GunAnimIdx.HandSniperZoomOut => length - LongLead,
            GunAnimIdx.HandThrowGrenadeEnd or GunAnimIdx.HandChangeGunDown => length * OutOfViewFraction,
            GunAnimIdx.HandChangeGunUp => length - UpLead,
            _ => length - lead,
        };
    }

    static WrapMode GetWrapMode(GunAnimIdx clip) => clip switch
    {
        GunAnimIdx.HandIdle or GunAnimIdx.HandShootIdle or GunAnimIdx.GunIdle or GunAnimIdx.GunShootIdle => WrapMode.Loop,
        >= GunAnimIdx.HandThrowGrenadeStart and <= GunAnimIdx.HandThrowGrenadeEnd or >= GunAnimIdx.AnimCamShotStart => WrapMode.Default,
        _ => WrapMode.Once,
    };

    /// <summary>Returns a copy, because every gun adds its own events.</summary>
    public static Clip? LoadAnim(string animName) => Resources.Clip(animName)?.Copy();

    public void HideGun()
    {
        if (gunModel == null)
            return;
        gunModel.Transform.SetParent(null, keepWorld: false);
        gunModel.Transform.LocalPosition = hiddenPosition;
        gunModel.SetActiveWithChildren(false);
    }

    public void ShowGun() => gunModel.OrNull()?.SetActiveWithChildren(true);
}
