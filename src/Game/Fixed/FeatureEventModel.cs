using Morvane.Engine;

namespace QProject;

/// <summary>
/// Events with their own missions, each with a battle and a lent gun. None are defined yet. To add some, fill these lists,
/// and add this component to an object in the game's scenes.
/// </summary>
public sealed class FeatureEventModel : SingletonMono<FeatureEventModel>
{
    public sealed class Event
    {
        public string id = "", icon = "", desc = "";
        public int mission_count;

        /// <summary>File times by the server's clock.</summary>
        public long time_start, time_end;
        public List<Mission> missions = [];
    }

    public sealed class Mission
    {
        /// <summary>Id of its event.</summary>
        public string event_id = "";
        public string icon = "", desc = "";

        /// <summary>The battle, and the gun that is lent for it.</summary>
        public int battle_info_id, weapon_used;
        public long time_start, time_end;
    }

    /// <summary>By id.</summary>
    [Runtime] public Dictionary<string, Event> events = [];
    [Runtime] public List<Mission> missions = [];

    public static FeatureEventModel GetInstance() => instance;

    protected override void OnCreated()
    {
        SceneObject.KeepAcrossScenes = true;
        LoadEventConfig();
    }

    /// <summary>No events are defined, so both lists are empty.</summary>
    public void LoadEventConfig() => (events, missions) = ([], []);
}
