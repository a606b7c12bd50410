using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The points on the map: one for each mission, and one for each permanent location such as the shop.
public sealed partial class ControlMap2D
{
    const string PointTemplate = "Prefab/UI/BigMap/PointOnMap";

    /// <summary>Scale of the points, which are larger than the map around them.</summary>
    const float PointScale = 1.41f;

    /// <summary>Position and icon of the trial battle, by their numbers in the tables.</summary>
    const int TrialPosition = 24, TrialIcon = 15;

    /// <summary>Row of the endless mode in the table of permanent locations.</summary>
    const byte EndlessIcon = 31;

    /// <summary>The parent of an empty object for each map position, named after its number.</summary>
    public SceneObject obListPos;

    [Runtime] public SceneObject? goUnderconstruction;

    /// <summary>The marker of the sniper missions; null after the survey about them was closed.</summary>
    public MapMarker? goSniperIcon;

    /// <summary>The icon of the lent no-reload boost.</summary>
    [Runtime] public SceneObject? goTrialNoReload;

    /// <summary>Whether the endless mode is unlocked and visible on the map.</summary>
    [Runtime] public bool haveEndlessIconOnMap;

    readonly List<SceneObject> listGoIconMission = [];

    void InitIconDefault()
    {
        foreach (var icon in Tables.configDefaultIcon.GetAllConfig())
            AddDefaultIconOnMap(icon);
    }

    /// <summary>
    /// Recreates the points of all missions. Missions that no longer have a position on the map are removed from the record.
    /// </summary>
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
        // Turned by 90 degrees, the flat marker cannot be seen. It is only needed if there are no missions.
        if (goUnderconstruction != null)
            goUnderconstruction.Transform.LocalEulerAngles = new Vector3(0, missions.Length > 0 ? 90 : 0, 0);
        MarkNextMission();
    }

    /// <summary>Highlights the mission that quick play starts.</summary>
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
        if (goSniperIcon.OrNull() is not { } marker)
            return;
        bool isOpen = Game.level >= ControlMission.SniperRank;
        marker.Locked = !isOpen;
        marker.Icon = isOpen ? "target" : "lock";
        marker.Text = isOpen ? QUtil.GetString(TextId.Sniper) : $"{QUtil.GetString(TextId.Rank)} {ControlMission.SniperRank}";
    }

    /// <summary>Removes the marker of the sniper missions until the game starts again.</summary>
    [Message] public void RemoveSniperIcon() => goSniperIcon.OrNull()?.SceneObject.Destroy();

    public void InitIconTrialMission()
    {
        foreach (var point in listGoIconMission)
            if (point != null && point.GetComponent<ControlPointMap2D>() is { missiontype: MissionType.Trial })
                point.DestroyNow();
        if (Record.MissionTrialId != 0 && Tables.configGunTrainBattle.GetConfigByID(Record.MissionTrialId) is { } battle)
            AddMissionIconOnMap(battle.battleInfoID, TrialIcon, battle.idPosition, MissionType.Trial);
    }

    /// <summary>Returns false if the mission cannot be shown.</summary>
    bool AddMissionIconOnMap(int battleInfoID, int iconID, int positionID, MissionType type)
    {
        bool isTrial = type == MissionType.Trial;
        var battle = isTrial ? Tables.configGunTrainBattle.GetConfigByID(battleInfoID) : Game.GetMainMissionBattleConfigById(battleInfoID);
        var position = Tables.configPosition.GetConfigByID((byte)(isTrial ? TrialPosition : positionID));
        if (battle == null || Tables.configIconOnMapUI.GetConfigByID((byte)iconID) is not { } icon || FindAnchor(position) is not { } anchor)
            return false;
        bool isOrdinary = battle.biasReward == 1;
        if (isOrdinary && !isTrial && BattleMode.Of(type).GetWaves(battle).GetConfigByMission(battle.missionID) == null)
            return false;
        if (CreatePoint(anchor) is not { } point)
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

    /// <summary>Adds the point of a permanent location, if the game has its screen.</summary>
    void AddDefaultIconOnMap(DefaultIconConfig configDefaultIcon)
    {
        // Types: S is the endless mode, C the challenges, SN the sniper missions, and AR the fight at home. The last
        // two have their own buttons.
        if (Tables.configIconOnMapUI.GetConfigByID(configDefaultIcon.iconID) is not { } icon
            || icon.funcAction == "NoReloadTrial" || icon.type is "SN" or "AR"
            || (icon.type == "C" && !Game.HasChallenges) || (icon.type == "S" && Record.level < 1)
            || Messages.FindMethod(typeof(ControlMap2D), icon.funcAction) == null)
            return;
        var position = Tables.configPosition.GetConfigByID(configDefaultIcon.idPosition);
        if (FindAnchor(position) is not { } anchor)
            return;
        foreach (var olderPoint in anchor)
            olderPoint.LocalScale = Vector3.Zero;
        if (CreatePoint(anchor) is not { } point)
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

    static ControlPointMap2D? CreatePoint(Transform anchor)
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
        if (Tables.configDefaultIcon.GetConfigByID(EndlessIcon) is { } icon)
            AddDefaultIconOnMap(icon);
    }

    public void RemoveNoReloadTrialIcon() => goTrialNoReload.OrNull()?.Destroy();

    /// <summary>Centres the map on the missions. The next one is visible in any case.</summary>
    public void MoveMapToCenterOfMisions()
    {
        if (QTutorialManager.isTutorialPlay)
            return;
        var center = Vector3.Zero;
        int count = 0;
        foreach (var mission in Record.dicMission.Values)
            if (FindAnchor(Tables.configPosition.GetConfigByID(mission.idPosition)) is { } anchor)
            {
                center += anchor.Position;
                count++;
            }
        if (count > 0)
            viewPortCamera.CenterOn(center / count);
        // If not everything fits, missions have priority over other points, and earlier missions over later ones.
        foreach (var marker in obListPos.GetComponentsInChildren<MapMarker>())
            if (marker.SceneObject != goUnderconstruction)
                viewPortCamera.Reveal(marker.Transform.Position);
        foreach (var mission in Record.dicMission.Values.OrderByDescending(mission => mission.battleInfoID))
            if (FindAnchor(Tables.configPosition.GetConfigByID(mission.idPosition))?.GetComponentInChildren<MapMarker>() is { } marker)
                viewPortCamera.Reveal(marker.Transform.Position);
        mapTags.Arrange(immediately: true);
    }

    /// <summary>Moves the map until a marker and its tag are visible.</summary>
    internal void Reveal(MapMarker marker)
    {
        viewPortCamera.Reveal(marker.Transform.Position);
        mapTags.Arrange(immediately: true);
    }

    /// <summary>Sets the visible height of the map in screen heights.</summary>
    [Message] public void ZoomMe(float zoom) => viewPortCamera.fullSize = zoom;
}
