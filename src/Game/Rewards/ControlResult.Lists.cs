using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Numbers that count up, and the lists of collected items and wave rewards.
public sealed partial class ControlResult
{
    const string ItemTemplate = "Prefab/UI/EndBattle_Item";
    const float CountSeconds = 0.5f, ListSpacing = 24;

    /// <summary>Larger amounts count up, others appear at once.</summary>
    const int LargestStaticAmount = 9;

    /// <summary>The number that is counting up. Starting another one completes it.</summary>
    [Runtime] public Tween? tweenNum;

    /// <summary>Current value of the number that is counting up.</summary>
    [Runtime] public float tempNum;

    /// <summary>Counts up a label after a delay in seconds.</summary>
    public IEnumerator<Wait> RunLikeGameZBK_HS(float p, int numDes, Label lbUI)
    {
        yield return Wait.Seconds(p);
        StartCount(numDes, lbUI);
    }

    void StartCount(int amount, Label label)
    {
        SoundManager.instance.PlayAudio2D(EffectID.TitTitTit);
        tweenNum?.Complete();
        tempNum = 0;
        tweenNum = Tween.Value(0, amount, CountSeconds, number =>
        {
            tempNum = number;
            label.Text = QUtil.GetStringFormatNum((int)number);
        }).EndWith(label);
    }

    /// <summary>Plays the scale animation of an object after a delay in seconds.</summary>
    public static IEnumerator<Wait> RunTweenScaleDelay(SceneObject item, float delay)
    {
        if (item.GetComponent<TweenScale>() is not { } tween)
            yield break;
        tween.ResetToBeginning();
        yield return Wait.Seconds(delay);
        tween.PlayForward();
    }

    /// <summary>
    /// Counts up the lines of the result one after the other. The cash lines show what is
    /// actually paid, so that their sum is correct.
    /// </summary>
    /// <param name="score">Number of the first line: zombies killed, targets hit, or the score of an endless run.</param>
    /// <param name="missionPay">Cash for the mission. Only missions have this line.</param>
    void CountUp(int score, int missionPay = 0)
    {
        int total = 0, paidTotal = 0;
        ShowLine(1, lbZBKill, score);
        ShowLine(2, lbHS, GetNextPaid(headShots));
        ShowLine(3, lbCKB, GetNextPaid(comboKillBonus));
        ShowLine(4, lbMissionPay, GetNextPaid(missionPay));

        int GetNextPaid(int cash)
        {
            int previous = paidTotal;
            paidTotal = Settlement.GetPaidReward(Settlement.CreateMoney(eTypeLuckyGift.GameMoney, total += cash)).number;
            return paidTotal - previous;
        }
    }

    void ShowLine(int line, Label label, int number)
    {
        float delay = line * CountSeconds;
        StartRoutine(RunLikeGameZBK_HS(delay, number, label));
        StartRoutine(RunTweenScaleDelay(label.SceneObject, delay));
    }

    public IEnumerator<Wait> CreateItemDrop(float time) => FillList(time, goBonus, listBonusItem, [.. GetCollectedItems()]);

    /// <summary>Returns the collected items, and the lucky extras that were added to paid rewards.</summary>
    IEnumerable<ConfigLuckyMissionGiftRecord> GetCollectedItems()
    {
        var luckyExtras = settlement.LuckyExtras.Where(static extra =>
            Battle.totalReward?.Exists(reward => reward.typeGift == extra.typeGift && reward.value == extra.value) == true);
        return (Battle.itemDrops ?? []).Concat(luckyExtras).GroupBy(static item => (item.typeGift, item.value))
            .Select(static group => new ConfigLuckyMissionGiftRecord(group.First()) { number = group.Sum(static item => item.number) });
    }

    public IEnumerator<Wait> CreateWaveBonus(float time)
    {
        var rewards = Battle.waveRewards ?? [];
        // The map explains these two boosts when the player returns to it.
        GuiManager.FindMap()?.EndlessBoostReward.AddRange(rewards
            .Where(static reward => reward is { typeGift: eTypeLuckyGift.Boost, number: > 0 }
                && (eTypeBoost)reward.value is eTypeBoost.NoReloadLimited or eTypeBoost.InfityBulletLimited)
            .Select(static reward => (eTypeBoost)reward.value == eTypeBoost.NoReloadLimited ? BoostItems.NeverReload : BoostItems.NoLimitBullet));
        return FillList(time, goWaveBonus, listWaveBonusItem, rewards);
    }

    IEnumerator<Wait> FillList(float delaySeconds, SceneObject section, SceneObject list, List<ConfigLuckyMissionGiftRecord> rewards)
    {
        section.SetActive(false);
        yield return Wait.Seconds(delaySeconds);
        float x = 0;
        foreach (var reward in rewards.Select(Settlement.GetPaidReward))
        {
            if (reward.number < 1)
                continue;
            section.SetActiveWithChildren(true);
            var item = AddItem(ItemTemplate, list, reward);
            item.Transform.LocalPosition = new Vector3(x, 0, 0);
            x += item.GetTotalSize() + ListSpacing;
        }
    }

    EndBattleItemAlignment AddItem(string template, SceneObject list, ConfigLuckyMissionGiftRecord reward)
    {
        luckyGO.Transform.LocalScale = Vector3.One;
        var item = Resources.Template(template)!.Create(list.Transform).GetComponent<EndBattleItemAlignment>()!;
        ShowIcon(item.icon, reward);
        if (reward.typeGift == eTypeLuckyGift.Piece)
            ShowSkin(item.icon_extra);
        item.number.Text = QUtil.GetStringFormatNum(reward.number);
        item.Align(reward.typeGift);
        if (reward.number > LargestStaticAmount)
            StartCount(reward.number, item.number);
        item.GetComponent<TweenScale>()?.Replay();
        return item;
    }

    /// <summary>Shows the picture of a reward. If it has none, the picture of the template remains.</summary>
    static void ShowIcon(Sprite icon, ConfigLuckyMissionGiftRecord reward)
    {
        if (GetSpriteName(reward) is { } name)
            icon.SpriteName = name;
        icon.ResetToNaturalSize();
        // Single-coloured sprites are drawn in the colour of the text.
        icon.Color = Atlas.FindContaining(icon.SpriteName)?[icon.SpriteName]?.Tint == Color.White ? Color.White : Palette.Print;
        icon.Transform.LocalScale = new Vector3(reward.typeGift == eTypeLuckyGift.FrankScore ? 0.5f : 0.6f);
    }

    static string? GetSpriteName(ConfigLuckyMissionGiftRecord reward) => (reward.typeGift, reward.value) switch
    {
        (eTypeLuckyGift.GameMoney, _) => sprites[0],
        (eTypeLuckyGift.PayMoney, _) => sprites[1],
        (eTypeLuckyGift.Consumable, 0) => sprites[2],
        (eTypeLuckyGift.Consumable, 1) => sprites[3],
        (eTypeLuckyGift.Boost, (byte)eTypeBoost.Damage) => sprites[4],
        (eTypeLuckyGift.Boost, (byte)eTypeBoost.Critical) => sprites[5],
        (eTypeLuckyGift.Boost, (byte)eTypeBoost.FireRate) => sprites[6],
        (eTypeLuckyGift.Boost, (byte)eTypeBoost.NoReloadLimited) => sprites[8],
        (eTypeLuckyGift.Boost, (byte)eTypeBoost.InfityBulletLimited) => sprites[7],
        (eTypeLuckyGift.Event, _) => "EventToken",
        (eTypeLuckyGift.FrankScore, _) => "Boss_Challenge_Icon",
        (eTypeLuckyGift.SpecialWeaponEventScore, _) => TokenSprite,
        (eTypeLuckyGift.Piece or eTypeLuckyGift.CrossbowPiece, _) => "skin_part",
        _ => null,
    };

    /// <summary>Token picture of the current mini game.</summary>
    static string TokenSprite => $"monkeyToken_f{EventGunTrial.Form}";
}
