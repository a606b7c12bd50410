namespace QProject;

static class Repetition
{
    /// <summary>Returns the goal of a quest or achievement after its repetitions so far.</summary>
    public static int Objective(int first, int step, Dictionary<int, int>? repetitions, int id) =>
        step == 0 ? first : Math.Max(1, first + (repetitions?.GetValueOrDefault(id) ?? 0) * step);
}
