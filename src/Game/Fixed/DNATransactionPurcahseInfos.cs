namespace QProject;

/// <summary>Data of a purchase from its store.</summary>
public sealed class DNATransactionPurcahseInfos(string _userid, string _token, string _signature, string _receipt, string _productid,
    string _transactionid)
{
    public string userId = _userid, token = _token, signature = _signature, receipt = _receipt, productId = _productid,
        transactionId = _transactionid;
}
