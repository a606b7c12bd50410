using Morvane.Engine;

namespace QProject;

public sealed partial class Notification
{
    public void SetNumber(int number) => CallNative("setNumber", number);

    /// <param name="content">Text below the image.</param>
    public void SetBigPicture(Texture picture, string content)
    {
        if (Read(picture) is { } colours)
            CallNative("setBigPicture", colours, picture.Width, picture.Height, content);
    }

    public void SetLargeIcon(Texture picture)
    {
        if (Read(picture) is { } colours)
            CallNative("setLargeIcon", colours, picture.Width, picture.Height);
    }

    static int[]? Read(Texture picture)
    {
        var colours = picture.ReadColors();
        if (colours == null)
            Log.Error("Texture must be readable!");
        return colours;
    }
}
