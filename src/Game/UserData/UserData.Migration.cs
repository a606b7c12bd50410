namespace DataNetworkTransfer;

// Some saves contain data in other forms, which are converted when the record is read.
public sealed partial class UserData
{
    const string EarlySkinGun = "AK47";

    /// <summary>Returns the guns with their levels, each in its default look.</summary>
    static Dictionary<int, int[]?> AddDefaultSkins(Dictionary<int, int> guns) =>
        guns.ToDictionary(gun => gun.Key, gun => (int[]?)[gun.Value, 0]);

    internal void MigrateEndlessGuns(bool hasNewForm)
    {
        if (EndlessGunUsed.Count > 0 && !hasNewForm)
            EndlessGunUsed_v2 = AddDefaultSkins(EndlessGunUsed);
        EndlessGunUsed = [];
    }

    /// <summary>Adds the pieces of the one skin that a save may contain without them.</summary>
    internal void MigrateSkins()
    {
        if (!gunSkinInfo.ContainsKey(EarlySkinGun) || !gunSkinData.TryGetValue(EarlySkinGun, out var skins) || skins.IsEnable(1))
            return;
        skins.AddPart(1, 1);
        skins.CurrentIndex = 1;
    }

    /// <summary>Raises numbers that are too low for the game to work with.</summary>
    internal void ClampToMinimums()
    {
        gameMoney = Math.Max(gameMoney, 0);
        CurMissionSniper = Math.Max(CurMissionSniper, 1);
        curHandSkin = Math.Max(curHandSkin, 0);
        // Steps within the first tutorial are never saved. If the record contains one, the player has
        // completed the tutorial when it had fewer steps.
        if (tutorialStep > 1)
            tutorialStep = Math.Max(tutorialStep, Tables.configTutorial.GetEndTuto());
    }
}
