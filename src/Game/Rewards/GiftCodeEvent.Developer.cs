using System.Globalization;
using Morvane.Engine;

namespace QProject;

// For developers: commands that are typed instead of a code. For example, "skin p90 5" gives five pieces of a skin.
public sealed partial class GiftCodeEvent
{
    const int Crossbow = (int)GunInfos.GUNID.Crossbow_001;

    /// <summary>
    /// The gun and the index of each skin, by the name that is typed. Skins of "skinevent" start with the name of the event.
    /// </summary>
    static readonly Dictionary<string, (string Gun, int Skin)> skins = new()
    {
        ["p90"] = ("P90", 1), ["m3"] = ("M3S90", 1), ["m4"] = ("XM1014", 2), ["mp5"] = ("MP5", 1), ["colt"] = ("M1911", 1),
        ["magnum"] = ("Magnum", 2),
        ["halo magnum"] = ("Magnum", 1), ["halo as50"] = ("AC12", 1),
        ["noel m4"] = ("XM1014", 1), ["noel flame"] = ("FlameThrower", 1), ["noel mgl"] = ("MGL", 1), ["noel sound"] = ("Sound Breaker", 1),
        ["patrick p90"] = ("P90", 2), ["patrick as50"] = ("AC12", 2),
        ["aprilfool m4"] = ("XM1014", 3), ["aprilfool sound"] = ("Sound Breaker", 2),
        ["easter magnum"] = ("Magnum", 3), ["easter as50"] = ("AC12", 3),
        ["mayday flame"] = ("FlameThrower", 2), ["mayday mgl"] = ("MGL", 2),
    };

    /// <summary>Runs a command. Returns false if the text must also be checked as a code.</summary>
    static bool TryRunCommand(string command)
    {
        switch (command.Trim().ToLowerInvariant().Split(' '))
        {
            case ["skin", "crossbow", var number] when IsNumber(number, out int pieces):
                Game.Grant(Reward.OfSkin(RewardKind.SkinPieces, Crossbow, 0, pieces), "developer");
                return true;
            case ["skin", var gun, var number] when IsNumber(number, out int pieces):
                return AddPieces(gun, pieces);
            case ["skinevent", var eventName, var gun, var number] when IsNumber(number, out int pieces):
                return AddPieces($"{eventName} {gun}", pieces);
            case ["gloves", "halloween"]:
                Game.lazyEventController.OrNull()?.ForceGetRewardFromFrankEvent(LazyEventRewardEnum.GLOVE);
                return false;
            default:
                return false;
        }
    }

    static bool IsNumber(string text, out int number) => int.TryParse(text, CultureInfo.InvariantCulture, out number);

    /// <summary>Adds or removes pieces of a skin. If the skin is incomplete then, the gun returns to its default look.</summary>
    static bool AddPieces(string skinName, int pieces)
    {
        if (!skins.TryGetValue(skinName, out var skin) || Tables.configItem.GetConfigByName(skin.Gun) is not { } gun)
            return false;
        Game.Grant(Reward.OfSkin(RewardKind.SkinPieces, gun.idItem, skin.Skin, pieces), "developer");
        var owned = Record.gunSkinData[gun.picName];
        if (!owned.IsEnable(skin.Skin))
            owned.CurrentIndex = 0;
        return true;
    }
}
