using Morvane.Engine;
using static QProject.QXKeys;

namespace QProject;

/// <summary>
/// Applies the server's response to the request at the start. Fields that are missing in the response keep their values.
/// </summary>
public sealed partial class ServerConfigManager
{
    const int MaxGold = 100_000, MaxSeconds = 3600, MaxSegments = 100;

    /// <summary>Stops at an invalid time, and keeps everything applied before it.</summary>
    public void InitData(FBDecode message)
    {
        var faults = new List<int>();
        string end = "";
        try
        {
            Apply(new ServerAnswer(message, faults));
        }
        catch (FormatException fault)
        {
            end = $" {fault.Message}, and the rest is left out.";
        }
        if (faults.Count > 0 || end != "")
            Log.Error($"Invalid fields in the server's answer are ignored: {string.Join(", ", faults)}.{end}");
    }

    void Apply(ServerAnswer answer)
    {
        _ = answer.Time(QX_RESP_KEY_SERVERTIME);
        string time = answer.Text(QX_RESP_KEY_SERVERTIME)!;
        GetServerTimeOnly(time, TimeForm);
        Game.InitWithServerTime(time.Trim('"') + ServerZone);
        if (answer.Has(QX_RESP_KEY_ANDROID_CLIENTVERSION_CODE))
            Game.CheckNewVersion(answer.Int(QX_RESP_KEY_ANDROID_CLIENTVERSION_CODE, -1), answer.Flag(QX_RESP_KEY_ANDROID_CLIENTVERSION_ACTION, false));
        ApplyVideos(answer);
        ApplyBattles(answer);
        ApplyEvent(answer.Part(EventStatics.currentEventCodeNumer + QX_RESP_KEY_SPEC_EVENT_ID_ROOT));
        if (answer.Has(QX_RESP_KEY_MONKEY_EVENT_TIME_WILL_START))
            eventWillStart = answer.Time(QX_RESP_KEY_MONKEY_EVENT_TIME_WILL_START);
        ApplyTrial(answer.Part(EventStatics.currentMonkeyEventCodeNumer + QX_RESP_KEY_EVENT_BUNDLE_ID_ROOT));
        ApplyOffer(answer.Part(QX_RESP_KEY_SPECIAL_OFFER));
        ApplyOfferForm2(answer.Part(QX_RESP_KEY_SPECIAL_OFFER2));
        ApplyStaticSelling(answer.Part(QX_RESP_KEY_STATIC_SELLING));
        ApplyPopup(answer.Part(QX_RESP_KEY_SPECIAL_POPUP));
        if (Game.GetUserId() is { Length: > 0 } player
            && answer.Text(QX_RESP_KEY_IOS_ACCOUNT_ALLOW_CHEAT_SHOWALL_IAP)?.Contains(player, StringComparison.Ordinal) == true)
            Game.isAccountAllowCheat = true;
    }

    void ApplyVideos(ServerAnswer answer)
    {
        IsShowReviveVideoAds = answer.Flag(QX_RESP_KEY_SHOW_REVIVE_VIDEO_ADS, IsShowReviveVideoAds);
        foreach (int key in (int[])[QX_RESP_KEY_ADS_REWARDS_RULE_01, QX_RESP_KEY_ADS_REWARDS_RULE_02])
            if (answer.Text(key) is { } rule)
                adsRewardRules.Add(new AdsRule(rule));
        adsCasinoRules = answer.Ints(QX_RESP_KEY_STATIC_CASINO_ADS_RULES, adsCasinoRules);
        freeGoldAdsRule = answer.Ints(QX_RESP_KEY_STATIC_FREE_GOLD_ADS_RULES, freeGoldAdsRule, fewest: 2);
        AdsManager.SHOW_ADS_FAILED_BATTLE_N_TIME = answer.Int(SHOW_ADS_FAILED_BATTLE_N_TIME, AdsManager.SHOW_ADS_FAILED_BATTLE_N_TIME);
        AdsManager.SHOW_ADS_FAILED_BATTLE_N_MINS = answer.Int(SHOW_ADS_FAILED_BATTLE_N_MINS, AdsManager.SHOW_ADS_FAILED_BATTLE_N_MINS);
        AdsManager.SHOW_ADS_FAILED_BATTLE_RATE_OF_GOLD =
            answer.Int(SHOW_ADS_FAILED_BATTLE_RATE_OF_GOLD, AdsManager.SHOW_ADS_FAILED_BATTLE_RATE_OF_GOLD, most: 100);
        AdsManager.SHOW_ADS_FAILED_BATTLE_RATE_OF_CASH =
            answer.Int(SHOW_ADS_FAILED_BATTLE_RATE_OF_CASH, AdsManager.SHOW_ADS_FAILED_BATTLE_RATE_OF_CASH, most: 100);
        GuiWatchVideo2.isEnableGuiWatchVideoFromServer = answer.Flag(QX_RESP_KEY_VIDEOADS_OFFER_ENABLE, GuiWatchVideo2.isEnableGuiWatchVideoFromServer);
        if (!GuiWatchVideo2.isEnableGuiWatchVideoFromServer)
            return;
        GuiWatchVideo2.maxMissionIDToShowOffer = answer.Int(QX_RESP_KEY_VIDEOADS_OFFER_MAX_MISSION_TO_SHOW, GuiWatchVideo2.maxMissionIDToShowOffer);
        GuiWatchVideo2.goldValue = answer.Int(QX_RESP_KEY_VIDEOADS_OFFER_GOLD_VALUE, GuiWatchVideo2.goldValue, most: MaxGold);
        GuiWatchVideo2.cashBaseValue = answer.Int(QX_RESP_KEY_VIDEOADS_OFFER_CASH_BASE_VALUE, GuiWatchVideo2.cashBaseValue, most: MaxGold);
    }

    void ApplyBattles(ServerAnswer answer)
    {
        respawnTimeImmortal = answer.Int(QX_RESP_KEY_RESPAWN_TIME_IMMORTAL, (int)respawnTimeImmortal, most: MaxSeconds);
        isReSpawnUsingGrenades = answer.Flag(QX_RESP_KEY_RESPAWN_USING_GRENADES, isReSpawnUsingGrenades);
        IsAlienBlood = answer.Flag(QX_RESP_KEY_USING_THEME_ALIEN_BLOOD, IsAlienBlood);
        IsPlayerBeHitAlienBlood = answer.Flag(QX_RESP_KEY_USING_THEME_ALIEN_BLOOD_FOR_USER_BEHIT, IsPlayerBeHitAlienBlood);
        battleRespawnPrice = answer.Int(QX_RESP_KEY_BATTLE_RESPAWN_GOLD_PRICE, battleRespawnPrice, most: MaxGold);
        if (answer.Text(QX_RESP_KEY_BATTLE_RESPAWN_EXTRA_RULE)?.Split(';') is not [var delta, var highest, ..])
            return;
        if (int.TryParse(delta, out int more) && int.TryParse(highest, out int most) && more is >= 0 and <= MaxGold && most is >= 0 and <= MaxGold)
            (battleRespawnIncreaseDelta, battleRespawnMax) = (more, most);
        else
            answer.Refuse(QX_RESP_KEY_BATTLE_RESPAWN_EXTRA_RULE);
    }

    void ApplyEvent(ServerAnswer? answer)
    {
        if (answer == null || !IsValidPlatform(answer.Text(QX_RESP_KEY_EVENT_PLATFORM)))
            return;
        if (answer.Has(QX_RESP_KEY_START_SPEC_EVENT))
            startSpecEvent = answer.Time(QX_RESP_KEY_START_SPEC_EVENT);
        if (answer.Has(QX_RESP_KEY_END_SPEC_EVENT))
            (endSpecEvent, isSpecEventValid) = (answer.Time(QX_RESP_KEY_END_SPEC_EVENT), true);
        eventEquipmentPackId = answer.Int(QX_RESP_KEY_EVENT_EQUIPMENT_PACKID, -1);
        lazyEventForCountries = answer.Text(QX_RESP_KEY_EVENT_COUNTRIES) ?? lazyEventForCountries;
        int segments = answer.Int(QX_RESP_KEY_EVENT_SEGMENT_COUNTER, 0, most: MaxSegments);
        if (segments > 0)
            lazyEventSegmentInfos = [.. Enumerable.Range(QX_RESP_KEY_EVENT_SEGMENT_ROOT, segments).Select(answer.Text).OfType<string>()];
        if (answer.Part(QX_RESP_KEY_SUB_EVENT) is { } sale)
            (specEventSkinPackSaleOffRemainTimeInMilliseconds, beginSpecEventSkinPackSaleOffTimer) =
                (sale.Milliseconds(QX_RESP_KEY_REMAIN_TIME), Clock.LocalNow);
    }

    /// <summary>Skips invalid segments and applies the others.</summary>
    void ApplyTrial(ServerAnswer? answer)
    {
        int segments = answer?.Int(QX_RESP_KEY_MONKEY_EVENT_SEGMENT_LENGTH, 0, most: MaxSegments) ?? 0;
        for (int key = QX_RESP_KEY_MONKEY_EVENT_SEGMENT_ROOT; key <= segments; key++)
            try
            {
                if (answer!.Text(key) is { } segment)
                    listMonkeyEventSegments.Add(new MonkeyEventSegment(segment));
            }
            catch (Exception fault) when (fault is FormatException or OverflowException)
            {
                answer!.Refuse(key);
            }
    }
}
