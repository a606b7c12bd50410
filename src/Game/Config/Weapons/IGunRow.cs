namespace QProject;

/// <summary>What the two tables of guns have in common.</summary>
public interface IGunRow
{
    int Id { get; }

    string Picture { get; }

    int UnlockLevel { get; }

    bool IsStartingGun { get; }
}
