using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Shows a dot for each page of a list. The one for the current page is lit.</summary>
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
            Transform.GetChild(i).GetComponent<Well>()!.Color = i == page ? Palette.HiVis : Palette.Steel;
        GetComponent<Grid>()?.Reposition();
    }
}
