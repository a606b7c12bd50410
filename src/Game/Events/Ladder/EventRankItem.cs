using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A rank of the ladder: what it pays, what it asks for, and the way to claim it.</summary>
public sealed class EventRankItem : Component
{
    /// <summary>The most precious ranks have a colour, the next ones another.</summary>
    const int LastOfBest = 3, LastOfGood = 6;

    const int TextClaim = 10095;
    const float GloveScale = 0.4f, GunScale = 0.3f;

    /// <summary>The places of the prizes in <see cref="rewards"/>, by their kind.</summary>
    static readonly LazyEventRewardEnum[] slots =
    [
        LazyEventRewardEnum.GOLD, LazyEventRewardEnum.CASH, LazyEventRewardEnum.ITEM_GRENADE, LazyEventRewardEnum.ITEM_AIDKIT,
        LazyEventRewardEnum.BOOST_50DAMAGE, LazyEventRewardEnum.BOOST_30FIRERATE, LazyEventRewardEnum.BOOST_X2CRITICAL,
        LazyEventRewardEnum.UNBREAKABLE, LazyEventRewardEnum.FARM_SKIN, LazyEventRewardEnum.PAY_SKIN, LazyEventRewardEnum.NORELOAD,
        LazyEventRewardEnum.INFINITYBULLET, LazyEventRewardEnum.DOUBLECASH, LazyEventRewardEnum.GLOVE, LazyEventRewardEnum.GUN_PIECE,
    ];

    public Label lbRankName, lbItemRequired;
    public SceneObject[] rewards = [];
    public TagButton btnClaim;
    public SceneObject claimed;

    StPatrickEvent screen;
    ConfigLazyEvent2ItemRequiredRecord rank;
    (int Gun, int Skin) shownSkin;
    int shownGlove;

    static QSystem Game => QSystem.instance;

    static LazyEventController Rules => Game.lazyEventController!;

    public bool IsClaimable => Rules.isReachButNotClaim(rank.RandId);

    public void SetData(ConfigLazyEvent2ItemRequiredRecord rank, StPatrickEvent screen)
    {
        (this.rank, this.screen) = (rank, screen);
        lbRankName.Text = rank.RandName;
        lbRankName.Color = rank.RandId <= LastOfBest ? Ink.Rage : rank.RandId <= LastOfGood ? Ink.Gold : Ink.Bone;
        lbItemRequired.Text = SavedText.Of(rank.ItemRequired);
        UpdateBtnClaim();
        foreach (var reward in rewards)
            reward.SetActive(false);
        foreach (var reward in Rules.GetRewardRank(rank.RandId))
            Show(new EventReward(reward.RewardId, reward.Number));
    }

    /// <summary>Out of reach the button leads to the store, where tokens are sold.</summary>
    public void UpdateBtnClaim()
    {
        bool isClaimed = Rules.IsClaimRewardRank(rank.RandId);
        btnClaim.SceneObject.SetActive(!isClaimed);
        claimed.SetActive(isClaimed);
        btnClaim.Kind = IsClaimable ? ButtonKind.Paper : ButtonKind.Steel;
        btnClaim.Icon = IsClaimable ? "" : "plus";
        btnClaim.TextId = IsClaimable ? TextClaim : 0;
    }

    void Show(EventReward reward)
    {
        if (Array.IndexOf(slots, reward.type) is not (>= 0 and var slot))
            return;
        var prize = rewards[slot];
        prize.SetActive(true);
        prize.Transform.Find("Number")!.SceneObject.GetComponent<Label>()!.Text = SavedText.Of(reward.number);
        var tables = ConfigManager.instance;
        switch (reward.type)
        {
            case LazyEventRewardEnum.FARM_SKIN or LazyEventRewardEnum.PAY_SKIN:
                bool isSold = reward.type == LazyEventRewardEnum.PAY_SKIN;
                var (gun, skin) = reward.itemId != 0 ? (tables.configItem.GetPicNameFromID(reward.itemId), reward.itemValue)
                    : isSold ? (EventStatics.eventPayGun, EventStatics.eventPaySkinId) : (EventStatics.eventFarmGun, EventStatics.eventFarmSkinId);
                shownSkin = (tables.configItem.GetConfigByName(gun ?? "")?.idItem ?? 0, skin);
                ShowPicture(prize, $"{gun}_{SavedText.Of(skin)}", isSold && reward.itemId == 0 ? EventStatics.eventPaySkinScale : EventStatics.eventFarmSkinScale);
                break;
            case LazyEventRewardEnum.GLOVE:
                shownGlove = reward.itemId;
                ShowPicture(prize, tables.configHandSkin.GetHandSkinNameById(reward.itemId) ?? "", new Vector3(GloveScale));
                break;
            case LazyEventRewardEnum.GUN_PIECE:
                ShowPicture(prize, tables.configItem.GetPicNameFromID(reward.itemId) ?? EventStatics.monkeyEventGunName, new Vector3(GunScale));
                break;
        }
    }

    static void ShowPicture(SceneObject prize, string name, Vector3 scale)
    {
        var picture = prize.GetComponentsInChildren<Sprite>(true).Find(static sprite => sprite.SceneObject.Name == "Icon")!;
        picture.SpriteName = name;
        if (QUtil.CheckAtlatHaveSprite(picture))
            picture.TakeNaturalSize();
        picture.Transform.LocalScale = scale;
    }

    [Message]
    public void OnClaimClick()
    {
        if (!IsClaimable)
        {
            StPatrickEvent.GotoStoreForToken();
            return;
        }
        Rules.SetClaimRewardRank(rank.RandId);
        Rules.GiveRewardEvent(Rules.GetRewardRank(rank.RandId), rank.RandId);
        AppsflyerEventTracking.TrackEventClaimEvent(EventStatics.currentEventCodeName, rank.RandId);
        screen.ShowTop3Rank();
        screen.CheckRollToReward();
    }

    [Message]
    public void OnSkinClick()
    {
        if (ConfigManager.instance.configItem.GetConfigByID(shownSkin.Gun) is { } gun)
            screen.goSkinDetail.SetData(gun, ConfigManager.instance.configItemSkin.GetSkinRecord(gun.picName, shownSkin.Skin), viewOnly: true);
    }

    [Message]
    public void OnGloveClick()
    {
        if (ConfigManager.instance.configHandSkin.GetIDSkinRecords(shownGlove) is { } glove)
            screen.glovedetail.SetData(glove);
    }
}
