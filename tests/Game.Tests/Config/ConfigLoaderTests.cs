using GFramework;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Config;

/// <summary>Tests loading tables from the test's own content folder.</summary>
public sealed class ConfigLoaderTests : IsolatedTest, IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("tables").FullName;
    readonly QSystem system;

    public ConfigLoaderTests()
    {
        Resources.Folder = folder;
        Write("asbAssetsInfo", "assetName\tassetPath\nConfigDailyBonus.bytes\tElsewhere\n");
        Write("asb_binaryController", "assetName\tassetPath\n");
        system = new SceneObject("System").AddComponent<QSystem>();
        system.deltaDNAABTestManager = system.SceneObject.AddComponent<DeltaDNAABTestMng>();
        ReadErrors();
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    static ConfigManager Tables => ConfigManager.instance;

    void Write(string path, string text)
    {
        string file = Path.Combine(folder, path + ".tsv");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    int readErrorCount;

    /// <summary>Returns the errors logged since the last call.</summary>
    string[] ReadErrors()
    {
        string[] errors = [.. Log.Errors.Skip(readErrorCount)];
        readErrorCount = Log.Errors.Count;
        return errors;
    }

    public sealed class Pair
    {
        public byte ID;
        public ushort value;
    }

    [Fact]
    public void An_invalid_row_is_logged_once_and_skipped()
    {
        Write("Config/Pairs", "ID\tvalue\n1\t100\n2\tmany\n3\t30\n");
        var pairs = new GConfigDataTable<Pair>();
        pairs.LoadFromAssetPath("Config/Pairs");
        Assert.Equal([(1, 100), (3, 30)], pairs.Select(static pair => ((int)pair.ID, (int)pair.value)));
        Assert.Equal("Config/Pairs:3: value: 'many' is no whole number from 0 to 65535. The row is left out", Assert.Single(ReadErrors()));
    }

    [Fact]
    public void Errors_found_after_reading_are_also_logged_with_their_line()
    {
        Write("Config/LootBox/LootBox", "header\n"
            + "1\t60\t5\t1\t100;500\t\t10;1;1\t\t\n2\t40\t5\t1\t100;500\t1;2\t10;1\t\t\n");
        var lootBox = Tables.configLootBox.GetConfigById(1)!;
        Assert.Equal((100, 500, 0, 10, ""), (lootBox.MinCash, lootBox.MaxCash, lootBox.MaxGold, lootBox.RateBoost, lootBox.RewardCash));
        Assert.Contains("Config/LootBox/LootBox:3: RewardBoost: '10;1' must be 3 numbers", Assert.Single(ReadErrors()));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("id\tEnglish\nfive\tFive\n")]
    public void Error_messages_work_without_the_text_table(string? texts)
    {
        if (texts != null)
            Write("Config/ConfigResourceString", texts);
        Assert.Equal(("E:5178", "Notice"), (QUtil.GetString(5178), QUtil.GetString("Notice")));
        Assert.NotEmpty(ReadErrors());
    }

    [Fact]
    public void An_unloaded_table_is_loaded_again()
    {
        Write("Config/Map/ConfigGiftReward", "ID\tType\tvalue\tpercent\n1\t0\t100\t100\n");
        var before = Tables.configGiftReward;
        Tables.UnLoadConfigsInList(["configGiftReward", "no such name"]);
        Assert.Same(before, Tables.configGiftReward);
        Tables.UnLoadConfigsInList(["_configGiftReward"]);
        Assert.NotSame(before, Tables.configGiftReward);
        Assert.Equal(100, before.First().value);
    }

    [Fact]
    public void An_asset_list_defines_the_path_of_a_table()
    {
        Write("Config/DailyBonus/ConfigDailyBonus", "day\ttype\ticon\tnum\n1\t1\t\t5\n");
        Write("Elsewhere/ConfigDailyBonus", "day\ttype\ticon\tnum\n1\t1\t\t9\n");
        Assert.Equal(9, Tables.configDailyBonus.GetConfigByDay(1)!.num);
    }

    [Theory]
    [InlineData("PiggyBank", "", "")]
    [InlineData("PiggyBank", "A", "")]
    [InlineData("PiggyBank", "B", "B_")]
    [InlineData("PiggyBank", "K", "K_4.14_")]
    public void A_campaign_chooses_the_variant_of_a_table(string campaign, string variant, string prefix)
    {
        foreach (string file in new[] { "", "B_", "K_4.14_" })
            Write($"Config/PiggyBank/{file}ConfigPiggyBankInfo", $"header\n1\t{file.Length}\t90\t1|3\t5\t0\t227\t0.99\n");
        system.userData.abTestingInfo[campaign] = variant;
        Assert.Equal(prefix.Length, Tables.configPiggyBankInfo.GetPiggyBankInfoByLevel(7).GoldPerStep);
        Assert.Empty(ReadErrors());
    }

    [Fact]
    public void A_variant_that_fails_to_load_is_abandoned_permanently()
    {
        Write("Config/ConfigABTestRankSystem_4.12", "header\nA\t30\t6\t5\t99\t1\n");
        system.userData.abTestingInfo["RankingSystem"] = "C";
        Assert.Equal(30, Tables.configABTestRankSystem.First().EndlessRank);
        Assert.Equal(DeltaDNAABTestMng.NoTest, system.userData.abTestingInfo["RankingSystem"]);
        // From then on, the levels of the standard table apply.
        Assert.Equal((30, 99), (QDefine.MIN_MISSION_UNLOCK_ENLESS_MISSION, QDefine.MAX_GUN_LEVEL));
    }

    [Fact]
    public void New_players_get_the_default_variants_and_the_challenge_mode()
    {
        system.deltaDNAABTestManager!.InitABTestDataDefault();
        system.deltaDNAABTestManager.StartCheck();
        Assert.Equal("C J A A on on", string.Join(' ', system.userData.abTestingInfo.Values));
    }
}
