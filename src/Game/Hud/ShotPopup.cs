using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// What pops up beside the crosshair when a shot was a good one. Of each kind one comes at a time, those of other kinds do not
/// wait for it.
/// </summary>
public sealed partial class ShotPopup : Component
{
    const int MostHeadShots = 5;
    const float Pause = 0.04f, SoundDelay = 1, SoundVolume = 0.75f;

    /// <summary>Units by which a pop-up rises when the next one comes below it.</summary>
    const float Line = 40;
    const int MostLines = 3;

    /// <summary>For things that others let fly here and give back.</summary>
    public SpawnPool? behitPool;

    /// <summary>Added to where a pop-up is asked for.</summary>
    public Vector3 addPos;
    public ParNumControler? parNumControler;

    /// <summary>Words that are thrown up, by their kind; most kinds have none.</summary>
    public TextParticles?[] listParticleSystem = [];

    /// <summary>Below it the copies of the four templates appear, each where its template is.</summary>
    public SceneObject? ShotBonus;
    public SceneObject? HeadShot, ArmShot, LegShot, BodyShot;

    /// <summary>Seconds since the last one of each kind.</summary>
    [Runtime] public float[] listTime = new float[(int)ePopup.Count];
    [Runtime] public List<ShotPopupInfo>?[] dicListShotInfo = new List<ShotPopupInfo>?[(int)ePopup.Count];

    public void Init()
    {
        Array.Clear(listTime);
        Array.Clear(dicListShotInfo);
    }

    public void ShowMe()
    {
        Transform.LocalPosition = Vector3.Zero;
        Array.Clear(listTime);
    }

    public void CreateShotEffect(ePopup value, Vector3 pos, int number)
    {
        var waiting = dicListShotInfo[(int)value] ??= [];
        if (value is ePopup.HeadShort10 or ePopup.HeadShort20 && waiting.Count >= MostHeadShots)
            return;
        waiting.Add(new ShotPopupInfo(value, pos + addPos, number));
    }

    protected override void OnFrame()
    {
        for (int kind = 0; kind < listTime.Length; kind++)
        {
            listTime[kind] += Clock.Delta;
            if (listTime[kind] <= Pause || dicListShotInfo[kind] is not { Count: > 0 } waiting)
                continue;
            var next = waiting[0];
            waiting.RemoveAt(0);
            listTime[kind] = 0;
            CreateShotEffect2(next.value, next.pos, next.number);
        }
    }

    /// <summary>Shows one now. Where depends on its kind alone.</summary>
    public void CreateShotEffect2(ePopup value, Vector3 pos, int number)
    {
        switch (value)
        {
            case ePopup.HeadShort10 or ePopup.HeadShort20:
                ShowBonus(HeadShot, number);
                break;
            case ePopup.ArmShot:
                ShowBonus(ArmShot, number);
                break;
            case ePopup.LegShot:
                ShowBonus(LegShot, number);
                break;
            case ePopup.BodyShot:
                ShowBonus(BodyShot, number);
                break;
            case ePopup.Fatal:
                ThrowUp(value);
                Count(DailyQuestType.Critical);
                break;
            case ePopup.ForcedDead:
                ThrowUp(value);
                break;
            case ePopup.MultiKill:
                ShowKills(value, number, EffectID.MultiKill, DailyQuestType.Multikill);
                break;
            case ePopup.MegaKill:
                ShowKills(value, number, EffectID.MegaKill, DailyQuestType.Megakill);
                break;
            case ePopup.ShotOffHat or ePopup.ShotOffShield:
                parNumControler.OrNull()?.Play(value, number);
                break;
        }
    }

    void ShowBonus(SceneObject? template, int number)
    {
        if (template == null || ShotBonus == null)
            return;
        foreach (var earlier in ShotBonus!.Transform)
        {
            earlier.LocalPosition += new Vector3(0, Line, 0);
            if (earlier.LocalPosition.Y >= template!.Transform.LocalPosition.Y + MostLines * Line)
                earlier.SceneObject.Destroy();
        }
        var shown = template!.Copy(ShotBonus.Transform);
        shown.Transform.LocalPosition = template.Transform.LocalPosition;
        shown.Transform.LocalScale = template.Transform.LocalScale;
        shown.GetComponent<ShotPopupBonus>()?.SetAmount(number);
        shown.SetActive(true);
    }

    void ThrowUp(ePopup kind)
    {
        if ((int)kind < listParticleSystem.Length)
            listParticleSystem[(int)kind].OrNull()?.Emit();
    }

    void ShowKills(ePopup kind, int number, EffectID sound, DailyQuestType quest)
    {
        parNumControler.OrNull()?.Play(kind, number);
        SoundManager.instance.PlayAudio2D(sound, SoundDelay, SoundVolume);
        Count(quest);
    }

    static void Count(DailyQuestType quest) => SingletonMono<QSystem>.instance.dailyQuestManager.OrNull()?.Counter(quest);

    /// <summary>Takes back something of <see cref="behitPool"/>.</summary>
    public void Despawn(SceneObject obj) => behitPool.OrNull()?.Despawn(obj);
}
