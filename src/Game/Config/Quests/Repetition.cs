namespace QProject;

static class Repetition
{
    /// <summary>What a quest or achievement asks after so many repetitions.</summary>
    public static int Objective(int first, int step, Dictionary<int, int>? repetitions, int id) =>
        step == 0 ? first : Math.Max(1, first + (repetitions?.GetValueOrDefault(id) ?? 0) * step);
}
