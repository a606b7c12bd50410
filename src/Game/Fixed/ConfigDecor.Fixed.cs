namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigDecor
{
    public DecorRecord? GetIDDecor(int decorID) => FindRecordByIndex(nameof(DecorRecord.decorID), decorID);
}
