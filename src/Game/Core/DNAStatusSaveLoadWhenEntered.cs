namespace QProject;

/// <summary>How the player left the start screen.</summary>
public enum DNAStatusSaveLoadWhenEntered
{
    NONE = 0,
    LOAD_SUCCESS = 1,
    LOAD_FAIL = 2,
    LOAD_CANCEL = 3,
    SAVE_SUCCESS = 4,
    SAVE_FAIL = 5,
    SAVE_CANCEL = 6,
}
