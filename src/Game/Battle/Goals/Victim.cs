using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Somebody whom zombies attack in place of the player, and whose death loses the battle.</summary>
public sealed class Victim
{
    public Vector3 Pos;

    /// <summary>The name by which scripts of zombies find the victim.</summary>
    public string Name = "";

    /// <summary>How near zombies come.</summary>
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
        victimObj.GetComponent<VictimBody>()?.Suffer(isDead: CurHP < 1);
        if (CurHP < 1)
            Battle.Lose();
    }
}
