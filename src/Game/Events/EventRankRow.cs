using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A rank of an event: what it pays, and the way to claim it. Skins and gloves can be looked at.</summary>
public abstract class EventRankRow : Component
{
    const float GloveScale = 0.4f, GunScale = 0.3f, RollSeconds = 0.25f;

    static readonly LazyEventRewardEnum[] slots =
    [
        LazyEventRewardEnum.GOLD, LazyEventRewardEnum.CASH, LazyEventRewardEnum.ITEM_GRENADE, LazyEventRewardEnum.ITEM_AIDKIT,
        LazyEventRewardEnum.BOOST_50DAMAGE, LazyEventRewardEnum.BOOST_30FIRERATE, LazyEventRewardEnum.BOOST_X2CRITICAL,
        LazyEventRewardEnum.UNBREAKABLE, LazyEventRewardEnum.FARM_SKIN, LazyEventRewardEnum.PAY_SKIN, LazyEventRewardEnum.NORELOAD,
        LazyEventRewardEnum.INFINITYBULLET, LazyEventRewardEnum.DOUBLECASH, LazyEventRewardEnum.GLOVE, LazyEventRewardEnum.GUN_PIECE,
    ];

    public SceneObject[] rewards = [];
    public TagButton btnClaim;
    public SceneObject claimed;

    IReadOnlyList<EventReward> prizes = [];
    ItemSkinDetail skinDetail;
    ItemGloveDetail gloveDetail;
    readonly Dictionary<SceneObject, (int Gun, int Skin)> shownSkins = [];
    int shownGlove;

    protected abstract bool IsClaimed { get; }

    /// <summary>It is reached and waits for the player.</summary>
    public abstract bool IsClaimable { get; }

    /// <param name="skinDetail">Tells about a skin that is clicked.</param>
    /// <param name="gloveDetail">Tells about gloves.</param>
    protected void SetPrizes(IReadOnlyList<EventReward> prizes, ItemSkinDetail skinDetail, ItemGloveDetail gloveDetail)
    {
        (this.prizes, this.skinDetail, this.gloveDetail) = (prizes, skinDetail, gloveDetail);
        UpdateReward();
    }

    /// <summary>Shows what belongs to it, and nothing else: a window that opens has all its parts switched on.</summary>
    public void UpdateReward()
    {
        foreach (var reward in rewards)
            reward.SetActive(false);
        foreach (var prize in IsClaimed ? prizes : AsPaid(prizes))
            Show(prize);
        UpdateBtnClaim();
    }

    /// <summary>Gold in place of what the player has already comes in one sum with other gold.</summary>
    static IEnumerable<EventReward> AsPaid(IEnumerable<EventReward> prizes) => prizes.Select(RewardCodes.AsPaid)
        .GroupBy(static prize => prize.id).Select(static same => new EventReward(same.Key, same.Sum(static prize => prize.number)));

    public void UpdateBtnClaim()
    {
        btnClaim.SceneObject.SetActive(!IsClaimed);
        claimed.SetActive(IsClaimed);
        btnClaim.GetComponent<Button>()!.Enabled = IsClaimable;
    }

    /// <summary>The place of a kind in <see cref="rewards"/>; -1 for one that no rank pays.</summary>
    static int GetRewardIndex(LazyEventRewardEnum reward) => Array.IndexOf(slots, reward);

    /// <summary>What is worn, and boosts that hold for whole battles, are only shown.</summary>
    static string GetRewardNumber(EventReward reward) =>
        reward.type is <= LazyEventRewardEnum.ITEM_AIDKIT or LazyEventRewardEnum.GUN_PIECE ? QUtil.GetStringFormatNum(reward.number) : "";

    void Show(EventReward reward)
    {
        if (GetRewardIndex(reward.type) is not (>= 0 and var slot))
            return;
        var prize = rewards[slot];
        prize.SetActive(true);
        prize.Transform.Find("Number")?.SceneObject.GetComponent<Label>()!.Text = GetRewardNumber(reward);
        switch (reward.type)
        {
            case LazyEventRewardEnum.FARM_SKIN or LazyEventRewardEnum.PAY_SKIN:
                bool isSold = reward.type == LazyEventRewardEnum.PAY_SKIN;
                var (gun, skin) = reward.itemId != 0 ? (Tables.configItem.GetPicNameFromID(reward.itemId), reward.itemValue)
                    : isSold ? (EventStatics.eventPayGun, EventStatics.eventPaySkinId) : (EventStatics.eventFarmGun, EventStatics.eventFarmSkinId);
                shownSkins[prize] = (Tables.configItem.GetConfigByName(gun ?? "")?.idItem ?? 0, skin);
                prize.SetActive(gun != "");
                ShowPicture(prize, $"{gun}_{SavedText.Of(skin)}", isSold && reward.itemId == 0 ? EventStatics.eventPaySkinScale : EventStatics.eventFarmSkinScale);
                break;
            case LazyEventRewardEnum.GLOVE:
                shownGlove = reward.itemId != 0 ? reward.itemId : Tables.configHandSkin.GetConfigByName(EventStatics.eventGlove)?.handID ?? 0;
                ShowPicture(prize, Tables.configHandSkin.GetHandSkinNameById(shownGlove) ?? "", new Vector3(GloveScale));
                prize.Transform.Find("Name")?.SceneObject.GetComponent<Label>()!.Text = QUtil.GetString(Tables.configHandSkin.GetIDSkinRecords(shownGlove)?.nameID ?? 0);
                break;
            case LazyEventRewardEnum.GUN_PIECE:
                ShowPicture(prize, Tables.configItem.GetPicNameFromID(reward.itemId) ?? EventStatics.monkeyEventGunName, new Vector3(GunScale));
                break;
        }
    }

    /// <summary>Where a picture is always the same, it is not called Picture.</summary>
    static void ShowPicture(SceneObject prize, string name, Vector3 scale)
    {
        if (prize.Transform.Find("Picture/Icon")?.SceneObject.GetComponent<Sprite>() is { } picture)
            QUtil.ShowPicture(picture, name, scale);
    }

    /// <param name="slot">The place of the skin in <see cref="rewards"/>.</param>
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

    /// <summary>Rolls a list until the row with this number is the last in view, unless one that can be claimed is in view already.</summary>
    /// <param name="wanted">Below 0 for the next rank to be reached: the highest stand on top.</param>
    /// <param name="seen">Rows that are in view at once.</param>
    internal static void RollTo(ScrollView list, int wanted, IReadOnlyList<EventRankRow> rows, int seen)
    {
        int way = rows.Count - seen;
        int first = (int)MathF.Round(list.Place.Y * Math.Max(0, way));
        if (wanted < 0)
            wanted = rows.Count - 1 - rows.Reverse().TakeWhile(static row => row.IsClaimed).Count();
        if (wanted < 0 || way <= 0 || rows.Skip(first).Take(seen).Any(static row => row.IsClaimable))
            return;
        float place = Math.Clamp((wanted - seen + 1f) / way, 0, 1);
        Tween.Value(list.Place.Y, place, RollSeconds, y => list.Place = new Vector2(0, y)).EndWith(list);
    }
}
