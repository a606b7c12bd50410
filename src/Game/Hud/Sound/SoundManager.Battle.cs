using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>What guns, abilities, zombies and the player sound like.</summary>
public sealed partial class SoundManager
{
    const float HeadShotVolume = 0.75f, HeadShotDelay = 0.25f;

    static readonly EffectID[] bodyHits = [EffectID.s_zb_inj_01, EffectID.s_zb_inj_02, EffectID.s_zb_inj_04, EffectID.s_zb_inj_05, EffectID.s_zb_inj_06];

    readonly RandomSource ran = RandomSource.Named("sound events");

    /// <summary>Seconds within which the same voice does not start twice, as when many pellets hit.</summary>
    const float VoiceApart = 0.05f;

    /// <summary>Metres within which the dead have their full voice, what calls for attention its full sound, and a giant all of his.</summary>
    internal const float VoicesReach = 8, AlertReach = 14, GiantReach = 25;

    readonly Dictionary<EffectID, float> heardAt = [];

    /// <summary>Kept for head shots, so that no burst of other sounds cuts them off.</summary>
    SoundPlayer? hsAuSourceSound;

    /// <summary>The last fanfare has rung out by then, but for its echo.</summary>
    float praisedUntil;
    const float PraiseTail = 1.5f;

    SoundPlayer? heart;

    /// <summary>Tells how the battle went, until the map is there.</summary>
    SoundPlayer? verdict;

    /// <summary>Heard from a place of the battle: fainter with distance, and from its side.</summary>
    public void PlayVoice(EffectID id, Vector3 place, float volume = 1, float addPitch = 0, float reach = VoicesReach)
    {
        if (!AreEffectsOn || Clock.Time - heardAt.GetValueOrDefault(id, float.NegativeInfinity) is >= 0 and < VoiceApart)
            return;
        heardAt[id] = Clock.Time;
        Sounds.PlayAt(PathOf((int)id), place, volume: volume, pitch: 1 + addPitch, group: SoundGroup.Voices, reach: reach);
    }

    /// <summary>Something breaks or bursts.</summary>
    public void PlayBlast(EffectID id, Vector3 place) => PlayVoice(id, place, reach: AlertReach);

    /// <summary>A boss is heard wherever he is.</summary>
    public void PlayGiant(EffectID id, Vector3 place, float delay = 0)
    {
        if (AreEffectsOn)
            Sounds.PlayAt(PathOf((int)id), place, delay, group: SoundGroup.Voices, reach: GiantReach);
    }

    public void GunShootStart(GunController? gun) => PlayOfGun(gun, static sounds => sounds.soundShootStart);

    public void GunShoot(GunController? gun) => PlayOfGun(gun, static sounds => sounds.soundShoot);

    public void GunShootEnd(GunController? gun) => PlayOfGun(gun, static sounds => sounds.soundShootEnd);

    /// <summary>Pump or bolt between two shots. Its last clatter outlasts what the hands do.</summary>
    public void GunLoadAfterShot(GunController? gun, float delay) => PlayOfGun(gun, static sounds => sounds.soundLoad, delay);

    void PlayOfGun(GunController? gun, Func<GunConfigRecord, int> which, float delay = 0)
    {
        if (SoundsOf(gun) is { } sounds && which(sounds) is not -1 and var id)
            PlayAudio2D((EffectID)id, delay);
    }

    public SoundPlayer? GunReload(GunController? gun) => SoundsOf(gun) is { } sounds ? PlayAudio2DHaveControl(PathOf(sounds.soundReload), false) : null;

    public SoundPlayer? GunLoad(GunController? gun) => SoundsOf(gun) is { } sounds ? PlayAudio2DHaveControl(PathOf(sounds.soundLoad), false) : null;

    static GunConfigRecord? SoundsOf(GunController? gun) => gun == null ? null : Tables.configWeaponAnim.GetConfigGunByID(gun.gunID);

    public void GunBulletEmpty(GunController? gun) => PlayIf(gun != null, EffectID.GunBulletEmpty);

    public void GunEmptyReload(GunController? gun) => PlayIf(gun != null, EffectID.GunEmptyReload);

    void PlayIf(bool plays, EffectID id)
    {
        if (plays)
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

    /// <summary>One of a row of sounds that stand side by side.</summary>
    EffectID Draw(EffectID first, EffectID last) => first + ran.Next() % (last - first + 1);

    /// <param name="part">None of what strikes the whole body.</param>
    public void ZombieBeHit(ZombiePart part, ZombieModel model, Vector3 place, float volume)
    {
        EffectID? sound = ZombieBase.Of(model).Flies ? EffectID.Bat_Behit : part switch
        {
            ZombiePart.None or ZombiePart.BodyUpper or ZombiePart.BodyBelow => bodyHits[ran.Next() % bodyHits.Length],
            >= ZombiePart.LeftArmUpper and <= ZombiePart.RightArmBelow => EffectID.s_zb_inj_01,
            >= ZombiePart.LeftLegUpper and <= ZombiePart.RightLegBelow => EffectID.s_zb_inj_07,
            _ => null,
        };
        if (sound is { } id)
            PlayVoice(id, place, volume, ZombieBase.Of(model).VoicePitch);
    }

    public void ZombieDead(bool isStand, ZombieModel model, Vector3 place) => PlayVoice(
        ZombieBase.Of(model).Flies ? EffectID.Bat_Death
        : isStand ? Draw(EffectID.s_zb_death_01, EffectID.s_zb_death_03)
        : EffectID.s_player_death_01, place, addPitch: ZombieBase.Of(model).VoicePitch, reach: ZombieBase.Of(model).IsBoss ? GiantReach : VoicesReach);

    public void ZombieExplosivePart(ZombiePart part, Vector3 place) => PlayBlast(EffectID.s_partEx_splash01, place);

    /// <summary>No two voices are quite the same. This one is long: a boss would moan for ever in his full depth.</summary>
    public void ZombieAppear(ZombieModel model, Vector3 place) => PlayVoice(
        ZombieBase.Of(model).Flies ? EffectID.Bat_Appear : EffectID.s_zb_init_01, place,
        addPitch: (RandomSource.Engine.Next(0, 6) - 3) / 10f + ZombieBase.Of(model).VoicePitch / 2, reach: AlertReach);

    public void ZombieAttack(SceneObject? obstacleObject, ZombieModel model, Vector3 place)
    {
        if (obstacleObject != null)
            PlayVoice(ZombieBase.Of(model).Flies ? EffectID.Bat_Attack : Draw(EffectID.s_zb_attack01, EffectID.s_zb_attack07), place,
                addPitch: ZombieBase.Of(model).VoicePitch);
    }

    /// <summary>Something is on its way to the player, who can still shoot it down.</summary>
    public void ZombieThrow(ZombieModel model, Vector3 place)
    {
        EffectID? sound = ZombieBase.Of(model) switch
        {
            ZombieVenom => EffectID.VenomAttack,
            ZombieScientist => EffectID.Scientist_Attack,
            ZombieBoss1 => EffectID.Rocky_Attack,
            _ => null,
        };
        if (sound is { } id)
            PlayVoice(id, place, reach: AlertReach);
    }

    public void WindowBroken(Vector3 place) => PlayBlast(EffectID.WindowBroken, place);

    public void PlayerBehit() => PlayAudio2D(Draw(EffectID.s_player_hit01, EffectID.s_player_hit06));

    /// <summary>One of the living, whom the player is to protect.</summary>
    public void PersonBehit(Vector3 place, bool isDead) =>
        PlayVoice(isDead ? EffectID.PlayerDeath : Draw(EffectID.s_player_hit01, EffectID.s_player_hit06), place, reach: AlertReach);

    /// <summary>The player is near death: one beat of the heart after the other.</summary>
    public void UpdateSoundHPPlayer(float percent)
    {
        if (heart is not { IsPlaying: true })
            heart = PlayAudio2DHaveControl(PathOf((int)EffectID.s_player_low_health01), isControl: false);
    }

    /// <summary>A bullet has hit the scene.</summary>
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

    /// <summary>A run of kills is praised.</summary>
    public void Praise(EffectID fanfare, float volume, float delay = 0) =>
        praisedUntil = Clock.RealTime + delay + PlayAudio2D(fanfare, delay, volume) - PraiseTail;

    /// <summary>How the battle went. Whoever ended it with a run of kills hears of that first.</summary>
    public void PlayVerdict(bool isWon) => verdict = PlayAudio2DHaveControl(PathOf((int)(isWon ? EffectID.P_Winner : EffectID.P_Defeat)), isControl: false,
        delay: Math.Max(0, praisedUntil - Clock.RealTime));

    /// <summary>One at a time, however many heads are hit.</summary>
    public void PlayHeadShotSound()
    {
        if (!AreEffectsOn)
            return;
        string path = PathOf((int)EffectID.Headshot);
        if (hsAuSourceSound == null && GetFreeAudioClip(path) is { } sound)
        {
            hsAuSourceSound = PoolOf(path).Take();
            PoolOf(path).GiveAway(hsAuSourceSound);
            (hsAuSourceSound.Sound, hsAuSourceSound.Volume) = (sound, HeadShotVolume);
        }
        if (hsAuSourceSound is { IsPlaying: false })
            hsAuSourceSound.Play(HeadShotDelay);
    }
}
