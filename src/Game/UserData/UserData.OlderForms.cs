namespace DataNetworkTransfer;

// What earlier versions of the game kept in another form is taken over when a record is read.
public sealed partial class UserData
{
    const string EarlySkinGun = "AK47";

    /// <summary>The guns of the best endless run were a level each; now a skin stands beside it.</summary>
    static Dictionary<int, int[]?> WithSkins(Dictionary<int, int> guns) =>
        guns.ToDictionary(gun => gun.Key, gun => (int[]?)[gun.Value, 0]);

    internal void TakeOverEndlessGuns(bool haveNewForm)
    {
        if (EndlessGunUsed.Count > 0 && !haveNewForm)
            EndlessGunUsed_v2 = WithSkins(EndlessGunUsed);
        EndlessGunUsed = [];
    }

    /// <summary>The first skin there was: whoever had it keeps it.</summary>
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
    }
}
