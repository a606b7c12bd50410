using Morvane.Engine;

namespace QProject;

/// <summary>The store's tab of gun skins: a row of guns, and above it the skins for the selected gun.</summary>
public sealed class BankSkinUI : Component
{
    /// <summary>Distance between skins in units.</summary>
    const float SkinSpacing = 300;

    /// <summary>The tab shows guns that players unlock by rank, up to this rank.</summary>
    const int MaxUnlockRank = 30;

    public Grid listgun;
    public ScrollView scrollview;

    /// <summary>Scroll the row of guns.</summary>
    public SceneObject[] arrows = [];

    public BankSkinItem guntemplate;
    public BankSkinSellPack gunskinselltemplate;

    /// <summary>Parent object of the skins.</summary>
    public SceneObject container;
    public ScrollView scrollviewlistskin;

    BankSkinItem? curgunselect;

    /// <summary>The skins of each gun. They are created when the gun is first selected.</summary>
    readonly Dictionary<string, SceneObject> groupskinbygun = [];

    /// <summary>Called when the tab is opened.</summary>
    public void Show()
    {
        if (curgunselect == null)
            CreateGuns();
        // Opening the store has activated all objects in it.
        foreach (var gun in listgun.GetComponentsInChildren<BankSkinItem>())
            gun.SetSeclect(gun == curgunselect);
        foreach (var (gun, skins) in groupskinbygun)
            skins.SetActive(gun == curgunselect?.picname);
        foreach (var arrow in arrows)
            arrow.SetActive(scrollview.HasOverflow);
        foreach (var skin in container.GetComponentsInChildren<BankSkinSellPack>(includeInactive: true))
            skin.InitStatus();
    }

    void CreateGuns()
    {
        foreach (var gun in Tables.configItem.records)
            if (gun.levelUnlock is >= 1 and <= MaxUnlockRank && GetSkins(gun.picName).Any())
                guntemplate.SceneObject.Copy(listgun.Transform).GetComponent<BankSkinItem>()!.Init(gun.picName, this);
        listgun.Reposition();
        if (listgun.GetComponentInChildren<BankSkinItem>() is { } first)
            ChangeGunSelect(first);
    }

    public void ChangeGunSelect(BankSkinItem item)
    {
        if (curgunselect is { } previous)
        {
            previous.SetSeclect(false);
            groupskinbygun[previous.picname].SetActive(false);
        }
        curgunselect = item;
        item.SetSeclect(true);
        if (groupskinbygun.TryGetValue(item.picname, out var skins))
            skins.SetActive(true);
        else
            groupskinbygun[item.picname] = CreateSkins(item.picname);
        scrollviewlistskin.ResetPosition();
    }

    static IEnumerable<SkinForSaleRecord> GetSkins(string gun) => Tables.configSkinForSale.GetRecordsByPicName(gun)
        .Where(static skin => skin.SellStatus != GunSkinManager.SkinSaleStatus.None);

    SceneObject CreateSkins(string gun)
    {
        var group = new SceneObject(gun, container.Transform);
        float x = 0;
        foreach (var skin in GetSkins(gun))
        {
            var cell = gunskinselltemplate.SceneObject.Copy(group.Transform).GetComponent<BankSkinSellPack>()!;
            cell.Transform.LocalPosition = cell.Transform.LocalPosition with { X = x };
            cell.Init(skin);
            x += SkinSpacing;
        }
        return group;
    }

    [Message] void OnLeftClick() => scrollview.Scroll(3);
    [Message] void OnRightClick() => scrollview.Scroll(-3);
}
