using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The sounds of guns, abilities, zombies and the player.
public sealed partial class SoundManager
{
    const float HeadShotVolume = 0.75f, HeadShotDelay = 0.25f;

    static readonly EffectID[] bodyHits = [EffectID.s_zb_inj_01, EffectID.s_zb_inj_02, EffectID.s_zb_inj_04, EffectID.s_zb_inj_05, EffectID.s_zb_inj_06];

    readonly RandomSource ran = RandomSource.Named("sound events");

    /// <summary>Seconds within which the same voice does not start twice, for example when many pellets hit.</summary>
    const float MinVoiceInterval = 0.05f;

    /// <summary>
    /// Distances in metres up to which sounds have their full volume: voices of zombies, alerts, and sounds of bosses.
    /// </summary>
    internal const float VoicesReach = 8, AlertReach = 14, BossReach = 25;

    readonly Dictionary<EffectID, float> lastPlayed = [];

    /// <summary>Reserved for headshots, so that other sounds cannot cut them off.</summary>
    SoundPlayer? hsAuSourceSound;

    /// <summary>Time at which the last fanfare has ended, apart from its echo.</summary>
    float fanfareEndTime;
    const float FanfareTailSeconds = 1.5f;

    SoundPlayer? heartbeat;

    /// <summary>The sound of victory or defeat, which plays until the map is shown.</summary>
    SoundPlayer? resultSound;

    /// <summary>Plays a sound at a position in the battle. It is quieter at a distance, and comes from its side.</summary>
    public void PlayVoice(EffectID id, Vector3 position, float volume = 1, float addPitch = 0, float reach = VoicesReach)
    {
        if (!AreEffectsOn || Clock.Time - lastPlayed.GetValueOrDefault(id, float.NegativeInfinity) is >= 0 and < MinVoiceInterval)
            return;
        lastPlayed[id] = Clock.Time;
        Sounds.PlayAt(GetPath((int)id), position, volume: volume, pitch: 1 + addPitch, group: SoundGroup.Voices, fullVolumeDistance: reach);
    }

    /// <summary>Plays the sound of something that breaks or explodes.</summary>
    public void PlayBlast(EffectID id, Vector3 position) => PlayVoice(id, position, reach: AlertReach);

    /// <summary>Plays a sound of a boss, which can be heard from anywhere.</summary>
    public void PlayBossSound(EffectID id, Vector3 position, float delaySeconds = 0)
    {
        if (AreEffectsOn)
            Sounds.PlayAt(GetPath((int)id), position, delaySeconds, group: SoundGroup.Voices, fullVolumeDistance: BossReach);
    }

    public void GunShootStart(GunController? gun) => PlayGunSound(gun, static sounds => sounds.soundShootStart);

    public void GunShoot(GunController? gun) => PlayGunSound(gun, static sounds => sounds.soundShoot);

    public void GunShootEnd(GunController? gun) => PlayGunSound(gun, static sounds => sounds.soundShootEnd);

    /// <summary>Plays the sound of the pump or bolt between two shots. It lasts longer than the animation of the hands.</summary>
    public void GunLoadAfterShot(GunController? gun, float delaySeconds) => PlayGunSound(gun, static sounds => sounds.soundLoad, delaySeconds);

    void PlayGunSound(GunController? gun, Func<GunConfigRecord, int> selectSound, float delaySeconds = 0)
    {
        if (GetGunSounds(gun) is { } sounds && selectSound(sounds) is not -1 and var id)
            PlayAudio2D((EffectID)id, delaySeconds);
    }

    public SoundPlayer? GunReload(GunController? gun) =>
        GetGunSounds(gun) is { } sounds ? PlayAudio2DHaveControl(GetPath(sounds.soundReload), isExclusive: false) : null;

    public SoundPlayer? GunLoad(GunController? gun) =>
        GetGunSounds(gun) is { } sounds ? PlayAudio2DHaveControl(GetPath(sounds.soundLoad), isExclusive: false) : null;

    static GunConfigRecord? GetGunSounds(GunController? gun) => gun == null ? null : Tables.configWeaponAnim.GetConfigGunByID(gun.gunID);

    public void GunBulletEmpty(GunController? gun) => PlayIf(gun != null, EffectID.GunBulletEmpty);

    public void GunEmptyReload(GunController? gun) => PlayIf(gun != null, EffectID.GunEmptyReload);

    void PlayIf(bool condition, EffectID id)
    {
        if (condition)
            PlayAudio2D(id);
    }

    public void SkillShot(Skill_Type type)
    {
        if (SpAb.Of(type).Sounds.Shot is { } sound)
            PlayAudio2D(sound);
    }

    public void SkillHit(Skill_Type type)
    {
        if (SpAb.Of(type).Sounds.Hit is { } sound)
            PlayAudio2D(sound);
    }

    /// <summary>Returns a random sound from a range of consecutive ids.</summary>
    EffectID Draw(EffectID first, EffectID last) => first + ran.Next() % (last - first + 1);

    /// <param name="part">None if the whole body was hit.</param>
    public void ZombieBeHit(ZombiePart part, ZombieModel model, Vector3 position, float volume)
    {
        EffectID? sound = ZombieBase.Of(model).Flies ? EffectID.Bat_Behit : part switch
        {
            ZombiePart.None or ZombiePart.BodyUpper or ZombiePart.BodyBelow => bodyHits[ran.Next() % bodyHits.Length],
            >= ZombiePart.LeftArmUpper and <= ZombiePart.RightArmBelow => EffectID.s_zb_inj_01,
            >= ZombiePart.LeftLegUpper and <= ZombiePart.RightLegBelow => EffectID.s_zb_inj_07,
            _ => null,
        };
        if (sound is { } id)
            PlayVoice(id, position, volume, ZombieBase.Of(model).VoicePitch);
    }

    public void ZombieDead(bool isStand, ZombieModel model, Vector3 position) => PlayVoice(
        ZombieBase.Of(model).Flies ? EffectID.Bat_Death
        : isStand ? Draw(EffectID.s_zb_death_01, EffectID.s_zb_death_03)
        : EffectID.s_player_death_01, position, addPitch: ZombieBase.Of(model).VoicePitch, reach: ZombieBase.Of(model).IsBoss ? BossReach : VoicesReach);

    public void ZombieExplosivePart(ZombiePart part, Vector3 position) => PlayBlast(EffectID.s_partEx_splash01, position);

    /// <summary>
    /// Plays the sound of a zombie that has spawned, at a slightly random pitch. Only half of the zombie's own pitch is
    /// added, because a lower pitch makes this long sound even longer.
    /// </summary>
    public void ZombieAppear(ZombieModel model, Vector3 position) => PlayVoice(
        ZombieBase.Of(model).Flies ? EffectID.Bat_Appear : EffectID.s_zb_init_01, position,
        addPitch: (RandomSource.Engine.Next(0, 6) - 3) / 10f + ZombieBase.Of(model).VoicePitch / 2, reach: AlertReach);

    public void ZombieAttack(SceneObject? obstacleObject, ZombieModel model, Vector3 position)
    {
        if (obstacleObject != null)
            PlayVoice(ZombieBase.Of(model).Flies ? EffectID.Bat_Attack : Draw(EffectID.s_zb_attack01, EffectID.s_zb_attack07), position,
                addPitch: ZombieBase.Of(model).VoicePitch);
    }

    /// <summary>Warns of something that a zombie has thrown at the player, who can still shoot it down.</summary>
    public void ZombieThrow(ZombieModel model, Vector3 position)
    {
        EffectID? sound = ZombieBase.Of(model) switch
        {
            ZombieVenom => EffectID.VenomAttack,
            ZombieScientist => EffectID.Scientist_Attack,
            ZombieBoss1 => EffectID.Rocky_Attack,
            _ => null,
        };
        if (sound is { } id)
            PlayVoice(id, position, reach: AlertReach);
    }

    public void WindowBroken(Vector3 position) => PlayBlast(EffectID.WindowBroken, position);

    public void PlayerBehit() => PlayAudio2D(Draw(EffectID.s_player_hit01, EffectID.s_player_hit06));

    /// <summary>Plays the cry of a bystander that the player has to protect.</summary>
    public void PersonBehit(Vector3 position, bool isDead) =>
        PlayVoice(isDead ? EffectID.PlayerDeath : Draw(EffectID.s_player_hit01, EffectID.s_player_hit06), position, reach: AlertReach);

    /// <summary>Plays one heartbeat after another while the player is close to death.</summary>
    /// <param name="percent">Not used: the heartbeat is always the same.</param>
    public void UpdateSoundHPPlayer(float percent)
    {
        if (heartbeat is not { IsPlaying: true })
            heartbeat = PlayAudio2DHaveControl(GetPath((int)EffectID.s_player_low_health01), isExclusive: false);
    }

    /// <summary>Plays the sound of a bullet that has hit the scene.</summary>
    public void BulletFreeHit(EffectType effectType)
    {
        if (effectType != EffectType.None)
            PlayAudio2D(effectType switch
            {
                EffectType.Iron => EffectID.s_BulletFreeHitIron,
                EffectType.Ground => EffectID.s_BulletFreeHitGround,
                _ => EffectID.s_BulletFreeHitWall,
            }, delay: 0.05f);
    }

    /// <summary>Plays a fanfare for a streak of kills.</summary>
    public void PlayKillFanfare(EffectID fanfare, float volume, float delaySeconds = 0) =>
        fanfareEndTime = Clock.RealTime + delaySeconds + PlayAudio2D(fanfare, delaySeconds, volume) - FanfareTailSeconds;

    /// <summary>Plays the sound of victory or defeat, but not before the last fanfare has ended.</summary>
    public void PlayResultSound(bool isWon)
    {
        string path = GetPath((int)(isWon ? EffectID.P_Winner : EffectID.P_Defeat));
        float delaySeconds = Math.Max(0, fanfareEndTime - Clock.RealTime);
        resultSound = PlayAudio2DHaveControl(path, isExclusive: false, delaySeconds: delaySeconds);
    }

    /// <summary>Plays the sound of a headshot. Only one plays at a time, even if several heads are hit.</summary>
    public void PlayHeadShotSound()
    {
        if (!AreEffectsOn)
            return;
        string path = GetPath((int)EffectID.Headshot);
        if (hsAuSourceSound == null && GetFreeAudioClip(path) is { } sound)
        {
            hsAuSourceSound = GetPool(path).GetNext();
            GetPool(path).Detach(hsAuSourceSound);
            (hsAuSourceSound.Sound, hsAuSourceSound.Volume) = (sound, HeadShotVolume);
        }
        if (hsAuSourceSound is { IsPlaying: false })
            hsAuSourceSound.Play(HeadShotDelay);
    }
}
