using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Steps between the positions where the player can stand.
public sealed partial class PlayerController
{
    /// <summary>Metres per second.</summary>
    public float speedPlayerMove = 3;

    /// <summary>Row and column of the player's position in the grid.</summary>
    [Runtime] public int lineStand, columStand;
    [Runtime] public PointStandOnScene? pointStandOnScene;
    [Runtime] public Tween? tweener;

    public void StepFoward() => Step(lineStep: -1, columnStep: 0);

    public void StepBack() => Step(lineStep: 1, columnStep: 0);

    public void StepLeft() => Step(lineStep: 0, columnStep: -1);

    public void StepRight() => Step(lineStep: 0, columnStep: 1);

    void Step(int lineStep, int columnStep)
    {
        if ((pointStandOnScene ??= FindPointStandOnScene()) is not { } grid
            || lineStand + lineStep < 0 || lineStand + lineStep >= grid.maxLine || columStand + columnStep < 0 || columStand + columnStep >= grid.maxColum)
            return;
        SetDefaultStandPos(lineStand + lineStep, columStand + columnStep);
        UpdateMainPlayerStand(grid.GetPosStandByIndex(lineStand, columStand));
    }

    public void SetDefaultStandPos(int lineD, int columD) => (lineStand, columStand) = (lineD, columD);

    public static PointStandOnScene? FindPointStandOnScene() => SceneObject.Find(PointStandOnScene.ObjectName)?.GetComponent<PointStandOnScene>();

    /// <summary>Moves the player to a position, at the same eye height.</summary>
    public void UpdateMainPlayerStand(Vector3 vector3)
    {
        tweener?.Complete();
        float distance = Vector3.Distance(Transform.Position, vector3);
        tweener = Tween.Move(Transform, vector3 with { Y = Transform.Position.Y }, distance / speedPlayerMove).With(Ease.Linear);
    }
}
