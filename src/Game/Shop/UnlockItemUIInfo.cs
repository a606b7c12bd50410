using Morvane.Engine;

namespace QProject;

/// <summary>An award that is shown with a new rank.</summary>
public sealed class UnlockItemUIInfo : Component
{
    public Sprite picsp;
    public Label namelb;

    /// <summary>Shows an award, or hides if there is none with this number.</summary>
    public void SetInfoAch(int id)
    {
        var award = Tables.configAchievement.GetAchievement(id);
        SceneObject.SetActive(award != null);
        if (award == null)
            return;
        namelb.Text = award.Name;
        picsp.SpriteName = award.iconName;
    }
}
