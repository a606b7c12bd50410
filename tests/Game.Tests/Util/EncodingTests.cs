using QProject;
using Xunit;

namespace Morvane.Game.Tests.Util;

public class EncodingTests : IsolatedTest
{
    [Theory]
    [InlineData("", "", "0"), InlineData("0000", "", "000"), InlineData("0100", "74", "0G0"), InlineData("FF", "73", "z7")]
    [InlineData("F7BDEF", "9nzsf", "yyyyF")]
    public void Bytes_are_encoded_in_base_36_and_base_62(string hex, string base36, string base62)
    {
        byte[] bytes = EncodingExtensions.HexaStringToByteArray(hex);
        Assert.Equal(base36, EncodingExtensions.ToBase36(bytes, bigEndian: false));
        Assert.Equal(base62, EncodingExtensions.ToBase62(bytes));
        Assert.Equal(hex, EncodingExtensions.ByteArrayToHexaString(EncodingExtensions.FromBase62(base62)));
    }

    [Fact]
    public void Base_62_decodes_every_pair_of_bytes()
    {
        for (int pair = 0; pair <= ushort.MaxValue; pair++)
        {
            byte[] bytes = [(byte)(pair >> 8), (byte)pair];
            Assert.Equal(bytes, EncodingExtensions.FromBase62(EncodingExtensions.ToBase62(bytes)));
        }
    }

    [Theory]
    [InlineData(0, ""), InlineData(35, "z"), InlineData(36, "10"), InlineData(long.MaxValue, "1y2p0ij32e8e7")]
    public void Numbers_survive_base_36_encoding(long number, string text)
    {
        Assert.Equal(text, EncodingExtensions.LongToBase36(number));
        Assert.Equal((ulong)number, EncodingExtensions.Base36ToLong(text.ToUpperInvariant()));
    }

    [Theory]
    [InlineData("", 393847774), InlineData("a", 1104530846), InlineData("ab", 1740474239),
        InlineData("abc", -215374195), InlineData("Morvane", -1749470785), InlineData("Zoë", -1381923420)]
    public void The_hash_of_a_text_never_changes(string text, int number) => Assert.Equal(number, Fhash.hashString(text));

    [Theory]
    [InlineData(20305, EventGunTrialRewardEnum.GUN_SKIN, 3, 5, true), InlineData(30112, EventGunTrialRewardEnum.GLOVES, 1, 12, true)]
    [InlineData(10101, (EventGunTrialRewardEnum)100, 1, 1, false)]
    public void A_reward_code_contains_type_item_and_value(int code, EventGunTrialRewardEnum type, int item, int value, bool isEquipment)
    {
        Assert.Equal(isEquipment, QUtil.ConvertNumberToRewardDetail(code, out var foundType, out int foundItem, out int foundValue));
        Assert.Equal((type, item, value), (foundType, foundItem, foundValue));
    }
}
