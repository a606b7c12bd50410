using Morvane.Engine;

namespace QProject;

/// <summary>Gives its widget a random colour ten times per second.</summary>
public sealed class RandomizeColor : Component
{
    const float Seconds = 0.1f, Darkest = 0.1f, Brightest = 0.9f;

    Widget? me;
    float count;

    protected override void OnFirstFrame() => me = GetComponent<Widget>();

    protected override void OnFrame()
    {
        count += Clock.Delta;
        if (me == null || count <= Seconds)
            return;
        count = 0;
        me.Color = new Color(Draw(), Draw(), Draw());
    }

    static float Draw() => RandomSource.Engine.Range(Darkest, Brightest);
}
