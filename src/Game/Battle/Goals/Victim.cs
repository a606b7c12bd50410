using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A person whom zombies attack instead of the player. If the victim dies, the battle is lost.</summary>
public sealed class Victim
{
    public Vector3 Pos;

    /// <summary>The name by which the scripts of zombies refer to the victim.</summary>
    public string Name = "";

    /// <summary>Distance in metres at which zombies have reached the victim.</summary>
    public float Radius;
    public int TotalHP;
    public SceneObject victimObj;
    public int CurHP;

    public void SetUp(Vector3 pos, string name, float radius, int hp)
    {
        (Pos, Name, Radius) = (pos, name, radius);
        TotalHP = CurHP = hp;
    }

    public float GetPercentHPRemain() => (float)CurHP / TotalHP;

    public void ShowHealth() => EffectPoolManager.instance.ShowHPBarZB(victimObj, Math.Max(0, GetPercentHPRemain()), ShowHPType.Victim);

    public void DecreaseHP(int damage)
    {
        if (CurHP < 1)
            return;
        CurHP -= damage;
        ShowHealth();
        victimObj.GetComponent<VictimBody>()?.PlayHitReaction(isDead: CurHP < 1);
        if (CurHP < 1)
            Battle.Lose();
    }
}
