using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A dot for each page of a list, the lit one for the page on show.</summary>
public sealed class PageDots : Component
{
    const float DotSize = 8;

    public void Show(int page, int pages)
    {
        while (Transform.ChildCount > pages)
            Transform.GetChild(0).SceneObject.DestroyNow();
        while (Transform.ChildCount < pages)
            new SceneObject("Dot", Transform).AddComponent<Well>().Size = new Vector2(DotSize);
        for (int i = 0; i < pages; i++)
            Transform.GetChild(i).GetComponent<Well>()!.Color = i == page ? Ink.HiVis : Ink.Steel;
        GetComponent<Grid>()?.Reposition();
    }
}
