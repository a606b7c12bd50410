using Morvane.Engine;
using static QProject.QXKeys;

namespace QProject;

// Applies the server's response to the request at the start. Fields that are missing in the response keep their values.
public sealed partial class ServerConfigManager
{
    /// <summary>Highest values that are accepted from the server. MaxGold also limits cash.</summary>
    const int MaxGold = 100_000, MaxSeconds = 3600, MaxSegments = 100;

    /// <summary>Stops at an invalid time, and keeps everything applied before it.</summary>
    public void InitData(FBDecode message)
    {
        var invalidKeys = new List<int>();
        string abortMessage = "";
        try
        {
            Apply(new ServerResponse(message, invalidKeys));
        }
        catch (FormatException error)
        {
            abortMessage = $" {error.Message}, and the rest is left out.";
        }
        if (invalidKeys.Count > 0 || abortMessage != "")
            Log.Error($"Invalid fields in the server's answer are ignored: {string.Join(", ", invalidKeys)}.{abortMessage}");
    }

    void Apply(ServerResponse response)
    {
        _ = response.Time(QX_RESP_KEY_SERVERTIME);
        string time = response.GetText(QX_RESP_KEY_SERVERTIME)!;
        GetServerTimeOnly(time, TimeFormat);
        Game.InitWithServerTime(time.Trim('"') + ServerZone);
        if (response.Has(QX_RESP_KEY_ANDROID_CLIENTVERSION_CODE))
            Game.CheckNewVersion(response.GetInt(QX_RESP_KEY_ANDROID_CLIENTVERSION_CODE, -1),
                response.GetFlag(QX_RESP_KEY_ANDROID_CLIENTVERSION_ACTION, false));
        ApplyVideos(response);
        ApplyBattles(response);
        ApplyEvent(response.GetNested(EventStatics.currentEventCodeNumer + QX_RESP_KEY_SPEC_EVENT_ID_ROOT));
        if (response.Has(QX_RESP_KEY_MONKEY_EVENT_TIME_WILL_START))
            eventWillStart = response.Time(QX_RESP_KEY_MONKEY_EVENT_TIME_WILL_START);
        ApplyTrial(response.GetNested(EventStatics.currentMonkeyEventCodeNumer + QX_RESP_KEY_EVENT_BUNDLE_ID_ROOT));
        ApplyOffer(response.GetNested(QX_RESP_KEY_SPECIAL_OFFER));
        ApplyOfferForm2(response.GetNested(QX_RESP_KEY_SPECIAL_OFFER2));
        ApplyStaticSelling(response.GetNested(QX_RESP_KEY_STATIC_SELLING));
        ApplyPopup(response.GetNested(QX_RESP_KEY_SPECIAL_POPUP));
        if (Game.GetUserId() is { Length: > 0 } player
            && response.GetText(QX_RESP_KEY_IOS_ACCOUNT_ALLOW_CHEAT_SHOWALL_IAP)?.Contains(player, StringComparison.Ordinal) == true)
            Game.isAccountAllowCheat = true;
    }

    void ApplyVideos(ServerResponse response)
    {
        IsShowReviveVideoAds = response.GetFlag(QX_RESP_KEY_SHOW_REVIVE_VIDEO_ADS, IsShowReviveVideoAds);
        foreach (int key in (int[])[QX_RESP_KEY_ADS_REWARDS_RULE_01, QX_RESP_KEY_ADS_REWARDS_RULE_02])
            if (response.GetText(key) is { } rule)
                adsRewardRules.Add(new AdsRule(rule));
        adsCasinoRules = response.GetInts(QX_RESP_KEY_STATIC_CASINO_ADS_RULES, adsCasinoRules);
        freeGoldAdsRule = response.GetInts(QX_RESP_KEY_STATIC_FREE_GOLD_ADS_RULES, freeGoldAdsRule, minCount: 2);
        AdsManager.SHOW_ADS_FAILED_BATTLE_N_TIME = response.GetInt(SHOW_ADS_FAILED_BATTLE_N_TIME, AdsManager.SHOW_ADS_FAILED_BATTLE_N_TIME);
        AdsManager.SHOW_ADS_FAILED_BATTLE_N_MINS = response.GetInt(SHOW_ADS_FAILED_BATTLE_N_MINS, AdsManager.SHOW_ADS_FAILED_BATTLE_N_MINS);
        AdsManager.SHOW_ADS_FAILED_BATTLE_RATE_OF_GOLD =
            response.GetInt(SHOW_ADS_FAILED_BATTLE_RATE_OF_GOLD, AdsManager.SHOW_ADS_FAILED_BATTLE_RATE_OF_GOLD, max: 100);
        AdsManager.SHOW_ADS_FAILED_BATTLE_RATE_OF_CASH =
            response.GetInt(SHOW_ADS_FAILED_BATTLE_RATE_OF_CASH, AdsManager.SHOW_ADS_FAILED_BATTLE_RATE_OF_CASH, max: 100);
        GuiWatchVideo2.isEnableGuiWatchVideoFromServer = response.GetFlag(QX_RESP_KEY_VIDEOADS_OFFER_ENABLE, GuiWatchVideo2.isEnableGuiWatchVideoFromServer);
        if (!GuiWatchVideo2.isEnableGuiWatchVideoFromServer)
            return;
        GuiWatchVideo2.maxMissionIDToShowOffer = response.GetInt(QX_RESP_KEY_VIDEOADS_OFFER_MAX_MISSION_TO_SHOW, GuiWatchVideo2.maxMissionIDToShowOffer);
        GuiWatchVideo2.goldValue = response.GetInt(QX_RESP_KEY_VIDEOADS_OFFER_GOLD_VALUE, GuiWatchVideo2.goldValue, max: MaxGold);
        GuiWatchVideo2.cashBaseValue = response.GetInt(QX_RESP_KEY_VIDEOADS_OFFER_CASH_BASE_VALUE, GuiWatchVideo2.cashBaseValue, max: MaxGold);
    }

    void ApplyBattles(ServerResponse response)
    {
        respawnTimeImmortal = response.GetInt(QX_RESP_KEY_RESPAWN_TIME_IMMORTAL, (int)respawnTimeImmortal, max: MaxSeconds);
        isReSpawnUsingGrenades = response.GetFlag(QX_RESP_KEY_RESPAWN_USING_GRENADES, isReSpawnUsingGrenades);
        IsAlienBlood = response.GetFlag(QX_RESP_KEY_USING_THEME_ALIEN_BLOOD, IsAlienBlood);
        IsPlayerBeHitAlienBlood = response.GetFlag(QX_RESP_KEY_USING_THEME_ALIEN_BLOOD_FOR_USER_BEHIT, IsPlayerBeHitAlienBlood);
        battleRespawnPrice = response.GetInt(QX_RESP_KEY_BATTLE_RESPAWN_GOLD_PRICE, battleRespawnPrice, max: MaxGold);
        if (response.GetText(QX_RESP_KEY_BATTLE_RESPAWN_EXTRA_RULE)?.Split(';') is not [var increaseText, var maxText, ..])
            return;
        if (int.TryParse(increaseText, out int increase) && int.TryParse(maxText, out int max) && increase is >= 0 and <= MaxGold && max is >= 0 and <= MaxGold)
            (battleRespawnIncreaseDelta, battleRespawnMax) = (increase, max);
        else
            response.ReportInvalid(QX_RESP_KEY_BATTLE_RESPAWN_EXTRA_RULE);
    }

    void ApplyEvent(ServerResponse? response)
    {
        if (response == null || !IsValidPlatform(response.GetText(QX_RESP_KEY_EVENT_PLATFORM)))
            return;
        if (response.Has(QX_RESP_KEY_START_SPEC_EVENT))
            startSpecEvent = response.Time(QX_RESP_KEY_START_SPEC_EVENT);
        if (response.Has(QX_RESP_KEY_END_SPEC_EVENT))
            (endSpecEvent, isSpecEventValid) = (response.Time(QX_RESP_KEY_END_SPEC_EVENT), true);
        eventEquipmentPackId = response.GetInt(QX_RESP_KEY_EVENT_EQUIPMENT_PACKID, -1);
        lazyEventForCountries = response.GetText(QX_RESP_KEY_EVENT_COUNTRIES) ?? lazyEventForCountries;
        int segments = response.GetInt(QX_RESP_KEY_EVENT_SEGMENT_COUNTER, 0, max: MaxSegments);
        if (segments > 0)
            lazyEventSegmentInfos = [.. Enumerable.Range(QX_RESP_KEY_EVENT_SEGMENT_ROOT, segments).Select(response.GetText).OfType<string>()];
        if (response.GetNested(QX_RESP_KEY_SUB_EVENT) is { } sale)
            (specEventSkinPackSaleOffRemainTimeInMilliseconds, beginSpecEventSkinPackSaleOffTimer) =
                (sale.GetMilliseconds(QX_RESP_KEY_REMAIN_TIME), Clock.LocalNow);
    }

    /// <summary>Skips invalid segments and applies the others.</summary>
    void ApplyTrial(ServerResponse? response)
    {
        int segments = response?.GetInt(QX_RESP_KEY_MONKEY_EVENT_SEGMENT_LENGTH, 0, max: MaxSegments) ?? 0;
        for (int key = QX_RESP_KEY_MONKEY_EVENT_SEGMENT_ROOT; key <= segments; key++)
            try
            {
                if (response!.GetText(key) is { } segment)
                    listMonkeyEventSegments.Add(new MonkeyEventSegment(segment));
            }
            catch (Exception error) when (error is FormatException or OverflowException)
            {
                response!.ReportInvalid(key);
            }
    }
}
