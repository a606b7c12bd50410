namespace DataNetworkTransfer;

// A record may hold some things in another form: they are taken over when it is read.
public sealed partial class UserData
{
    const string EarlySkinGun = "AK47";

    /// <summary>Guns with their levels, each in its own look.</summary>
    static Dictionary<int, int[]?> WithSkins(Dictionary<int, int> guns) =>
        guns.ToDictionary(gun => gun.Key, gun => (int[]?)[gun.Value, 0]);

    internal void TakeOverEndlessGuns(bool haveNewForm)
    {
        if (EndlessGunUsed.Count > 0 && !haveNewForm)
            EndlessGunUsed_v2 = WithSkins(EndlessGunUsed);
        EndlessGunUsed = [];
    }

    /// <summary>Takes over the one skin that a save may hold without its pieces.</summary>
    internal void TakeOverSkins()
    {
        if (!gunSkinInfo.ContainsKey(EarlySkinGun) || !gunSkinData.TryGetValue(EarlySkinGun, out var skins) || skins.IsEnable(1))
            return;
        skins.AddPart(1, 1);
        skins.CurrentIndex = 1;
    }

    /// <summary>Numbers below what the game can work with.</summary>
    internal void RaiseToLeast()
    {
        gameMoney = Math.Max(gameMoney, 0);
        CurMissionSniper = Math.Max(CurMissionSniper, 1);
        curHandSkin = Math.Max(curHandSkin, 0);
        // Nothing is kept from the middle of the first lessons: whoever has begun them was taught, when they had fewer steps.
        if (tutorialStep > 1)
            tutorialStep = Math.Max(tutorialStep, Tables.configTutorial.GetEndTuto());
    }
}
