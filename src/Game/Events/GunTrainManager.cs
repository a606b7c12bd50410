using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>Lends guns for a battle to whet the appetite.</summary>
public sealed partial class GunTrainManager : SingletonMono<GunTrainManager>
{
    static readonly PerRun<(int Gun, int Skin)> starterPack = new(() => ((int)GunInfos.GUNID.P90, 6));

    /// <summary>The gun of the starter pack.</summary>
    public static int TrialGunIDOnStarterPack => starterPack.Value.Gun;

    /// <summary>The skin of the starter pack's gun, 0 when the pack holds the plain gun.</summary>
    public static int TrialSkinIndexOnStarterPack => starterPack.Value.Skin;

    /// <summary>Starts a battle whose gun is given: there is nothing to equip.</summary>
    public void OnPlayClick()
    {
        Game.CheckReStoreBoostIfUnused();
        GuiManager.FindMap()?.startBattleNotification.ShowMe();
        Game.Mode.Enter();
        Game.TakeOwnedBoosts();
        BattleEquip.CountDeeds();
    }

    /// <summary>Looks up gun and skin in the starter pack that this player is offered.</summary>
    public void GetGunTrialInStarterPack()
    {
        int offer = Tables.configRecommend_Starter.records.Find(static offer => offer.name == "Starter Pack")?.id ?? 0;
        var tables = RecommendPackMng.GetConfigRecommendSet(RecommendPackMng.TYPE.STARTER)!;
        foreach (var pack in tables.PacksOf(offer))
            if (tables.ItemsOf(pack).Find(static thing => thing.type is "GUN" or "SKIN") is { } thing
                && Tables.configItem.GetConfigByName(thing.item) is { } gun)
                starterPack.Value = (gun.idItem, thing.type == "GUN" ? 0 : SkinOf(thing.icon));
    }

    /// <summary>A skin's sprite is named after the gun and the skin's number: P90_6.</summary>
    static int SkinOf(string icon) =>
        int.TryParse(icon[(icon.LastIndexOf('_') + 1)..], CultureInfo.InvariantCulture, out int skin) ? skin : 0;
}
