using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The skins that can be won. Those of the first guns are unlocked; winning one unlocks those of the next gun.
public sealed partial class GuiChallengeEvent
{
    const float CardWidth = 285;

    /// <summary>Number of cards that stay visible to the left of the selected one.</summary>
    const float CardsLeftOfSelected = 1.1f;

    /// <summary>
    /// Players who started with an earlier balance version can win the skins of all guns up to
    /// <see cref="EarlyGunsLevel"/> in any order.
    /// </summary>
    const int FirstVersionWithOrder = 5;
    const int EarlyGunsLevel = 10;

    /// <summary>A level above those of all guns.</summary>
    const int AllGunsLevel = 1000;

    static readonly PerRun<int> selected = new(() => 0);

    /// <summary>Index of the skin to which the list scrolls when it opens; null for the selected one.</summary>
    static readonly PerRun<int?> scrollTarget = new(() => null);

    public ScrollView SkinItemList;
    public Transform listRow;
    public string SkinItemTemplate = "";
    public Button BtnAccept;

    readonly List<GuiChallengeSkinItem> cards = [];

    /// <summary>Index of the selected skin in the list.</summary>
    public static int CurrentIndex { get => selected.Value; private set => selected.Value = value; }

    GuiChallengeSkinItem? Selected => cards.ElementAtOrDefault(CurrentIndex);

    public void Update_Screen_Skin()
    {
        ShowView(Screen_SelectSkin);
        if (cards.Count == 0)
            Init_Screen_Skin();
        int unlockedLevel = GetCurUnlockGunLevel();
        foreach (var card in cards)
            card.UpdateInfo(card.LevelUnlocked <= unlockedLevel);
        // Prefers a skin that can be won to one that is owned or locked.
        bool isUnavailable = Selected is null or { IsOwner: true } or { isUnlocked: false };
        SetIndex(isUnavailable && cards.Find(static card => card is { isUnlocked: true, IsOwner: false }) is { } next ? next.Index : CurrentIndex);
    }

    static IEnumerable<WeaponSkinRecord> SkinsToWin => Tables.configItem.GetAllConfig()
        .SelectMany(static gun => Tables.configItemSkin.GetSkinRecords(gun.picName).Values).Where(static skin => skin.inChallengeMode == 1);

    /// <summary>Selects the skin with which the screen opens, if it is unlocked.</summary>
    public static void Choose(WeaponSkinRecord skin) => scrollTarget.Value = CurrentIndex = SkinsToWin.TakeWhile(other => other != skin).Count();

    void Init_Screen_Skin()
    {
        foreach (var skin in SkinsToWin)
        {
            var card = Resources.Template(SkinItemTemplate)!.Create(listRow).GetComponent<GuiChallengeSkinItem>()!;
            (card.parentHandler, card.Index, card.SkinRecord, card.LevelUnlocked) = (this, cards.Count, skin, GunOf(skin)!.levelUnlock);
            cards.Add(card);
        }
        listRow.SceneObject.GetComponent<Grid>()!.Reposition();
    }

    /// <summary>
    /// Returns the highest unlock level of guns whose skins can be won: the next one above the guns with an owned skin.
    /// </summary>
    internal static int GetCurUnlockGunLevel()
    {
        var guns = Tables.configItem.GetAllConfig();
        int highestWon = guns.Where(static gun => HasChallengeSkin(gun)).Select(static gun => (int)gun.levelUnlock).DefaultIfEmpty().Max();
        int next = guns.Select(static gun => (int)gun.levelUnlock).Where(level => level > highestWon).DefaultIfEmpty(AllGunsLevel).Min();
        return Record.newUserVersion < FirstVersionWithOrder ? Math.Max(next, EarlyGunsLevel) : next;
    }

    static bool HasChallengeSkin(ItemConfig gun) => Record.gunSkinData.TryGetValue(gun.picName, out var owned)
        && Tables.configItemSkin.GetSkinRecords(gun.picName).Values.Any(skin => skin.inChallengeMode == 1 && owned.IsEnable(skin.index));

    public void SetIndex(int index)
    {
        CurrentIndex = index;
        foreach (var card in cards)
            card.SelectedBorder.SetActive(card.Index == index);
        BtnAccept.Enabled = Selected is { IsDataDownloaded: true, IsOwner: false };
    }

    void FocusSelectMission()
    {
        SkinItemList.ResetPosition();
        SkinItemList.Move(new Vector2(-Math.Max(0, (scrollTarget.Value ?? CurrentIndex) - CardsLeftOfSelected) * CardWidth, 0));
        scrollTarget.Value = null;
    }

    [Message]
    public void OnBtnAcceptClick()
    {
        if (Selected is { IsOwner: false } card)
            Init_Screen_Difficulty(card.SkinRecord);
    }
}
