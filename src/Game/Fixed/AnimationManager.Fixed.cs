namespace QProject;

public sealed partial class AnimationManager
{
    public float curStateTime => animVars?.curStateTime ?? 0;

    public float curDeltaTime
    {
        get => animVars?.curDeltaTime ?? 0;
        set
        {
            if (animVars != null)
                animVars.curDeltaTime = value;
        }
    }

    public bool GetBool(string name) => animVars!.GetBool(name);

    public float GetFloat(string name) => animVars!.GetFloat(name);

    public void SetBool(string name, bool value)
    {
        isNeedUpdateAnimation = true;
        animVars!.SetBool(name, value);
    }
}
