using Morvane.Engine;

namespace QProject;

/// <summary>Returns a pop-up to its pool after some time.</summary>
public sealed class AutoDespawn : Component
{
    public enum @state { None = 0, Alive = 1, Dead = 2 }

    public float timeAlive;

    ShotPopup? shotPopup;
    state currentState;
    float time;

    public void Init(ShotPopup popup) => (shotPopup, currentState) = (popup, state.Alive);

    protected override void OnFrame()
    {
        switch (currentState)
        {
            case state.Alive:
                time += Clock.Delta;
                if (time >= timeAlive)
                    (currentState, time) = (state.Dead, 0);
                break;
            case state.Dead:
                currentState = state.None;
                shotPopup.OrNull()?.Despawn(SceneObject);
                break;
        }
    }
}
