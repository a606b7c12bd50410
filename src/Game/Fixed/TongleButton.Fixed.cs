namespace QProject;

public sealed partial class TongleButton
{
    public void Tongle() => ForceSingleMode(!IsNormalGrayMode);

    public void ResetToDefaultStage() => ForceSingleMode();
}
