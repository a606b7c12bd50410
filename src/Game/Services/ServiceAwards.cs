using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>The achievements at the game service, with the progress of those that are not unlocked yet.</summary>
public sealed class ServiceAwards : Component
{
    const string RowTemplate = "Prefab/UI/Account/AwardRow";

    public Label count;
    public Grid rows;
    public ScrollView view;

    readonly List<ServiceAwardRow> createdRows = [];

    public void ShowMe()
    {
        SceneObject.SetActive(true);
        QAchievementManager.CheckAndSubmitAllAchievementComplete();
        var awards = Tables.configAchievement.Where(static tier => tier.IdGoogleAchi != "").ToList();
        while (createdRows.Count < awards.Count)
            createdRows.Add(Resources.Template(RowTemplate)!.Create(rows.Transform).GetComponent<ServiceAwardRow>()!);
        int unlockedCount = 0;
        for (int i = 0; i < awards.Count; i++)
            unlockedCount += createdRows[i].Show(awards[i]) ? 1 : 0;
        count.Text = string.Create(CultureInfo.InvariantCulture, $"{unlockedCount} / {awards.Count}");
        rows.Reposition();
        view.ResetPosition();
    }

    [Message] void OnCloseClick() => SceneObject.SetActive(false);
}
