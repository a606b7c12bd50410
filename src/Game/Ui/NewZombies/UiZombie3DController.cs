using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>Introduces kinds of zombies that the player has not met yet, before the battle in which they appear.</summary>
public sealed class UiZombie3DController : GuiController<UiZombie3D>, IZombiePreview
{
    /// <summary>Probability in percent that a known kind is introduced again.</summary>
    const int RepeatPercent = 10;

    bool reCheck = true;

    public List<PreviewZBInfo> listIFZB { get; } = [];

    protected override void OnFirstFrame()
    {
        LoadingManager.instance.NewZombies = this;
        LoadingManager.instance.LoadingSceneStart += () => reCheck = true;
    }

    public override void Show(params object[] args) => Screen?.Show(listIFZB);

    public override void Hide(params object[] args) => Screen.OrNull()?.Hide();

    public void ShowPreview() => Screens.Show(this);

    public bool CheckPreview()
    {
        if (reCheck)
            GetListIDZB();
        reCheck = false;
        return listIFZB.Count > 0 && Game.Mode.IntroducesZombies;
    }

    /// <summary>
    /// Lists each new kind once, with the least equipment, and the boss last. They
    /// count as known when the mission has been won.
    /// </summary>
    public List<PreviewZBInfo> GetListIDZB()
    {
        listIFZB.Clear();
        Record.dataPreviewZombieTemp = "";
        if (Game.Mode.Battle(Game.GetCurMissionSelect().battleInfoID) is not { } battle || Game.GetWaves(battle) is not { } waves)
            return listIFZB;
        var zombieIds = waves.Where(wave => wave.Number > 0).Select(wave => (int)wave.IDZombie).Append(battle.bossID);
        foreach (var kind in zombieIds.Select(Tables.configZombie.GetZombieRecord).OfType<ZombieRecord>().GroupBy(zombie => zombie.zombieType))
            AddIfUnknown(kind.MinBy(zombie => (zombie.hatId != 0, zombie.shieldId != 0, zombie.zombieId))!, QSystem.random.Next(0, 100));
        return listIFZB;
    }

    void AddIfUnknown(ZombieRecord zombie, int roll)
    {
        string entry = $"[{zombie.zombieType.ToString(CultureInfo.InvariantCulture)}]";
        bool isOrdinary = (ZombieModel)zombie.zombieType is ZombieModel.Homeless or ZombieModel.Machinist;
        bool isKnown = Record.dataPreviewZombie?.Contains(entry, StringComparison.Ordinal) == true;
        if (isKnown && (isOrdinary || roll < 100 - RepeatPercent))
            return;
        listIFZB.Add(new PreviewZBInfo(zombie.zombieId, zombie.hatId, zombie.shieldId, !isKnown));
        Record.dataPreviewZombieTemp += entry;
    }
}
