using System.Numerics;
using Morvane.Engine;

namespace QProject;

public sealed partial class DialogFirstPurchase
{
    /// <param name="isInformation">Whether the dialog only informs and sells nothing.</param>
    public void ShowMe(bool isInformation = false)
    {
        isOpen = true;
        SceneObject.SetActive(true);
        btnOK.SetActive(isInformation);
        btnBuyNow.SetActive(!isInformation);
        btnCancel.SetActive(!isInformation);
        MyScale(Vector3.Zero, Vector3.One);
    }
}
