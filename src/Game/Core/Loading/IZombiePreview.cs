namespace QProject;

/// <summary>The screen that introduces new kinds of zombies before a battle.</summary>
public interface IZombiePreview
{
    /// <summary>Whether the coming battle brings kinds that the player has not met.</summary>
    bool CheckPreview();

    /// <summary>Shows them, and calls <see cref="LoadingManager.IsReadyPlay2"/> when the player has seen enough.</summary>
    void ShowPreview();
}
