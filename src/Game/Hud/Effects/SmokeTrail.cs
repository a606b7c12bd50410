using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The smoke trail of a heavy bullet, which moves along the path of the shot.</summary>
public sealed class SmokeTrail : Component
{
    public enum eState { Start = 0, Moving = 1, TimeOut = 2, None = 3 }

    const float LifeSeconds = 5, DistanceFactor = 5;

    /// <summary>Metres per second.</summary>
    public float speed = 60;

    [Runtime] public eState currentState = eState.None;
    GunController? gunController;
    Tween? tweener;
    float lifeTime;

    public void Init(GunController gun, Vector3 targetPoint)
    {
        (gunController, currentState) = (gun, eState.Start);
        tweener?.Kill();
        if (GetComponent<Effect>() is { } smoke)
        {
            smoke.Target = targetPoint;
            smoke.Restart();
        }
        var offset = (targetPoint - Transform.Position) * DistanceFactor;
        tweener = Tween.Move(Transform, Transform.Position + offset, offset.Length() / speed).With(Ease.SineOut);
    }

    protected override void OnFrame()
    {
        switch (currentState)
        {
            case eState.Start:
                (currentState, lifeTime) = (eState.Moving, 0);
                break;
            case eState.Moving:
                lifeTime += Clock.Delta;
                if (lifeTime >= LifeSeconds)
                    currentState = eState.TimeOut;
                break;
            case eState.TimeOut:
                currentState = eState.None;
                tweener?.Kill();
                gunController.OrNull()?.Despawn(SceneObject);
                break;
        }
    }
}
