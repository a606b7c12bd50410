using Morvane.Engine;

namespace QProject;

/// <summary>For developers: selects the mesh quality of zombies. Changing it ends the battle.</summary>
public sealed class GuiSpawnZombieEvent : DeveloperDialog
{
    public Toggle cbHighPoly, cbMidPoly, cbLowPoly;

    [Runtime] public ZombieQuality nextQuality;

    protected override void OnFirstFrame() => Choose(Game.zombieQuality);

    void Choose(ZombieQuality quality)
    {
        nextQuality = quality;
        cbHighPoly.IsOn = quality == ZombieQuality.High;
        cbMidPoly.IsOn = quality == ZombieQuality.Mid;
        cbLowPoly.IsOn = quality == ZombieQuality.Low;
    }

    public void SetQualityHigh() => Choose(ZombieQuality.High);

    public void SetQualityMid() => Choose(ZombieQuality.Mid);

    public void SetQualityLow() => Choose(ZombieQuality.Low);

    protected override void Clicked(string button)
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
