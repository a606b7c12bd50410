using Morvane.Engine;

namespace QProject;

/// <summary>
/// Events that consist of missions of their own, each with a battle and a gun that is lent for it. Nobody describes any yet: whoever
/// does fills these lists, and the game's scenes then need an object with this component.
/// </summary>
public sealed class FeatureEventModel : SingletonMono<FeatureEventModel>
{
    public sealed class Event
    {
        public string id = "", icon = "", desc = "";
        public int mission_count;

        /// <summary>File times of the server's clock.</summary>
        public long time_start, time_end;
        public List<Mission> missions = [];
    }

    public sealed class Mission
    {
        /// <summary>The event that it belongs to.</summary>
        public string event_id = "";
        public string icon = "", desc = "";

        /// <summary>The battle, and the gun that it is fought with.</summary>
        public int battle_info_id, weapon_used;
        public long time_start, time_end;
    }

    /// <summary>By their ids.</summary>
    [Runtime] public Dictionary<string, Event> events = [];
    [Runtime] public List<Mission> missions = [];

    public static FeatureEventModel GetInstance() => instance;

    protected override void OnCreated()
    {
        SceneObject.KeepAcrossScenes = true;
        LoadEventConfig();
    }

    /// <summary>Begins without any.</summary>
    public void LoadEventConfig() => (events, missions) = ([], []);
}
