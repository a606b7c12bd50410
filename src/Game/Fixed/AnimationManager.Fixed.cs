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

    // Plays a clip by its name, whatever the animation state.

    public void CrossFade(string clip, float fadeLength) => player!.CrossFade(clip, fadeLength);

    public void CrossFadeQueued(string clip, float fadeLength) => player!.CrossFadeQueued(clip, fadeLength);

    public void Blend(string clip, float fadeLength) => player!.Blend(clip);

    public void Play(string clip, float fadeLength) => player!.Play(clip, stopAll: true);

    public void PlayQueued(string clip, float fadeLength) => player!.CrossFadeQueued(clip, 0);
}
