namespace QProject;

/// <summary>What the two lists of guns have in common.</summary>
public interface IGunRow
{
    int Id { get; }

    string Picture { get; }

    int UnlockLevel { get; }

    bool IsStartingGun { get; }
}
