using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>The player's best results at the game service.</summary>
public sealed class ServiceScores : Component
{
    const string RowTemplate = "Prefab/UI/Account/ScoreRow";

    public Grid rows;
    public ScrollView view;
    public SceneObject nothing;

    public void ShowMe()
    {
        SceneObject.SetActive(true);
        rows.Transform.DestroyChildren();
        var scores = LocalGameService.Current.GetScores(GPGSManager.MissionBoard);
        nothing.SetActive(scores.Count == 0);
        for (int i = 0; i < scores.Count; i++)
        {
            var row = Resources.Template(RowTemplate)!.Create(rows.Transform).Transform;
            SetLabel(row, "Place", (i + 1).ToString(CultureInfo.InvariantCulture));
            string day = scores[i].Day;
            SetLabel(row, "Name", DateTime.TryParse(day, CultureInfo.InvariantCulture, out var date) ? QUtil.DayToString(date) : day);
            SetLabel(row, "Score", string.Format(CultureInfo.InvariantCulture, QUtil.GetString(TextId.MissionNumber), scores[i].Score));
        }
        rows.Reposition();
        view.ResetPosition();
    }

    static void SetLabel(Transform row, string label, string text) => row.Find(label)!.SceneObject.GetComponent<Label>()!.Text = text;

    [Message]
    void OnAwardsClick()
    {
        SceneObject.SetActive(false);
        Game.OpenAchievement();
    }

    [Message] void OnCloseClick() => SceneObject.SetActive(false);
}
