using QProject;
using Xunit;

namespace Morvane.Game.Tests;

public class BinaryRecordTests : GameTest
{
    /// <summary>Fields that a message does not contain. Reading a message leaves them unchanged.</summary>
    static readonly string[] fieldsNotInMessage =
    [
        nameof(UserData.isLoginGoogle), nameof(UserData.isSynchonized), nameof(UserData.lastLocalTimePlaying),
        nameof(UserData.skippedQuest), nameof(UserData.CurrentBoxBonusEndlessWave), nameof(UserData.CutSceneMapPlayed),
        nameof(UserData.timePopupRemindFB), nameof(UserData.numofvisitskinshop), nameof(UserData.skipEventPopupToday),
        nameof(UserData.dataPreviewZombieTemp), nameof(UserData.sessionId), nameof(UserData.isFirstIAPSession),
        nameof(UserData.numberOf100Pack), nameof(UserData.numberOf50Pack), nameof(UserData.skipTracking),
        nameof(UserData.dicVideoAdsInfo),
        // Only with an event or an offer that uses them
        nameof(UserData.claimRankRewardEvent2), nameof(UserData.lazyEventFrankensteinScore),
        nameof(UserData.claimRewardFrankensteinEvent), nameof(UserData.frankensteinBattelId),
        nameof(UserData.isBoughtCurrentSpeicalOfferPack1), nameof(UserData.isBoughtCurrentSpeicalOfferPack2),
        nameof(UserData.isBoughtCurrentSpeicalOfferForm2Pack1), nameof(UserData.isBoughtCurrentSpeicalOfferForm2Pack2),
    ];

    byte[] CreateFullMessage()
    {
        FullRecord.Fill(Record);
        return Record.ToBinayData();
    }

    [Fact]
    public void A_full_record_reaches_another_device()
    {
        byte[] message = CreateFullMessage();
        var sent = FullRecord.GetFieldTexts(Record);
        RestartGame();
        var before = FullRecord.GetFieldTexts(Record);

        Assert.True(Record.ToThisByBinaryData(message));

        var received = FullRecord.GetFieldTexts(Record);
        Assert.Empty(sent.Where(field => received[field.Key] != (fieldsNotInMessage.Contains(field.Key) ? before[field.Key] : field.Value))
            .Select(field => $"{field.Key}: {field.Value} became {received[field.Key]}"));
    }

    [Fact]
    public void Random_data_changes_nothing()
    {
        var random = new Random(7);
        var before = FullRecord.GetFieldTexts(Record);
        for (int i = 0; i < 10_000; i++)
        {
            byte[] noise = new byte[random.Next(300)];
            random.NextBytes(noise);
            long allocated = GC.GetAllocatedBytesForCurrentThread();
            Assert.False(Record.ToThisByBinaryData(noise));
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - allocated, 0, 40 * noise.Length + 1000);
        }
        Assert.Equal(before, FullRecord.GetFieldTexts(Record));
    }

    /// <summary>
    /// Damages single bytes of a complete message. The record must then either be loaded completely or remain unchanged.
    /// </summary>
    [Fact]
    public void A_damaged_message_is_never_applied_partially()
    {
        byte[] message = CreateFullMessage();
        RestartGame();
        var before = FullRecord.GetFieldTexts(Record);
        var random = new Random(8);
        int rejectedCount = 0;
        for (int i = 0; i < 500; i++)
        {
            byte[] damaged = [.. message];
            damaged[random.Next(damaged.Length)] ^= (byte)random.Next(1, 256);
            if (Record.ToThisByBinaryData(damaged))
            {
                RestartGame();
                before = FullRecord.GetFieldTexts(Record);
                continue;
            }
            rejectedCount++;
            Assert.Equal(before, FullRecord.GetFieldTexts(Record));
        }
        Assert.InRange(rejectedCount, 1, 499);
    }

    [Fact]
    public void Missing_fields_get_their_default_values()
    {
        var message = new FBEncode();
        message.addString(QXKeys.QX_USERDATA_KEY_FIRST_START_TIME, "5");
        message.addString(QXKeys.QX_USERDATA_KEY_AB_TESTING_TYPE, "A;B;B;");
        message.addString(QXKeys.QX_USERDATA_KEY_GAMEMONEY, "-7");
        message.addString(QXKeys.QX_USERDATA_KEY_PAYMONEY, "-7");
        message.addInt(QXKeys.QX_USERDATA_KEY_CUR_HAND_SKIN, -5);
        message.addInt(QXKeys.QX_USERDATA_KEY_CUR_MISSION_SNIPER, 0);

        Assert.True(Record.ToThisByBinaryData(message.toByteArray()));

        Assert.Equal((0, -7, 0, 1), (Record.gameMoney, Record.payMoney, Record.curHandSkin, Record.CurMissionSniper));
        Assert.Equal([0, 0, 0], Record.playFreeSpinCounter);
        Assert.Null(Record.numOfFreeSpin);
        Assert.True(Record.TrialAK47);
        Assert.Equal(["RankingSystem", "StarterPack", "ItemPrice", "ChallengeMode"], Record.abTestingInfo.Keys);
        Game.SaveGameLocal();
        Assert.Equal(1, RestartGame());
    }
}
