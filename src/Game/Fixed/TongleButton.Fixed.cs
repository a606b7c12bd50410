namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class TongleButton
{
    public void Tongle() => ForceSingleMode(!IsNormalGrayMode);

    public void ResetToDefaultStage() => ForceSingleMode();
}
