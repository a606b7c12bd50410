using Morvane.Engine;

namespace QProject;

// How to get skins that are not for sale: in challenges, with the starter pack, or in an event.
public sealed partial class ItemSkinDetail
{
    /// <summary>The hundreds digit of a skin's index in the shop, which defines how to get the skin.</summary>
    const int ByChallenge = 1, ByStarterPack = 2, ByEvent = 3;

    /// <summary>Whether no event and no pack gives the skin any more.</summary>
    internal static bool IsUnobtainable(WeaponSkinRecord skin) => (skin.indexInShop / 100) switch
    {
        ByEvent => LocalServer.FindNextWith(skin) == null && !IsGivenByEvent(skin),
        ByStarterPack => !IsInCurrentOffer(skin)
            && !Tables.configRecommend_Starter.records.Exists(offer => ContainsSkin(RecommendPackMng.TYPE.STARTER, offer.id, skin)),
        _ => false,
    };

    /// <summary>
    /// Returns an action that opens the place where a skin can be obtained; null if that is not possible now. Except from
    /// events, the player returns from there to the gun.
    /// </summary>
    internal static Action? GetSourceAction(WeaponSkinRecord? skin)
    {
        if (skin == null || GuiManager.FindMap() is not { } map)
            return null;
        return (skin.indexInShop / 100) switch
        {
            ByChallenge when Game.HasChallenges => () => OpenChallenge(map, skin),
            ByStarterPack when IsInCurrentOffer(skin) => map.OpenSale,
            ByEvent when IsGivenByEvent(skin) => static () => ControlItemSkin.OpenEvent(Screens.controlShop.HideShop),
            _ => null,
        };
    }

    static void OpenChallenge(ControlMap2D map, WeaponSkinRecord skin)
    {
        GuiChallengeEvent.Choose(skin);
        map.OpenChallenge();
    }

    static bool IsInCurrentOffer(WeaponSkinRecord skin) =>
        Game.recommendPackManager.GetStarterAndSpeicalOffer().Any(offer => ContainsSkin(offer.type, offer.packID, skin));

    /// <summary>Whether an offer still has a pack with the skin for the player.</summary>
    static bool ContainsSkin(RecommendPackMng.TYPE type, int offer, WeaponSkinRecord skin) => Game.GetPromoRecommend(offer, (int)type)
        .Exists(pack => Game.GetPromoPackItemsByPackID(pack.index, (int)type).listSkin.GetValueOrDefault(skin.picName)?.Contains(skin.index) == true);

    static bool IsGivenByEvent(WeaponSkinRecord skin) =>
        LocalServer.Current?.HasPrize(skin) == true && Game.lazyEventController.OrNull()?.isValidEventTimeAndDownloadDone() == true;
}
