using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Steps between the positions where the player can stand.</summary>
public sealed partial class PlayerController
{
    /// <summary>Metres per second.</summary>
    public float speedPlayerMove = 3;

    /// <summary>Row and column of the player's position in the grid.</summary>
    [Runtime] public int lineStand, columStand;
    [Runtime] public PointStandOnScene? pointStandOnScene;
    [Runtime] public Tween? tweener;

    public void StepFoward() => Step(-1, 0);

    public void StepBack() => Step(1, 0);

    public void StepLeft() => Step(0, -1);

    public void StepRight() => Step(0, 1);

    void Step(int line, int colum)
    {
        if ((pointStandOnScene ??= FindPointStandOnScene()) is not { } grid
            || lineStand + line < 0 || lineStand + line >= grid.maxLine || columStand + colum < 0 || columStand + colum >= grid.maxColum)
            return;
        SetDefaultStandPos(lineStand + line, columStand + colum);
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
