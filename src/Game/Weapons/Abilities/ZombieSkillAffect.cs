namespace QProject;

/// <summary>A zombie that an ability reaches, and how far it is from the middle; 0 for one that was hit directly.</summary>
public sealed record ZombieSkillAffect(float distance, ZombieBase zombie);
