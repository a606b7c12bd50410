using Morvane.Engine;

namespace QProject;

/// <summary>For developers: selects the mesh quality of zombies. Changing it ends the battle.</summary>
public sealed class GuiSpawnZombieEvent : DeveloperDialog
{
    public Toggle cbHighPoly, cbMidPoly, cbLowPoly;

    [Runtime] public ZombieQuality nextQuality;

    protected override void OnFirstFrame() => SelectQuality(Game.zombieQuality);

    void SelectQuality(ZombieQuality quality)
    {
        nextQuality = quality;
        cbHighPoly.IsOn = quality == ZombieQuality.High;
        cbMidPoly.IsOn = quality == ZombieQuality.Mid;
        cbLowPoly.IsOn = quality == ZombieQuality.Low;
    }

    public void SetQualityHigh() => SelectQuality(ZombieQuality.High);

    public void SetQualityMid() => SelectQuality(ZombieQuality.Mid);

    public void SetQualityLow() => SelectQuality(ZombieQuality.Low);

    protected override void OnButtonClicked(string button)
    {
        switch (button)
        {
            case "HighPoly": SetQualityHigh(); break;
            case "MidPoly": SetQualityMid(); break;
            case "LowPoly": SetQualityLow(); break;
            case "BtnOK" when nextQuality == Game.zombieQuality: CloseAndResume(Screens.guiSpawnZombieController); break;
            case "BtnOK":
                Screens.Hide(Screens.guiSpawnZombieController);
                Game.zombieQuality = nextQuality;
                break;
        }
    }
}
