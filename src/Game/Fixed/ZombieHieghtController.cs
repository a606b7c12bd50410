using Morvane.Engine;

namespace QProject;

/// <summary>Moves its object to the height of a zone while it is inside, and back to the ground afterwards.</summary>
public sealed class ZombieHieghtController : Component
{
    const float Seconds = 0.3f;

    Tween? tween;
    float goal;

    public void ObjEnter(float heightPlus) => GoTo(heightPlus);

    public void ObjStay(float heightPlus)
    {
        if (goal != heightPlus)
            GoTo(heightPlus);
    }

    public void ObjExit() => GoTo(0);

    void GoTo(float height)
    {
        goal = height;
        tween?.Kill();
        tween = Tween.Move(Transform, Transform.Position with { Y = height }, Seconds).With(Ease.Linear);
    }
}
