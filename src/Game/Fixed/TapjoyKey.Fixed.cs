namespace QProject;

public static partial class TapjoyKey
{
    public static string APP_ID_ANDROID => Key(1);

    public static string SECRET_ID_ANDROID => Key(2);

    public static string APP_ID_IOS => Key(3);

    public static string SECRET_ID_IOS => Key(4);

    static string Key(byte id) => keys.Value?.GetValue(id) ?? "";
}
