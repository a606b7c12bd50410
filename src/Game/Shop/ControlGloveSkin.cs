using Morvane.Engine;

namespace QProject;

/// <summary>The gloves on the equipment screen, one pair at a time.</summary>
public sealed class ControlGloveSkin : Component
{
    public Label Name_, Hint, Detail;
    public Sprite Pic;
    public PageDots Dots;

    /// <summary>The line that separates how to get a pair from its bonuses.</summary>
    public SceneObject Line;

    /// <summary>The second button opens the store, while an event sells the pair.</summary>
    public TagButton Btn_Use, Btn_Get, Btn_Del_Cheat, Btn_Get_Cheat;

    [Runtime] public List<HandSkinRecord> lsGloveSkinRecord = [];
    [Runtime] public int curGloveIndex;

    static BattleEquip Equipment => Screens.battleEquip;

    static bool IsOnSale(HandSkinRecord glove) => glove.picName == EventStatics.eventGlove && EventStatics.Form == EventForm.FORM1
        && Server.eventEquipmentPackId != -1
        && Game.lazyEventController.OrNull()?.isValidEventTimeAndDownloadDone() == true;

    HandSkinRecord curHandSkinRecord => lsGloveSkinRecord[curGloveIndex];

    static bool IsOwned(HandSkinRecord glove) => glove.handID == 0 || Record.listHandSkin?.Contains(glove.handID) == true;

    /// <summary>Starts with the pair that the player wears.</summary>
    public void InitToShow()
    {
        lsGloveSkinRecord = [.. Tables.configHandSkin.GetHandSkinRecord()
            .Where(static glove => glove.inChallengeMode != 1 || Game.CM_IsActive)];
        lsGloveSkinRecord.Sort(ControlItemSkin.CompareIndexInShop);
        SetSkinInfo(Math.Max(0, lsGloveSkinRecord.FindIndex(glove => glove.handID == Record.curHandSkin)));
    }

    public void SetSkinInfo(int index)
    {
        curGloveIndex = index;
        Dots.Show(index, lsGloveSkinRecord.Count);
        Name_.Text = QUtil.GetString(curHandSkinRecord.nameID);
        Hint.Text = SkinHint.GetText(curHandSkinRecord);
        Detail.Text = curHandSkinRecord.GetDetailString();
        Line.SetActive(Detail.Text != "");
        Pic.SpriteName = curHandSkinRecord.picName;
        RefreshButtons();
    }

    public void RefreshButtons()
    {
        bool isOwned = IsOwned(curHandSkinRecord), isWorn = curHandSkinRecord.handID == Record.curHandSkin;
        Btn_Use.SceneObject.SetActive(isOwned);
        Btn_Use.Text = QUtil.GetString(isWorn ? TextId.SkinInUse : TextId.UseSkin);
        Btn_Use.GetComponent<Button>()!.Enabled = !isWorn;
        Btn_Get.SceneObject.SetActive(!isOwned && IsOnSale(curHandSkinRecord));
        Btn_Del_Cheat.SceneObject.SetActive(Game.isUseCheat && isOwned && curHandSkinRecord.handID != 0);
        Btn_Get_Cheat.SceneObject.SetActive(Game.isUseCheat && !isOwned);
    }

    [Message] public void BtnNext_OnClick() => SetSkinInfo((curGloveIndex + 1) % lsGloveSkinRecord.Count);
    [Message] public void BtnPrev_OnClick() => SetSkinInfo((curGloveIndex + lsGloveSkinRecord.Count - 1) % lsGloveSkinRecord.Count);

    [Message]
    public void BtnUse_OnClick()
    {
        Record.curHandSkin = curHandSkinRecord.handID;
        Equipment.RefreshShow();
        Equipment.ShowGloveSkin(false);
        Game.isGameResourceChanged = true;
    }

    [Message] public void BtnGet_OnClick() => GuiManager.FindMap()?.OpenSale();

    [Message]
    public void BtnDel_Cheat_OnClick()
    {
        Record.listHandSkin?.Remove(curHandSkinRecord.handID);
        if (Record.curHandSkin == curHandSkinRecord.handID)
            Record.curHandSkin = 0;
        Equipment.RefreshShow();
        RefreshButtons();
    }

    [Message]
    public void BtnGet_Cheat_OnClick()
    {
        Game.UnlockGlove(curHandSkinRecord.handID);
        RefreshButtons();
    }
}
