using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The total of a battle's rewards. They are paid when it is shown.
public sealed partial class ControlResult
{
    const string TotalTemplate = "Prefab/UI/EndBattle_ItemTotal";
    const float MaxSpacing = 50, MinSpacing = 20, MinTotalScale = 0.65f, SkinScale = 0.35f;

    /// <summary>Visible width of the total, in units.</summary>
    internal const float MaxTotalWidth = 448;

    /// <summary>Width of all entries of the total without the gaps, in units.</summary>
    [Runtime] public float totalsize;

    /// <summary>
    /// Gap between two entries, in units. It shrinks if the total would be too wide even at the smallest scale.
    /// </summary>
    float TotalSpacing => Math.Clamp((MaxTotalWidth / MinTotalScale - totalsize) / Math.Max(1, listLuckyItem.Transform.ChildCount - 1), MinSpacing, MaxSpacing);

    /// <summary>Pays the rewards after a delay in seconds, and lists them.</summary>
    /// <param name="isEndlessMission">Whether the mode is endless, for reports.</param>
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
        AlignListTotalReward(totalsize, TotalSpacing);
        listLuckyItem.Transform.LocalScale = new Vector3(Math.Clamp(MaxTotalWidth / GetTotalResultSize(), MinTotalScale, 1));
    }

    /// <summary>Shows the skin to which the pieces belong.</summary>
    static void ShowSkin(Sprite icon)
    {
        if (Game.currentSkinRecord is { } skin && QUtil.ShowSprite(icon, $"{skin.picName}_{skin.index}", new Vector3(SkinScale)))
            icon.SceneObject.SetActive(true);
    }

    /// <summary>Places the entries side by side, and centres them.</summary>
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

    public float GetTotalResultSize() => totalsize + TotalSpacing * (listLuckyItem.Transform.ChildCount - 1);
}
