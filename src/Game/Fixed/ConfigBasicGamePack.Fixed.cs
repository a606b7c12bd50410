namespace QProject;

public sealed partial class ConfigBasicGamePack
{
    public PackConfig? GetConfigByIndex(byte index) => FindRecordByIndex(nameof(PackConfig.index), index);

    /// <summary>Returns the smallest pack of an item in the player's store.</summary>
    public PackConfig? GetMinConfigByID(byte id)
    {
        var store = Game.paymentStore;
        return records.Where(pack => pack.typeA == id).MinBy(pack => store switch
        {
            ePaymentStore.iOSStore => pack.iOSValue,
            ePaymentStore.Winphone8Store => pack.wp8Value,
            ePaymentStore.NaverStore or ePaymentStore.TStore => pack.nIAValue,
            _ => pack.value,
        });
    }

    public PackConfig? GetConfigByNIAID(string value) => records.Find(pack => pack.nIAID == value);
}
