namespace QProject;

public sealed partial class TrackingManager
{
    const int MaxLuckyGiftGold = 100;

    public void LogFBStartMissionEndless(int playPerDay, bool hasBoostNoReload, bool hasNoLitmitBullet) =>
        Send(FBEvent.MISSION_ENDLESS_START, new(PlayerValues.NotAvailable)
        {
            PlayerValues.FirstGun, PlayerValues.SecondGun, "UserLevel", "UserValue", "PaidTimes",
            { "PlayPerDay", playPerDay },
            { "HasBoostNoReload", hasBoostNoReload ? 1 : 0 },
            { "HasBoostNoLimitBullet", hasNoLitmitBullet ? 1 : 0 },
        });

    public void LogFBEndlessReborn(string rebornBy, int currentWave, int rebornCounterPerMatch) =>
        Send(FBEvent.MISSION_ENDLESS_REBORN, new(PlayerValues.NotAvailable)
        {
            { "RebornBy", rebornBy },
            { "CrtWave", currentWave },
            PlayerValues.FirstGun, PlayerValues.SecondGun, "UserLevel", "UserValue", "PaidTimes",
            { "RebornCounterPerMatch", rebornCounterPerMatch },
        });

    public void LogFBProgressMissionEndless(int crtWave) => Send(FBEvent.MISSION_ENDLESS_PROGRESS, new()
    {
        { "CurrentWave", crtWave },
        { "CrtGun", PlayerValues.CurrentGun },
        "UserLevel", "UserValue", "PaidTimes", "UserType",
    });

    /// <param name="itemReceiveName">Empty for gold, cash and no gift. <paramref name="itemReceiveValue"/> is -1 then.</param>
    public void LogFBMissionEndlessLuckyGift(int deadWave, int payMoneyReceive, int gameMoneyReceive, string itemReceiveName,
        int itemReceiveValue)
    {
        int plausibleAmount = FilterPlausible(payMoneyReceive, MaxLuckyGiftGold);
        bool hasItem = itemReceiveName != "" || itemReceiveValue != -1;
        Send(FBEvent.MISSION_ENDLESS_LUCKYGIFT, new()
        {
            { "CurrentWave", deadWave },
            { "ChangeGunCounter", GunChangeCount },
            "UserLevel",
            { "PayMoneyReceiveInput", payMoneyReceive },
            { "PayMoneyReceiveFilter", plausibleAmount },
            { "GameMoneyReceive", gameMoneyReceive },
            { "ItemID", hasItem ? itemReceiveName : "NoGift" },
            { "ItemValue", hasItem ? itemReceiveValue : 0 },
        }, plausibleAmount);
    }
}
