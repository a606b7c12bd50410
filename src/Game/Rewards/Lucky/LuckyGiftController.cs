using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A gift that flies along a route of the battle until it is shot down or has reached the end.</summary>
public sealed class LuckyGiftController : Component
{
    public enum eState { None = 0, Idle = 1, MoveUp = 2, AutoDestroy = 3, Stop = 4, Destroy = 5 }

    /// <summary>Number of hits that open it.</summary>
    public int heath = 1;
    public eLuckyGift luckyGift;
    public string strDestroyEffect = "";

    [Runtime] public eState currentState;
    [Runtime] public int currentHeath;

    QRoute? route;
    float routeFactor, speed;

    static GiftRouteManager Manager => GiftRouteManager.instance;

    public void Init(float speed, QRoute route)
    {
        (this.speed, this.route, routeFactor) = (speed, route, 0);
        (currentState, currentHeath) = (eState.Idle, heath);
        if (strDestroyEffect != "")
            EffectPoolManager.instance.InitEff(strDestroyEffect);
    }

    public void BeHit(Vector3 pointHit, GunType typeGun)
    {
        if (--currentHeath <= 0)
            currentState = eState.Destroy;
    }

    public void Stop() => currentState = eState.Stop;

    public void Move() => currentState = eState.Idle;

    protected override void OnFrame()
    {
        switch (currentState)
        {
            case eState.Idle:
                currentState = eState.MoveUp;
                break;
            case eState.MoveUp:
                Fly();
                break;
            case eState.AutoDestroy:
                Manager.Despawn(SceneObject);
                break;
            case eState.Destroy:
                if (strDestroyEffect != "")
                    EffectPoolManager.instance.SpawnEff(strDestroyEffect, Transform.Position);
                Manager.DestroyEnvironment(SceneObject, luckyGift);
                break;
        }
    }

    void Fly()
    {
        if (routeFactor >= 1)
            currentState = eState.AutoDestroy;
        routeFactor = Math.Clamp(routeFactor + Clock.Delta * speed / route!.GetLength(), 0, 1);
        (Transform.Position, Transform.Rotation) = (route.GetPositionOnRoute(routeFactor), route.GetOrientationOnRoute(routeFactor));
    }
}
