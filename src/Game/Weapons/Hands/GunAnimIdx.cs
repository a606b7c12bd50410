namespace QProject;

/// <summary>The clips of hands, gun, grenade and camera, by the names under which they are loaded.</summary>
public enum GunAnimIdx
{
    HandIdle = 0,
    HandShootStart = 1,
    HandShootIdle = 2,
    HandShootEnd = 3,
    HandReload = 4,
    HandThrowGrenadeStart = 5,
    HandThrowGrenadeIdle = 6,
    HandThrowGrenadeEnd = 7,
    HandChangeGunUp = 8,
    HandChangeGunDown = 9,
    HandSniperLoad = 10,
    HandSniperZoomIn = 11,
    HandSniperZoomOut = 12,

    GunIdle = 13,
    GunShootStart = 14,
    GunShootIdle = 15,
    GunShootEnd = 16,
    GunReload = 17,
    GunChangeGunUp = 18,
    GunChangeGunDown = 19,
    GunSniperLoad = 20,
    GunSniperZoomIn = 21,
    GunSniperZoomOut = 22,

    ThrowGrenadeStart = 23,
    ThrowGrenadeIdle = 24,
    ThrowGrenadeEnd = 25,

    AnimCamShotStart = 27,
    AnimCamShot = 28,
    AnimCamShotEnd = 29,
}
