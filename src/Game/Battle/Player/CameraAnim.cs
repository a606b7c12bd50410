using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Camera movements caused by attacks, explosions and the end of a battle.</summary>
public sealed partial class CameraAnim : Component
{
    public enum PosCamAnim
    {
        Center = 0,
        Left = 1,
        Right = 2,
        BossCenter = 3,
        BossLeft = 4,
        BossRight = 5,
        BossDead = 6,
        GrenadesExplosion = 7,
        PlayerLose = 8,
        demoShot = 9,
        Venom = 10,
        TrollHowl = 11,
        TrollAttack = 12,
        TrollPowAttack = 13,
        ButcherRun = 14,
    }

    const string DemoShot = "Cam_Guns_ManyBullet_Loop_0001";

    static readonly Dictionary<PosCamAnim, string> nameAnim = new()
    {
        [PosCamAnim.BossCenter] = "Z_Boss_0001_Attack_ThowStone_0001",
        [PosCamAnim.BossLeft] = "Z_Boss_0001_Attack_LHand_0001",
        [PosCamAnim.BossRight] = "Z_Boss_0001_Attack_RHand_0001",
        [PosCamAnim.BossDead] = "Cam_Z_Boss_0001_Die_0001",
        [PosCamAnim.GrenadesExplosion] = "CamThrowGrenade_0001",
        [PosCamAnim.PlayerLose] = "Cam_PlayerLose_0001",
        [PosCamAnim.demoShot] = DemoShot,
        [PosCamAnim.TrollHowl] = "Cam_ZBoss02_Idle_0002",
        [PosCamAnim.TrollAttack] = "Cam_ZBoss02_Attack_0002",
        [PosCamAnim.TrollPowAttack] = "Cam_ZBoss02_Attack_0001",
        [PosCamAnim.ButcherRun] = "Cam_XM1014_Shoot_0001",
    };

    /// <summary>
    /// Pitch, yaw and roll in degrees by which an attack from the side tilts the camera. An attack from the front only
    /// changes the pitch, by the second angle.
    /// </summary>
    static readonly Vector3 hitAngles = new(0.8f, 1.8f, -1.4f);

    /// <summary>Seconds until the camera has returned. It must be back before the next attack.</summary>
    const float HitSeconds = 0.2f;

    ClipPlayer Clips => GetComponent<ClipPlayer>()!;

    public void PlayCamAnim(PosCamAnim posBehit)
    {
        if (!Game.cameraAnim || !nameAnim.TryGetValue(posBehit, out string? clip))
            return;
        Clips.Wrap = WrapMode.Default;
        PlayFromStart(clip);
    }

    /// <summary>Shakes the camera for an attack, whatever clip is playing.</summary>
    /// <param name="side">1 for an attack from the left, -1 for one from the right, 0 for one from the front.</param>
    public void TiltFromHit(float side)
    {
        if (!Game.cameraAnim)
            return;
        StopRoutine(nameof(TiltAndReturn));
        StartRoutine(TiltAndReturn(new Vector3(side == 0 ? hitAngles.Y : hitAngles.X, hitAngles.Y * side, hitAngles.Z * side)));
    }

    /// <summary>Turns the camera quickly, and eases it back.</summary>
    IEnumerator<Wait> TiltAndReturn(Vector3 maxAngles)
    {
        for (float time = 0; time < HitSeconds; time += Clock.Delta)
        {
            Transform.LocalRotation = Angles.ToRotation(maxAngles * MathF.Sin(MathF.PI * MathF.Sqrt(time / HitSeconds)));
            yield return Wait.Frame;
        }
        Transform.LocalRotation = Quaternion.Identity;
    }

    void PlayFromStart(string clip)
    {
        Clips.Stop(clip);
        Clips.Play(clip);
    }

    /// <summary>Plays a clip of a cut scene. Returns its length in seconds.</summary>
    public float Play(string path, string name)
    {
        if (Resources.Clip(path) is not { } clip)
            return 0;
        Clips.Add(clip, name);
        Clips.Play(name);
        return clip.Seconds;
    }

    /// <summary>Stops all clips, and resets the camera.</summary>
    public void ResetView()
    {
        Clips.Stop();
        Transform.SetLocal(Vector3.Zero, Quaternion.Identity, Vector3.One);
        foreach (var child in Transform)
            child.SetLocal(Vector3.Zero, Quaternion.Identity, Vector3.One);
    }

    public void SetAnimationSpeed(float speed)
    {
        foreach (var state in Clips.States)
            state.Speed = speed;
    }

    public bool isPlayingAnim()
    {
        foreach (string clip in nameAnim.Values)
            if (Clips[clip] is { IsPlaying: true })
                return true;
        return false;
    }
}
