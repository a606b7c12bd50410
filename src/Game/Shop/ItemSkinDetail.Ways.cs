using Morvane.Engine;

namespace QProject;

/// <summary>Skins that are not for sale are won in challenges, come with the starter pack, or are paid by an event.</summary>
public sealed partial class ItemSkinDetail
{
    /// <summary>The hundreds of a skin's place in the shop.</summary>
    const int ByChallenge = 1, ByStarterPack = 2, ByEvent = 3;

    /// <summary>No event brings it any more.</summary>
    internal static bool IsGone(WeaponSkinRecord skin) => skin.indexInShop / 100 == ByEvent && LocalServer.NextWith(skin) == null && !IsPaidByEvent(skin);

    /// <summary>Leads to where a skin can be had, and, but for events, from there back to the gun; null when that is not possible now.</summary>
    internal static Action? FindWay(WeaponSkinRecord? skin) => skin == null || GuiManager.FindMap() is not { } map ? null : (skin.indexInShop / 100) switch
    {
        ByChallenge when Game.HasChallenges => () =>
        {
            GuiChallengeEvent.Choose(skin);
            map.OpenChallenge();
        },
        ByStarterPack when IsInStarterPack(skin) => map.OpenSale,
        ByEvent when IsPaidByEvent(skin) => static () => ControlItemSkin.OpenEvent(Screens.controlShop.HideShop),
        _ => null,
    };

    static bool IsInStarterPack(WeaponSkinRecord skin) => Game.recommendPackManager.GetStarterPackFromUserData()
        .SelectMany(static offer => Game.GetPromoRecommend(offer.packID, (int)offer.type))
        .Any(pack => Game.GetPromoPackItemsByPackID(pack.index, (int)RecommendPackMng.TYPE.STARTER).listSkin.GetValueOrDefault(skin.picName)?.Contains(skin.index) == true);

    static bool IsPaidByEvent(WeaponSkinRecord skin) =>
        LocalServer.Current?.Gives(skin) == true && Game.lazyEventController.OrNull()?.isValidEventTimeAndDownloadDone() == true;
}
