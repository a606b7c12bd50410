namespace QProject;

public sealed partial class ConfigDecor
{
    public DecorRecord? GetIDDecor(int decorID) => FindRecordByIndex(nameof(DecorRecord.decorID), decorID);
}
