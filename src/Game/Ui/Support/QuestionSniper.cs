using Morvane.Engine;

namespace QProject;

/// <summary>A question of the survey, answered with one to five stars.</summary>
public sealed class QuestionSniper : Component
{
    /// <summary>The lit stars, from the first to the last.</summary>
    public List<SceneObject> btnUncheck = [];

    /// <summary>0 for no answer.</summary>
    public int score { get; private set; }

    public void Clear() => OnBtnUncheckClick(0);

    [Message]
    public void OnBtnUncheckClick(int value)
    {
        score = value;
        for (int star = 0; star < btnUncheck.Count; star++)
            btnUncheck[star].SetActive(star < value);
    }
}
