using Morvane.Engine;

namespace QProject;

/// <summary>Scrolls a list back and forth automatically if it is too long.</summary>
public sealed class ControlResult_Scroll : Component
{
    public Transform ItemList;

    /// <summary>Number of entries that fit.</summary>
    public int ItemShowMax;
    public ControlResult result;

    /// <summary>Whether the list is the total, whose entries have different widths.</summary>
    public bool TotalResult;

    ProgressBar scrollBarH;
    int scrollBarSign = 1;

    bool IsTooLong => TotalResult ? result.GetTotalResultSize() * ItemList.LocalScale.X > ControlResult.MaxTotalWidth + 1 : ItemList.ChildCount > ItemShowMax;

    protected override void OnFirstFrame()
    {
        scrollBarH = GetComponent<ProgressBar>()!;
        var view = ItemList.SceneObject.GetComponentInParent<ScrollView>()!;
        scrollBarH.Changed += position => view.ScrollPosition = new System.Numerics.Vector2(position, 0);
    }

    protected override void OnFrame()
    {
        if (!IsTooLong)
            return;
        float next = scrollBarH.Value + Clock.Delta * scrollBarSign;
        if (next is <= 0 or >= 1)
            scrollBarSign = -scrollBarSign;
        else
            scrollBarH.Value = next;
    }
}
