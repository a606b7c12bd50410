namespace QProject;

/// <summary>One condition of a transition.</summary>
public abstract record AnimationConditionData;

/// <summary>A variable compared with a constant.</summary>
public sealed record AnimationConditionDataType<T>(string varName, string operation, T value) : AnimationConditionData;

/// <summary>The clip of a state has almost ended.</summary>
/// <param name="exitTime">Seconds in the state after which this is true.</param>
public sealed record AnimationConditionDataExitTime(int stateID, float exitTime) : AnimationConditionData;
