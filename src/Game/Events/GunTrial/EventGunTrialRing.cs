using Morvane.Engine;

namespace QProject;

/// <summary>Shows the reward for a ring of the target: one of several items, or several at once.</summary>
public sealed class EventGunTrialRing : Component
{
    /// <summary>The items.</summary>
    public Sprite[] drops = [];

    /// <summary>The signs between the items.</summary>
    public Label[] signs = [];

    public void SetUp(CrossbowBullseyeRewardInfoRecord? ring)
    {
        int shown = 0;
        foreach (var group in ring?.drops ?? [])
            for (int i = 0; i < group.Length && shown < drops.Length; i++, shown++)
            {
                (drops[shown].SpriteName, drops[shown].Color) = GetSprite(group[i].Type);
                if (shown == 0)
                    continue;
                signs[shown - 1].Text = "+";
                signs[shown - 1].TextId = i > 0 ? TextId.Or : 0;
            }
        for (int i = 0; i < drops.Length; i++)
            drops[i].SceneObject.SetActive(i < shown);
        for (int i = 0; i < signs.Length; i++)
            signs[i].SceneObject.SetActive(i < shown - 1);
    }

    static (string Name, Color Colour) GetSprite(string drop) => drop switch
    {
        "PIECE" => ("skin_part", Palette.Rage),
        "GOLD" => ("Icon_Gold0", Color.White),
        "GRENADE" => ("ItemGra", Color.White),
        "AIDKID" => ("ItemAID", Color.White),
        "ARROW" => ("i_arrow", Color.White),
        _ => ("Icon_Money0", Color.White),
    };
}
