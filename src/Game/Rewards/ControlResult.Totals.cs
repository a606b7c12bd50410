using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The total, with which what a battle has won reaches the player.</summary>
public sealed partial class ControlResult
{
    const string TotalTemplate = "Prefab/UI/EndBattle_ItemTotal";
    const float WidestSpace = 50, NarrowestSpace = 20, SmallestTotal = 0.65f, SkinScale = 0.35f;

    /// <summary>Units of the total that are seen at once.</summary>
    internal const float LongestTotal = 448;

    /// <summary>Units that the entries of the total are wide, without the space between them.</summary>
    [Runtime] public float totalsize;

    /// <summary>Units between two entries: fewer where even the smallest total would be too long with more.</summary>
    float SpaceInTotal => Math.Clamp((LongestTotal / SmallestTotal - totalsize) / Math.Max(1, listLuckyItem.Transform.ChildCount - 1), NarrowestSpace, WidestSpace);

    /// <summary>Pays after so many seconds, and lists what was paid.</summary>
    /// <param name="isEndlessMission">For reports: the mode has no end.</param>
    public IEnumerator<Wait> CreateTotalReward(float time, bool isEndlessMission)
    {
        luckyGO.Transform.LocalScale = Vector3.Zero;
        yield return Wait.Seconds(time);
        if (settlement.IsPaid)
            yield break;
        settlement.Pay(isEndlessMission);
        ShowTotal(settlement.Paid);
    }

    void ShowTotal(List<ConfigLuckyMissionGiftRecord> rewards)
    {
        totalsize = 0;
        listLuckyItem.Transform.DestroyChildren();
        foreach (var reward in rewards)
            totalsize += AddItem(TotalTemplate, listLuckyItem, reward).GetTotalSize();
        AlignListTotalReward(totalsize, SpaceInTotal);
        listLuckyItem.Transform.LocalScale = new Vector3(Math.Clamp(LongestTotal / GetTotalResultSize(), SmallestTotal, 1));
    }

    /// <summary>Pieces are shown with the skin that they belong to.</summary>
    static void ShowSkin(Sprite picture)
    {
        if (Game.currentSkinRecord is { } skin && QUtil.ShowPicture(picture, $"{skin.picName}_{skin.index}", new Vector3(SkinScale)))
            picture.SceneObject.SetActive(true);
    }

    /// <summary>Sets the entries side by side around the middle.</summary>
    public void AlignListTotalReward(float totalsize, float space)
    {
        var list = listLuckyItem.Transform;
        float x = -((list.ChildCount - 1) * space + totalsize) / 2;
        foreach (var child in list)
        {
            child.LocalPosition = new Vector3(x, 0, 0);
            x += child.SceneObject.GetComponent<EndBattleItemAlignment>()!.GetTotalSize() + space;
        }
    }

    public float GetTotalResultSize() => totalsize + SpaceInTotal * (listLuckyItem.Transform.ChildCount - 1);
}
