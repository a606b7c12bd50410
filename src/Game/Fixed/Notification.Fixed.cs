namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class Notification
{
    public void SetNumber(int number) => Tell("setNumber", number);
}
