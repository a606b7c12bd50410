namespace QProject;

public sealed partial class CtrProgressItemShop
{
    public void SetValue(int baseShit, int addShit, int addShit2, int levelOutConfig) => Show(baseShit, addShit, addShit2, levelOutConfig);
}
