namespace QProject;

static class Repetition
{
    /// <summary>Returns the goal of a quest or achievement after its repetitions so far.</summary>
    public static int GetGoal(int firstGoal, int step, Dictionary<int, int>? repetitions, int id) =>
        step == 0 ? firstGoal : Math.Max(1, firstGoal + (repetitions?.GetValueOrDefault(id) ?? 0) * step);
}
