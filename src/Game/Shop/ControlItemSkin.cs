using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The skins of a gun. Shows the selected one large, with its bonuses and the one action that is possible
/// now. Position 0 is the gun's default look.
/// </summary>
public sealed partial class ControlItemSkin : Component
{
    const string CellTemplate = "Prefab/UI/BigShop/ItemSkin";

    public Grid Container;
    public ScrollView scroll;

    public PageDots Dots;

    public Label Name_, Hint, Detail;

    /// <summary>Parent of the hint and the details. Hidden for the default look, which has neither.</summary>
    public SceneObject about;

    /// <summary>Tells how to get a skin that the player does not have and that is not sold here.</summary>
    public SceneObject way;
    public GunStand Pic;
    public QMiniLoading DownloadingStatus;
    public SceneObject ErrorObj;

    [Runtime] public ItemConfig? itemConfig;
    [Runtime] public int CurrentShopIndex;
    [Runtime] public List<WeaponSkinRecord?> SkinList = [];

    /// <summary>What to select at the next opening: a position in the list, or a skin; -1 for the skin in use.</summary>
    int TargetShopIndex = -1, ForceDisplaySkinIndex = -1;
    string currentSkindownloading = "";

    static ControlShop Shop => Screens.controlShop;

    SkinData? OwnedSkins => Record.gunSkinData.GetValueOrDefault(itemConfig!.picName);

    WeaponSkinRecord? SelectedSkin => SkinList[CurrentShopIndex];

    int SelectedSkinIndex => SelectedSkin?.index ?? 0;

    public void SetForceDisplaySkinIndex(int skinIndex) => ForceDisplaySkinIndex = skinIndex;

    public void Open(ItemConfig gun)
    {
        itemConfig = gun;
        SceneObject.SetActive(true);
        Shop.SetDisplayMainInfo(false);
        var skins = Tables.configItemSkin.GetSkinRecords(gun.picName).Values.ToList();
        skins.Sort(CompareIndexInShop);
        SkinList = [null, .. skins.Where(skin => OwnedSkins?.IsEnable(skin.index) == true || skin.index == ForceDisplaySkinIndex
            || !ItemSkinDetail.IsUnobtainable(skin))];
        FillList(gun);
        int skinIndex = ForceDisplaySkinIndex != -1 ? ForceDisplaySkinIndex : OwnedSkins?.CurrentIndex ?? 0;
        SetSkinInfo(TargetShopIndex != -1 ? TargetShopIndex : Math.Max(0, SkinList.FindIndex(skin => skin?.index == skinIndex)));
        TargetShopIndex = ForceDisplaySkinIndex = -1;
    }

    /// <summary>
    /// Opens the list again with the same skin selected. It may have changed: skins that no event gives
    /// any more are only listed if they are owned.
    /// </summary>
    public void Reopen()
    {
        ForceDisplaySkinIndex = SelectedSkinIndex;
        Open(itemConfig!);
    }

    /// <summary>Compares two skins by their order in the shop.</summary>
    public static int CompareIndexInShop(SkinRecord wsr1, SkinRecord wsr2) =>
        wsr1.indexInShop != wsr2.indexInShop ? wsr1.indexInShop - wsr2.indexInShop : wsr1.index - wsr2.index;

    void FillList(ItemConfig gun)
    {
        Container.Transform.DestroyChildren();
        var template = Resources.Template(CellTemplate);
        foreach (var skin in SkinList)
            template?.Create(Container.Transform).GetComponent<ItemSkin>()?.SetData(gun, skin);
        Container.Reposition();
        // A short list does not scroll. It starts at the same position as the others.
        var clip = scroll.GetComponent<Panel>()!.Clip;
        Container.Transform.LocalPosition = new Vector3(clip.X - clip.Z / 2 + scroll.Margin, 0, 0);
        scroll.ResetPosition();
    }

    public void SetSkinInfo(int shopIndex)
    {
        if (shopIndex < 0 || shopIndex >= SkinList.Count)
            return;
        CurrentShopIndex = shopIndex;
        for (int i = 0; i < SkinList.Count; i++)
        {
            var card = Container.Transform.GetChild(i);
            card.GetComponent<Card>()!.Selected = i == shopIndex;
            card.GetComponent<ItemSkin>()!.Refresh();
        }
        Shop.Reveal(scroll, shopIndex, SkinList.Count);
        Dots.Show(shopIndex, SkinList.Count);
        var (gun, skin) = (itemConfig!, SelectedSkin);
        Name_.Text = QUtil.GetString(skin?.nameID ?? gun.idName);
        Hint.Text = skin == null ? "" : SkinHint.GetText(skin);
        Detail.Text = skin == null ? "" : GunSkinManager.instance.GetSkinDetail(skin.picName, skin.index);
        about.SetActive(skin != null);
        ShowImage(gun);
        ShowAction();
    }

    /// <summary>
    /// Shows the selected skin. If it did not come with the game, it is downloaded, and
    /// the gun keeps its default look until then.
    /// </summary>
    void ShowImage(ItemConfig gun)
    {
        HideDownload();
        string spriteName = SelectedSkinIndex == 0 ? gun.picName : $"{gun.picName}_{SelectedSkinIndex}";
        bool isAvailable = Atlas.FindContaining(spriteName) != null;
        Pic.Show(gun, isAvailable ? SelectedSkinIndex : 0);
        if (isAvailable)
            return;
        currentSkindownloading = QUtil.AntiSpace(spriteName) + ".qxobj";
        if (!Game.isNetworkAvailable && !DownloadManager.instance.IsBundleCached(currentSkindownloading))
        {
            ErrorObj.SetActive(true);
            return;
        }
        DownloadingStatus.SceneObject.SetActive(true);
        DownloadingStatus.RequestShowLoading();
        Game.RequestDownloadSkinFromCDN(spriteName, () => SetSkinInfo(CurrentShopIndex), code =>
        {
            if (code != 1)                          // 1: the download failed. Other codes leave the indicator visible
                return;
            HideDownload();
            ErrorObj.SetActive(true);
        }, silentDownload: false);
    }

    void HideDownload()
    {
        DownloadingStatus.ResetCurrent();
        DownloadingStatus.SceneObject.SetActive(false);
        ErrorObj.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (DownloadingStatus.SceneObject.ActiveSelf)
        {
            DownloadingStatus.SetFValueOnly(DownloadManager.instance.ProgressOfBundles([currentSkindownloading], resumeSupport: false));
            DownloadingStatus.SetDes(DownloadManager.instance.GetDownloadBundleDetail());
        }
        UpdateCountdown();
    }

    /// <summary>Selects another skin, and wraps around at both ends.</summary>
    public void SelectNeighbour(int offset) => SetSkinInfo((CurrentShopIndex + offset + SkinList.Count) % SkinList.Count);
}
