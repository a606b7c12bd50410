using Morvane.Engine;

namespace QProject;

/// <summary>The buttons of the battle screen.</summary>
public sealed partial class MainUIEvent
{
    [Message]
    public void ReloadBtnOnClick()
    {
        if (Gun is { } gun && gun.curBullet < gun.clipSize)
            gun.DoReload();
    }

    public void BtnBulletOnClick() { }

    /// <summary>Grenades and aid kits call for attention no longer.</summary>
    public void DisableGrenadeAndAidEffect() { }

    public void StopGunAnimation() { }
}
