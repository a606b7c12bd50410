namespace QProject;

public sealed partial class CustomerSupport
{
    public static string MyEscapeURL(string url) => QUtil.MyEscapeURL(url);
}
