namespace QProject;

/// <summary>How a mini game pays: 1 and 2 have ranks, 3 has crates, 4 pays each shot at the rings.</summary>
public enum MiniEventForm { Form1 = 1, Form2, Form3, Form4 }
