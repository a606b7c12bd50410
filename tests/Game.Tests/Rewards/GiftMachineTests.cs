using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Rewards;

/// <summary>The gift machine pays what its reels show, once, and no spin is lost.</summary>
public class GiftMachineTests : PlayTest
{
    const string Machine = "Machine(Clone)/All/Middle/Machine/Reel";

    static ControlTimingGift GiftMachine => GuiManager.instance.timingGiftController.controlTimingGift!;

    static (int Cash, int Gold, int Grenades, int AidKits, int Boosts) Balance =>
        (Record.gameMoney, Record.payMoney, Record.grenadesCount, Record.aidKitCount, Record.inventoryBoostItem.Values.Sum());

    /// <summary>Returns the gift that a player sees between the markers.</summary>
    static ControlTimingGiftItem GetGiftBetweenMarkers(int reel)
    {
        var window = GiftMachine.itemsPos[reel].Transform.Parent!.Parent!;
        return GiftMachine.curPinItem[reel].giftItems.MinBy(cell => Math.Abs(window.ToLocal(cell.Transform.Position).Y))!;
    }

    /// <summary>Returns the expected balance after a gift.</summary>
    static (int, int, int, int, int) Add((int Cash, int Gold, int Grenades, int AidKits, int Boosts) balance, ControlTimingGiftItem gift)
    {
        int amount = int.Parse(gift.amount.Text.Replace(",", ""));
        return gift.icon.SpriteName switch
        {
            "Icon_Money1" => balance with { Cash = balance.Cash + amount },
            "Icon_Gold1" => balance with { Gold = balance.Gold + amount },
            "ItemGra" => balance with { Grenades = balance.Grenades + amount },
            "ItemAID" => balance with { AidKits = balance.AidKits + amount },
            _ => balance with { Boosts = balance.Boosts + amount },
        };
    }

    static readonly Func<bool> openMachine = () => Do(() =>
    {
        Record.payMoney = 100;
        GuiManager.FindMap()!.OpenCasino();
    });

    [Fact]
    public void The_gift_between_the_markers_is_paid()
    {
        const int Spins = 5;
        var steps = new List<Func<bool>> { openMachine };
        for (int spin = 0; spin < Spins; spin++)
            for (int reel = 0; reel < 3; reel++)
            {
                int currentReel = reel, gold = 0, price = spin == 0 ? 0 : TGConst.cost[reel];
                (int, int, int, int, int) before = default;
                string button = $"{Machine}{reel + 1}/btn{(spin == 0 ? "Free" : "Gold")}Spin{reel + 1}";
                steps.Add(() => Do(() => gold = Record.payMoney));
                steps.Add(() => Click(button));
                steps.Add(() => Do(() => before = Balance));
                steps.Add(() => Do(() => Assert.Equal(gold - price, Record.payMoney)));
                // Pressing the button of a spinning reel again has no effect.
                steps.Add(() => Click(button));
                steps.Add(() => !GiftMachine.isSpinning());
                steps.Add(() => Do(() => Assert.Equal(Add(before, GetGiftBetweenMarkers(currentReel)), Balance)));
            }
        PlayOnMap(12_000, [.. steps]);
        Assert.Equal(3 * Spins, Record.totalSpinCount);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Repeated_clicks_on_the_free_spin_buy_no_spin()
    {
        float stopTime = 0;
        PlayOnMap(3000,
            openMachine,
            static () => Mouse.TryPress(GiftMachine.btnFreeSpin[0].SceneObject) && GiftMachine.isSpinning(),
            () => Press() && !GiftMachine.isSpinning() && Do(() => stopTime = Clock.RealTime),
            () => Press() && Clock.RealTime > stopTime + 0.8f);
        Assert.Equal((1, 0), (Record.totalSpinCount, Record.playGoldSpinCounter[0]));

        static bool Press()
        {
            Mouse.Press(PointerButton.Left);
            return true;
        }
    }

    [Fact]
    public void An_interrupted_spin_is_paid_at_the_next_start()
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        (int, int, int, int, int) expected = default;
        PlayOnMap(2_000, profile, openMachine, () => Click(Machine + "3/btnFreeSpin3"),
            () => Do(() => expected = Add(Balance, GiftMachine.curPinItem[2].giftItems[GiftMachine.curPinItem[2].targetItemID])));
        PlayOnMap(2_000, profile, DoNothing);
        Directory.Delete(profile, true);
        Assert.Equal(expected, Balance);
    }

    [Fact]
    public void Spins_for_a_video_need_an_available_video_unless_ads_were_removed()
    {
        var (videoButton, cooldownButton) = (Machine + "1/btnVideoSpin1", Machine + "1/grayBtn1");
        bool isOffered = true;
        string cooldownText = "";
        PlayOnMap(2_000, openMachine,
            () => Do(() =>
            {
                isOffered = SceneObject.Find(videoButton) != null;
                Preferences.SetInt("NoAD", 1);
            }),
            () => Click(videoButton),
            () => SceneObject.Find(cooldownButton) != null,
            () => Do(() => cooldownText = GiftMachine.grayBtn[0].Text),
            () => !GiftMachine.isSpinning());
        Assert.False(isOffered);
        Assert.Equal(("01:59", 1, 0), (cooldownText, Record.totalSpinCount, Record.playFreeSpinTime));
    }

    [Fact]
    public void Milestones_pay_once_per_round()
    {
        var rules = ConfigManager.instance.configTGBonusRule.GetAllConfig();
        PlayOnMap(2_000, openMachine,
            () => Do(() => Record.totalSpinCount = rules[1].numSpin),
            () => Do(() => GiftMachine.OnShowSpinInfo()),
            () => Do(() =>
            {
                int gold = Record.payMoney;
                for (int press = 0; press < 2; press++)
                {
                    GiftMachine.OnClaimMilestoneReward03();
                    GiftMachine.OnClaimMilestoneReward02();
                    GiftMachine.OnClaimMilestoneReward01();
                }
                Assert.Equal(gold + rules[0].rewardvalue + rules[1].rewardvalue, Record.payMoney);
                Record.totalSpinCount = rules[2].numSpin + 7;
                GiftMachine.OnClaimMilestoneReward03();
                Assert.Equal((0, false), (Record.totalSpinCount, Record.receiveMilestone01));
            }));
    }
}
