using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Shows how many of a boost the player has. For a boost that lasts forever this is an infinity sign, or the
/// number of battles for which it is still lent.
/// </summary>
public sealed class OwnedBoost : Component
{
    public Label x, count;
    public SceneObject endless;

    public void Show(BoostItems boost)
    {
        int owned = Game.GetRemainBoostItemValue(boost);
        bool isPermanent = boost.IsLendable() && owned > 0;
        endless.SetActive(isPermanent);
        x.SceneObject.SetActive(!isPermanent);
        count.SceneObject.SetActive(!isPermanent);
        int amount = boost.IsLendable() ? Game.GetTimeOfTrialBoost(boost) : owned;
        count.Text = amount.ToString(CultureInfo.InvariantCulture);
        count.Color = amount > 0 ? Palette.Bone : Palette.Fog;
        // Boosts that are not sold separately are only shown if the player has them.
        if (boost == BoostItems.NeverReload || !boost.IsSold())
            SceneObject.SetActive(isPermanent || amount > 0);
    }
}
