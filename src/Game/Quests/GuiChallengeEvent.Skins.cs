using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The skins that can be won. Those of the first guns are open; each one that is won opens the next.</summary>
public sealed partial class GuiChallengeEvent
{
    const float CardWidth = 285;

    /// <summary>Cards to the left of the selected one that stay in view.</summary>
    const float CardsBefore = 1.1f;

    // Below this balance version players have all the early guns open.
    const int FirstVersionWithOrder = 5, EarlyGuns = 10, NoGun = 1000;

    static readonly PerRun<int> selected = new(() => 0);
    static readonly PerRun<int?> sought = new(() => null);

    public ScrollView SkinItemList;
    public Transform listRow;
    public string SkinItemTemplate = "";
    public Button BtnAccept;

    readonly List<GuiChallengeSkinItem> cards = [];

    /// <summary>The place of the selected skin in the list.</summary>
    public static int CurrentIndex { get => selected.Value; private set => selected.Value = value; }

    GuiChallengeSkinItem? Selected => cards.ElementAtOrDefault(CurrentIndex);

    public void Update_Screen_Skin()
    {
        ShowView(Screen_SelectSkin);
        if (cards.Count == 0)
            Init_Screen_Skin();
        int open = GetCurUnlockGunLevel();
        foreach (var card in cards)
            card.UpdateInfo(card.LevelUnlocked <= open);
        // What is won already or not open yet is no choice, as long as there is another.
        bool isWon = Selected is null or { IsOwner: true } or { isUnlocked: false };
        SetIndex(isWon && cards.Find(static card => card is { isUnlocked: true, IsOwner: false }) is { } next ? next.Index : CurrentIndex);
    }

    static IEnumerable<WeaponSkinRecord> SkinsToWin => Tables.configItem.GetAllConfig()
        .SelectMany(static gun => Tables.configItemSkin.GetSkinRecords(gun.picName).Values).Where(static skin => skin.inChallengeMode == 1);

    /// <summary>The screen opens with this skin, if it is open.</summary>
    public static void Choose(WeaponSkinRecord skin) => sought.Value = CurrentIndex = SkinsToWin.TakeWhile(other => other != skin).Count();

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

    /// <summary>The highest level of guns whose skins are open: the next above those of which one is owned.</summary>
    internal static int GetCurUnlockGunLevel()
    {
        var guns = Tables.configItem.GetAllConfig();
        int won = guns.Where(static gun => HasChallengeSkin(gun)).Select(static gun => (int)gun.levelUnlock).DefaultIfEmpty().Max();
        int next = guns.Select(static gun => (int)gun.levelUnlock).Where(level => level > won).DefaultIfEmpty(NoGun).Min();
        return Record.newUserVersion < FirstVersionWithOrder ? Math.Max(next, EarlyGuns) : next;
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
        SkinItemList.Move(new Vector2(-Math.Max(0, (sought.Value ?? CurrentIndex) - CardsBefore) * CardWidth, 0));
        sought.Value = null;
    }

    [Message]
    public void OnBtnAcceptClick()
    {
        if (Selected is { IsOwner: false } card)
            Init_Screen_Difficulty(card.SkinRecord);
    }
}
