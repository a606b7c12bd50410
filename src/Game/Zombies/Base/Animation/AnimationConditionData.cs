namespace QProject;

/// <summary>One thing that must hold before a transition is taken.</summary>
public abstract record AnimationConditionData;

/// <summary>A variable compared with a constant.</summary>
public sealed record AnimationConditionDataType<T>(string varName, string operation, T value) : AnimationConditionData;

/// <summary>The clip of a state is as good as over.</summary>
/// <param name="exitTime">Seconds in the state from which this holds.</param>
public sealed record AnimationConditionDataExitTime(int stateID, float exitTime) : AnimationConditionData;
