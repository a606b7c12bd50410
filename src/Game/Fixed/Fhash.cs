using System.Text;

namespace QProject;

/// <summary>A fast hash of a text. It is the same on all devices and in all versions.</summary>
public static class Fhash
{
    public const int HASH_KEY_COMMAND = 0x4D6F7276;

    public static int hashString(string s) => hash(Encoding.ASCII.GetBytes(s));

    public static int hash(byte[] bytes)
    {
        int h = bytes.Length + HASH_KEY_COMMAND, i = 0;
        for (; i + 4 <= bytes.Length; i += 4)
        {
            h += Pair(i);
            h = h << 16 ^ Pair(i + 2) << 11 ^ h;
            h += h >> 11;
        }
        switch (bytes.Length - i)
        {
            case 3:
                h += Pair(i);
                h ^= h << 16;
                h ^= bytes[i + 2] << 18;
                h += h >> 11;
                break;
            case 2:
                h += Pair(i);
                h ^= h << 11;
                h += h >> 17;
                break;
            case 1:
                h += bytes[i];
                h ^= h << 10;
                h += h >> 1;
                break;
        }
        h ^= h << 3;
        h += h >> 5;
        h ^= h << 4;
        h += h >> 17;
        h ^= h << 25;
        return h + (h >> 6);

        int Pair(int at) => bytes[at] | bytes[at + 1] << 8;
    }
}
