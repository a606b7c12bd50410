using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A gun in the player's hands: model, clips, position, sounds, muzzle flash. A missing clip is written as "None".
/// </summary>
[RecordLayout(HasComments = true)]
public sealed class GunConfigRecord
{
    [Unique] public int id;
    public string modelName;

    // Clips of the hands
    public string handIdle, handShootStart, handShootIdle, handShootEnd, handReload;
    public string handThrowGrenadeStart, handThrowGrenadeIdle, handThrowGrenadeEnd;
    public string handChangeGunUp, handChangeGunDown;
    public string handSniperLoad, handSniperZoomIn, handSniperZoomOut;

    // Position, angles in degrees and scale of the hands
    public float hpX, hpY, hpZ, hrX, hrY, hrZ, hsX, hsY, hsZ;

    // Clips of the gun
    public string gunIdle, gunShootStart, gunShootIdle, gunShootEnd, gunReload;
    public string gunChangeGunUp, gunChangeGunDown;
    public string gunSniperLoad, gunSniperZoomIn, gunSniperZoomOut;

    // Position, angles in degrees and scale of the gun
    public float gpX, gpY, gpZ, grX, grY, grZ, gsX, gsY, gsZ;

    /// <summary>Each is an <see cref="EffectID"/>; -1 for none.</summary>
    public int soundShootStart, soundShoot, soundShootEnd, soundReload, soundLoad;
    public string FlashEffect;

    /// <summary>Speed of the trail of a bullet, in metres per second.</summary>
    public float bulletSpeed;

    /// <summary>Index of the muzzle flash's colour, for skins without a colour of their own.</summary>
    public byte FlashEffectColor;

    // Clips of the camera
    public string AnimCamShotStart, AnimCamShot, AnimCamShotEnd;

    // The positions, rotations and scales above, of the hands (h) and of the gun (g)
    [NoColumn] public Vector3 hlocalPosition, hlocalScale, glocalPosition, glocalScale;
    [NoColumn] public Quaternion hlocalRotation, glocalRotation;

    public void ParseData()
    {
        (hlocalPosition, hlocalScale) = (new Vector3(hpX, hpY, hpZ), new Vector3(hsX, hsY, hsZ));
        (glocalPosition, glocalScale) = (new Vector3(gpX, gpY, gpZ), new Vector3(gsX, gsY, gsZ));
        hlocalRotation = Angles.ToRotation(new Vector3(hrX, hrY, hrZ));
        glocalRotation = Angles.ToRotation(new Vector3(grX, grY, grZ));
    }
}
