using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>Lends guns for a battle, to make the player want them.</summary>
public sealed partial class GunTrainManager : SingletonMono<GunTrainManager>
{
    static readonly PerRun<(int Gun, int Skin)> starterPack = new(() => ((int)GunInfos.GUNID.P90, 6));

    /// <summary>The gun of the starter pack.</summary>
    public static int TrialGunIDOnStarterPack => starterPack.Value.Gun;

    /// <summary>The skin of the starter pack's gun; 0 if the pack contains the gun without one.</summary>
    public static int TrialSkinIndexOnStarterPack => starterPack.Value.Skin;

    /// <summary>Starts a battle with a fixed gun, which skips the equipment screen.</summary>
    public void OnPlayClick()
    {
        Game.CheckReStoreBoostIfUnused();
        GuiManager.FindMap()?.startBattleNotification.ShowMe();
        Game.Mode.OnEntered();
        Game.ActivateOwnedBoosts();
        BattleEquip.CountActions();
    }

    /// <summary>Looks up gun and skin in the starter pack that this player is offered.</summary>
    public void GetGunTrialInStarterPack()
    {
        int offer = Tables.configRecommend_Starter.records.Find(static offer => offer.name == "Starter Pack")?.id ?? 0;
        var tables = RecommendPackMng.GetConfigRecommendSet(RecommendPackMng.TYPE.STARTER)!;
        foreach (var pack in tables.GetPacks(offer))
            if (tables.GetItems(pack).Find(static item => item.type is "GUN" or "SKIN") is { } item
                && Tables.configItem.GetConfigByName(item.item) is { } gun)
                starterPack.Value = (gun.idItem, item.type == "GUN" ? 0 : SkinOf(item.icon));
    }

    /// <summary>Returns the skin's number from the name of its sprite, such as P90_6.</summary>
    static int SkinOf(string icon) =>
        int.TryParse(icon[(icon.LastIndexOf('_') + 1)..], CultureInfo.InvariantCulture, out int skin) ? skin : 0;
}
