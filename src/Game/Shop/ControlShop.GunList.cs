using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The list with a card for each gun, and the selection of the next or previous gun.
public sealed partial class ControlShop
{
    const string CellTemplate = "Prefab/UI/BigShop/ItemShop";

    /// <summary>Distance in units from which a gun slides in.</summary>
    const float SlideLength = 700;

    const float ScrollSeconds = 0.25f;

    /// <summary>The control number that the first tutorial uses for the MP5's card.</summary>
    const int MP5ControlNumber = 13;

    public ScrollView dragablePanel;
    public Grid row;
    public TweenPosition tweenPosPic;

    /// <summary>Detects swipes over the gun's picture, while the picture does not move.</summary>
    public Swipe swipe;

    /// <summary>Buttons to the previous and next gun or skin. The skins wrap around.</summary>
    public SceneObject goBack, goNext;

    /// <summary>The selected card.</summary>
    [Runtime] public ControlItemShop? ctrItmShopLastClick;
    [Runtime] public List<ControlItemShop> listControlItemShop = [];
    Tween? scrollTween;

    void InitShopAllItem()
    {
        var template = Resources.Template(CellTemplate);
        foreach (var gun in Tables.configItem.GetAllConfig())
        {
            // The AWM is not sold: sniper missions lend it.
            if (gun.idItem == (int)GunInfos.GUNID.Sniper_AWM || template?.Create(row.Transform).GetComponent<ControlItemShop>() is not { } cell)
                continue;
            cell.SetDataView(gun, this);
            if (gun.idItem == (int)GunInfos.GUNID.MP5)
                TutorialNode.AddTo(cell.SceneObject, MP5ControlNumber);
            listControlItemShop.Add(cell);
        }
        row.Reposition();
        foreach (var atlas in listControlItemShop.Select(cell => Atlas.FindContaining(cell.itemConfig.picName)).OfType<Atlas>().Distinct())
            atlas.Prepare();
        if (listControlItemShop is [var first, ..])
            Select(first);
    }

    /// <summary>Preloads the models of the selected gun and of its neighbours, which are likely to be selected next.</summary>
    void PreloadNeighbours(int index) => _ = new Preload(listControlItemShop
        .Where((cell, i) => Math.Abs(i - index) <= 1).Select(cell => GunStand.GetModelPath(cell.itemConfig)));

    void Select(ControlItemShop cell)
    {
        ctrItmShopLastClick.OrNull()?.card.Selected = false;
        ctrItmShopLastClick = cell;
        cell.card.Selected = true;
        ctrInfoItemShop.SetDataView(cell.itemConfig);
        overHeatUIControl.SetData(cell.itemConfig.idItem);
        PreloadNeighbours(listControlItemShop.IndexOf(cell));
        UpdateArrows();
    }

    void UpdateArrows()
    {
        int index = listControlItemShop.IndexOf(ctrItmShopLastClick!);
        goBack.SetActive(!shelf.ActiveSelf || index > 0);
        goNext.SetActive(!shelf.ActiveSelf || index < listControlItemShop.Count - 1);
    }

    /// <summary>Selects a gun. Its picture slides in from the side where its card is.</summary>
    public void OnClickItemShop(ControlItemShop cell)
    {
        if (cell == ctrItmShopLastClick || ctrInfoItemShop.upgradeeffect.IsPlaying)
            return;
        bool isBefore = ctrItmShopLastClick != null && listControlItemShop.IndexOf(cell) < listControlItemShop.IndexOf(ctrItmShopLastClick);
        swipe.Enabled = false;
        tweenPosPic.From = tweenPosPic.To + new Vector3(isBefore ? -SlideLength : SlideLength, 0, 0);
        tweenPosPic.ResetToBeginning();
        tweenPosPic.PlayForward();
        Select(cell);
    }

    /// <summary>Called when the picture has stopped moving.</summary>
    [Message] public void MoveDone() => swipe.Enabled = true;

    public void ShowItem(int index)
    {
        if (index < 0 || index >= listControlItemShop.Count)
            return;
        Reveal(index);
        OnClickItemShop(listControlItemShop[index]);
    }

    [Message] public void BackShopItem() => SelectNeighbour(-1);
    [Message] public void NextShopItem() => SelectNeighbour(1);

    void SelectNeighbour(int offset)
    {
        if (goSkin.SceneObject.ActiveSelf)
            goSkin.SelectNeighbour(offset);
        else if (!QTutorialManager.isTutorialPlay && ctrItmShopLastClick is { } selected)
            ShowItem(listControlItemShop.IndexOf(selected) + offset);
    }

    public void RevealSelected() => Reveal(listControlItemShop.IndexOf(ctrItmShopLastClick!));

    void Reveal(int index) => Reveal(dragablePanel, index, listControlItemShop.Count);

    /// <summary>
    /// Scrolls a list in proportion to the card's position: to the start for the first card, to the end for the last.
    /// </summary>
    internal void Reveal(ScrollView list, int index, int count) => ScrollTo(list, count > 1 ? index / (count - 1f) : 0);

    /// <summary>If the clicked card is at an edge of the list, scrolls by one card to show its neighbour.</summary>
    public void AdjustBarSliderByItem(ControlItemShop cell)
    {
        var panel = dragablePanel.GetComponent<Panel>()!;
        float offsetFromCenter = dragablePanel.Transform.ToLocal(cell.Transform.Position).X - panel.Clip.X - panel.ClipOffset.X;
        // Within 1.25 cards of the edge, so that less than one whole neighbour is visible.
        if (Math.Abs(offsetFromCenter) > panel.Clip.Z / 2 - row.Cell.X * 1.25f)
        {
            float hiddenGuns = listControlItemShop.Count - panel.Clip.Z / row.Cell.X;
            ScrollTo(dragablePanel, dragablePanel.ScrollPosition.X + Math.Sign(offsetFromCenter) / Math.Max(1, hiddenGuns));
        }
    }

    void ScrollTo(ScrollView list, float target)
    {
        scrollTween?.Kill();
        scrollTween = Tween.Value(list.ScrollPosition.X, target, ScrollSeconds, position => list.ScrollPosition = new Vector2(position, 0)).EndWith(this);
    }
}
