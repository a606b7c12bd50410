using Morvane.Engine;

namespace QProject;

/// <summary>The buttons of the battle screen.</summary>
public sealed partial class MainUIEvent
{
    public void ReloadBtnOnClick() { }

    public void BtnBulletOnClick() { }

    /// <summary>Grenades and aid kits call for attention no longer.</summary>
    public void DisableGrenadeAndAidEffect() { }

    public void StopGunAnimation() { }
}
