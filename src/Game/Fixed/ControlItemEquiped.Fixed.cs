namespace QProject;

public sealed partial class ControlItemEquiped
{
    public void ResetEquip() => SetPic(curItemID);
}
