using static QProject.TrackingManager;

namespace QProject;

/// <summary>What a live event gives for one of its own products, and how this is reported.</summary>
/// <param name="Contents">Null for the pass that doubles the event's tokens.</param>
/// <param name="Name">Name of its line in the report; empty if there is none.</param>
/// <param name="IsTrialSale">Whether it belongs to the crossbow event.</param>
sealed record EventSale(Reward? Contents, GAItemType Kind, LazyEventPackage Package, string Name = "", bool IsTrialSale = false)
{
    /// <summary>Returns null if the type is unknown, or the skin or glove does not exist.</summary>
    public static EventSale? Create(EventBundleIAPInfo product)
    {
        int value = product.rewardValue;
        string trial = SavedText.Format(EventStatics.currentMonkeyEventCodeNumer);
        return product.rewardType switch
        {
            "SKIN1" => Skin(EventStatics.eventFarmGun, EventStatics.eventFarmSkinId, LazyEventPackage.SkinPack1),
            "SKIN2" => Skin(EventStatics.eventPayGun, EventStatics.eventPaySkinId, LazyEventPackage.SkinPack2),
            "X2TOKEN" => new(null, GAItemType.EVENT_SUPPORT, LazyEventPackage.X2Token),
            "GLOVE" when Tables.configHandSkin.GetIDSkinRecords(value) != null =>
                new(new(RewardKind.Glove, value, 1), GAItemType.EVENT_GLOVES, LazyEventPackage.Glove),
            "TOKEN" => new(new(RewardKind.EventTokens, value), GAItemType.EVENT_TOKEN, LazyEventPackage.PileOfTokens, EventStatics.eventTokenName),
            "EVT_POINT_F1" =>
                new(new(RewardKind.TrialTokens, 1, value), GAItemType.EVENT_POINT, LazyEventPackage.EventPoint, "POINT_" + trial, IsTrialSale: true),
            "EVT_TICKET_F1" => Tickets(1, LazyEventPackage.PileOfTokens, "TICKETF1"),
            "EVT_TICKET_F2" => Tickets(2, LazyEventPackage.PileOfTokens, "TICKETF2"),
            "GACHA_TICKETS" => Tickets(3, LazyEventPackage.GachaTicket, "GACHATICKET_"),
            "BULLSEYE_TICKETS" => Tickets(4, LazyEventPackage.BullseyeTicket, "BULLSEYETICKET_"),
            "GUN_PIECES" => new(RewardCodes.GetTrialPieces(value), GAItemType.GUN_PIECE, LazyEventPackage.GunPiece,
                $"SKINPART_{EventStatics.monkeyEventGunName}_{EventStatics.monkeyEventSkinId}_{trial}", IsTrialSale: true),
            _ => null,
        };

        EventSale Tickets(int form, LazyEventPackage package, string name) =>
            new(new(RewardKind.TrialTickets, form, value), GAItemType.EVENT_TICKET, package, name + trial, IsTrialSale: true);
    }

    static EventSale? Skin(string gun, int skin, LazyEventPackage package) => Tables.configItemSkin.GetSkinRecord(gun, skin) == null
        ? null
        : new(PaymentController.CreateSkinReward(gun, skin), GAItemType.SKINPACK, package, $"Skin_{EventStatics.currentEventLogName}_{gun}");
}
