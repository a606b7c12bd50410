namespace QProject;

public sealed partial class AnimationLoader
{
    public void LoadAll()
    {
        LoadVariables();
        LoadAllAnimation();
        LoadAllStates();
        LoadAllTransitions();
    }

    public void UnLoad()
    {
        animVars?.UnLoad();
        animVars = null;
        for (int g = 0; g < AnimConst.ANIM_NAME_OF_GLOBAL_STATE; g++)
        {
            UnLoadTransitions(g);
            UnLoadStates(g);
            UnLoadAnimation(g);
        }
    }
}
