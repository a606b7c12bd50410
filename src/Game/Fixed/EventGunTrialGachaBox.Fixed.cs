namespace QProject;

public sealed partial class EventGunTrialGachaBox
{
    /// <summary>Whether the crate can be opened by this method.</summary>
    public bool HaveOpenType(MiniEventGachaOpenType way) => boxrecord is { } box && way switch
    {
        MiniEventGachaOpenType.FreeByTime => box.freebytime,
        MiniEventGachaOpenType.FreeByKillZombie => box.freebykillzombies,
        MiniEventGachaOpenType.PriceGold => box.pricegold,
        MiniEventGachaOpenType.PriceTicket => box.pricetoken,
        _ => 0,
    } > 0;
}
