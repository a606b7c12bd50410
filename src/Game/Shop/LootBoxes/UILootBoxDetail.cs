using Morvane.Engine;

namespace QProject;

/// <summary>Shows the possible contents of a crate, and the one action that is possible now.</summary>
public sealed class UILootBoxDetail : Component
{
    static readonly string[] boxnames = ["None", "Free Crate", "Silver Crate", "Gold Crate", "Platinum Crate"];

    public Tag lbBoxName;
    public Label lbTime, lbNumOfPart, lbNUmOfGold, lbNumOfCash;
    public Sprite BoxIcon;

    /// <summary>The button for the free action, and the one that costs gold.</summary>
    public TagButton lbUnlock, lbSkip;

    /// <summary>A preview for each kind of crate.</summary>
    public SceneObject[] Demo = [];

    [Runtime] public UILootBox? uiLootBox;

    static ControlMap2D Map => GuiManager.FindMap()!;

    public void SetLootBox(UILootBox box)
    {
        uiLootBox = box;
        SceneObject.SetActive(true);
        SetShowHideElement();
    }

    void SetShowHideElement()
    {
        if (uiLootBox?.lootbox is not { } box || LootBoxManager.GetLootBoxByType(box.Type) is not { } row)
            return;
        lbBoxName.Text = QUtil.GetString(boxnames[(int)box.Type]);
        BoxIcon.SpriteName = uiLootBox.BoxIcon.SpriteName;
        lbNumOfPart.Text = FormatRange(row.MinNumofSkinPart, row.MaxNumofSkinPart);
        lbNUmOfGold.Text = FormatRange(row.MinGold, row.MaxGold);
        lbNumOfCash.Text = FormatRange(row.MinCash, row.MaxCash);
        for (int kind = 0; kind < Demo.Length; kind++)
            Demo[kind].SetActive((int)box.Type == kind + 1);
        bool isFree = box.Type == LootBoxType.Free;
        bool costsGold = !isFree && uiLootBox.status is CrateSlotStatus.Locked or CrateSlotStatus.WaitingOpen;
        lbUnlock.SceneObject.SetActive(!costsGold);
        lbSkip.SceneObject.SetActive(costsGold);
        lbSkip.Text = QUtil.GetString(uiLootBox.status == CrateSlotStatus.Locked ? TextId.OpenNow : TextId.Skip);
        lbUnlock.Text = QUtil.GetString(uiLootBox.status switch
        {
            CrateSlotStatus.ReadyForUnlock => TextId.Unlock,
            CrateSlotStatus.ReadyForOpen => TextId.Open,
            _ => TextId.Close,
        });
        ShowTime(uiLootBox, box);
    }

    static string FormatRange(int min, int max) => min == max ? SavedText.Format(min) : $"{SavedText.Format(min)}-{SavedText.Format(max)}";

    void ShowTime(UILootBox slot, LootBox box)
    {
        lbTime.Text = slot.status switch
        {
            CrateSlotStatus.ReadyForUnlock => QUtil.GetString(TextId.UnlockTime) + slot.lbTime.Text,
            CrateSlotStatus.Locked => QUtil.GetString(TextId.AnotherIsUnlocking),
            CrateSlotStatus.WaitingOpen => QUtil.GetString(box.Type == LootBoxType.Free ? TextId.NextFree : TextId.UnlockingTakes) + slot.lbTimeRemaining.Text,
            _ => "",
        };
        lbSkip.Price = SavedText.Format(LootBoxManager.GetGoldForceOpenBox(box));
    }

    protected override void OnFrame()
    {
        if (uiLootBox is { status: CrateSlotStatus.WaitingOpen, lootbox: { } box } slot)
            ShowTime(slot, box);
    }

    [Message]
    public void Hide()
    {
        Map.MakeAllLootBoxBlack(false);
        SceneObject.SetActive(false);
    }

    [Message]
    public void OnAcceptClick()
    {
        if (uiLootBox is not { lootbox: { } box } slot)
            return;
        switch (slot.status)
        {
            case CrateSlotStatus.ReadyForUnlock:
                (box.Status, box.TimeOpen) = (LootBoxStatus.Waiting, GetOpeningTicks(box.Type));
                Map.UpdateLootBoxSlot();
                Game.isGameResourceChanged = true;
                break;
            case CrateSlotStatus.Locked or CrateSlotStatus.WaitingOpen when box.Type != LootBoxType.Free:
                // In the last minute there is no price, because the crate is about to open by itself.
                int price = LootBoxManager.GetGoldForceOpenBox(box);
                if (price == 0 || !Game.Pay(price, PriceType.PriceTypePay))
                    return;
                OpenBox(box);
                break;
            case CrateSlotStatus.ReadyForOpen:
                OpenBox(box);
                break;
        }
        Hide();
    }

    static long GetOpeningTicks(LootBoxType type) => Clock.LocalNow.AddMinutes(LootBoxManager.GetLootBoxTimeWaitingByType(type)).Ticks;

    static void OpenBox(LootBox box)
    {
        var rewards = LootBoxManager.GetRewards(box.Type);
        int index = Record.lootboxs.IndexOf(box);
        Record.lootboxs[index] = box.Type == LootBoxType.Free ? new LootBox(LootBoxType.Free, GetOpeningTicks(LootBoxType.Free), LootBoxStatus.Waiting) : null;
        Map.UpdateLootBoxSlot();
        Game.Grant(rewards, "crate");
        foreach (var reward in rewards)
            Game.trackingManager.OrNull()?.LogGA_Received(reward, TrackingManager.GAGameLocation.LOOTBOX);
    }
}
