namespace QProject;

public sealed partial class Notification
{
    public void SetNumber(int number) => Tell("setNumber", number);
}
