namespace Morvane.Engine;

/// <summary>
/// For components whose settings can be wrong in ways that only they can detect, such as a sprite's name. Called on the
/// first object of each template, before it wakes.
/// </summary>
public interface IChecked
{
    /// <param name="report">Takes the name of a setting, and what is wrong with it.</param>
    void Check(Action<string, string> report);
}
