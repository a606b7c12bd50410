using Morvane.Engine;

namespace QProject;

/// <summary>Sweeps a list to its end and back by itself when it is too long for its place.</summary>
public sealed class ControlResult_Scroll : Component
{
    public Transform ItemList;

    /// <summary>How many entries fit in.</summary>
    public int ItemShowMax;
    public ControlResult result;

    /// <summary>The list is the total, whose entries differ in width.</summary>
    public bool TotalResult;

    ProgressBar scrollBarH;
    int scrollBarSign = 1;

    bool IsTooLong => TotalResult ? result.GetTotalResultSize() * ItemList.LocalScale.X > ControlResult.LongestTotal + 1 : ItemList.ChildCount > ItemShowMax;

    protected override void OnFirstFrame()
    {
        scrollBarH = GetComponent<ProgressBar>()!;
        var view = ItemList.SceneObject.GetComponentInParent<ScrollView>()!;
        scrollBarH.Changed += place => view.Place = new System.Numerics.Vector2(place, 0);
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
