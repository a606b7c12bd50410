using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A rank of an event: its rewards, and the button that claims them. Skins and gloves can be clicked for details.
/// </summary>
public abstract class EventRankRow : Component
{
    const float GloveScale = 0.4f, GunScale = 0.3f, ScrollSeconds = 0.25f;

    /// <summary>The kind of each card in <see cref="rewards"/>.</summary>
    static readonly LazyEventRewardEnum[] rewardKinds =
    [
        LazyEventRewardEnum.GOLD, LazyEventRewardEnum.CASH, LazyEventRewardEnum.ITEM_GRENADE, LazyEventRewardEnum.ITEM_AIDKIT,
        LazyEventRewardEnum.BOOST_50DAMAGE, LazyEventRewardEnum.BOOST_30FIRERATE, LazyEventRewardEnum.BOOST_X2CRITICAL,
        LazyEventRewardEnum.UNBREAKABLE, LazyEventRewardEnum.FARM_SKIN, LazyEventRewardEnum.PAY_SKIN, LazyEventRewardEnum.NORELOAD,
        LazyEventRewardEnum.INFINITYBULLET, LazyEventRewardEnum.DOUBLECASH, LazyEventRewardEnum.GLOVE, LazyEventRewardEnum.GUN_PIECE,
    ];

    /// <summary>One card for each kind of reward. Only those of the rank are visible.</summary>
    public SceneObject[] rewards = [];
    public TagButton btnClaim;
    public SceneObject claimed;

    IReadOnlyList<EventReward> prizes = [];
    ItemSkinDetail skinDetail;
    ItemGloveDetail gloveDetail;
    readonly Dictionary<SceneObject, (int Gun, int Skin)> shownSkins = [];
    int shownGlove;

    protected abstract bool IsClaimed { get; }

    /// <summary>Whether the rank has been reached, but not claimed.</summary>
    public abstract bool IsClaimable { get; }

    /// <param name="skinDetail">Shows the details of a skin.</param>
    /// <param name="gloveDetail">Shows the details of gloves.</param>
    protected void SetPrizes(IReadOnlyList<EventReward> prizes, ItemSkinDetail skinDetail, ItemGloveDetail gloveDetail)
    {
        (this.prizes, this.skinDetail, this.gloveDetail) = (prizes, skinDetail, gloveDetail);
        UpdateReward();
    }

    /// <summary>
    /// Shows the rewards of this rank and hides all others, because opening the window activates all child objects.
    /// </summary>
    public void UpdateReward()
    {
        foreach (var card in rewards)
            card.SetActive(false);
        foreach (var prize in IsClaimed ? prizes : ReplaceOwnedWithGold(prizes))
            Show(prize);
        UpdateBtnClaim();
    }

    /// <summary>Replaces items that the player already owns with gold, and adds up all gold.</summary>
    static IEnumerable<EventReward> ReplaceOwnedWithGold(IEnumerable<EventReward> prizes) => prizes.Select(RewardCodes.ReplaceOwnedWithGold)
        .GroupBy(static prize => prize.id).Select(static group => new EventReward(group.Key, group.Sum(static prize => prize.number)));

    public void UpdateBtnClaim()
    {
        btnClaim.SceneObject.SetActive(!IsClaimed);
        claimed.SetActive(IsClaimed);
        btnClaim.GetComponent<Button>()!.Enabled = IsClaimable;
    }

    /// <summary>Returns the index of a kind in <see cref="rewards"/>; -1 for one that no rank pays.</summary>
    static int GetRewardIndex(LazyEventRewardEnum reward) => Array.IndexOf(rewardKinds, reward);

    /// <summary>Returns the amount; empty for skins, gloves, and boosts that last for whole battles.</summary>
    static string GetRewardNumber(EventReward reward) =>
        reward.type is <= LazyEventRewardEnum.ITEM_AIDKIT or LazyEventRewardEnum.GUN_PIECE ? QUtil.GetStringFormatNum(reward.number) : "";

    void Show(EventReward prize)
    {
        if (GetRewardIndex(prize.type) is not (>= 0 and var slot))
            return;
        var card = rewards[slot];
        card.SetActive(true);
        card.Transform.Find("Number")?.SceneObject.GetComponent<Label>()!.Text = GetRewardNumber(prize);
        switch (prize.type)
        {
            case LazyEventRewardEnum.FARM_SKIN or LazyEventRewardEnum.PAY_SKIN:
                bool isSold = prize.type == LazyEventRewardEnum.PAY_SKIN;
                var (gun, skin) = prize.itemId != 0 ? (Tables.configItem.GetPicNameFromID(prize.itemId), prize.itemValue)
                    : isSold ? (EventStatics.eventPayGun, EventStatics.eventPaySkinId) : (EventStatics.eventFarmGun, EventStatics.eventFarmSkinId);
                shownSkins[card] = (Tables.configItem.GetConfigByName(gun ?? "")?.idItem ?? 0, skin);
                card.SetActive(gun != "");
                ShowIcon(card, $"{gun}_{SavedText.Format(skin)}",
                    isSold && prize.itemId == 0 ? EventStatics.eventPaySkinScale : EventStatics.eventFarmSkinScale);
                break;
            case LazyEventRewardEnum.GLOVE:
                shownGlove = prize.itemId != 0 ? prize.itemId : Tables.configHandSkin.GetConfigByName(EventStatics.eventGlove)?.handID ?? 0;
                ShowIcon(card, Tables.configHandSkin.GetHandSkinNameById(shownGlove) ?? "", new Vector3(GloveScale));
                card.Transform.Find("Name")?.SceneObject.GetComponent<Label>()!.Text =
                    QUtil.GetString(Tables.configHandSkin.GetIDSkinRecords(shownGlove)?.nameID ?? 0);
                break;
            case LazyEventRewardEnum.GUN_PIECE:
                ShowIcon(card, Tables.configItem.GetPicNameFromID(prize.itemId) ?? EventStatics.monkeyEventGunName, new Vector3(GunScale));
                break;
        }
    }

    /// <summary>Rewards that always have the same picture have no child called Picture.</summary>
    static void ShowIcon(SceneObject card, string name, Vector3 scale)
    {
        if (card.Transform.Find("Picture/Icon")?.SceneObject.GetComponent<Sprite>() is { } icon)
            QUtil.ShowSprite(icon, name, scale);
    }

    /// <param name="slot">Index of the skin in <see cref="rewards"/>.</param>
    [Message]
    public void OnSkinClick(int slot)
    {
        var (gunId, skin) = shownSkins[rewards[slot]];
        if (Tables.configItem.GetConfigByID(gunId) is { } gun)
            skinDetail.SetData(gun, Tables.configItemSkin.GetSkinRecord(gun.picName, skin), viewOnly: true);
    }

    [Message]
    public void OnGloveClick()
    {
        if (Tables.configHandSkin.GetIDSkinRecords(shownGlove) is { } glove)
            gloveDetail.SetData(glove);
    }

    /// <summary>
    /// Scrolls a list until a row is the last visible one, unless a row that can be claimed is already visible.
    /// </summary>
    /// <param name="targetRow">
    /// Index of the row; below 0 for the lowest rank that has not been claimed. The highest ranks are at the top.
    /// </param>
    /// <param name="visibleRows">Number of visible rows.</param>
    internal static void ScrollToRow(ScrollView list, int targetRow, IReadOnlyList<EventRankRow> rows, int visibleRows)
    {
        int hiddenRows = rows.Count - visibleRows;
        int firstVisible = (int)MathF.Round(list.ScrollPosition.Y * Math.Max(0, hiddenRows));
        if (targetRow < 0)
            targetRow = rows.Count - 1 - rows.Reverse().TakeWhile(static row => row.IsClaimed).Count();
        if (targetRow < 0 || hiddenRows <= 0 || rows.Skip(firstVisible).Take(visibleRows).Any(static row => row.IsClaimable))
            return;
        float position = Math.Clamp((targetRow - visibleRows + 1f) / hiddenRows, 0, 1);
        Tween.Value(list.ScrollPosition.Y, position, ScrollSeconds, y => list.ScrollPosition = new Vector2(0, y)).EndWith(list);
    }
}
