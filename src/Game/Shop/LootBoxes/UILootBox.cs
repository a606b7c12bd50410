using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A crate slot on the map.</summary>
public sealed class UILootBox : Component
{
    static readonly string[] lootboxspritename = ["None", "LootBox_Nornal", "LootBox_Rare", "LootBox_Epic", "LootBox_Legendary"];

    public SceneObject lbCrateSlot, lbOpenNow, GoldOpen, Black;
    public Label lbStatus, lbTime, lbTimeRemaining, lbGoldOpen;
    public Sprite BoxIcon;

    [Runtime] public LootBox? lootbox;
    [Runtime] public CrateSlotStatus status;

    static ControlMap2D Map => GuiManager.FindMap()!;

    bool IsFree => lootbox?.Type == LootBoxType.Free;

    public void SetLootBox(LootBox? box)
    {
        lootbox = box;
        UpdateStatus();
        SetShowHideElement();
    }

    public void UpdateStatus() =>
        status = lootbox?.Status switch
        {
            null => CrateSlotStatus.Empty,
            LootBoxStatus.Open => CrateSlotStatus.ReadyForOpen,
            LootBoxStatus.Waiting => CrateSlotStatus.WaitingOpen,
            LootBoxStatus.Locked when LootBoxManager.WaitingForOpen() => CrateSlotStatus.Locked,
            LootBoxStatus.Locked => CrateSlotStatus.ReadyForUnlock,
            _ => status,
        };

    void SetShowHideElement()
    {
        bool isWaiting = status == CrateSlotStatus.WaitingOpen, isLocked = status is CrateSlotStatus.ReadyForUnlock or CrateSlotStatus.Locked;
        bool isForSale = isWaiting && !IsFree;
        lbCrateSlot.SetActive(lootbox == null);
        BoxIcon.SceneObject.SetActive(lootbox != null);
        lbStatus.SceneObject.SetActive(lootbox != null && !isForSale);
        lbTime.SceneObject.SetActive(isLocked);
        lbTimeRemaining.SceneObject.SetActive(isWaiting);
        lbOpenNow.SetActive(isForSale);
        GoldOpen.SetActive(isForSale);
        if (lootbox == null)
            return;
        BoxIcon.SpriteName = lootboxspritename[(int)lootbox.Type];
        BoxIcon.Width = isForSale ? 65 : 72;
        BoxIcon.Transform.LocalPosition = new Vector3(0, isForSale ? 10 : -12, 0);
        lbTime.Text = LootBoxManager.GetLootBoxStringTimeWaitingByType(lootbox.Type);
        lbTimeRemaining.Transform.LocalPosition = new Vector3(0, IsFree ? 31 : 49, 0);
        lbStatus.Text = QUtil.GetString(status switch
        {
            CrateSlotStatus.ReadyForUnlock => TextId.ClickToUnlock,
            CrateSlotStatus.Locked => TextId.Locked,
            CrateSlotStatus.WaitingOpen => TextId.NextFreeCaption,
            _ => IsFree ? TextId.Free : TextId.Open,
        });
    }

    protected override void OnFrame()
    {
        if (status != CrateSlotStatus.WaitingOpen || lootbox == null)
            return;
        long remaining = lootbox.TimeOpen - Clock.LocalNow.Ticks;
        if (remaining > 0)
        {
            lbTimeRemaining.Text = QUtil.TimeToStringFull(remaining);
            lbGoldOpen.Text = SavedText.Format(LootBoxManager.GetGoldForceOpenBox(lootbox));
            return;
        }
        lootbox.Status = LootBoxStatus.Open;
        Map.UpdateLootBoxSlot();
        Game.isGameResourceChanged = true;
    }

    [Message]
    public void OnClick()
    {
        if (status == CrateSlotStatus.Empty)
            return;
        Map.MakeAllLootBoxBlack(true);              // darkens all slots but this one
        Black.SetActive(false);
        Map.lootboxdetail!.SetLootBox(this);
    }
}
