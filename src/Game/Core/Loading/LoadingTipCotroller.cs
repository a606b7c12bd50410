using Morvane.Engine;

namespace QProject;

/// <summary>Shows a tip while a battle loads.</summary>
public sealed class LoadingTipCotroller : Component
{
    /// <summary>The pictures of the tips, in the order of their table, whose first id is 1.</summary>
    public List<SceneObject> tip = [];

    public void MyEnable(ConfigLoadingTipRecord record)
    {
        SceneObject.SetActive(true);
        for (int i = 0; i < tip.Count; i++)
            tip[i].SetActive(record.ID == i + 1);
    }

    public void MyDisable()
    {
        SceneObject.SetActive(false);
        foreach (var image in tip)
            image.SetActive(false);
    }
}
