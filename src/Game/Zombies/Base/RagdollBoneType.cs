namespace QProject;

/// <summary>The skeletons that can fall as ragdolls.</summary>
public enum RagdollBoneType { HumanBone = 0, FlyHead = 1, Dog = 2, Desmodus = 3 }
