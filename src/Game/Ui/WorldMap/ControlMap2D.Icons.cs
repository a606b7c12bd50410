using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>What stands on the map: a point for each mission, and one for each place that is always there.</summary>
public sealed partial class ControlMap2D
{
    const string PointTemplate = "Prefab/UI/BigMap/PointOnMap";
    /// <summary>Points are larger than what the map shows around them.</summary>
    const float PointScale = 1.41f;
    const int TrialPosition = 24, TrialIcon = 15;
    const byte EndlessIcon = 31;

    /// <summary>Holds an empty object for each position of the map, named with its number.</summary>
    public SceneObject obListPos;

    [Runtime] public SceneObject? goUnderconstruction;

    /// <summary>Leads to the sniper missions.</summary>
    public MapMarker goSniperIcon;

    /// <summary>The icon that tells of the lent boost against reloading.</summary>
    [Runtime] public SceneObject? goTrialNoReload;

    /// <summary>The endless mode is open and shows on the map.</summary>
    [Runtime] public bool haveEndlessIconOnMap;

    readonly List<SceneObject> listGoIconMission = [];

    void InitIconDefault()
    {
        foreach (var place in Tables.configDefaultIcon.GetAllConfig())
            AddDefaultIconOnMap(place);
    }

    /// <summary>Makes the points of all missions anew. A mission that has no place on the map any more leaves the record.</summary>
    void InitIconMission()
    {
        foreach (var point in listGoIconMission)
            if (point != null)
                point.DestroyNow();
        listGoIconMission.Clear();
        addAutoNodeTuto = false;
        var missions = Record.dicMission.ToArray();
        foreach (var (position, mission) in missions)
            if (!AddMissionIconOnMap(mission.battleInfoID, mission.iconID, mission.idPosition, MissionType.Normal))
                Record.dicMission.Remove(position);
        if (goUnderconstruction != null)
            goUnderconstruction.Transform.LocalEulerAngles = new Vector3(0, missions.Length > 0 ? 90 : 0, 0);
        MarkNextMission();
    }

    /// <summary>The mission that quick play begins stands out.</summary>
    void MarkNextMission()
    {
        if (FindNextMission() is not { } next)
            return;
        foreach (var point in listGoIconMission)
            if (point.GetComponent<ControlPointMap2D>() is { missiontype: MissionType.Normal } mission && mission.idMark == next.idPosition)
                mission.MarkAsNext();
    }

    void ShowSniperIcon()
    {
        bool isOpen = Game.level >= ControlMission.SniperRank;
        goSniperIcon.Locked = !isOpen;
        goSniperIcon.Icon = isOpen ? "target" : "lock";
        goSniperIcon.Text = isOpen ? QUtil.GetString(TextId.Sniper) : $"{QUtil.GetString(TextId.Rank)} {ControlMission.SniperRank}";
    }

    public void InitIconTrialMission()
    {
        foreach (var point in listGoIconMission)
            if (point != null && point.GetComponent<ControlPointMap2D>() is { missiontype: MissionType.Trial })
                point.DestroyNow();
        if (Record.MissionTrialId != 0 && Tables.configGunTrainBattle.GetConfigByID(Record.MissionTrialId) is { } battle)
            AddMissionIconOnMap(battle.battleInfoID, TrialIcon, battle.idPosition, MissionType.Trial);
    }

    /// <summary>Answers false for a mission that cannot be shown.</summary>
    bool AddMissionIconOnMap(int battleInfoID, int iconID, int positionID, MissionType type)
    {
        bool isTrial = type == MissionType.Trial;
        var battle = isTrial ? Tables.configGunTrainBattle.GetConfigByID(battleInfoID) : Game.GetMainMissionBattleConfigById(battleInfoID);
        var position = Tables.configPosition.GetConfigByID((byte)(isTrial ? TrialPosition : positionID));
        if (battle == null || Tables.configIconOnMapUI.GetConfigByID((byte)iconID) is not { } icon || FindAnchor(position) is not { } anchor)
            return false;
        bool isOrdinary = battle.biasReward == 1;
        if (isOrdinary && !isTrial && BattleMode.Of(type).Waves(battle).GetConfigByMission(battle.missionID) == null)
            return false;
        if (MakePoint(anchor) is not { } point)
            return false;
        listGoIconMission.Add(point.SceneObject);
        point.SetUp(isTrial || isOrdinary ? icon.iconName : "IconBattleBonus",
            isTrial ? QUtil.GetString(TextId.GunTrial) : battle.id_NameIconMap == 0 ? "" : QUtil.GetString(battle.id_NameIconMap),
            icon.funcAction, positionID, this, battleInfoID.ToString(CultureInfo.InvariantCulture), battle.difficultInfo, type,
            position!.highlight, position.highlightPosX, position.highlightPosY);
        if (!isTrial)
            AddMissionHint(point, battle);
        return true;
    }

    /// <summary>A place that is always there. One whose screen the game does not have stays away.</summary>
    void AddDefaultIconOnMap(DefaultIconConfig configDefaultIcon)
    {
        if (Tables.configIconOnMapUI.GetConfigByID(configDefaultIcon.iconID) is not { } icon
            || icon.funcAction == "NoReloadTrial" || icon.type is "SN" or "AR" || (icon.type == "C" && !Game.HasChallenges) || (icon.type == "S" && Record.level < 1)
            || Messages.Method(typeof(ControlMap2D), icon.funcAction) == null)
            return;
        var position = Tables.configPosition.GetConfigByID(configDefaultIcon.idPosition);
        if (FindAnchor(position) is not { } anchor)
            return;
        foreach (var older in anchor)
            older.LocalScale = Vector3.Zero;
        if (MakePoint(anchor) is not { } point)
            return;
        var type = icon.type switch { "S" => MissionType.Endless, "C" => MissionType.Challenge, _ => MissionType.Normal };
        point.SetUp(icon.iconName, QUtil.GetString(configDefaultIcon.nameMapID), icon.funcAction, 0, this, "", 0, type,
            position!.highlight, position.highlightPosX, position.highlightPosY);
        if (icon.funcAction == nameof(Underconstruction))
            goUnderconstruction = point.SceneObject;
        AddHints(point);
    }

    Transform? FindAnchor(PositionConfig? position) =>
        position == null ? null : obListPos.Transform.Find(position.Pos.ToString(CultureInfo.InvariantCulture));

    static ControlPointMap2D? MakePoint(Transform anchor)
    {
        var point = Resources.Template(PointTemplate)?.Create(anchor);
        if (point == null)
            return null;
        point.Transform.LocalScale = new Vector3(PointScale, PointScale, 1);
        return point.GetComponent<ControlPointMap2D>();
    }

    [Message]
    public void AddEndlessIcon()
    {
        if (Tables.configDefaultIcon.GetConfigByID(EndlessIcon) is { } place)
            AddDefaultIconOnMap(place);
    }

    public void RemoveNoReloadTrialIcon() => goTrialNoReload.OrNull()?.Destroy();

    /// <summary>Shows the missions in the middle of the screen, and the next one in any case.</summary>
    public void MoveMapToCenterOfMisions()
    {
        if (QTutorialManager.isTutorialPlay)
            return;
        var middle = Vector3.Zero;
        int count = 0;
        foreach (var mission in Record.dicMission.Values)
            if (FindAnchor(Tables.configPosition.GetConfigByID(mission.idPosition)) is { } anchor)
            {
                middle += anchor.Position;
                count++;
            }
        if (count > 0)
            viewPortCamera.Centre(middle / count);
        // Where not everything finds room, the missions do, and the earlier ones before the others.
        foreach (var marker in obListPos.GetComponentsInChildren<MapMarker>())
            if (marker.SceneObject != goUnderconstruction)
                viewPortCamera.Reveal(marker.Transform.Position);
        foreach (var mission in Record.dicMission.Values.OrderByDescending(mission => mission.battleInfoID))
            if (FindAnchor(Tables.configPosition.GetConfigByID(mission.idPosition))?.GetComponentInChildren<MapMarker>() is { } marker)
                viewPortCamera.Reveal(marker.Transform.Position);
        mapTags.Arrange(atOnce: true);
    }

    /// <summary>Brings a place into view with its tag.</summary>
    internal void Reveal(MapMarker marker)
    {
        viewPortCamera.Reveal(marker.Transform.Position);
        mapTags.Arrange(atOnce: true);
    }

    /// <summary>Shows so many heights of the screen of the map.</summary>
    [Message] public void ZoomMe(float zoom) => viewPortCamera.fullSize = zoom;
}
