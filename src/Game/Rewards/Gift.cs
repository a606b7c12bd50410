using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Drops what zombies leave behind, and says what it was worth.</summary>
public sealed partial class Gift : Component
{
    /// <summary>What lies in the scene.</summary>
    [Runtime] public List<(ConfigGiftRewardRecord Reward, Vector3 Place)> dropped = [];

    public void CreateGift(ConfigGiftRewardRecord reward, Vector3 position, bool forceOnGround) => dropped.Add((reward, position));

    /// <summary>Seconds from the end of a gift's widget until it is paid.</summary>
    const float BeforePay = 2;

    /// <summary>Where the widgets of gifts come from.</summary>
    public SpawnPool? giftPool;

    /// <summary>The widget of a gift has faded.</summary>
    public void GetRewardFormGift(SceneObject widget, Vector3 position)
    {
        var reward = widget.GetComponent<AutoDestroy>()?.GiftRewardRecord;
        giftPool.OrNull()?.Despawn(widget);
        if (reward != null)
            StartRoutine(PayLater(reward, position));
    }

    IEnumerator<Wait> PayLater(ConfigGiftRewardRecord reward, Vector3 position)
    {
        yield return Wait.Seconds(BeforePay);
        GetGift(reward, position);
    }

    /// <summary>Pays at once, as far as the battle keeps count of it.</summary>
    public void GetGift(ConfigGiftRewardRecord reward, Vector3 position)
    {
        var paid = reward.typeGiftReward switch
        {
            eTypeGiftReward.GameMoney => Of(eTypeLuckyGift.GameMoney),
            eTypeGiftReward.PayMoney => Of(eTypeLuckyGift.PayMoney),
            eTypeGiftReward.Grenades => Of(eTypeLuckyGift.Consumable),
            eTypeGiftReward.AidKit => Of(eTypeLuckyGift.Consumable, 1),
            eTypeGiftReward.Event => Of(eTypeLuckyGift.Event),
            eTypeGiftReward.CrossbowPiece => Of(eTypeLuckyGift.CrossbowPiece),
            eTypeGiftReward.CrossbowArrow => Of(eTypeLuckyGift.CrossbowArrow),
            _ => null,
        };
        if (paid == null)
            return;
        Gameplay.instance.AddTotalReward(paid);
        Gameplay.instance.AddItemDrop(new ConfigLuckyMissionGiftRecord(paid));

        ConfigLuckyMissionGiftRecord Of(eTypeLuckyGift kind, byte which = 0) => new() { typeGift = kind, value = which, number = reward.value };
    }

    public void ShowTextFrankensteinScore(Vector3 position, int score) { }

    public void ShowTextCrossbowScore(Vector3 position, int score) { }
}
