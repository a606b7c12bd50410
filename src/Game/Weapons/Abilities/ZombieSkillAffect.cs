namespace QProject;

/// <summary>A zombie in reach of an ability, and its distance from the centre; 0 if it was hit directly.</summary>
public sealed record ZombieSkillAffect(float distance, ZombieBase zombie);
